/*
 * Passes two friends notices on to the invitation stack: a new record joins the queue, and a
 * changed request list clears requests answered elsewhere.
 */
import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { InvitingMsgDialog } from './InvitingMsgDialog';

export class InvitingMsgMediator extends Mediator<InvitingMsgDialog> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Friends.APP_FRIENDS_INVITING_MESSAGE_IN]: (record) => this.view.__messageIn(record),
    [Notices.Friends.APP_FRIENDS_LIST_ADD_REQUEST]: () => this.view.takeAnswered(),
  };
}
