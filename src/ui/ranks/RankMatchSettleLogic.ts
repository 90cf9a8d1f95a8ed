import { clock, instantiate, isValid, type Label, type Node, type Sprite, stopTweens, tween } from '@/engine';
import { OPAQUE } from '@/engine/Box';
import type { PlayerRank } from '@/model/records/players';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { CAPS, climbed, fallen, isLegend, numberOf, positionOf, rankOf, stepsBetween } from './ladder';

const FIRST_PAUSE_MS = 2000;
const STEP_MS = 500;
const CAP_SECONDS = 0.3;
const GLOW_SECONDS = 0.5;
/** A cap's picture is drawn at twice the size at which it rests. */
const CAP_SCALE = 0.5;
const STAMP_SCALE = 100;
/** How much lower each place stands than its neighbour towards the middle. */
const ARCH_DROP = 30;
const NUMBER_Y = { legend: -35, dan: -250 };

/** Dan, sub-rank and caps or Legend points. The wire may leave out a zero. */
type State = [rankCode: number | undefined, subRank: number | undefined, count: number | undefined];

/** The nodes of the owner's screen. */
interface Parts {
  node: Node;
  capBaseParent: Node;
  capParent: Node;
  subRankTxt: Label;
  danSpr: Sprite;
  light: Node;
  capList: Node[];
}

/** Five copies of a template, on an arch whose middle is highest. */
function placesOf(template: Node, row: Node): Node[] {
  return Array.from({ length: CAPS }, (_, index) => {
    const place = instantiate(template);
    row.addChild(place);
    place.active = true;
    place.y = 0 - ARCH_DROP * Math.abs(index - (CAPS - 1) / 2);
    return place;
  });
}

const ranksOf = ([a, b, c, d, e, f]: [...State, ...State]) => [rankOf(a, b, c), rankOf(d, e, f)] as const;

/** Draws a rank on a result screen's emblem and caps, and replays a change of rank one point at a time. */
export class RankMatchSettleLogic {
  private inited = false;
  private destroyed = false;
  private held?: Parts;
  private shown = rankOf();

  /** `capContainerPrefab` has a child "Cap". The rows lay their places out sideways. */
  init(
    node: Node,
    capBasePrefab: Node,
    capBaseParent: Node,
    capContainerPrefab: Node,
    capParent: Node,
    subRankTxt: Label,
    danSpr: Sprite,
    light: Node,
  ): void {
    if (this.inited || this.destroyed) return;
    this.inited = true;
    placesOf(capBasePrefab, capBaseParent);
    const capList = placesOf(capContainerPrefab, capParent).flatMap((holder) => holder.child('Cap') ?? []);
    this.held = { node, capBaseParent, capParent, subRankTxt, danSpr, light, capList };
  }

  rankShow(...state: State): void {
    this.lastRankShow(rankOf(...state));
  }

  /** Shows the first state, waits, and walks to the position of the second. */
  async danAni(...states: [...State, ...State]): Promise<void> {
    const [from, to] = ranksOf(states);
    const rising = positionOf(to) > positionOf(from);
    this.lastRankShow(from);
    await clock.wait(FIRST_PAUSE_MS);
    for (let left = this.calTotalPoint(...states); left > 0 && this.parts; left--) {
      const before = this.shown;
      if (rising) this.updateWinAni();
      else this.updateLoseAni();
      this.updateEmblem(before);
      await clock.wait(STEP_MS);
    }
  }

  calTotalPoint(...states: [...State, ...State]): number {
    return stepsBetween(...ranksOf(states));
  }

  destroy(): void {
    if (this.held) {
      const { node, light, subRankTxt, danSpr, capList } = this.held;
      for (const moving of [node, light, subRankTxt.node, danSpr.node, ...capList]) stopTweens(moving);
    }
    this.destroyed = true;
    this.held = undefined;
  }

  isDestroyed(): boolean {
    return this.destroyed;
  }

  /** Nothing once the logic or its owner is gone. Whatever runs after a wait asks again. */
  private get parts(): Parts | undefined {
    return isValid(this.held?.node) ? this.held : undefined;
  }

  private lastRankShow(rank: PlayerRank): void {
    if (!this.parts) return;
    this.shown = rank;
    this.showCaps(rank.currentPoints);
    this.placeNumber();
    this.showNumber();
    void this.showEmblem();
  }

  private updateWinAni(): void {
    this.shown = climbed(this.shown);
    const { currentPoints } = this.shown;
    const gained = this.showCaps(currentPoints)[currentPoints - 1];
    if (!gained) return;
    Object.assign(gained, { scale: STAMP_SCALE, opacity: 0 });
    tween(gained).to(CAP_SECONDS, { scale: CAP_SCALE, opacity: OPAQUE }).start();
  }

  private updateLoseAni(): void {
    this.shown = fallen(this.shown);
    const { currentPoints } = this.shown;
    // Leaving Legend loses no cap of the row: one fades alone, and then the full row appears.
    const isFull = currentPoints === CAPS;
    const index = isFull ? 0 : currentPoints;
    const lost = this.showCaps(index + 1)[index];
    if (!lost) return;
    tween(lost)
      .to(CAP_SECONDS, { opacity: 0 })
      .call(() => this.showCaps(currentPoints))
      .start();
  }

  /** Shows so many caps at rest, and gives all five. Legend has none. */
  private showCaps(count: number): Node[] {
    if (!this.parts) return [];
    const { capBaseParent, capParent, capList } = this.parts;
    const hasCaps = !isLegend(this.shown);
    capBaseParent.active = hasCaps;
    capParent.active = hasCaps;
    for (const [index, cap] of capList.entries()) {
      stopTweens(cap);
      Object.assign(cap, { active: index < count, opacity: OPAQUE, scale: CAP_SCALE });
    }
    return hasCaps ? capList : [];
  }

  private updateEmblem(before: PlayerRank): void {
    if (before.rankCode !== this.shown.rankCode) this.flash();
    else if (!isLegend(before) && before.subRank !== this.shown.subRank) this.bumpNumber();
    else this.showNumber();
  }

  /** The emblem changes while the glow covers it. */
  private flash(): void {
    const light = this.parts?.light;
    if (!light) return;
    Object.assign(light, { active: true, opacity: 0 });
    tween(light)
      .to(GLOW_SECONDS, { opacity: OPAQUE })
      .call(async () => {
        await this.showEmblem();
        this.placeNumber();
        this.bumpNumber();
      })
      .to(GLOW_SECONDS, { opacity: 0 })
      .call(() => {
        light.active = false;
      })
      .start();
  }

  private async showEmblem(): Promise<void> {
    const emblem = await ResCtrl.Ins.getRankMatchSpriteAsync(`rm-dan-${this.shown.rankCode}`);
    if (this.parts) this.parts.danSpr.spriteFrame = emblem;
  }

  private bumpNumber(): void {
    if (!this.parts) return;
    tween(this.parts.subRankTxt.node)
      .to(0.1, { scale: 2 })
      .to(0.15, { scale: 1 })
      .call(() => this.showNumber())
      .start();
  }

  private placeNumber(): void {
    if (this.parts) this.parts.subRankTxt.node.y = isLegend(this.shown) ? NUMBER_Y.legend : NUMBER_Y.dan;
  }

  private showNumber(): void {
    if (this.parts) this.parts.subRankTxt.string = String(numberOf(this.shown));
  }
}
