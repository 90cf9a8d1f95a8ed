import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { addRewardCells } from '@/ui/rewards/rewardCells';
import { RelatedVIPPayView } from './dialogs.layout';
import { DAILY_REWARD, MEMBERS_FRAME, MEMBERSHIP } from './membership';

/** Congratulates a new member, and shows what membership brings. */
export class VIPPayView extends RelatedVIPPayView {
  override initUI(): void {
    addRewardCells(this.lasting, [MEMBERSHIP, MEMBERS_FRAME]);
    addRewardCells(this.daily, DAILY_REWARD);
  }

  override initEvent(on: boolean): void {
    const close = () => veltro.gui.remove(UIID.VIPPay);
    this.wireTaps(on, { sureBtn: close, closeBtn: close });
  }
}
