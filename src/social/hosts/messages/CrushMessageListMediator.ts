/*
 * Forwards two hall chat notices to the open message list, one for a new message and one for a
 * list update; it keeps no state.
 */
import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { CrushMessageList } from './CrushMessageList';

export class CrushMessageListMediator extends Mediator<CrushMessageList> {
  static readonly NAME = 'CrushMessageListMediator';

  protected readonly handlers: NoticeHandlers = {
    [Notices.Hall.APP_HALL_ON_CHAT_MSG]: () => this.view.NotifyChatMsg(),
    [Notices.Hall.APP_HALL_ON_CHAT_MSG_UPDATE_LIST]: () => this.view.NotifyChatMsgUpdateList(),
  };
}
