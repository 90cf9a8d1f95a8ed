import { type Node, Skeleton, Sprite } from '@/engine';
import { CollectType } from '@/model/EnumLocator';
import type { SeatInfo } from '@/model/records/modelRecords';
import { addView } from '@/ui/view/addView';
import { BoardPicture } from '../../board/boardArt';
import { componentAt, nodeAt } from '../../board/nodeAt';
import { SkinnedDie } from '../../board/SkinnedDie';
import { defaultSkinOf } from '../board/equipment';
import { DiceViewReflex } from './DiceViewReflex';

const TUMBLE = ['rise', 'loop', 'decline'];

/** A seat's die, and the list of the dice that its player holds. */
export class SeatDie extends SkinnedDie {
  readonly node: Node;
  private readonly list: Node;

  constructor(private readonly seat: Node) {
    super(componentAt(seat, 'node-touzi/spine-touzi', Skeleton), componentAt(seat, 'node-touzi/touziSuper', Skeleton));
    this.node = nodeAt(seat, 'node-touzi');
    this.list = nodeAt(seat, 'dice-list/view/content');
  }

  /** The animation that it shows, if any. */
  getTrack(): string | undefined {
    return this.skeleton.animation || undefined;
  }

  /** Whether the die lies still. */
  get isFinals(): boolean {
    return !TUMBLE.some((phase) => phase === this.getTrack());
  }

  get listed(): number[] {
    return this.list.getComponentsInChildren(DiceViewReflex).map((die) => die.getDiceNum());
  }

  render({ sitNo, equip, diceNum = [] }: SeatInfo): void {
    const held = diceNum.at(-1);
    componentAt(this.node, 'background', Sprite).picture = BoardPicture.dieBackground(sitNo);
    void this.wear(equip.diceEquip || defaultSkinOf(CollectType.Dice));
    this.resetTouziAnim();
    if (!held) return;
    this.setTouziActive(true);
    this.showFace(held);
  }

  setTouziActive(visible: boolean): void {
    this.node.active = visible;
    if (!visible) this.resetTouziAnim();
  }

  resetTouziAnim(): void {
    this.rest();
  }

  setRethrowTip(visible: boolean): void {
    nodeAt(this.seat, 'sp-resetting').active = visible;
  }

  showGlow(visible: boolean): void {
    nodeAt(this.node, 'dice-glow').active = visible;
  }

  showList(dice: readonly number[]): void {
    this.list.destroyAllChildren();
    for (const die of dice) addView(this.list, DiceViewReflex, die);
  }

  /** Tumbles and lands on a face, at once if its art has not come. False when something took the die over on the way. */
  async playing(value: number): Promise<boolean> {
    for (const phase of this.loaded ? TUMBLE : []) if (!(await this.skeleton.play(phase))) return false;
    this.showFace(value);
    return true;
  }
}
