import { guard } from './report';

/** For each event name, the arguments that its listeners get. */
export type EventMap<Events> = { [Name in keyof Events]: unknown[] };
export type Listener<Args extends unknown[]> = (...args: Args) => unknown;

interface Subscription {
  readonly listener: Listener<never>;
  readonly owner: unknown;
  readonly once: boolean;
  live: boolean;
}

const never = () => false;

/**
 * Typed events. A listener is known by its function and its owner, which is also its `this`:
 * adding the pair twice adds it once, and one removed during an event is not called by it.
 */
export class Emitter<Events extends EventMap<Events>> {
  private subscriptions: Map<keyof Events, readonly Subscription[]> | null = null;

  on<Name extends keyof Events>(name: Name, listener: Listener<Events[Name]>, owner?: unknown): void {
    this.subscribe(name, { listener, owner, once: false, live: true });
  }

  once<Name extends keyof Events>(name: Name, listener: Listener<Events[Name]>, owner?: unknown): void {
    this.subscribe(name, { listener, owner, once: true, live: true });
  }

  /** Without a listener, removes every listener of the event. */
  off<Name extends keyof Events>(name: Name, listener?: Listener<Events[Name]>, owner?: unknown): void {
    this.drop(name, (entry) => !listener || (entry.listener === listener && entry.owner === owner));
  }

  /** Removes every listener of one owner, whatever the event. */
  offOwner(owner: unknown): void {
    for (const name of this.subscriptions?.keys() ?? []) this.drop(name, (entry) => entry.owner === owner);
  }

  offAll(): void {
    for (const name of this.subscriptions?.keys() ?? []) this.drop(name, () => true);
  }

  hasListener(name: keyof Events): boolean {
    return this.subscriptions?.has(name) ?? false;
  }

  /** Quicker to ask than for each event. */
  get isHeard(): boolean {
    return this.subscriptions !== null && this.subscriptions.size > 0;
  }

  get listenerCount(): number {
    return [...(this.subscriptions?.values() ?? [])].reduce((count, entries) => count + entries.length, 0);
  }

  emit<Name extends keyof Events>(name: Name, ...args: Events[Name]): void {
    this.emitUntil(never, name, args);
  }

  /** Like `emit`, but asks before each listener whether to stop. */
  emitUntil<Name extends keyof Events>(stopped: () => boolean, name: Name, args: Events[Name]): void {
    const entries = this.subscriptions?.get(name);
    if (!entries) return;
    for (const entry of entries) {
      if (stopped()) return;
      if (!entry.live) continue;
      if (entry.once) this.drop(name, (other) => other === entry);
      guard(() => Reflect.apply(entry.listener, entry.owner, args));
    }
  }

  private subscribe(name: keyof Events, entry: Subscription): void {
    this.subscriptions ??= new Map();
    const entries = this.subscriptions.get(name) ?? [];
    if (entries.some(({ listener, owner }) => listener === entry.listener && owner === entry.owner)) return;
    this.subscriptions.set(name, [...entries, entry]);
  }

  private drop(name: keyof Events, matches: (entry: Subscription) => boolean): void {
    const entries = this.subscriptions?.get(name);
    if (!entries) return;
    for (const entry of entries) if (matches(entry)) entry.live = false;
    const kept = entries.filter(({ live }) => live);
    if (kept.length > 0) this.subscriptions?.set(name, kept);
    else this.subscriptions?.delete(name);
  }
}
