/*
 * Fills the level-up pop-up from the server's notice, plays its sound and lets the panel grow into
 * view. Taps on the backdrop and the close button, `normalDo` and `onClickOkBtn` all end in
 * `onClickCloseBtn`, which removes the pop-up and hands the rewards on.
 */
import { tween } from '@/engine';
import { say } from '@/framework/language/say';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import type { LevelUpgradeNotifyResp } from '@/model/wire/ludo';
import { handOn } from '@/ui/rewards/handOn';
import { fillRewardArea } from '@/ui/rewards/rewardCells';
import { RelatedLevelReward } from './LevelReward.layout';

const SECONDS = 0.2;

/** Celebrates a new level. The server has granted its rewards already. */
export class LevelReward extends RelatedLevelReward {
  override initUI({ oldLevel, currentLevel, rewards, unlockLevel, unlockRewards = [] }: LevelUpgradeNotifyResp): void {
    // Only a missing list closes the pop-up; an empty one is still celebrated. Nothing is handed
    // on here.
    if (!rewards) {
      veltro.gui.remove(UIID.LevelReward);
      return;
    }
    fillRewardArea({ row: this.contentSingle1, grid: this.content1, scroller: this.scroller1 }, rewards);
    fillRewardArea({ row: this.contentSingle2, grid: this.content2, scroller: this.scroller2 }, unlockRewards);
    this.oldLevelTxt.string = String(oldLevel ?? '');
    this.newLevelTxt.string = String(currentLevel ?? '');
    this.unlockTxt.string = say('translate_97', unlockLevel ?? '');
    this.nextUnlock.active = Boolean(unlockLevel);
    // With no next unlock, the granted rewards move midway between both places: (6 - 226) / 2 =
    // -110. This starts from the present place, so a second call would shift them again.
    if (!unlockLevel) this.granted.y = (this.granted.y + this.nextUnlock.y) / 2;
    veltro.audio.playEffect('audios/rewards/level_up');
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { bgBtn: this.onClickCloseBtn, closeBtn: this.onClickCloseBtn });
  }

  override uiAniOpen(): void {
    // The tween starts from the present scale, so this must come first.
    this.panel.scale = 0.1;
    tween(this.panel).to(SECONDS, { scale: 1 }).start();
  }

  override normalDo(): void {
    this.onClickCloseBtn();
  }

  checkGoldDiamond(): void {
    handOn(this.params.rewards ?? []);
  }

  onClickCloseBtn(): void {
    veltro.gui.remove(UIID.LevelReward);
    this.checkGoldDiamond();
  }

  onClickOkBtn(): void {
    this.onClickCloseBtn();
  }
}
