import type { Node } from '../Node';

/** Spare nodes, kept outside the scene. The last one in is the first one out. */
export class NodePool {
  private readonly spares: Node[] = [];

  get size(): number {
    return this.spares.length;
  }

  /** Takes the node out of its parent. */
  put(node: Node): void {
    if (!node.isValid || this.spares.includes(node)) return;
    node.removeFromParent();
    this.spares.push(node);
  }

  /** Never a node that was destroyed while it waited. */
  get(): Node | null {
    const node = this.spares.pop() ?? null;
    return !node || node.isValid ? node : this.get();
  }

  /** Destroys every spare node. */
  clear(): void {
    for (const node of this.spares.splice(0)) node.destroy();
  }
}
