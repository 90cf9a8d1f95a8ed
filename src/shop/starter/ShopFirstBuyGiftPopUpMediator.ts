import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { ShopFirstBuyGiftPopUp } from './ShopFirstBuyGiftPopUp';

/** Closes the pop-up when any level pack is delivered, of which the starter pack is one. */
export class ShopFirstBuyGiftPopUpMediator extends Mediator<ShopFirstBuyGiftPopUp> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Home.APP_HOME_SHOPGIFTGRADEBUYSUC]: () => this.view.close(),
  };
}
