import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { PackGroup } from '@/net/api/shop';

interface LevelPackView {
  shopGiftGradeBuySuc(onSale: PackGroup | undefined): void;
}

/** Tells a pager which packs are left after one was delivered. */
export class ShopGiftGradeMediator extends Mediator<LevelPackView> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Home.APP_HOME_SHOPGIFTGRADEBUYSUC]: (onSale) => this.view.shopGiftGradeBuySuc(onSale),
  };
}
