import { Box, Dirty } from './Box';
import type { Component, ComponentClass, ComponentType } from './Component';
import type { Graphic } from './graphics/Graphic';
import type { Mask } from './graphics/Mask';
import { Layers } from './layers';
import { lifecycle } from './lifecycle';
import { clamp } from './math';

/** A named place in the scene. Components give it looks and behaviour; later children are drawn on top. */
export class Node extends Box {
  /** What the node draws, if anything. A graphic component enters itself here. */
  graphic: Graphic | null = null;
  /** What clips the node and all below it, if anything. A mask enters itself here. */
  mask: Mask | null = null;
  /** Touches this close around a small node still hit it: its tap area is at least this wide and high. */
  minTapSize = 0;

  private ownParent: Node | null = null;
  // Both lists are replaced, never changed, so it is safe to add and remove while walking them.
  private ownChildren: readonly Node[] = [];
  private ownComponents: readonly Component[] = [];
  private ownActive = true;
  private ownLayer = Layers.Inherited;
  private shown = false;
  private isScene = false;
  private fate: 'alive' | 'dying' | 'destroyed' = 'alive';

  constructor(public name = 'Node') {
    super();
  }

  /** The root of everything that runs. */
  static scene(name: string): Node {
    const scene = new Node(name);
    scene.isScene = true;
    scene.shown = true;
    return scene;
  }

  get parent(): Node | null {
    return this.ownParent;
  }
  set parent(parent: Node | null) {
    this.setParent(parent);
  }

  get children(): readonly Node[] {
    return this.ownChildren;
  }

  get components(): readonly Component[] {
    return this.ownComponents;
  }

  get active(): boolean {
    return this.ownActive;
  }
  set active(active: boolean) {
    if (active === this.ownActive) return;
    this.ownActive = active;
    this.markDirty(Dirty.Look);
    this.refreshActivity();
    this.emit('active-changed');
  }

  /** True when the node is in the scene, and it and all above it are active. */
  get activeInHierarchy(): boolean {
    return this.shown;
  }

  /** A node is drawn, and takes touches, only where its layer is visible. */
  get layer(): Layers {
    return this.ownLayer;
  }
  set layer(layer: Layers) {
    if (layer === this.ownLayer) return;
    this.ownLayer = layer;
    this.markDirty(Dirty.Look);
  }

  /** Its own layer, or the one that it inherits. */
  get layerInHierarchy(): Layers {
    return this.ownLayer || (this.ownParent?.layerInHierarchy ?? Layers.DEFAULT);
  }

  /** Whatever plays waits there, since an entrance must not play out before it is seen. */
  get isInWings(): boolean {
    return this.layerInHierarchy === Layers.WINGS;
  }

  /** False from the moment that `destroy` is called on it or above it. */
  get isValid(): boolean {
    return this.fate === 'alive';
  }

  /** True once the destruction is complete, at the end of that frame. */
  get isDestroyed(): boolean {
    return this.fate === 'destroyed';
  }

  /** The names from the top of the scene down to this node. */
  get path(): string {
    return this.ownParent && !this.ownParent.isScene ? `${this.ownParent.path}/${this.name}` : this.name;
  }

  /** A move within the scene disables nothing. A destroyed node neither takes nor becomes a child. */
  setParent(parent: Node | null, keepWorldPosition = false): void {
    const former = this.ownParent;
    if (parent === former || (parent && !(parent.isValid && this.isValid))) return;
    if (parent?.isWithin(this)) throw new Error(`"${this.name}" cannot be placed inside itself`);
    const worldPosition = keepWorldPosition ? this.worldPosition : null;

    former?.setChildren(former.ownChildren.filter((child) => child !== this));
    this.ownParent = parent;
    parent?.setChildren([...parent.ownChildren, this]);
    if (worldPosition) this.worldPosition = worldPosition;
    this.markDirty(Dirty.Transform | Dirty.Look);

    former?.emit('child-removed', this);
    parent?.emit('child-added', this);
    this.emit('parent-changed', former);
    this.refreshActivity();
  }

  addChild(child: Node): void {
    child.setParent(this);
  }

  insertChild(child: Node, index: number): void {
    child.setParent(this);
    child.siblingIndex = index;
  }

  removeFromParent(): void {
    this.setParent(null);
  }

  destroyAllChildren(): void {
    for (const child of this.ownChildren) child.destroy();
  }

  /** The place in the parent's drawing order. Too large or negative means on top. */
  get siblingIndex(): number {
    return this.ownParent?.ownChildren.indexOf(this) ?? 0;
  }
  set siblingIndex(index: number) {
    const parent = this.ownParent;
    if (!parent) return;
    const others = parent.ownChildren.filter((child) => child !== this);
    const place = index < 0 ? others.length : clamp(index, 0, others.length);
    if (parent.ownChildren[place] === this) return;
    parent.setChildren(others.toSpliced(place, 0, this));
    parent.emit('children-reordered');
  }

