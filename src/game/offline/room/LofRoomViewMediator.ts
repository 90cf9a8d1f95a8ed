import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { LofRoomView } from './LofRoomView';

/** Takes the notice to leave the room for a confirmed quit. */
export class LofRoomViewMediator extends Mediator<LofRoomView> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Ludo.APP_LUDO_QUIT_ROOM]: () => this.view.reqeustToClose(),
  };
}
