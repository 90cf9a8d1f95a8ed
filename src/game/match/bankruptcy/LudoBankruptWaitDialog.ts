import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { countDown, secondsText } from '../quit/countDown';
import { RelatedLudoBankruptWaitDialog, type WaitParams } from './bankruptcy.layout';
import { TOP_UP_SECONDS } from './topUp';

/** What the others see while a bankrupt player decides. */
export class LudoBankruptWaitDialog extends RelatedLudoBankruptWaitDialog {
  override initUI({ playerView }: WaitParams): void {
    countDown(this, TOP_UP_SECONDS, (left) => {
      this.waitSecTxt.string = secondsText(left);
      const ruinedSince = left < TOP_UP_SECONDS && playerView.isSelfBankrupt();
      if (left <= 0 || ruinedSince) veltro.gui.remove(UIID.LudoBankruptWaitDialog);
    });
  }
}
