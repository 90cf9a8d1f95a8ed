/** What the notices and events of this part of the game carry. */
import type {
  TourRoomBattleGameDataNotifyResp,
  TourRoomBracketInfoNotifyResp,
  TourRoomDataNotifyResp,
  TourRoomGameStartNotifyResp,
  TourRoomPlayerInNotifyResp,
  TourRoomPlayerQuitNotifyResp,
  TourRoomQuitGameResp,
  TourRoomTransferStatusNotifyResp,
} from '@/model/wire/ludo';

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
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
    APP_RACE_ROOM_BATTLE_GAME_DATA_NOTIFY: TourRoomBattleGameDataNotifyResp;
  }
}

declare module '@/framework/events/EventMessage' {
  interface EventPayloads {
    /** The whole room has come again while its screen is open. */
    RaceRoomDataUpdate: [];
    RaceRoomPlayerChange: [];
    RaceRoomStatusUpdate: [];
    RaceRoomBracketInfoUpdate: [isFinal: boolean];
  }
}
