import { Button, Component, EditBox, Label, Node, type Prefab, RichText, Sprite } from '@/engine';
import { BaseReflection } from './BaseReflection';
import { PopUp } from './PopUp';

/** The ending of a node's name tells which component its field holds. Any other name gives the node itself. */
const SUFFIXES = { Txt: Label, Btn: Button, Spr: Sprite, Ipt: EditBox, Rtx: RichText };
const BINDABLE = /^[a-z]\w*$/;

type Suffix = keyof typeof SUFFIXES;
type SuffixOf<Name> = { [Ending in Suffix]: Name extends `${string}${Ending}` ? Ending : never }[Suffix];
type Field<Name> = [SuffixOf<Name>] extends [never] ? Node : InstanceType<(typeof SUFFIXES)[SuffixOf<Name>]>;

type Bindable<Name extends string> = Name extends keyof BaseReflection | `${string}${'-' | ' ' | '.'}${string}`
  ? never
  : Name extends Capitalize<Name>
    ? never
    : Name;

/** The nodes of a layout alone, for what writes on several kinds of view or row. */
export type Fields<Names extends string> = { readonly [Name in Bindable<Names>]: Field<Name> };

export type Bound<Names extends string> = Fields<Names> & {
  /** For `initEvent`: what a tap does, by the name of the button or node. The view is `this`. */
  wireTaps(on: boolean, handlers: { [Name in Bindable<Names>]?: () => unknown }): void;
};

export interface Binding<Names extends string> {
  new <Params = unknown>(): BaseReflection<Params> & Bound<Names>;
  readonly layout: Prefab<Names>;
}

/**
 * The base class of the view of a layout, with a typed field for each node whose name begins in lower case:
 *
 *     export class RelatedChest extends bindingOf(layout)<ChestParams> {}
 *
 * Views that share behaviour name their common base in second place.
 */
export function bindingOf<Names extends string>(layout: Prefab<Names>): Binding<Names>;
export function bindingOf<Names extends string, Base extends BaseReflection>(
  layout: Prefab<Names>,
  base: abstract new () => Base,
): { new (): Base & Bound<Names>; readonly layout: Prefab<Names> };
export function bindingOf(layout: Prefab, base: abstract new () => BaseReflection = BaseReflection): unknown {
  return class extends (withNodes(layout, base) as typeof base) {
    wireTaps(on: boolean, handlers: Record<string, () => unknown>): void {
      for (const [name, handler] of Object.entries(handlers)) {
        const target: unknown = Reflect.get(this, name);
        if (!(target instanceof Node || target instanceof Component)) throw new Error(`${layout.name} has no ${name}`);
        this.wireTap(on, target, handler);
      }
    }
  };
}

/** The base class of a plain component that brings its own layout. */
export const componentOf = <Names extends string>(layout: Prefab<Names>) =>
  withNodes(layout, Component) as unknown as { new (): Component & Fields<Names>; readonly layout: Prefab<Names> };

/** `bindingOf` for a screen whose `panel`, or the node that is named instead, springs open and shrinks away. */
export function popUpOf<Names extends string>(
  layout: Prefab<Names>,
  panel?: Bindable<Names>,
): { new <Params = unknown>(): PopUp<Params> & Bound<Names>; readonly layout: Prefab<Names> } {
  const Related = bindingOf(layout, PopUp);
  function named(this: object): unknown {
    return panel && Reflect.get(this, panel);
  }
  if (panel) Object.defineProperty(Related.prototype, 'panel', { get: named });
  return Related as unknown as ReturnType<typeof popUpOf<Names>>;
}

/** The one step behind every binding: a class of components whose fields are the nodes of a layout. */
export function withNodes(layout: Prefab, base: abstract new () => Component): typeof base {
  return class extends base {
    static readonly layout = layout;

    /** Binds as early as it can, so that a view can be filled before it enters the scene. */
    override attach(node: Node): void {
      super.attach(node);
      bindFields(this, node);
    }

    /** A copy of a row has its children only by now. */
    override onLoad(): void {
      bindFields(this, this.node);
      super.onLoad?.();
    }
  };
}

/** The first node of a name wins, and no member of the view is overwritten. */
function bindFields(view: Component, parent: Node): void {
  for (const node of parent.children) {
    if (BINDABLE.test(node.name) && !(node.name in view)) Reflect.set(view, node.name, fieldOf(node));
    const isEmbeddedView = node.components.some((component) => 'layout' in component.constructor);
    if (!isEmbeddedView) bindFields(view, node);
  }
}

function fieldOf(node: Node): Node | Component | null {
  const kind = Object.entries(SUFFIXES).find(([suffix]) => node.name.endsWith(suffix))?.[1];
  return kind ? node.getComponent<Component>(kind) : node;
}
