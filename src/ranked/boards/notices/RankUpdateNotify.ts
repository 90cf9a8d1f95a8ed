/*
 * Shows the notice of a new place, which fades in, holds, fades out and removes itself after 0.5 +
 * 2 + 0.5 = 3 seconds. The change of place is added a frame after the texts.
 */
import { tween } from '@/engine';
import { veltro } from '@/framework/veltro';
import type { LeaderboardPlaceChange } from '@/model/records/popupMessages';
import { UIID } from '@/model/UIID';
import { CLIMB_SOUND } from '../boardArt';
import { RelatedRankUpdateNotify } from './RankUpdateNotify.layout';

const FADE_SECONDS = 0.5;
const HOLD_SECONDS = 2;
const CHANGE_GAP = 20;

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
    // A lower number is a better place: from 9 to 5 gives 4, a climb, and from 0 to 9 gives -9, a
    // fall.
    const climbed = lastRankNo - rankNo;
    // A frame later, when the place's label has its width.
    if (lastRankNo >= 0 && climbed !== 0) this.scheduleOnce(() => this.showChange(climbed));
    // A first place on the board sounds like a climb; a fall or an unchanged place is silent.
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
