import { BlockInput, instantiate, type Node, type Touch } from '@/engine';
import { LayerUI } from './LayerUI';
import { maskLayout } from './mask.layout';
import type { ViewParams } from './types';

/** A layer of pop-ups: it dims and blocks what lies beneath, and closes them on a tap outside, as their entries ask. */
export class LayerPopUp extends LayerUI {
  readonly black = this.addComponent(BlockInput, { enabled: false });
  private veil?: Node;

  protected override showUi(vp: ViewParams, node: Node): void {
    super.showUi(vp, node);
    this.refreshBackdrop();
  }

  protected override onHide(vp: ViewParams): void {
    super.onHide(vp);
    this.refreshBackdrop();
  }

  protected refreshBackdrop(): void {
    const configs = [...this.ui_nodes.values()].map(({ config }) => config);
    this.black.enabled = configs.some(({ mask }) => mask);
    if (this.black.enabled) {
      this.veil ??= instantiate(maskLayout);
      this.insertChild(this.veil, 0);
    } else {
      this.veil?.removeFromParent();
    }
    if (configs.some(({ vacancy }) => vacancy)) this.on('touch-end', this.onTouchEnd, this);
    else this.off('touch-end', this.onTouchEnd, this);
  }

  private onTouchEnd({ target }: Touch): void {
    if (target !== this) return;
    for (const { config, node } of [...this.ui_nodes.values()]) {
      if (config.vacancy && node) this.remove(config.prefab, true);
    }
  }
}
