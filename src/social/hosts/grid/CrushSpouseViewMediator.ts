import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import type { CrushSpouseView } from './CrushSpouseView';

/** The grid hears of its hosts by events, so this only tells the facade that it is open. */
export class CrushSpouseViewMediator extends Mediator<CrushSpouseView> {
  static readonly NAME = 'CrushSpouseViewMediator';

  protected readonly handlers: NoticeHandlers = {};
}
