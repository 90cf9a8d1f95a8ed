import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { RewardPUItemReflex } from '@/ui/rewards/RewardPUItemReflex';
import { RelatedVIPPayView } from './dialogs.layout';
import { DAILY_REWARD, MEMBERS_FRAME, MEMBERSHIP } from './membership';

/** Congratulates a new member, and shows what membership brings. */
export class VIPPayView extends RelatedVIPPayView {
  override initUI(): void {
    for (const reward of [MEMBERSHIP, MEMBERS_FRAME]) this.lasting.addReflexSync(RewardPUItemReflex, reward);
    for (const reward of DAILY_REWARD) this.daily.addReflexSync(RewardPUItemReflex, reward);
  }

  override initEvent(on: boolean): void {
    const close = () => veltro.gui.remove(UIID.VIPPay);
    this.wireTaps(on, { sureBtn: close, closeBtn: close });
  }
}
