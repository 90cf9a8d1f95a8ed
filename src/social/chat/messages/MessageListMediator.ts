import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { MessageListReflex } from './MessageListReflex';

export class MessageListMediator extends Mediator<MessageListReflex> {
  static readonly NAME = 'MessageListMediator';

  protected readonly handlers: NoticeHandlers = {
    [Notices.Hall.APP_HALL_ON_CHAT_MSG]: () => this.view.NotifyChatMsg(),
    [Notices.Hall.APP_HALL_ON_CHAT_MSG_UPDATE_LIST]: () => this.view.NotifyChatMsgUpdateList(),
  };
}
