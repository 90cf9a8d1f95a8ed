import { named } from './named';

/** Private and VIP rooms. */
export const roomNotices = named(
  'APP_ROOM_ENTER_ROOM_RESP',
  'APP_ROOM_READY_STATUS_RESP',
  'APP_ROOM_GAME_PLAYER_DATA_RESP',
  'APP_ROOM_BUY_VIP_CALLBACK',
  'APP_ROOM_UPDATE_LIST',
  'APP_ROOM_VOICE_USING',
  'APP_ROOM_KICKEDOUTROOM',
  'APP_ROOM_SETTLEMENTQUIT',
);
