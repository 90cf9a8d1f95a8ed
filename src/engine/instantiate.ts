import { type Blueprint, Link, Prefab, type ViewClass } from './blueprint';
import type { Component } from './Component';
import { Node } from './Node';

const NODE_PROPS = ['x', 'y', 'w', 'h', 'anchor_x', 'anchor_y', 'scale_x', 'scale_y', 'angle', 'opacity'] as const;
const NODE_FLAGS = ['grey', 'active', 'minTapSize', 'layer'] as const;

/** The settings that each component got from its blueprint; a clone takes over their present values. */
const settingNames = new WeakMap<Component, readonly string[]>();

/** Builds a new tree, outside the scene. Given a node, it builds a copy. */
export function instantiate(source: Prefab | Blueprint | ViewClass | Node): Node {
  if (source instanceof Node) return clone(source);
  if (typeof source === 'function') return instantiate(new Prefab(source.layout.blueprint, source));
  const root = build(source instanceof Prefab ? source.blueprint : source);
  if (source instanceof Prefab && source.view) root.getOrAddComponent(source.view);
  return root;
}

/** Settings are applied once every node and component exists, so links may point anywhere in the tree. */
function build(blueprint: Blueprint): Node {
  const pending: [Component, object][] = [];
  const grow = ({ name, props: { with: fittings = [], ...props }, children }: Blueprint): Node => {
    const node = assignDefined(new Node(name), Object.entries(props));
    for (const { type, settings } of fittings) pending.push([node.addComponent(type), settings]);
    for (const child of children) node.addChild(grow(child));
    return node;
  };
  const root = grow(blueprint);
  for (const [component, settings] of pending) {
    const entries = Object.entries(settings).filter(([, value]) => value !== undefined);
    const resolve = (value: unknown) => (value instanceof Link ? follow(value, component.node) : value);
    apply(component, entries, resolve);
  }
  return root;
}

function follow(link: Link<unknown>, from: Node): Node | Component {
  for (let scope: Node | null = from; scope; scope = scope.parent) {
    const node = scope.search(link.path) ?? (scope.name === link.path ? scope : null);
    const found = link.type ? node?.getComponent(link.type) : node;
    if (found) return found;
  }
  throw new Error(`"${from.path}" links to "${link.path}", which its prefab lacks`);
}

/** References between the copied nodes and components point into the copy. Listeners are not copied. */
function clone(source: Node): Node {
  const twins = new Map<unknown, Node | Component>();
  const pending: [Component, Component][] = [];
  const grow = (from: Node): Node => {
    const node = new Node(from.name);
    twins.set(from, node);
    for (const component of from.components) {
      const twin = node.addComponent(component.constructor as typeof Component);
      twins.set(component, twin);
      pending.push([twin, component]);
    }
    const values = [...NODE_PROPS, ...NODE_FLAGS].map((key): [string, unknown] => [key, from[key]]);
    assignDefined(node, values);
    for (const child of from.children) node.addChild(grow(child));
    return node;
  };
  const root = grow(source);
  for (const [twin, from] of pending) {
    const names = new Set([
      ...(settingNames.get(from) ?? []),
      ...clonedBy(from.constructor as typeof Component),
      'enabled',
    ]);
    const entries = [...names].map((name): [string, unknown] => [name, Reflect.get(from, name)]);
    apply(twin, entries, (value) => twins.get(value) ?? value);
  }
  return root;
}

/** What a class has listed, after what those above it have. */
function clonedBy(type: typeof Component): readonly string[] {
  return type.cloned ? [...clonedBy(Object.getPrototypeOf(type)), ...type.cloned] : [];
}

/** Lists and plain records are copied all the way down, so that no two instances share one. */
function apply(component: Component, entries: [string, unknown][], resolve: (value: unknown) => unknown): void {
  const copy = (value: unknown): unknown => {
    if (Array.isArray(value)) return value.map(copy);
    if (!isPlainRecord(value)) return resolve(value);
    return Object.fromEntries(Object.entries(value).map(([key, inner]) => [key, copy(inner)]));
  };
  settingNames.set(
    component,
    entries.map(([name]) => name),
  );
  for (const [name, value] of entries) Reflect.set(component, name, copy(value));
}

function isPlainRecord(value: unknown): value is object {
  return typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;
}

function assignDefined<T extends object>(target: T, entries: [string, unknown][]): T {
  for (const [key, value] of entries) if (value !== undefined) Reflect.set(target, key, value);
  return target;
}
