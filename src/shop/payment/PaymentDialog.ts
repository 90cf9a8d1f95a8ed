/*
 * Fills the payment prompt: the message box part from the same config, then the title and the
 * price, where 250 reads `x250`.
 */
import { fillMessageBox } from '@/ui/dialogs/fillMessageBox';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import { type PaymentConfig, RelatedPaymentDialog } from './PaymentDialog.layout';

/** Asks before gold or diamonds are spent. */
export class PaymentDialog extends RelatedPaymentDialog {
  override initUI(config: PaymentConfig): void {
    const { title = '', value = '', type } = config;
    fillMessageBox(this, config);
    this.titleTxt.string = title;
    this.valueTxt.string = `x${value}`;
    // Not awaited, so `initUI` ends without the icon.
    void showWhenLoaded(this.iconSpr, ResCtrl.Ins.getAssetsFlagSpriteAsync(type, 0));
  }
}