  isWithin(ancestor: Node): boolean {
    return this === ancestor || (this.ownParent?.isWithin(ancestor) ?? false);
  }

  /** A child by name, or a descendant by its slash path. */
  child(path: string): Node | null {
    return this.descend(path.split('/'));
  }

  /** The first node of that name at any depth, or the first whose path ends in the given names. */
  search(path: string): Node | null {
    const names = path.split('/');
    return this.firstAnswer((node) => node.descend(names));
  }

  /** This node and all below it, each before its children. */
  walk(): Node[] {
    const nodes: Node[] = [];
    const gather = (node: Node) => {
      nodes.push(node);
      node.ownChildren.forEach(gather);
    };
    gather(this);
    return nodes;
  }

  /** `settings` are in place before the component loads. */
  addComponent<C extends Component>(type: ComponentClass<C>, settings?: Partial<NoInfer<C>>): C {
    const component = new type();
    this.ownComponents = [...this.ownComponents, component];
    component.attach(this);
    Object.assign(component, settings);
    lifecycle.wake([component]);
    return component;
  }

  /** Finds by class or by class name; subclasses count. */
  getComponent<C extends Component>(type: ComponentType<C>): C | null;
  getComponent(className: string): Component | null;
  getComponent(type: ComponentType | string): Component | null {
    return this.ownComponents.find((component) => isKind(component, type)) ?? null;
  }

  getOrAddComponent<C extends Component>(type: ComponentClass<C>): C {
    return this.getComponent(type) ?? this.addComponent(type);
  }

  getComponents<C extends Component>(type: ComponentType<C>): C[] {
    return this.ownComponents.filter((component): component is C => component instanceof type);
  }

  /** Looks on this node first. */
  getComponentInChildren<C extends Component>(type: ComponentType<C>): C | null {
    return this.firstAnswer((node) => node.getComponent(type));
  }

  getComponentsInChildren<C extends Component>(type: ComponentType<C>): C[] {
    return this.walk().flatMap((node) => node.getComponents(type));
  }

  /** Looks on this node first. */
  getComponentInParents<C extends Component>(type: ComponentType<C>): C | null {
    return this.getComponent(type) ?? this.ownParent?.getComponentInParents(type) ?? null;
  }

  /** Destroys a component and takes it off the node. */
  removeComponent(component: Component): void {
    if (!this.ownComponents.includes(component)) return;
    this.ownComponents = this.ownComponents.filter((other) => other !== component);
    lifecycle.retire(component);
  }

  /**
   * Disables the subtree and takes it out of its parent at once; `onDestroy` follows at the end of the frame.
   * Safe to repeat, and to call from any hook.
   */
  destroy(): void {
    if (!this.isValid) return;
    const subtree = this.walk();
    for (const node of subtree) node.fate = node.isDestroyed ? 'destroyed' : 'dying';
    this.refreshActivity();
    this.removeFromParent();
    lifecycle.atFrameEnd(() => {
      for (const node of subtree.reverse()) node.finishDestroying();
    });
  }

  private descend(names: readonly string[]): Node | null {
    let found: Node | undefined = this;
    for (const name of names) found = found?.ownChildren.find((child) => child.name === name);
    return found ?? null;
  }

  /** Asks the nodes in the order of `walk`, and stops at the first that answers. */
  private firstAnswer<T>(ask: (node: Node) => T | null): T | null {
    let answer = ask(this);
    for (const child of this.ownChildren) answer ??= child.firstAnswer(ask);
    return answer;
  }

  private finishDestroying(): void {
    if (this.isDestroyed) return;
    for (const component of this.ownComponents) lifecycle.finish(component);
    this.fate = 'destroyed';
    this.emit('destroyed');
    this.offAll();
  }

  private setChildren(children: readonly Node[]): void {
    this.ownChildren = children;
    this.markDirty(Dirty.Children);
  }

  private refreshActivity(): void {
    const affected: Component[] = [];
    this.spreadActivity(affected);
    if (this.shown) lifecycle.wake(affected);
    else lifecycle.sleep(affected);
  }

  /** Flags the whole subtree before any hook runs, so that every hook sees the final state. */
  private spreadActivity(affected: Component[]): void {
    const shown = this.ownActive && this.isValid && (this.isScene || (this.ownParent?.shown ?? false));
    if (shown === this.shown) return;
    this.shown = shown;
    affected.push(...this.ownComponents);
    for (const child of this.ownChildren) child.spreadActivity(affected);
  }
}

function isKind(component: Component, type: ComponentType | string): boolean {
  if (typeof type !== 'string') return component instanceof type;
  for (let level = Object.getPrototypeOf(component); level; level = Object.getPrototypeOf(level)) {
    if (level.constructor.name === type) return true;
  }
  return false;
}

/** The test to make after every wait: is this node or component still there? */
export function isValid<T extends { readonly isValid: boolean }>(thing: T | null | undefined): thing is T {
  return thing?.isValid ?? false;
}
