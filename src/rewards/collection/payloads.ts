/** What the notices of this part of the game carry. */
import type { PropChangeNotifyResp } from '@/model/wire/ludo';

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    APP_Collect_SendGiftSuc: undefined;
    APP_COLLECT_PROP_CHANGE_RESP: PropChangeNotifyResp;
  }
}
