import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { shopNoticePopUpReflex } from './shopNoticePopUpReflex';

/** Closes the notice once a purchase has used the offer up: its cards would promise a bonus that no longer comes. */
export class ShopNoticeMediator extends Mediator<shopNoticePopUpReflex> {
  static readonly NAME = 'ShopNoticeMediator';

  protected readonly handlers: NoticeHandlers = {
    [Notices.Shop.APP_UPDATE_SHOP_FREETIP]: () => this.view.close(),
  };
}
