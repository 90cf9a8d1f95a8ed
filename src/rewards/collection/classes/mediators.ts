/*
 * Passes notices on to the page of a class. A worn change may concern another class, which
 * `notifyWornChange` drops by itself. Piece counts go only to the item pages, since portrait rows
 * carry no count.
 */
import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { CollectAvatarReflex } from './CollectAvatarReflex';
import type { CollectPropReflex } from './CollectPropReflex';

/** Tells a class's page of changed fragment counts, and of what is worn. */
export class CollectPropMediator extends Mediator<CollectPropReflex> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Collect.APP_Collect_PropChangeNotify]: (change) => this.view.notifyPropChange(change),
    [Notices.Collect.APP_Collect_WornChanged]: (change) => this.view.notifyWornChange(change),
  };
}

export class CollectAvatarMediator extends Mediator<CollectAvatarReflex> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Collect.APP_Collect_WornChanged]: (change) => this.view.notifyWornChange(change),
  };
}
