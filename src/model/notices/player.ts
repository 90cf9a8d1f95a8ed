import { named } from './named';

/** The seats of a match. */
export const playerNotices = named(
  'APP_PLAYER_PLAY_GIFT',
  'APP_PLAYER_GIFT_ICON',
  'APP_PLAYER_VOICE_CHAT',
  'APP_PLAYER_UPDATE_AVATAR',
);
