import { Component, isValid, type Label, type Node } from '@/engine';
import type { RenderStats } from '@/engine/render/Renderer';

/** A debug read-out of a node's child count and of the renderer's counters. */
export class NodeInfo extends Component {
  labInfo: Label | null = null;
  /** The browser host, where there is one. */
  renderer: { readonly stats: RenderStats } | null = null;

  private mNode: Node | null = null;

  SetNode(node: Node): void {
    this.mNode = node;
  }

  override update(): void {
    if (!isValid(this.mNode) || !this.labInfo) return;
    const stats = this.renderer?.stats;
    const drawing = stats
      ? `DrawCall: ${stats.drawCalls}\nTriangle: ${stats.quads * 2}\nTexture: ${stats.textures}\n`
      : '';
    this.labInfo.string = `Item节点数量: ${this.mNode.children.length}\n${drawing}`;
  }
}
