/*
 * Keeps the latest clock id under each name, so that callers never handle ids.
 */
import { clock, type TimerId } from '@/engine/clock';

/** Timers by name. Starting one cancels its earlier run. */
export class Timers<Name extends string> {
  /**
   * One-shot and repeating timers share these ids, so `after` replaces an `every` of the same
   * name.
   */
  private readonly ids = new Map<Name, TimerId>();

  after(name: Name, ms: number, callback: () => void): void {
    this.stop(name);
    this.ids.set(name, clock.setPatience(callback, ms));
  }

  every(name: Name, ms: number, callback: () => void): void {
    this.stop(name);
    this.ids.set(name, clock.setInterval(callback, ms));
  }

  stop(...names: Name[]): void {
    for (const name of names) clock.clear(this.ids.get(name));
  }
}
