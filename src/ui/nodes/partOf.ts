import type { Node } from '@/engine';

/** A node that its layout is known to have, at any depth. */
export function partOf(root: Node, path: string): Node {
  const node = root.search(path);
  if (!node) throw new Error(`${root.name} has no ${path}`);
  return node;
}
