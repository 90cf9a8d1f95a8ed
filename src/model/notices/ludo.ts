import { named } from './named';

/** The match screen. */
export const ludoNotices = named(
  'APP_LUDO_VOICE_STATUS',
  'APP_LUDO_LANGUAGE',
  'APP_LUDO_QUIT_ROOM',
  'APP_LUDO_FIRST_THROW_DICE',
);
