import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { ShopQuickPage } from './ShopQuickPage';

/** Tells the cards when the offer to a bankrupt player opens or ends. */
export class ShopQuickPageMediator extends Mediator<ShopQuickPage> {
  static override readonly NAME = 'shopQuickPageMediator';

  protected readonly handlers: NoticeHandlers = {
    [Notices.Shop.APP_UPDATE_SHOP_FREETIP]: () => this.view.updateFreeTip(),
  };
}
