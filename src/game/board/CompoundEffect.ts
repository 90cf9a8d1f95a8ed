import { instantiate, type Node, Skeleton, type SkeletonData, type Vec2 } from '@/engine';
import type { CatalogEntry } from '@/ui/res/catalogEntry';
import { ResCtrl } from '@/ui/res/ResCtrl';

export enum EffectCompound {
  Flame = 3,
  CoinTransfer = 4,
  Bankrupt = 5,
  Charging = 6,
  ChargeRevive = 7,
  ChargeGiveup = 8,
  PieceArrive = 11,
  PieceRevive = 12,
  Escape = 13,
  Manification = 14,
  EnterFinal = 101,
  FrameBlink = 201,
}

interface Kind {
  skeleton: CatalogEntry<[], SkeletonData>;
  loop?: true;
  /** Stays on its last frame until it is forced off. */
  stays?: true;
  y?: number;
}

const catalog = ResCtrl.Ins;

const KINDS: Record<EffectCompound, Kind> = {
  [EffectCompound.Flame]: { skeleton: catalog.getCompoundFlame, loop: true, y: -50 },
  [EffectCompound.CoinTransfer]: { skeleton: catalog.getCompoundCoinTransfer, loop: true },
  [EffectCompound.Bankrupt]: { skeleton: catalog.getCompoundBankrupt, stays: true },
  [EffectCompound.Charging]: { skeleton: catalog.getCompoundCharging, loop: true },
  [EffectCompound.ChargeRevive]: { skeleton: catalog.getCompoundChargeRivive },
  [EffectCompound.ChargeGiveup]: { skeleton: catalog.getCompoundChargeGiveup },
  [EffectCompound.PieceArrive]: { skeleton: catalog.getCompoundPieceArrive },
  [EffectCompound.PieceRevive]: { skeleton: catalog.getCompoundPieceRevive },
  [EffectCompound.Escape]: { skeleton: catalog.getCompoundEscape, stays: true },
  [EffectCompound.Manification]: { skeleton: catalog.getCompoundMagnification },
  [EffectCompound.EnterFinal]: { skeleton: catalog.getEnterFinalEffect },
  [EffectCompound.FrameBlink]: { skeleton: catalog.getFrameBlinkEffect },
};

const NUMERAL_BONE = 'root/ZZZZZZ2/numeral';

/** One short animation on one node. It counts who holds it, and goes when the last one lets go. */
export class CompoundEffect {
  count = 0;
  container: Node | null = null;
  /** Set from the first hold until the removal, so that there is never a second node. */
  private making: Promise<void> | null = null;
  private playing: Promise<unknown> | null = null;
  private removals = 0;

  constructor(
    readonly type: EffectCompound,
    readonly root: Node,
    public oncomplete?: () => void,
    public context?: object,
  ) {}

  get loop(): boolean {
    return KINDS[this.type].loop ?? false;
  }

  /** Whether the node goes when nobody holds the effect. */
  get destroy(): boolean {
    return !KINDS[this.type].stays;
  }

  get pos(): Vec2 {
    return { x: 0, y: KINDS[this.type].y ?? 0 };
  }

  get data(): SkeletonData | null {
    return KINDS[this.type].skeleton();
  }

  dataSke(): Promise<SkeletonData | null> {
    return KINDS[this.type].skeleton.load();
  }

  /** The function is called only when it has an object too. */
  setCallback(oncomplete?: () => void, context?: object): void {
    this.oncomplete = oncomplete;
    this.context = context;
  }

  /** Adds a hold. Settles when the node is there, or cannot be made. */
  async inc(): Promise<void> {
    this.count++;
    if (!this.root.isValid) return;
    this.making ??= this.make();
    await this.making;
  }

  /** Like `inc`, but settles when the animation has ended, was cut short or turned out to be missing. */
  async playToEnd(): Promise<void> {
    await this.inc();
    await this.playing;
  }

  dec(): void {
    if (--this.count <= 0) this.exit();
  }

  /** A node that is still being made never appears. */
  exit(force = false): void {
    if (!this.making || !(force || this.destroy)) return;
    this.count = 0;
    this.removals++;
    this.container?.destroy();
    this.container = null;
    this.making = null;
  }

  /** Only for `Manification`, and only after `inc` has settled. */
  setManificationRate(rate: number): void {
    if (this.type !== EffectCompound.Manification) return;
    this.container?.getComponentInChildren(Skeleton)?.attachTo(NUMERAL_BONE, catalog.getManificationRate(rate));
  }

  private async make(): Promise<void> {
    const { removals } = this;
    const prefab = await catalog.getGuiPrefabAsync('prefab/EffectCompound');
    if (removals !== this.removals) return;
    if (!prefab || !this.root.isValid) {
      this.making = null;
      return;
    }
    this.container = instantiate(prefab);
    this.container.position = this.pos;
    this.root.addChild(this.container);
    this.playing = this.play(this.container.getComponentInChildren(Skeleton));
  }

  private async play(skeleton: Skeleton | null): Promise<void> {
    const data = await this.dataSke();
    if (!data || !skeleton?.isValid) return;
    skeleton.skeletonData = data;
    if (!this.loop) skeleton.onComplete = () => this.finish();
    await skeleton.play('animation', this.loop);
  }

  private finish(): void {
    if (this.context) this.oncomplete?.call(this.context);
    this.dec();
  }
}
