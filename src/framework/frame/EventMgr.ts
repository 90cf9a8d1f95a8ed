/*
 * Keeps one `Channel` per event name and hands an emitted event to its listeners synchronously.
 * Outside a dispatch, additions go straight into `listeners` and removals are settled at once.
 * During one they queue up, and `settle` applies them when the outermost `emit` of that name has
 * finished. A channel left without listeners is then dropped from the map.
 */
import { Injectable, token } from './IOCContainer';

type Callback = (...args: never[]) => void;

interface Entry {
  callback: Callback;
  target: object | undefined;
  once: boolean;
}

/** All that is known of one event name. While it is being dispatched, changes wait in `pending` and `removals`. */
interface Channel {
  /**
   * Oldest first; `emit` walks it backwards.
   */
  listeners: Entry[];
  pending: Entry[];
  /**
   * Tests instead of entries, so that one call can stand for a single listener, for all of a
   * target's or for all of the event's.
   */
  removals: ((entry: Entry) => boolean)[];
  /**
   * How many dispatches of this name are running, one inside another. Changes are applied only at
   * 0.
   */
  depth: number;
}

/**
 * Both parts count, so one function registered for two targets makes two listeners.
 */
const same = (callback: Callback, target?: object) => (entry: Entry) =>
  entry.callback === callback && entry.target === target;

/**
 * Only an `isValid` of exactly false marks a target as destroyed; a plain object without that
 * property stays subscribed.
 */
const isGone = (target?: object) => target !== undefined && 'isValid' in target && target.isValid === false;

/**
 * Removals that are still waiting are not subtracted, so during a dispatch the count includes
 * listeners that are about to go.
 */
const sizeOf = ({ listeners, pending }: Channel) => listeners.length + pending.length;

function isNamed(name: string): boolean {
  if (!name) console.warn('[EventMgr] 事件名称不能为空');
  return !!name;
}

function summaryOf(name: string, channel: Channel): string {
  const { listeners, pending, removals, depth } = channel;
  const waiting =
    (pending.length > 0 ? `, 备份: ${pending.length}` : '') +
    (removals.length > 0 ? `, 待移除: ${removals.length}` : '');
  const detail = waiting && ` (正式: ${listeners.length}${waiting})`;
  return `  事件: ${name}, 总监听器数量: ${sizeOf(channel)}${detail}${depth > 0 ? ' [正在派发]' : ''}`;
}

/**
 * The Frame layer's event bus. Unlike `veltro.message` it calls the newest listener first, refuses duplicates,
 * drops the listeners of destroyed targets and survives a listener that throws.
 */
export class EventMgr {
  private readonly channels = new Map<string, Channel>();

  on(name: string, callback: Callback, target?: object): void {
    this.add(name, { callback, target, once: false });
  }

  once(name: string, callback: Callback, target?: object): void {
    this.add(name, { callback, target, once: true });
  }

  /** Without a callback, every listener of the target; without either, every listener. */
  off(name: string, callback?: Callback | null, target?: object): void {
    const channel = isNamed(name) && this.channels.get(name);
    if (!channel) return;
    channel.removals.push(callback ? same(callback, target) : (entry) => !target || entry.target === target);
    this.settle(name, channel);
  }

  emit(name: string, ...args: unknown[]): void {
    const channel = isNamed(name) && this.channels.get(name);
    if (!channel) return;
    const spent = new Set<Entry>();
    channel.depth++;
    // The reversed copy gives newest first and stays the same if a nested `emit` replaces
    // `channel.listeners` meanwhile.
    for (const entry of channel.listeners.toReversed()) {
      try {
        const gone = isGone(entry.target);
        if (!gone) Reflect.apply(entry.callback, entry.target, args);
        // Reached only when the call returned, so a `once` listener that throws stays registered
        // for the next `emit`.
        if (gone || entry.once) spent.add(entry);
      } catch (error) {
        console.error(`[EventMgr] 执行事件"${name}"的监听器时出错:`, error);
      }
    }
    channel.depth--;
    channel.listeners = channel.listeners.filter((entry) => !spent.has(entry));
    this.settle(name, channel);
  }

  targetOff(target: object): void {
    for (const name of this.channels.keys()) this.off(name, null, target);
  }

  hasEventListener(name: string, callback?: Callback, target?: object): boolean {
    const { listeners = [], pending = [] } = this.channels.get(name) ?? {};
    return [...listeners, ...pending].some(callback ? same(callback, target) : () => true);
  }

  getListenerCount(name: string): number {
    const channel = this.channels.get(name);
    return channel ? sizeOf(channel) : 0;
  }

  getAllEventNames(): string[] {
    // A channel can be empty and still be in the map: a nested `emit` may use up its last
    // listeners before the outer one settles.
    return [...this.channels.keys()].filter((name) => this.hasEventListener(name));
  }

  clear(): void {
    this.channels.clear();
  }

  clearEvent(name: string): void {
    this.off(name);
  }

  getDebugInfo(): { eventName: string; listenerCount: number }[] {
    return this.getAllEventNames().map((eventName) => ({ eventName, listenerCount: this.getListenerCount(eventName) }));
  }

  printDebugInfo(): void {
    console.log('[EventMgr] 事件监听器调试信息:');
    for (const [name, channel] of this.channels) console.log(summaryOf(name, channel));
    if (this.channels.size === 0) console.log('  无事件监听器');
  }

  private add(name: string, entry: Entry): void {
    if (!name || !entry.callback) {
      console.warn('[EventMgr] 事件名称和回调函数不能为空');
      return;
    }
    const channel = this.channels.get(name) ?? { listeners: [], pending: [], removals: [], depth: 0 };
    this.channels.set(name, channel);
    // Duplicates are looked for in the chosen list alone. A pending entry that repeats a regular
    // one is dropped later, in `settle`, once the removals have been applied.
    const [list, where] = channel.depth > 0 ? [channel.pending, '（在备份列表中）'] : [channel.listeners, ''];
    if (list.some(same(entry.callback, entry.target))) console.warn(`[EventMgr] 事件"${name}"的监听器已存在${where}`);
    else list.push(entry);
  }

  /** Applies what has been waiting, unless a dispatch is still running. */
  private settle(name: string, channel: Channel): void {
    if (channel.depth > 0) return;
    // `splice(0)` empties the queue and returns what it held, so no removal is applied a second
    // time.
    const removals = channel.removals.splice(0);
    const stays = (entry: Entry) => !removals.some((matches) => matches(entry));
    channel.listeners = channel.listeners.filter(stays);
    for (const entry of channel.pending.splice(0).filter(stays)) {
      if (!channel.listeners.some(same(entry.callback, entry.target))) channel.listeners.push(entry);
    }
    // `clear` during a dispatch followed by `on` puts a new channel under this name. The identity
    // check keeps the old dispatch from deleting it.
    if (channel.listeners.length === 0 && this.channels.get(name) === channel) this.channels.delete(name);
  }
}

export const IEventMgr = token<EventMgr>('IEventMgr');
Injectable(IEventMgr)(EventMgr);
