/*
 * Passes an owner's calls through to the bus and files, under the event's name, a closure that
 * undoes each registration, so `off` and `clear` reach this owner's listeners and no others.
 */
import type { BusListener, EventName, EventPayloads } from './EventMessage';
import { MessageManager } from './MessageManager';

/** One owner's registrations on the event bus, remembered so that they can be dropped together. */
export class MessageEventData {
  private readonly removals = new Map<EventName, (() => void)[]>();

  constructor(private readonly bus = MessageManager.Instance) {}

  on<E extends EventName>(event: E, listener: BusListener<NoInfer<E>>, object?: unknown): void {
    this.bus.on(event, listener, object);
    // The closure keeps the exact listener and object, because the bus finds a registration by
    // both. A listener added twice gets two closures, each removing one.
    this.removals.set(event, [...(this.removals.get(event) ?? []), () => this.bus.off(event, listener, object)]);
  }

  off(event: EventName): void {
    for (const remove of this.removals.get(event) ?? []) remove();
    this.removals.delete(event);
  }

  dispatchEvent<E extends EventName>(event: E, ...payload: EventPayloads[E]): void {
    this.bus.dispatchEvent(event, ...payload);
  }

  clear(): void {
    for (const event of this.removals.keys()) this.off(event);
  }
}
