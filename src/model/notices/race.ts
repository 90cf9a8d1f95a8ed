/*
 * Names the tournament notifications and gives each its payload type. The strings passed to
 * `named` become constants at run time, while the merged `NoticePayloads` members exist only for
 * the compiler; a new notice needs an entry in both.
 */
import type {
  TourRoomBattleGameDataNotifyResp,
  TourRoomBracketInfoNotifyResp,
  TourRoomDataNotifyResp,
  TourRoomGameStartNotifyResp,
  TourRoomPlayerInNotifyResp,
  TourRoomPlayerQuitNotifyResp,
  TourRoomQuitGameResp,
  TourRoomTransferStatusNotifyResp,
} from '@/net/proto/ludo';
import { named } from '../named';

/** Tournaments. */
export const raceNotices = named(
  'APP_RACE_REQ_ENTER_ROOM',
  'APP_RACE_RESP_ENTER_ROOM',
  'APP_RACE_RESP_QUIT_ROOM',
  'APP_RACE_PLAYER_ENTER_ROOM',
  'APP_RACE_PLAYER_LEAVE_ROOM',
  'APP_RACE_ROOM_UPDATE_STATUS',
  'APP_RACE_REQ_LEAVE_ROOM',
  'APP_RACE_BRACKET_INFO_NOTIFY',
  'APP_RACE_ROOM_GAME_START_NOTIFY',
  'APP_RACE_OPEN_COMPLETE_ROOM',
  'APP_RACE_ROOM_BATTLE_GAME_DATA_NOTIFY',
);

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    /**
     * Shaped exactly like the payload of `APP_GAME_REQ_ENTER_ROOM`, so only the notice's name
     * tells a tournament room from a match room.
     */
    APP_RACE_REQ_ENTER_ROOM: { battleId: string; roomId: string };
    APP_RACE_RESP_ENTER_ROOM: TourRoomDataNotifyResp;
    APP_RACE_RESP_QUIT_ROOM: TourRoomQuitGameResp;
    APP_RACE_PLAYER_ENTER_ROOM: TourRoomPlayerInNotifyResp;
    APP_RACE_PLAYER_LEAVE_ROOM: TourRoomPlayerQuitNotifyResp;
    APP_RACE_ROOM_UPDATE_STATUS: TourRoomTransferStatusNotifyResp;
    /** The room's code. */
    APP_RACE_REQ_LEAVE_ROOM: string;
    APP_RACE_BRACKET_INFO_NOTIFY: TourRoomBracketInfoNotifyResp;
    APP_RACE_ROOM_GAME_START_NOTIFY: TourRoomGameStartNotifyResp;
    /** The tournament's play number. */
    APP_RACE_OPEN_COMPLETE_ROOM: string;
    /**
     * Carries the whole decoded message, unlike the two notices above that pass a bare string.
     */
    APP_RACE_ROOM_BATTLE_GAME_DATA_NOTIFY: TourRoomBattleGameDataNotifyResp;
  }
}
