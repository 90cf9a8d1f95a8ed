/*
 * Connects two friend notices to their views: one makes the page ask for its friends again, the
 * other makes the dialog redraw the requests already held. The views register these classes in
 * initUI.
 */
import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { BuddiesGameReflex } from './BuddiesGameReflex';
import type { FriendInviteDialog } from './FriendInviteDialog';

export class BuddiesGameMediator extends Mediator<BuddiesGameReflex> {
  protected readonly handlers: NoticeHandlers = {
    // The payload is passed on as force. Nobody awaits the promise, so __friendsListUpdate has to
    // catch a failed request itself.
    [Notices.Friends.APP_FRIENDS_LIST_UPDATE]: (force) => void this.view.__friendsListUpdate(force),
  };
}

export class FriendInviteMediator extends Mediator<FriendInviteDialog> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Friends.APP_FRIENDS_LIST_ADD_REQUEST]: () => this.view.showRequests(),
  };
}
