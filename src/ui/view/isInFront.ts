import { hitTest, type Node } from '@/engine';

/** Whether nothing lies over the node: a touch in its middle would reach it. */
export function isInFront(node: Node): boolean {
  const { x, y, width, height } = node.worldBounds;
  return hitTest({ x: x + width / 2, y: y + height / 2 })?.isWithin(node) ?? false;
}
