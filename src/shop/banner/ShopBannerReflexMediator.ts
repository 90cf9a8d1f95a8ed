import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { ShopBannerReflex } from './ShopBannerReflex';

/** Tells the banner which level packs are left after one was delivered. */
export class ShopBannerReflexMediator extends Mediator<ShopBannerReflex> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Home.APP_HOME_SHOPGIFTGRADEBUYSUC]: (onSale) => this.view.shopGiftGradeBuySuc(onSale),
    // Rank packs have no page to lose.
    [Notices.Home.APP_HOME_SHOPGIFTDANBUYSUC]: () => {},
  };
}
