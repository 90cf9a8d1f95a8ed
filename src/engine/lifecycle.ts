/*
 * Takes components through their hooks, with the progress of each kept in its `stage`. `wake`
 * loads and enables; enabling queues a component for `runStarts` and enters it in the two rosters,
 * and `sleep` takes it out of them again. `retire` puts a component to sleep at once but leaves
 * `finish` to `runFrameEnd`. Flags are set before the hook they belong to is called, so a hook
 * that leads back here finds its step already taken.
 */
import type { Component } from './Component';
import { guard, report } from './report';

/** How far a component has come. */
export interface Stage {
  loaded: boolean;
  running: boolean;
  /**
   * Not reset by `sleep`, so a component that is enabled again does not start again.
   */
  started: boolean;
  retired: boolean;
  finished: boolean;
}

const byExecutionOrder = (a: Component, b: Component) => a.executionOrder - b.executionOrder;

/** The components that have one per-frame hook, in execution order. */
class Roster {
  private readonly members = new Set<Component>();
  /**
   * Null after a change. A run keeps to the array it began with, so a component added meanwhile
   * waits for the next run.
   */
  private ordered: readonly Component[] | null = null;

  constructor(private readonly hook: 'update' | 'lateUpdate') {}

  add(component: Component): void {
    if (!component[this.hook]) return;
    this.members.add(component);
    this.ordered = null;
  }

  delete(component: Component): void {
    if (this.members.delete(component)) this.ordered = null;
  }

  run(dt: number): void {
    this.ordered ??= [...this.members].sort(byExecutionOrder);
    for (const component of this.ordered) {
      // A component enabled during the updates is already among the late updates, but has not
      // started, so it is passed over until it has.
      if (!component.stage.running || !component.stage.started) continue;
      try {
        component[this.hook]?.(dt);
      } catch (error) {
        report('exception', error);
      }
    }
  }
}

/** Calls the components' hooks. Any hook may change the scene, so each step checks again that it is still due. */
class Lifecycle {
  readonly updates = new Roster('update');
  readonly lateUpdates = new Roster('lateUpdate');
  private unstarted: Component[] = [];
  private frameEndJobs: (() => void)[] = [];

  /** All load, then all are enabled. */
  wake(components: Component[]): void {
    components.sort(byExecutionOrder);
    for (const component of components) this.load(component);
    for (const component of components) this.enable(component);
  }

  sleep(components: readonly Component[]): void {
    for (const component of components) {
      // A component that is still enabled after a move in the tree keeps running and hears
      // nothing.
      if (!component.stage.running || component.enabledInHierarchy) continue;
      component.stage.running = false;
      this.updates.delete(component);
      this.lateUpdates.delete(component);
      guard(() => component.onDisable?.());
    }
  }

  retire(component: Component): void {
    component.stage.retired = true;
    this.sleep([component]);
    this.atFrameEnd(() => this.finish(component));
  }

  finish(component: Component): void {
    // Retiring twice queues two of these jobs, and the second ends here.
    if (component.stage.finished) return;
    component.stage.retired = true;
    component.stage.finished = true;
    component.unscheduleAllCallbacks();
    // What never loaded has nothing to undo. The hook runs before `detach`.
    if (component.stage.loaded) guard(() => component.onDestroy?.());
    component.detach();
  }

  atFrameEnd(job: () => void): void {
    this.frameEndJobs.push(job);
  }

  /** Starts what is waiting, and whatever those starts bring in. */
  runStarts(): void {
    while (this.unstarted.length > 0) {
      const batch = this.unstarted.sort(byExecutionOrder);
      // A fresh queue takes what the starts below enable, and the outer loop then starts that in
      // the same call.
      this.unstarted = [];
      for (const component of batch) {
        // Disabling and enabling before the start queues a component twice, and this lets it start
        // once. One that is asleep is dropped, since `enable` queues it again.
        if (!component.stage.running || component.stage.started) continue;
        component.stage.started = true;
        guard(() => component.start?.());
      }
    }
  }

  runFrameEnd(): void {
    // The splice empties the queue first, so jobs added by a job run in the next round of this
    // same call.
    while (this.frameEndJobs.length > 0) for (const job of this.frameEndJobs.splice(0)) guard(job);
  }

  private load(component: Component): void {
    if (component.stage.loaded || !component.isValid || !component.node.activeInHierarchy) return;
    component.stage.loaded = true;
    guard(() => component.onLoad?.());
  }

  private enable(component: Component): void {
    if (component.stage.running || !component.stage.loaded || !component.enabledInHierarchy) return;
    component.stage.running = true;
    if (!component.stage.started) this.unstarted.push(component);
    this.updates.add(component);
    this.lateUpdates.add(component);
    guard(() => component.onEnable?.());
  }
}

export const lifecycle = new Lifecycle();
