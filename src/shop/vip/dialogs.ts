import { fillMessageBox } from '@/ui/dialogs/fillMessageBox';
import type { PromptConfig } from '@/ui/dialogs/PromptConfig';
import { showRewardCells } from '@/ui/rewards/rewardCells';
import { RelatedActivateVIPDialog, RelatedLevelUpVIPDialog, RelatedVIPPayView } from './dialogs.layout';
import { DAILY_REWARD, MEMBERS_FRAME, MEMBERSHIP } from './membership';

/** Offers membership to a player who has met one of the limits that it lifts. */
export class ActivateVIPDialog extends RelatedActivateVIPDialog {
  override initUI(config: PromptConfig): void {
    fillMessageBox(this, config);
    this.titleTxt.string = config.title ?? '';
  }
}

/** Congratulates a player whose new level has brought free days of membership. */
export class LevelUpVIPDialogReflex extends RelatedLevelUpVIPDialog {}

/** No player reaches it, as nothing opens it: it congratulates a new member, and shows what membership brings. */
export class VIPPayView extends RelatedVIPPayView {
  override initUI(): void {
    showRewardCells(this.lasting, [MEMBERSHIP, MEMBERS_FRAME]);
    showRewardCells(this.daily, DAILY_REWARD);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { sureBtn: this.uiAniClose });
  }
}
