import { ResCtrl } from '@/ui/res/ResCtrl';
import { DOUBLE_EXP_CARD } from '@/ui/rewards/rewardLabel';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import { type ReceiptParams, RelatedReceivedReceipt } from './ReceivedReceipt.layout';

/** No player reaches it, as nothing opens it: it shows one received amount, until a tap anywhere. */
export class ReceivedReceipt extends RelatedReceivedReceipt {
  override initUI({ type, value = '', subId }: ReceiptParams): void {
    this.valueTxt.string = Number(subId) === DOUBLE_EXP_CARD ? `${value}h` : String(value);
    void showWhenLoaded(this.iconSpr, ResCtrl.Ins.getAssetsFlagSpriteAsync(type, 1));
  }
}
