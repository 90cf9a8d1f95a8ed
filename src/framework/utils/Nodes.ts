import { type Node, Toggle, ToggleContainer, tween, type Vec2, Widget } from '@/engine';

const OPENING_SCALE = 0.9;

/** Showing, hiding and placing nodes, and the animations that every dialog opens and closes with. */
export class Nodes {
  static uiAniOpen(node: Node, seconds: number): void {
    node.scale = OPENING_SCALE;
    tween(node).to(seconds, { scale: 1 }, { easing: 'backOut' }).start();
  }

  static uiAniClose(node: Node, seconds: number): void {
    node.scale = 1;
    tween(node).to(seconds, { scale: 0 }, { easing: 'backIn' }).start();
  }

  static uiAniCloseAlpha(node: Node, seconds: number): void {
    tween(node).to(seconds, { opacity: 0 }).start();
  }

  /** Pins the top of `target` a gap below `reference`. Both are children of `container`. */
  static layoutFlow(target: Node, reference: Node, container: Node, gap: number): void {
    const containerTop = container.h * (1 - container.anchor_y);
    const referenceBottom = reference.y - reference.h * reference.anchor_y;
    target.getOrAddComponent(Widget).top = containerTop - referenceBottom + gap;
  }

  /** The selected toggle of a group. */
  static currentToggleContainer(node: Node): Toggle | undefined {
    if (!node.getComponent(ToggleContainer)) return undefined;
    return node.children.flatMap((child) => child.getComponents(Toggle)).find(({ isChecked }) => isChecked);
  }

  static shows(...nodes: Node[]): void {
    for (const node of nodes) node.active = true;
  }

  static hides(...nodes: Node[]): void {
    for (const node of nodes) node.active = false;
  }
}

/** A node's position, taken as a point of `space` (normally its parent), in the space of `target`. */
export function convertNodeSpace(node: Node, space: Node, target: Node): Vec2 {
  return target.toLocal(space.toWorld(node.position));
}
