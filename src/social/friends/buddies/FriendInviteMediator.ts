import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';

/** Hears no notice. While it is registered, the dialog of requests is open. */
export class FriendInviteMediator extends Mediator {
  static readonly NAME = 'FriendInviteMediator';

  protected readonly handlers: NoticeHandlers = {};
}
