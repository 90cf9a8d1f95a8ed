import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { ShopShowcaseReflex } from './ShopShowcaseReflex';

/** Tells a section that the bonus on gold has been used, or that a bag's odds have opened. */
export class ShopShowcaseMediator extends Mediator<ShopShowcaseReflex> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Shop.APP_UPDATE_SHOP_FREETIP]: () => this.view.updateFreeTip(),
    [Notices.Shop.APP_UPDATE_SHOP_EGGINFOACTIVE]: (costType) => this.view.updateInfoActive(costType),
  };
}
