import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { RoomInvite } from './RoomInvite';

/** Tells the invitation dialog that a friend has come or gone, or is a new one or none any more. */
export class RoomInviteMediator extends Mediator<RoomInvite> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Friends.APP_FRIENDS_UPDATE_FRIENDLIST_BYCACHE]: () => this.view.notifyUpdateFriendListByCache(),
    [Notices.Friends.APP_FRIENDS_LIST_UPDATE]: () => this.view.notifyUpdateFriendListByCache(),
  };
}
