import { Component, clamp, type Node, type Touch } from '@/engine';
import { Utils } from '@/framework/utils/Utils';

/** Drags a wide node sideways inside another, with no inertia and no overscroll. */
export class ScrollViewCustom extends Component {
  declare viewNode: Node;
  declare content: Node;

  private touchMinX = 0;
  private touchMaxX = 0;

  override onLoad(): void {
    this.languageLayout();
  }

  override onEnable(): void {
    this.viewNode.on('touch-move', this.onTouchMove, this);
  }

  override onDisable(): void {
    this.viewNode.offOwner(this);
  }

  /** The content starts at the side where the language does. */
  languageLayout(language = 'en'): void {
    const { viewNode, content } = this;
    const mirrored = Utils.Tool.isMirrorLayoutByLanguage(language);
    const overflow = content.w - viewNode.w;
    for (const node of [viewNode, content]) node.anchor_x = mirrored ? 1 : 0;
    if (overflow > 0) [this.touchMinX, this.touchMaxX] = mirrored ? [0, overflow] : [-overflow, 0];
    content.x = 0;
  }

  private onTouchMove({ delta }: Touch): void {
    const { content } = this;
    if (content.w > this.viewNode.w) content.x = clamp(content.x + delta.x, this.touchMinX, this.touchMaxX);
  }
}
