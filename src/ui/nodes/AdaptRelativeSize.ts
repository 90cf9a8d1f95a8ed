import { Component, type Node } from '@/engine';

/** Sizes its node after another, such as a bubble after its text. */
export class AdaptRelativeSize extends Component {
  targetNode: Node | null = null;
  /** Added to the target's width; 0 leaves this node's width alone. */
  widthExpend = 0;
  /** Added to the target's height; 0 leaves this node's height alone. */
  heightExpend = 0;

  override onLoad(): void {
    const target = this.requireTarget();
    if (!target) return;
    this.scheduleOnce(() => this.adapt());
    target.on('size-changed', this.adapt, this);
  }

  override onDestroy(): void {
    this.targetNode?.offOwner(this);
  }

  adapt(): void {
    const target = this.requireTarget();
    if (target && this.widthExpend !== 0) this.node.w = target.w + this.widthExpend;
    if (target && this.heightExpend !== 0) this.node.h = target.h + this.heightExpend;
  }

  private requireTarget(): Node | null {
    if (!this.targetNode) console.error('[AdaptRelativeSize-onLoad] 请设置模板对象节点');
    return this.targetNode;
  }
}
