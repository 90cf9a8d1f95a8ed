import { named } from './named';

/** The battle pass. */
export const passesNotices = named(
  'APP_Passes_GETREWARD_FREE',
  'APP_Passes_GETREWARD_BATTLE',
  'APP_Passes_UPDATE',
  'APP_Passes_BUYSUC',
);
