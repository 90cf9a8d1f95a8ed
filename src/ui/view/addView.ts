import type { ComponentClass, Node } from '@/engine';
import type { ViewArgs } from '../res/ResManager';
import type { BaseReflection } from './BaseReflection';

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
