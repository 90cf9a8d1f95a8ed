import { type ComponentClass, Node } from '@/engine';
import { ResManager, type ViewArgs } from '../res/ResManager';
import type { BaseReflection } from './BaseReflection';

declare module '@/engine/Node' {
  interface Node {
    /** Builds a view as this node's last child, once its pictures are loaded. Views of one class arrive in call order. */
    addReflex<View extends BaseReflection>(view: ComponentClass<View>, ...args: ViewArgs<View>): Promise<View | null>;
    /** The same at once. The view's `initUI` still runs at its start. */
    addReflexSync<View extends BaseReflection>(view: ComponentClass<View>, ...args: ViewArgs<View>): View | null;
    /** The node's size and anchor, which are its own members. */
    readonly utf: Node;
    /** A free slot for a number. */
    pro: number;
    gsx: number;
    gsy: number;
    testing<T>(value: T): T;
  }
}

Node.prototype.addReflex = async function (viewClass, ...args) {
  const view = await ResManager.Ins.reflex(viewClass, ...args);
  if (view && this.isValid) this.addChild(view.node);
  return view;
};

Node.prototype.addReflexSync = function (viewClass, ...args) {
  const view = ResManager.Ins.reflexSync(viewClass, ...args);
  if (view) this.addChild(view.node);
  return view;
};

Node.prototype.pro = 0;

Node.prototype.testing = (value) => {
  console.log('testing >>>', value);
  return value;
};

const aliasOf = (axis: 'x' | 'y'): PropertyDescriptor & ThisType<Node> => ({
  configurable: true,
  get() {
    return this[axis];
  },
  set(value: number) {
    this[axis] = value;
  },
});

Object.defineProperties(Node.prototype, {
  gsx: aliasOf('x'),
  gsy: aliasOf('y'),
  utf: {
    configurable: true,
    get(this: Node) {
      return this;
    },
  },
});
