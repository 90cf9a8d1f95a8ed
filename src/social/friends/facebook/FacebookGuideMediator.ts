import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';

/** Hears no notice. While it is registered, the offer to connect Facebook is open. */
export class FacebookGuideMediator extends Mediator {
  static readonly NAME = 'FacebookGuideMediator';

  protected readonly handlers: NoticeHandlers = {};
}
