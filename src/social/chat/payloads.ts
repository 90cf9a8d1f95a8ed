/** What the notices and events of this part of the game carry. */
import type { ChatMsg } from '@/model/records/chatRecords';

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    APP_CHAT_NOTIFY: ChatMsg;
  }
}

declare module '@/framework/events/EventMessage' {
  interface EventPayloads {
    ChatMessageListUpdate: [];
    ChatMessageCrushListUpdate: [];
  }
}
