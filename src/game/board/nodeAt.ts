import type { Component, ComponentType, Node } from '@/engine';

/** A node that the layout is known to hold, for names that are put together at run time. */
export function nodeAt(root: Node, path: string): Node {
  const node = root.child(path);
  if (!node) throw new Error(`${root.name} has no ${path}`);
  return node;
}

export function componentAt<C extends Component>(root: Node, path: string, type: ComponentType<C>): C {
  const component = nodeAt(root, path).getComponent(type);
  if (!component) throw new Error(`${root.name}/${path} has no ${type.name}`);
  return component;
}
