import { tween } from '@/engine';
import { veltro } from '@/framework/veltro';
import { SettleSound } from '@/game/settlement/look/settlementArt';
import type { LeaderboardPlaceChange, LeaderboardResult } from '@/model/records/popupMessages';
import { UIID } from '@/model/UIID';
import { showProp } from '@/ui/rewards/showProp';
import { CLIMB_SOUND } from '../boardArt';
import { RelatedRankResultNotify, RelatedRankUpdateNotify } from './notices.layout';

const FADE_SECONDS = 0.5;
const HOLD_SECONDS = 2;
const CHANGE_GAP = 20;

/** The place on which the player finished a period, and the item that it has brought. */
export class RankResultNotify extends RelatedRankResultNotify {
  override initUI({ rank, rewardProps }: LeaderboardResult): void {
    this.rankTxt.string = `No.${rank}`;
    this.rewardNode.active = rewardProps !== undefined;
    if (rewardProps) {
      const [id] = Object.keys(rewardProps);
      void showProp({ iconSpr: this.rewardSpr, iconSpine: this.rewardSpine }, Number(id) || 0);
    }
    void veltro.audio.playEffect(SettleSound.win);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { goodBtn: this.uiAniClose });
  }
}

/** Tells in passing of the player's new place on a board. */
export class RankUpdateNotify extends RelatedRankUpdateNotify {
  override initUI({ rankName, rankNo, lastRankNo = -1 }: LeaderboardPlaceChange): void {
    this.container.opacity = 0;
    tween(this.container)
      .to(FADE_SECONDS, { opacity: 255 })
      .delay(HOLD_SECONDS)
      .to(FADE_SECONDS, { opacity: 0 })
      .call(() => veltro.gui.remove(UIID.RankUpdateNotify))
      .start();
    this.rankTypeTxt.string = rankName;
    this.rankTxt.string = `No.${rankNo}`;
    const climbed = lastRankNo - rankNo;
    // A frame later, when the place's label has its width.
    if (lastRankNo >= 0 && climbed !== 0) this.scheduleOnce(() => this.showChange(climbed));
    if (lastRankNo < 0 || climbed > 0) void veltro.audio.playEffect(CLIMB_SOUND);
  }

  private showChange(climbed: number): void {
    this.layout.active = true;
    this.layout.x = this.rankTxt.node.w / 2 + CHANGE_GAP;
    this.arrowUp.active = climbed > 0;
    this.arrowDown.active = climbed < 0;
    this.lastRankTxt.string = String(Math.abs(climbed));
  }
}
