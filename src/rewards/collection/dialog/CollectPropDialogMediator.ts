import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '@/model/Notices';
import type { CollectPropDialog } from './CollectPropDialog';

/** Keeps the dialog's rows in step with gifts, with the server's counts and with what is worn. */
export class CollectPropDialogMediator extends Mediator<CollectPropDialog> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Collect.APP_Collect_SendGiftStart]: (gift) => this.view.notifySendGiftStart(gift),
    [Notices.Collect.APP_Collect_SendGiftSuc]: (gift) => this.view.notifySendGiftSuc(gift),
    [Notices.Collect.APP_Collect_PropChangeNotify]: (change) => this.view.notifyPropChange(change),
    [Notices.Collect.APP_Collect_WornChanged]: (change) => this.view.notifyWornChange(change),
  };
}
