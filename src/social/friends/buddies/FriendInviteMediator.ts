/*
 * Has the dialog redraw its cards from the requests already held when a notice says that one was
 * added, without fetching anything.
 */
import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { FriendInviteDialog } from './FriendInviteDialog';

export class FriendInviteMediator extends Mediator<FriendInviteDialog> {
  static readonly NAME = 'FriendInviteMediator';

  protected readonly handlers: NoticeHandlers = {
    [Notices.Friends.APP_FRIENDS_LIST_ADD_REQUEST]: () => this.view.showRequests(),
  };
}
