import { ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import { type PaymentConfig, RelatedPaymentDialog } from './PaymentDialog.layout';

/** Asks before gold or diamonds are spent. */
export class PaymentDialog extends RelatedPaymentDialog {
  override initUI({ title = '', content = '', value = '', type, okWord = '', cancelWord = '' }: PaymentConfig): void {
    this.titleTxt.string = title;
    this.msgTxt.string = content;
    this.valueTxt.string = `x${value}`;
    this.accpetTxt.string = okWord;
    this.rejectTxt.string = cancelWord;
    void showWhenLoaded(this.iconSpr, ResCtrl.Ins.getAssetsFlagSpriteAsync(type, 0));
  }
}
