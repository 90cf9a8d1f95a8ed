/** What the notices and events of this part of the game carry. */

import type { VoiceStatus } from '@/model/EnumLocator';
import type * as Wire from '@/model/wire/ludo';

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    APP_GAME_REQ_ENTER_ROOM: { battleId: string; roomId: string };
    APP_GAME_RESP_ENTER_ROOM: Wire.EnterRoomResp;
    APP_GAME_ENTER_ROOM_RESP: Wire.EnterRoomResp;
    APP_GAME_CONF_RESP: Wire.GameConfResp;
    APP_GAME_STATUS_NOTIFY_RESP: Wire.GameStatusNotifyResp;
    APP_GAME_ROOM_DATA_RESP: Wire.GameRoomDataResp;
    APP_GAME_ROOM_DATA_NOTIFY_RESP: Wire.GameRoomDataNotifyResp;
    APP_OBSTACLES_NOTIFY_RESP: Wire.ObstaclesNotifyResp;
    APP_PLAYER_ROUND_STATUS_NOTIFY_RESP: Wire.PlayerRoundStatusNotifyResp;
    APP_THROW_DICE_NOTIFY_RESP: Wire.ThrowDiceNotifyResp;
    APP_RE_THROW_DICE_RESP: Wire.ReThrowDiceResp;
    APP_MOVEABLE_CHESS_LIST_NOTIFY_RESP: Wire.MoveableChessListNotifyResp;
    APP_MOVE_CHESS_NOTIFY_RESP: Wire.MoveChessNotifyResp;
    APP_CHESS_DATA_NOTIFY_RESP: Wire.ChessDataNotifyResp;
    APP_PLAYER_STATUS_NOTIFY_RESP: Wire.PlayerStatusNotifyResp;
    APP_GAME_RESULT_NOTIFY_RESP: Wire.GameResultNotifyResp;
    APP_GAME_MATCH_MSG_NOTIFY_RESP: Wire.MatchMsgNotifyResp;
    APP_GAME_CHAT_MESSAGE_RESP: Wire.GameRoomChatNotifyResp;
    APP_GAME_REMATCH_NOTIFY_RESP: Wire.RematchActionNotifyResp;
    APP_GAME_RECAPITAL_NOTIFY_RESP: Wire.CapitalChangeNotifyResp;
    APP_GAME_EXTRA_EARN_NOTIFY_RESP: Wire.ExtraEarnNotifyResp;
    APP_GAME_IN_GAME_CAPITAL_NOTIFY_RESP: Wire.InGameCapitalNotifyResp;
    APP_GAME_MULTIPLIER_NOTIFY_RESP: Wire.MultiplierNotifyResp;
    APP_GAME_PREDICT_THROW_DICE_NOTIFY_RESP: Wire.PredictThrowDiceNotifyResp;
    APP_GAME_CARD_EVENT_DATA_NOTIFY_RESP: Wire.CardEventDataNotifyResp;
    APP_GAME_CARD_EVENT_TRIGGER_NOTIFY_RESP: Wire.CardEventTriggerNotifyResp;
    APP_GAME_RACE_ROOM_TRUSTED_ROUNDS_NOTIFY_RESP: Wire.TourRoomTrustedRoundsNotifyResp;
    APP_GAME_SETTLE_LIKE_NOTIFY: Wire.SettleLikeNotifyResp;

    APP_LUDO_VOICE_STATUS: VoiceStatus | -1;
    /** The language code. */
    APP_LUDO_LANGUAGE: string;

    APP_ROUND_EVENT_CREATE: Wire.Card;
    APP_ROUND_EVENT_TRIGGERED: Wire.CardEventTriggerNotifyResp;
    APP_ROUND_EVENT_TRIGGERED_CHESS: Wire.Card;
    APP_ROUND_EVENT_REMOVE: Wire.Card;

    /** The seats are the server's. */
    APP_PLAYER_PLAY_GIFT: { fromSeat: number; targetSeat: number; id: number | string };
    /** `cs` is a client seat. */
    APP_PLAYER_GIFT_ICON: { cs: number; id: number | string };
    APP_PLAYER_VOICE_CHAT: Wire.PlayerImStatusNotifyResp;
  }
}

declare module '@/framework/events/EventMessage' {
  interface EventPayloads {
    SettlementNext: [];
    SettlementLikeNotify: [data: Wire.SettleLikeNotifyResp];
    ReviveProtection: [camp: number];
    QuitRoom: [];
  }
}
