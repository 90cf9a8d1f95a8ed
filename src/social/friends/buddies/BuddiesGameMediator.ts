import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { BuddiesGameReflex } from './BuddiesGameReflex';
import type { FriendInviteDialog } from './FriendInviteDialog';

export class BuddiesGameMediator extends Mediator<BuddiesGameReflex> {
  static readonly NAME = 'BuddiesGameMediator';

  protected readonly handlers: NoticeHandlers = {
    [Notices.Friends.APP_FRIENDS_LIST_UPDATE]: (force) => void this.view.__friendsListUpdate(force),
  };
}

export class FriendInviteMediator extends Mediator<FriendInviteDialog> {
  static readonly NAME = 'FriendInviteMediator';

  protected readonly handlers: NoticeHandlers = {
    [Notices.Friends.APP_FRIENDS_LIST_ADD_REQUEST]: () => this.view.showRequests(),
  };
}
