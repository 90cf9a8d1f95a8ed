import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { PaymentPopUp } from './PaymentPopUp';

export class PaymentPopUpMediator extends Mediator<PaymentPopUp> {
  static readonly NAME = 'PaymentPopUpMediator';

  protected readonly handlers: NoticeHandlers = {
    [Notices.Home.APP_HOME_UPDATEPAYMENT]: (report) => this.view.updateInfo(report),
  };
}
