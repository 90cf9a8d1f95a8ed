/** What the notices and events of this part of the game carry. */

import type { VoiceStatus } from '@/model/EnumLocator';
import type * as Wire from '@/model/wire/ludo';

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    APP_GAME_REQ_ENTER_ROOM: { battleId: string; roomId: string };
    APP_GAME_RESP_ENTER_ROOM: Wire.EnterRoomResp;
    APP_GAME_ENTER_ROOM_RESP: Wire.EnterRoomResp;
    APP_GAME_CHAT_MESSAGE_RESP: Wire.GameRoomChatNotifyResp;
    APP_GAME_REMATCH_NOTIFY_RESP: Wire.RematchActionNotifyResp;
    APP_GAME_RECAPITAL_NOTIFY_RESP: Wire.CapitalChangeNotifyResp;
    APP_GAME_SETTLE_LIKE_NOTIFY: Wire.SettleLikeNotifyResp;

    APP_LUDO_VOICE_STATUS: VoiceStatus | -1;
    /** The language code. */
    APP_LUDO_LANGUAGE: string;

    APP_ROUND_EVENT_CREATE: Wire.Card;
    APP_ROUND_EVENT_TRIGGERED: Wire.CardEventTriggerNotifyResp;
    APP_ROUND_EVENT_TRIGGERED_CHESS: Wire.Card;
    APP_ROUND_EVENT_REMOVE: Wire.Card;

    /** With true the piece highlights stop too. */
    APP_CLOSE_CHOOSE_EVENT: boolean | undefined;
    /** A client seat, here and in the next two. */
    APP_CLOSE_BREATHING_ANIMATION_EVENT: number;
    APP_HIDE_PIECE_LIGHT_ANIMATION_EVENT: number;
    APP_PLAYER_RESET_TOUZI_ANIMATION_EVENT: number;

    /** The seats are the server's. */
    APP_PLAYER_PLAY_GIFT: { fromSeat: number; targetSeat: number; id: number | string };
    /** `cs` is a client seat. */
    APP_PLAYER_GIFT_ICON: { cs: number; id: number | string };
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
