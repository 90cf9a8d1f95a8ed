import type { BusListener, EventName, EventPayloads } from './EventMessage';

interface Registration {
  listener: (...args: never) => void;
  object: unknown;
}

/** The app-wide event bus, `veltro.message`. Delivery is synchronous, in the order of registration. */
export class MessageManager {
  static readonly Instance = new MessageManager();

  /** The lists are replaced, never changed, so a running dispatch keeps the listeners that it began with. */
  private readonly events = new Map<EventName, readonly Registration[]>();

  get listenerCount(): number {
    return [...this.events.values()].reduce((count, list) => count + list.length, 0);
  }

  on<E extends EventName>(event: E, listener: BusListener<NoInfer<E>>, object?: unknown): void {
    if (!event || !listener) {
      console.warn(`注册【${event}】事件的侦听器函数为空`);
      return;
    }
    if (this.indexOf(event, { listener, object }) >= 0) console.warn(`名为【${event}】的事件重复注册侦听器`);
    this.events.set(event, [...(this.events.get(event) ?? []), { listener, object }]);
  }

  once<E extends EventName>(event: E, listener: BusListener<NoInfer<E>>, object?: unknown): void {
    let fired = false;
    const wrapper: BusListener<E> = (name, ...payload) => {
      // A nested dispatch of the same event can reach the wrapper before the outer one does.
      if (fired) return;
      fired = true;
      this.off(event, wrapper, object);
      listener.call(object, name, ...payload);
    };
    this.on(event, wrapper, object);
  }

  off<E extends EventName>(event: E, listener: BusListener<NoInfer<E>>, object?: unknown): void {
    const list = this.events.get(event);
    if (!list) {
      console.log(`名为【${event}】的事件不存在`);
      return;
    }
    const index = this.indexOf(event, { listener, object });
    if (index < 0) return;
    if (list.length === 1) this.events.delete(event);
    else this.events.set(event, list.toSpliced(index, 1));
  }

  dispatchEvent<E extends EventName>(event: E, ...payload: EventPayloads[E]): void {
    for (const { listener, object } of this.events.get(event) ?? []) {
      Reflect.apply(listener, object, [event, ...payload]);
    }
  }

  private indexOf(event: EventName, { listener, object }: Registration): number {
    return this.events.get(event)?.findIndex((other) => other.listener === listener && other.object === object) ?? -1;
  }
}
