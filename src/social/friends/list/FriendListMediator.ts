/*
 * Passes the friend notices on to the list view, which holds all the logic. Row taps come in this
 * way too, so a row needs no reference to its list.
 */
import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { FriendListReflex } from './FriendListReflex';

const { Friends } = Notices;

export class FriendListMediator extends Mediator<FriendListReflex> {
  protected readonly handlers: NoticeHandlers = {
    [Friends.APP_FRIENDS_LIST_AGREE_ADD]: (row) => this.view.updateAgreeAdd(row),
    [Friends.APP_FRIENDS_LIST_REFUSE_ADD]: (row) => this.view.updateRefuseAdd(row),
    [Friends.APP_FRIENDS_LIST_ADD_REQUEST]: (requests) => this.view.updateAddRequest(requests),
    // The update is asynchronous; `void` drops its promise because nothing here waits for it.
    [Friends.APP_FRIENDS_LIST_UPDATE]: (force) => void this.view.updateFriendData(force),
    [Friends.APP_FRIENDS_LIST_VIRTUAL_UPDATE]: (update) => this.view.updateVirtualList(update),
    [Friends.APP_FRIENDS_UPDATE_FRIENDLIST_BYCACHE]: () => this.view.notifyUpdateFriendListByCache(),
  };
}
