import type { ChatMsg } from '../chatRecords';
import { named } from '../named';

/** Chat. */
export const chatNotices = named('APP_CHAT_NOTIFY');

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    APP_CHAT_NOTIFY: ChatMsg;
  }
}
