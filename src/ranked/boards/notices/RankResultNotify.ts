/*
 * Fills the result pop-up with the player's place and reward, plays the winning sound and closes
 * on a tap of the button.
 */
import { veltro } from '@/framework/veltro';
import { SettleSound } from '@/game/settlement/look/settlementArt';
import type { LeaderboardResult } from '@/model/records/popupMessages';
import { showProp } from '@/ui/rewards/showProp';
import { RelatedRankResultNotify } from './RankResultNotify.layout';

/** The place on which the player finished a period, and the item that it has brought. */
export class RankResultNotify extends RelatedRankResultNotify {
  override initUI({ rank, rewardProps }: LeaderboardResult): void {
    this.rankTxt.string = `No.${rank}`;
    this.rewardNode.active = rewardProps !== undefined;
    if (rewardProps) {
      // One item is drawn, that of the first key. An empty record or a key that is not a number,
      // such as ../x, gives item 0.
      const [id] = Object.keys(rewardProps);
      void showProp({ iconSpr: this.rewardSpr, iconSpine: this.rewardSpine }, Number(id) || 0);
    }
    void veltro.audio.playEffect(SettleSound.win);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { goodBtn: this.uiAniClose });
  }
}
