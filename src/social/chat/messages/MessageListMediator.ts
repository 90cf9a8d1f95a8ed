import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { ConversationList } from './ConversationList';

export class MessageListMediator extends Mediator<Pick<ConversationList, 'NotifyChatMsg' | 'NotifyChatMsgUpdateList'>> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Hall.APP_HALL_ON_CHAT_MSG]: () => this.view.NotifyChatMsg(),
    [Notices.Hall.APP_HALL_ON_CHAT_MSG_UPDATE_LIST]: () => this.view.NotifyChatMsgUpdateList(),
  };
}

/** Has a name of its own, because the pop-up may lie over the page's list. */
export class CrushMessageListMediator extends MessageListMediator {}
