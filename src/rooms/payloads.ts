/** What the notices of this part of the game carry. */
import type { EnterRoomResp, KickedOutRoomNotifyResp } from '@/model/wire/ludo';

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    APP_ROOM_ENTER_ROOM_RESP: EnterRoomResp;
    APP_ROOM_BUY_VIP_CALLBACK: { data: boolean } | undefined;
    APP_ROOM_KICKEDOUTROOM: KickedOutRoomNotifyResp;
  }
}
