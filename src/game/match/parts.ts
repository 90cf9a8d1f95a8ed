/** Reaching into the match's own layouts, where a missing part is a mistake in the code. */
import type { Component, ComponentClass, ComponentType, Node } from '@/engine';
import type { ViewArgs } from '@/ui/res/ResManager';
import type { BaseReflection } from '@/ui/view/BaseReflection';

export function partOf(root: Node, path: string): Node;
export function partOf<C extends Component>(root: Node, path: string, type: ComponentType<C>): C;
export function partOf(root: Node, path: string, type?: ComponentType): Node | Component {
  const node = root.child(path);
  const part = type ? node?.getComponent(type) : node;
  if (!part) throw new Error(`${root.name} has no ${type?.name ?? 'node'} at "${path}"`);
  return part;
}

/** Builds a view at once; its pictures follow as they load. */
export function addView<View extends BaseReflection>(
  parent: Node,
  type: ComponentClass<View>,
  ...args: ViewArgs<View>
): View {
  const view = parent.addReflexSync(type, ...args);
  if (!view) throw new Error(`${type.name} could not be built`);
  return view;
}
