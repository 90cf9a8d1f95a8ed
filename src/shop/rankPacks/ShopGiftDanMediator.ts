import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { ShopGiftDan } from './ShopGiftDan';

/** Tells the screen which rank packs are left after one was delivered. */
export class ShopGiftDanMediator extends Mediator<ShopGiftDan> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Home.APP_HOME_SHOPGIFTDANBUYSUC]: (onSale) => this.view.shopGiftDanBuySuc(onSale),
  };
}
