import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { PaymentPopUp } from './PaymentPopUp';

/** Shows a further failure of the store in the pop-up that is open already. */
export class PaymentPopUpMediator extends Mediator<PaymentPopUp> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Home.APP_HOME_UPDATEPAYMENT]: (report) => this.view.updateInfo(report),
  };
}
