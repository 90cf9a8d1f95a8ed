import { Asset } from './assets/kinds';
import type { Component, ComponentClass, ComponentType } from './Component';
import type { Node } from './Node';

/** A setting that points at another node of the same prefab, or at a component on it. */
export class Link<T> {
  declare private readonly gives: T;

  constructor(
    readonly path: string,
    readonly type?: ComponentType,
  ) {}
}

/** `path` is a name or the end of a path. It is looked for below the node that has the setting, then further out. */
export function link(path: string): Link<Node>;
export function link<C extends Component>(path: string, type: ComponentType<C>): Link<C>;
export function link(path: string, type?: ComponentType): Link<unknown> {
  return new Link(path, type);
}

/** For settings that bear the names of their nodes. */
export function links<Name extends string>(names: readonly Name[]): Record<Name, Link<Node>>;
export function links<Name extends string, C extends Component>(
  names: readonly Name[],
  type: ComponentType<C>,
): Record<Name, Link<C>>;
export function links(names: readonly string[], type?: ComponentType): Record<string, Link<unknown>> {
  return Object.fromEntries(names.map((name) => [name, new Link(name, type)]));
}

type Linkable<T> = T | Link<NonNullable<T>> | (T extends readonly (infer Item)[] ? Link<Item>[] : never);
export type Settings<C> = { [Key in keyof C]?: Linkable<C[Key]> };

/** A component class that can tell from its settings which assets to load along with the prefab. */
interface UsesAssets {
  assetsOf?(settings: object): readonly (string | undefined)[];
}

export interface Fitting {
  readonly type: ComponentClass & UsesAssets;
  readonly settings: object;
}

/** A component for a blueprint's `with` list. */
export function use<C extends Component>(type: ComponentClass<C>, settings: NoInfer<Settings<C>> = {}): Fitting {
  return { type, settings };
}

export interface NodeProps {
  x?: number;
  y?: number;
  w?: number;
  h?: number;
  anchor_x?: number;
  anchor_y?: number;
  scale?: number;
  scale_x?: number;
  scale_y?: number;
  angle?: number;
  opacity?: number;
  grey?: boolean;
  active?: boolean;
  with?: readonly Fitting[];
}

/** A node as data. `Names` gathers the names in the tree, from which a view's fields are inferred. */
export interface Blueprint<Names extends string = string> {
  readonly name: string;
  readonly props: NodeProps;
  readonly children: readonly Blueprint[];
  readonly names?: readonly Names[];
}

/** A name that is only known to be some string names no field, and must not swallow those that do. */
export type Named<Name extends string> = string extends Name ? never : Name;

/** The names in a list of blueprints. */
export type NamesOf<Children extends readonly Blueprint[]> = Children[number] extends infer Child
  ? Child extends Blueprint<infer Names>
    ? Named<Names>
    : never
  : never;

export function node<Name extends string, Children extends readonly Blueprint[]>(
  name: Name,
  props: NodeProps = {},
  ...children: Children
): Blueprint<Named<Name> | NamesOf<Children>> {
  return { name, props, children };
}

/** A blueprint that can be loaded by address and built many times. */
export class Prefab<Names extends string = string> extends Asset {
  constructor(
    readonly blueprint: Blueprint<Names>,
    /** The component that the root gets last, when this is a view's prefab. */
    readonly view?: ComponentClass,
  ) {
    super();
  }

  get name(): string {
    return this.blueprint.name;
  }

  /** The addresses of the pictures and animations that it shows. */
  get assetAddresses(): string[] {
    return [...new Set(addressesIn(this.blueprint))];
  }
}

function addressesIn({ props, children }: Blueprint): string[] {
  const own = (props.with ?? []).flatMap(({ type, settings }) => type.assetsOf?.(settings) ?? []);
  return [...own.filter((address) => !!address).map(String), ...children.flatMap(addressesIn)];
}

export function prefab<Children extends readonly Blueprint[]>(
  name: string,
  props: NodeProps = {},
  ...children: Children
): Prefab<NamesOf<Children>> {
  return new Prefab({ name, props, children });
}

/** A component class that brings its own nodes. */
export type ViewClass<C extends Component = Component> = ComponentClass<C> & { readonly layout: Prefab };

/** What a feature's `prefabs.ts` exports: for each address, how to fetch its code. */
export type PrefabTable = Record<string, () => Promise<Prefab | ViewClass>>;

/** Another view's whole tree as one node of a blueprint. Its inner names are its own and give no fields. */
export function embed<Name extends string, C extends Component>(
  name: Name,
  view: ViewClass<C>,
  props: NodeProps = {},
  settings: NoInfer<Settings<C>> = {},
): Blueprint<Named<Name>> {
  const root = view.layout.blueprint;
  const fittings = [...(root.props.with ?? []), use(view, settings), ...(props.with ?? [])];
  return { name, props: { ...root.props, ...props, with: fittings }, children: root.children };
}
