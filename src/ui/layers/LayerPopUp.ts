import { BlockInput, instantiate, Layers, type Node, type Touch } from '@/engine';
import { DialogBody } from '../kit/containers';
import { OWN_VEIL } from '../kit/stackedPopUp';
import { LayerUI } from './LayerUI';
import { maskLayout } from './mask.layout';
import type { ViewParams } from './types';

const isDialog = ({ config }: ViewParams, node: Node) =>
  (config.mask || node.child(OWN_VEIL) !== null) && node.getComponentInChildren(DialogBody) !== null;

/** A layer of pop-ups: it dims and blocks what lies beneath, and closes them on a tap outside, as their entries ask. */
export class LayerPopUp extends LayerUI {
  readonly black = this.addComponent(BlockInput, { enabled: false });
  private veil?: Node;

  protected override showUi(vp: ViewParams, node: Node): void {
    super.showUi(vp, node);
    this.refreshBackdrop();
    this.hideCovered();
  }

  protected override onHide(vp: ViewParams): void {
    super.onHide(vp);
    this.refreshBackdrop();
    this.hideCovered();
  }

  /** Of stacked dialogs only the upper one is seen, and the one beneath again when it goes. */
  private hideCovered(): void {
    let covered = false;
    for (const vp of [...this.ui_nodes.values()].reverse()) {
      if (!vp.node || !isDialog(vp, vp.node)) continue;
      vp.node.layer = covered ? Layers.HIDDEN : Layers.Inherited;
      covered = true;
    }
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
