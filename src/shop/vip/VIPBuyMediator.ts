import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { VIPBuyView } from './VIPBuyView';

/** Has the screen ask again after a purchase, and when the app comes back to the foreground. */
export class VIPBuyMediator extends Mediator<VIPBuyView> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Room.APP_ROOM_BUY_VIP_CALLBACK]: () => this.view.reload(),
  };
}
