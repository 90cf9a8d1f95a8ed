import { assets, type Skeleton, type SkeletonData } from '@/engine';
import { veltro } from '@/framework/veltro';
import { ResCtrl } from '@/ui/res/ResCtrl';

/** It keeps what it wears until the skin has come, and for good if the skin cannot be had. */
async function dress(skeleton: Skeleton, skin: Promise<SkeletonData | null>): Promise<void> {
  const data = await skin;
  if (data && skeleton.isValid) skeleton.skeletonData = data;
}

/** A seat's die in one of the skins, with the flourish that the skin has for a six. */
export class SkinnedDie {
  private dicePropId = 0;

  constructor(
    readonly skeleton: Skeleton,
    private readonly six: Skeleton,
  ) {}

  get loaded(): boolean {
    return this.skeleton.skeletonData !== null;
  }

  async wear(dicePropId: number): Promise<void> {
    this.dicePropId = dicePropId;
    await Promise.all([
      dress(this.skeleton, ResCtrl.Ins.getDiceSpineAsync(dicePropId)),
      dress(this.six, ResCtrl.Ins.getDiceEffectSpineAsync(dicePropId)),
    ]);
  }

  /** The pose between two throws. */
  rest(): void {
    void this.skeleton.play('default');
  }

  showFace(value: number): void {
    void this.skeleton.play(`0${value}`);
  }

  /** Not every skin has a sound for it. */
  async celebrateSix(): Promise<void> {
    if (!this.six.skeletonData) return;
    const sound = `audios/diceSuper/${this.dicePropId}`;
    if (assets.bundleOf(sound).has(sound)) veltro.audio.playEffect(sound);
    this.six.node.active = true;
    if (await this.six.play('animation')) this.hideSix();
  }

  hideSix(): void {
    this.six.clear();
    this.six.node.active = false;
  }
}
