/** They hear no notice. While one is registered, the screen of its name is open. */
import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';

abstract class SilentMediator extends Mediator {
  protected readonly handlers: NoticeHandlers = {};
}

export class FacebookGuideMediator extends SilentMediator {}

export class CrushSpouseViewMediator extends SilentMediator {}
