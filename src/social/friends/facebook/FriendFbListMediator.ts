import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';

/** Hears no notice. While it is registered, the Facebook tab is open. */
export class FriendFbListMediator extends Mediator {
  static readonly NAME = 'FriendFbListMediator';

  protected readonly handlers: NoticeHandlers = {};
}
