/*
 * Fills the lasting and the daily reward row when the pop-up is set up, and closes the pop-up on a
 * tap of sureBtn.
 */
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
    this.wireTaps(on, { sureBtn: this.uiAniClose });
  }
}
