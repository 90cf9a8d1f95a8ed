/*
 * Writes a node's child count and the renderer's counters into a label, anew with each update.
 * Both the label and the node must be set first, and without a renderer host the counters are left
 * out.
 */
import { Component, isValid, type Label, type Node } from '@/engine';
import { offscreen } from '@/engine/graphics/Camera';

const megabytes = (bytes: number) => (bytes / 1024 / 1024).toFixed(2);

function rendererLines(): string[] {
  if (!offscreen.host) return [];
  const { drawCalls, quads, textureBytes, bufferBytes } = offscreen.host.stats;
  const memory = `${megabytes(textureBytes)} / ${megabytes(bufferBytes)}`;
  return [`DrawCall: ${drawCalls}`, `Triangle: ${quads * 2}`, `Texture: ${memory}`];
}

/** A debug read-out of a node's child count and of the renderer's counters. */
export class NodeInfo extends Component {
  labInfo: Label | null = null;

  private mNode: Node | null = null;

  SetNode(node: Node): void {
    this.mNode = node;
  }

  override update(): void {
    // The watched node may be destroyed before this component, so its validity is checked each
    // time.
    if (!isValid(this.mNode) || !this.labInfo) return;
    const lines = [`Item节点数量: ${this.mNode.children.length}`, ...rendererLines()];
    this.labInfo.string = `${lines.join('\n')}\n`;
  }
}
