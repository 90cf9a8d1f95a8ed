import { Component, type Node } from '@/engine';

/** Sizes its node after another, such as a bubble after its text. */
export class AdaptRelativeSize extends Component {
  targetNode: Node | null = null;
  /** Added to the target's width; 0 leaves this node's width alone. */
  widthExpend = 0;
  /** Added to the target's height; 0 leaves this node's height alone. */
  heightExpend = 0;

  override onLoad(): void {
    if (!this.targetNode) {
      console.error('[AdaptRelativeSize-onLoad] 请设置模板对象节点');
      return;
    }
    this.scheduleOnce(() => this.adapt());
    this.targetNode.on('size-changed', this.adapt, this);
  }

  override onDestroy(): void {
    this.targetNode?.offOwner(this);
  }

  adapt(): void {
    if (!this.targetNode) return;
    if (this.widthExpend !== 0) this.node.w = this.targetNode.w + this.widthExpend;
    if (this.heightExpend !== 0) this.node.h = this.targetNode.h + this.heightExpend;
  }
}
