/** What the notices of this part of the game carry. */

import type { HallPageChange } from '@/model/Notices';
import type { ChatMsg } from '@/model/records/chatRecords';

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    APP_HALL_FOOTING_CHANGE: HallPageChange;
    APP_HALL_ON_CHAT_MSG: ChatMsg[];
    APP_HALL_ON_CHAT_MSG_UPDATE: ChatMsg;
    APP_HALL_CHATMINI: { type: number; msg: ChatMsg };
  }
}
