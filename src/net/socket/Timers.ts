import { clock, type TimerId } from '@/engine/clock';

const STEP_MS = 1000;

/** Timers by name. Starting one cancels its earlier run. */
export class Timers<Name extends string> {
  private readonly ids = new Map<Name, TimerId>();

  /** Time in which the page slept does not count, so it goes in steps: what came meanwhile is heard only afterwards. */
  after(name: Name, ms: number, callback: () => void): void {
    this.stop(name);
    const onStep = () => (ms > STEP_MS ? this.after(name, ms - STEP_MS, callback) : callback());
    this.ids.set(name, clock.setTimeout(onStep, Math.min(ms, STEP_MS)));
  }

  every(name: Name, ms: number, callback: () => void): void {
    this.stop(name);
    this.ids.set(name, clock.setInterval(callback, ms));
  }

  stop(...names: Name[]): void {
    for (const name of names) clock.clear(this.ids.get(name));
  }
}
