/*
 * Counts down the 30 seconds that a bankrupt player has, and closes itself at the end. It closes
 * sooner when the one who watches goes bankrupt too, which each tick asks of the playerView passed
 * in.
 */
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { Countdown } from '@/ui/view/Countdown';
import { secondsText } from '../quit/captions';
import { RelatedLudoBankruptWaitDialog, type WaitParams } from './bankruptcy.layout';
import { TOP_UP_SECONDS } from './topUp';

/** What the others see while a bankrupt player decides. */
export class LudoBankruptWaitDialog extends RelatedLudoBankruptWaitDialog {
  override initUI({ playerView }: WaitParams): void {
    const close = () => veltro.gui.remove(UIID.LudoBankruptWaitDialog);
    const tick = (left: number) => {
      this.waitSecTxt.string = secondsText(left);
      // The full count of 30 never closes the dialog; from 29 on, the viewer's own ruin does.
      if (left < TOP_UP_SECONDS && playerView.isSelfBankrupt()) close();
    };
    new Countdown(this, { tick, end: close, runs: 'always' }).start(TOP_UP_SECONDS);
  }
}
