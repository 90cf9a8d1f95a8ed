import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { ChatRoom } from './ChatRoom';

const { Hall } = Notices;

/** Brings a room the chat store's news. */
export class ChatRoomMediator extends Mediator<ChatRoom> {
  protected readonly handlers: NoticeHandlers = {
    [Hall.APP_HALL_ON_CHAT_MSG]: (messages) => this.view.NotifyChatMsg(messages),
    [Hall.APP_HALL_ON_CHAT_MSG_UPDATE]: (message) => this.view.NotifyChatMsgUpdate(message),
    [Hall.APP_HALL_ON_CHAT_MSG_UPDATE_LIST]: () => this.view.NotifyChatMsgUpdateList(),
    [Hall.APP_HALL_UPDATE_REDPOINT]: () => this.view.notifyUpdateRedPoint(),
  };
}

/** Has a name of its own, because the pop-up may lie over the page's room. */
export class ChatRoom2Mediator extends ChatRoomMediator {}
