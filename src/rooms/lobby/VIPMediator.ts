import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { VIPView } from './VIPView';

/** Tells the lobby that its list may be out of date. */
export class VIPMediator extends Mediator<VIPView> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Room.APP_ROOM_UPDATE_LIST]: () => this.view.searchNow(),
  };
}
