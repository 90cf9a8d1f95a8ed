import { lifecycle, type Stage } from './lifecycle';
import type { Node } from './Node';
import { type Scheduled, scheduler } from './scheduler';

export type ComponentType<C extends Component = Component> = abstract new () => C;
export type ComponentClass<C extends Component = Component> = new () => C;

/**
 * A piece of a node's looks or behaviour. Its hooks, all optional, come in this order:
 * `onLoad` and `onEnable` inside the call that brings the node into the scene; `start` after that call and before
 * the first `update`; `lateUpdate`; `onDisable` inside the call that takes it out; `onDestroy` at the frame's end.
 */
export class Component {
  /** Properties that a clone takes over, beside those of the classes above and those that the blueprint set. */
  static readonly cloned: readonly string[] = [];

  /** Set before any setting or hook. */
  declare readonly node: Node;
  /** Lower goes first, in every hook that several components get together. */
  readonly executionOrder: number = 0;
  readonly stage: Stage = { loaded: false, running: false, started: false, retired: false, finished: false };
  private ownEnabled = true;

  onLoad?(): void;
  onEnable?(): void;
  start?(): void;
  update?(dt: number): void;
  lateUpdate?(dt: number): void;
  onDisable?(): void;
  /** Only for a component that has loaded. */
  onDestroy?(): void;
  /** After one of its `withSettings` took a new value. */
  onSetting?(name: string): void;
  /** Answering false keeps a touch at this world point from the node and all below it. */
  admitsTouch?(world: { x: number; y: number }): boolean;

  get enabled(): boolean {
    return this.ownEnabled;
  }
  set enabled(enabled: boolean) {
    if (enabled === this.ownEnabled) return;
    this.ownEnabled = enabled;
    if (!this.stage.loaded) return;
    if (enabled) lifecycle.wake([this]);
    else lifecycle.sleep([this]);
  }

  get enabledInHierarchy(): boolean {
    return this.ownEnabled && this.isValid && this.attached && this.node.activeInHierarchy;
  }

  get isValid(): boolean {
    return !this.stage.retired && (!this.attached || this.node.isValid);
  }

  /** A component without a node has nothing to wait for. */
  get schedulesPaused(): boolean {
    return this.attached && !this.enabledInHierarchy;
  }

  get isInWings(): boolean {
    return this.attached && this.node.isInWings;
  }

  private get attached(): boolean {
    return this.node !== undefined;
  }

  /** Called by the node as it takes the component, whether or not it is in the scene. */
  attach(node: Node): void {
    Object.assign(this, { node });
  }

  /** Called last of all, whether or not the component ever loaded. */
  detach(): void {
    this.node.offOwner(this);
  }

  getComponent<C extends Component>(type: ComponentType<C>): C | null {
    return this.node.getComponent(type);
  }

  /**
   * Calls back every `interval` seconds (0: every frame), `repeat` + 1 times, first after `delay`.
   * Scheduling the same function again starts it anew.
   */
  schedule(callback: Scheduled, interval = 0, repeat = Number.POSITIVE_INFINITY, delay = interval): void {
    scheduler.add(this, callback, interval, repeat + 1, delay);
  }

  /** Without a delay, on the next frame. */
  scheduleOnce(callback: Scheduled, delay = 0): void {
    this.schedule(callback, delay, 0);
  }

  unschedule(callback: Scheduled): void {
    scheduler.remove(this, callback);
  }

  unscheduleAllCallbacks(): void {
    scheduler.removeAll(this);
  }

  /** Removes this component alone; the node stays. */
  destroy(): void {
    this.node.removeComponent(this);
  }
}
