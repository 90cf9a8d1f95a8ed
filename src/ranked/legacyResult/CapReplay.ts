/*
 * Animates the emblem, its number and the five caps from one rank to another. `placeCaps` lays the
 * caps over their slots, `show` sets a still look, and `win` or `loss` plays the change. In `win`
 * each step waits for the one before it through `played`, so a row of caps is finished before the
 * number or emblem moves on. The fades leave caps transparent and switched off, which `showCaps`
 * undoes before they are used again.
 */
import { type Node, OPAQUE, type Tween, tween } from '@/engine';
import type { PlayerRank } from '@/model/records/players';
import { CAPS, climbed, isLegend, numberOf, positionOf, SUB_RANKS } from '@/ui/ranks/ladder';
import { danOf, NEVER_PLAYED, showEmblem } from '../look/emblem';
import { NUMBER_Y, PLACES, type RelatedRankMatchSettle } from './RankMatchSettle.layout';

const STAMP = { scale: 100, seconds: 0.3 };
const FADE_SECONDS = 0.5;
const REFILL_AFTER_SECONDS = 0.6;
/** How the number swells: for more Legend points, for a new sub-rank, and for a new dan or a fall. */
const BUMPS = { points: [0.2, 1.2], subRank: [0.2, 2], sharp: [0.1, 2] } as const;
const BUMP_BACK_SECONDS = 0.15;

/** Never resolves once the tween's node is gone, which is what ends a replay with its screen. */
const played = (motion: Tween<Node>) => new Promise((resolve) => motion.call(resolve).start());

/** Unlike the ladder's own count, this one gives Legend sub-ranks too. */
function capsToGain(from: PlayerRank, to: PlayerRank): number {
  // Legend at sub-rank 1 adds 5 * (5 - 1) = 20 caps.
  const beyond = isLegend(to) ? CAPS * (SUB_RANKS - to.subRank) : 0;
  // A `to` below `from` gives 0, and `win` then only changes the number.
  return Math.max(positionOf(to) + beyond - positionOf(from), 0);
}

/** Plays a change of rank on the one-screen result, a row of caps at a time. */
export class CapReplay {
  readonly capBaseList: Node[];
  readonly capList: Node[];

  constructor(private readonly view: RelatedRankMatchSettle) {
    this.capBaseList = PLACES.map((place) => view[`capImg${place}`]);
    this.capList = PLACES.map((place) => view[`capIcon${place}`]);
  }

  /** Once the row of slots has been laid out. */
  placeCaps(): void {
    for (const [index, cap] of this.capList.entries())
      cap.worldPosition = this.capBaseList[index]?.worldPosition ?? cap.worldPosition;
  }

  show(rank: PlayerRank): void {
    this.view.layoutCaps.active = danOf(rank.rankCode) !== NEVER_PLAYED && !isLegend(rank);
    // Legend's points are told by its number, so no caps stand for them.
    this.showCaps(isLegend(rank) ? 0 : rank.currentPoints);
    this.showNumber(rank);
    void showEmblem(this.view.danSpr, rank.rankCode);
  }

  async win(from: PlayerRank, to: PlayerRank): Promise<void> {
    let [place, left] = [from, capsToGain(from, to)];
    this.show(from);
    while (!isLegend(place)) {
      // From sub-rank 2 with 3 caps to sub-rank 1 with 2, `left` is 4 and `room` 2: two caps land,
      // the row empties, the number turns to 1, and the other two land in the next pass.
      const room = Math.max(CAPS - place.currentPoints, 0);
      for (const cap of this.capList.slice(place.currentPoints, place.currentPoints + left)) await stamp(cap);
      // A gain that just fills the row also ends here, with all five caps on show rather than the
      // empty row of the next sub-rank.
      if (left <= room) return this.showNumber(to);
      // The row is handed over as full so that `climbed` moves on; the points restart from 0
      // because what remains to be gained is still in `left`.
      const next = { ...climbed({ ...place, currentPoints: CAPS }), currentPoints: 0 };
      this.showCaps(0);
      // The 0 points of `next` would be shown as Legend's number, so the final rank's are taken.
      this.showNumber(isLegend(next) ? to : next);
      await (next.rankCode === place.rankCode ? this.bump('subRank') : this.flash(next));
      [place, left] = [next, left - room];
    }
    this.show(to);
    if (to.currentPoints !== from.currentPoints) await this.bump('points');
  }

  async loss(from: PlayerRank, to: PlayerRank): Promise<void> {
    if (isLegend(to)) {
      this.showNumber(to);
      tween(this.view.caps).to(FADE_SECONDS, { opacity: 0 }).to(FADE_SECONDS, { opacity: OPAQUE }).start();
      return;
    }
    const changesDan = to.rankCode !== from.rankCode;
    if (changesDan || to.subRank !== from.subRank) {
      this.fadeFrom(0);
      // The 0.6 seconds outlast the 0.5 of the fade, whose callback switches the caps off; a
      // refill before that would be hidden again.
      await played(tween(this.view.caps).delay(REFILL_AFTER_SECONDS));
      // A fall from Legend starts with the slots hidden.
      this.view.layoutCaps.active = true;
      this.showCaps(CAPS);
      this.showNumber(to);
      void (changesDan ? this.flash(to) : this.bump('sharp'));
    }
    // In a fall from 0 caps to 4 in the sub-rank below, the row has just been refilled and only
    // the fifth cap fades. Within one sub-rank this is the whole replay.
    this.fadeFrom(to.currentPoints);
  }

  private showCaps(count: number): void {
    for (const [index, cap] of this.capList.entries()) Object.assign(cap, { active: index < count, opacity: OPAQUE });
  }

  private fadeFrom(first: number): void {
    for (const cap of this.capList.slice(first)) {
      tween(cap)
        .to(FADE_SECONDS, { opacity: 0 })
        .call(() => Object.assign(cap, { active: false }))
        .start();
    }
  }

  private showNumber(rank: PlayerRank): void {
    const { danTxt } = this.view;
    danTxt.string = danOf(rank.rankCode) === NEVER_PLAYED ? '' : String(numberOf(rank));
    danTxt.node.y = isLegend(rank) ? NUMBER_Y.legend : NUMBER_Y.dan;
  }

  private bump(kind: keyof typeof BUMPS): Promise<unknown> {
    const [seconds, scale] = BUMPS[kind];
    return played(tween(this.view.danTxt.node).to(seconds, { scale }).to(BUMP_BACK_SECONDS, { scale: 1 }));
  }

  /** The emblem changes while the glow covers it. */
  private async flash({ rankCode }: PlayerRank): Promise<void> {
    const { light, danSpr } = this.view;
    Object.assign(light, { active: true, opacity: 0 });
    await played(tween(light).to(FADE_SECONDS, { opacity: OPAQUE }));
    void showEmblem(danSpr, rankCode);
    void this.bump('sharp');
    await played(tween(light).to(FADE_SECONDS, { opacity: 0 }));
    light.active = false;
  }
}

function stamp(cap: Node): Promise<unknown> {
  Object.assign(cap, { active: true, opacity: 0, scale: STAMP.scale });
  return played(tween(cap).to(STAMP.seconds, { scale: 1, opacity: OPAQUE }));
}
