import { RelatedLudoBankruptDialog } from './bankruptcy.layout';
import { refuseTopUp } from './topUp';

/** Asks a bankrupt player whether to give up for good. */
export class LudoBankruptDialog extends RelatedLudoBankruptDialog {
  override initEvent(on: boolean): void {
    this.wireTaps(on, { btnExit: refuseTopUp, btnLookAt: this.uiAniClose });
  }
}
