import { director } from './director';
import { POINTER_TYPES } from './events';
import { screenVisibility } from './graphics/Camera';
import { untransform, type Vec2 } from './math';
import type { Node } from './Node';

const LISTENED_NAMES = [...POINTER_TYPES, ...POINTER_TYPES.map((type) => `capture:${type}` as const)];

export const isOnScreen = (node: Node) => (node.layerInHierarchy & screenVisibility()) !== 0;

/** Whether the node itself hears of touches. */
export const takesTouches = (node: Node) =>
  node.isHeard && LISTENED_NAMES.some((name) => node.hasListener(name)) && isOnScreen(node);

/** False where something on the node, such as a mask, keeps touches from it and all below it. */
export const admits = (node: Node, world: Vec2) =>
  !node.components.some((component) => component.enabled && component.admitsTouch?.(world) === false);

/** Whether a world point lies in the node's tap area, or near it: now, or where the node once was. */
export function covers(node: Node, world: Vec2, matrix = node.worldMatrix, slack = 0): boolean {
  const local = untransform(matrix, world);
  if (!local) return false;
  const { x, y, width, height } = node.bounds;
  return (
    Math.abs(local.x - x - width / 2) <= Math.max(width, node.minTapSize) / 2 + slack &&
    Math.abs(local.y - y - height / 2) <= Math.max(height, node.minTapSize) / 2 + slack
  );
}

/** The topmost node at a world point that listens for touches. */
export function hitTest(world: Vec2, node: Node = director.scene): Node | null {
  if (!node.activeInHierarchy || !admits(node, world)) return null;
  for (const child of node.children.toReversed()) {
    const hit = hitTest(world, child);
    if (hit) return hit;
  }
  return takesTouches(node) && covers(node, world) ? node : null;
}
