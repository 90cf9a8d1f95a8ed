import { assets, type Skeleton } from '@/engine';
import { veltro } from '@/framework/veltro';
import { ResCtrl } from '@/ui/res/ResCtrl';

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
    const [die, six] = await Promise.all([
      ResCtrl.Ins.getDiceSpineAsync(dicePropId),
      ResCtrl.Ins.getDiceEffectSpineAsync(dicePropId),
    ]);
    if (!this.skeleton.isValid) return;
    this.skeleton.skeletonData = die;
    this.six.skeletonData = six;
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
