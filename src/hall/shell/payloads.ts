/** What the notices of this part of the game carry. */

import type { HallPageChange } from '@/model/Notices';
import type { ChatMsg } from '@/model/records/chatRecords';

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    APP_HALL_LOGIN_RESP: undefined;
    APP_HALL_FACEBOOK: undefined;
    APP_HALL_FOOTING_CHANGE: HallPageChange;
    APP_HALL_ON_CHAT_MSG: ChatMsg[];
    APP_HALL_ON_CHAT_MSG_UPDATE: ChatMsg;
    APP_HALL_ON_CHAT_MSG_UPDATE_LIST: undefined;
    APP_HALL_UPDATE_REDPOINT: undefined;
    APP_HALL_SHOP_FREETIP: undefined;
    APP_HALL_GUIDEPLAYRECOMMEND: undefined;
    APP_HALL_CHATMINI: { type: number; msg: ChatMsg };
    APP_HALL_ALMS_VERIFICATION: undefined;
  }
}
