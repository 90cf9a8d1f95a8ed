import { type Node, Skeleton } from '@/engine';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { addView } from '@/ui/view/addView';
import { itemRow } from '../entries';
import { type PropsViewConfig, RelatedPropsView } from './PropsView.layout';

/** For each unit of the view's size. */
const RING_SCALE = 0.45 / 200;
const ANIMATION_SCALE = 1 / 100;

/** The picture of one item: moving if it can, in the ring of its quality, or grey while it is locked. */
export class PropsViewReflex extends RelatedPropsView {
  private drawn = false;

  override initUI(config: PropsViewConfig): void {
    if (!this.drawn) void this.updateInfo(config);
  }

  async updateInfo({ id, quality, animation, lock = false }: PropsViewConfig): Promise<void> {
    this.drawn = true;
    const { iconSpr, aniSp } = this;
    const catalog = ResCtrl.Ins;
    aniSp.active = false;
    iconSpr.node.active = true;
    iconSpr.grey = lock;
    iconSpr.spriteFrame = null;
    this.showRing(lock ? 0 : Number(quality) || 0);
    this.fitToSize();
    // A layout may yet give the view another size.
    this.scheduleOnce(() => this.fitToSize());

    const isLatest = iconSpr.reserve();
    const icon = await catalog.getPropsIconAsync(id);
    if (!isLatest()) return;
    iconSpr.spriteFrame = icon;
    if (animation && !lock) await this.animate(id, animation);
  }

  /** The still picture stands in until the animation has come, which may be never. */
  private async animate(id: number, animation: string): Promise<void> {
    const isLatest = this.iconSpr.reserve();
    const data = await ResCtrl.Ins.getPropsSpineAsync(id);
    if (!data || !isLatest()) return;
    this.iconSpr.node.active = false;
    this.aniSp.active = true;
    const skeleton = this.aniSp.getOrAddComponent(Skeleton);
    skeleton.skeletonData = data;
    void skeleton.play(animation, true);
  }

  private showRing(quality: number): void {
    this.qualityMc.active = quality > 0;
    const ring = this.qualityMc.getOrAddComponent(Skeleton);
    if (quality > 0) void ring.play(`quality-${quality}`, true);
  }

  private fitToSize(): void {
    const { w, h } = this.node;
    this.qualityMc.setScale(w * RING_SCALE, h * RING_SCALE);
    this.aniSp.setScale(w * ANIMATION_SCALE, h * ANIMATION_SCALE);
  }
}

/** Shows an item of the table in a holder. The icon view is made anew when it has gone, as it does from a pooled cell. */
export function showItemIn(holder: Node, id: number, changes: Partial<PropsViewConfig> = {}): void {
  const { quality, animation } = itemRow(id);
  const config = { id, quality, animation, ...changes };
  const view = holder.getComponentsInChildren(PropsViewReflex).find(({ removed }) => !removed);
  void (view ?? addView(holder, PropsViewReflex, config)).updateInfo(config);
}
