import { assets, type Node, Skeleton, Sprite } from '@/engine';
import { veltro } from '@/framework/veltro';
import { CollectType } from '@/model/EnumLocator';
import type { SeatInfo } from '@/model/modelRecords';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { BoardPicture } from '../../board/boardArt';
import { componentAt, nodeAt } from '../../board/nodeAt';
import { addView } from '../addView';
import { defaultSkinOf } from '../board/equipment';
import { DiceViewReflex } from './DiceViewReflex';

const TUMBLE = ['rise', 'loop', 'decline'];
const AT_REST = 'default';

const faceOf = (value: number) => `0${value}`;

/** A seat's die, and the list of the dice that its player holds. */
export class SeatDie {
  readonly node: Node;
  readonly skeleton: Skeleton;
  private readonly six: Skeleton;
  private readonly list: Node;
  private dicePropId = 0;

  constructor(private readonly seat: Node) {
    this.node = nodeAt(seat, 'node-touzi');
    this.skeleton = componentAt(this.node, 'spine-touzi', Skeleton);
    this.six = componentAt(this.node, 'touziSuper', Skeleton);
    this.list = nodeAt(seat, 'dice-list/view/content');
  }

  get loaded(): boolean {
    return this.skeleton.skeletonData !== null;
  }

  /** Whether the die lies still. */
  get isFinals(): boolean {
    return !TUMBLE.includes(this.skeleton.animation);
  }

  get listed(): number[] {
    return this.list.getComponentsInChildren(DiceViewReflex).map((die) => die.getDiceNum());
  }

  async render({ sitNo, equip, diceNum = [] }: SeatInfo): Promise<void> {
    const held = diceNum.at(-1);
    this.dicePropId = equip.diceEquip || defaultSkinOf(CollectType.Dice);
    componentAt(this.node, 'background', Sprite).picture = BoardPicture.dieBackground(sitNo);
    this.resetTouziAnim();
    if (held) {
      this.setTouziActive(true);
      void this.skeleton.play(faceOf(held));
    }
    const [die, six] = await Promise.all([
      ResCtrl.Ins.getDiceSpineAsync(this.dicePropId),
      ResCtrl.Ins.getDiceEffectSpineAsync(this.dicePropId),
    ]);
    if (!this.node.isValid) return;
    this.skeleton.skeletonData = die;
    this.six.skeletonData = six;
  }

  setTouziActive(visible: boolean): void {
    this.node.active = visible;
    if (!visible) this.resetTouziAnim();
  }

  resetTouziAnim(): void {
    void this.skeleton.play(AT_REST);
  }

  hideSix(): void {
    this.six.clear();
    this.six.node.active = false;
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

  /** Tumbles and lands on a face. False when something else took the die over on the way. */
  async playing(value: number): Promise<boolean> {
    for (const phase of TUMBLE) if (!(await this.skeleton.play(phase))) return false;
    void this.skeleton.play(faceOf(value));
    return true;
  }

  async celebrateSix(): Promise<void> {
    if (!this.six.skeletonData) return;
    const sound = `audios/diceSuper/${this.dicePropId}`;
    if (assets.bundleOf(sound).has(sound)) veltro.audio.playEffect(sound);
    this.six.node.active = true;
    if (await this.six.play('animation')) this.hideSix();
  }
}
