import { named } from './named';

/** Mode selection. */
export const schemaNotices = named(
  'APP_SCHEMA_MATCHING',
  'AUTO_JUMP',
  'JUMP_TO_BLITZ_2',
  'JUMP_TO_BLITZ_4',
  'JUMP_TO_CLASSIC_2',
  'JUMP_TO_CLASSIC_4',
  'JUMP_TO_GOLD_RUSH',
  'JUMP_TO_MAGIC',
);
