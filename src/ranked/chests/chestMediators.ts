/*
 * Passes the notice of a VIP purchase on to the chest view. The handler is written once in the
 * base class, and the two subclasses add nothing but a class of their own for each view.
 */
import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { ChestView } from './ChestView';

/** Tells the chests that their owner has become a VIP. */
abstract class ChestMediator extends Mediator<ChestView> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Room.APP_ROOM_BUY_VIP_CALLBACK]: (purchase) => this.view.notifyBuyVipSucCallback(purchase),
  };
}

export class RankMatchChestMediator extends ChestMediator {}

export class RankMatchChestReflexMediator extends ChestMediator {}
