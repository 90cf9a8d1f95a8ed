import type { ClockSource } from '../clock';
import { seededRandom } from '../random';

interface Timer {
  due: number;
  callback: () => void;
}

const A_MONDAY_NOON = Date.UTC(2026, 0, 5, 12);

/** Time that moves only when told to, and chance that repeats. */
export class ManualClock implements ClockSource {
  random: () => number;
  private elapsed = 0;
  private timers: Timer[] = [];

  constructor(
    private epoch = A_MONDAY_NOON,
    seed = 1,
  ) {
    this.random = seededRandom(seed);
  }

  now(): number {
    return Math.floor(this.epoch + this.elapsed);
  }

  uptime(): number {
    return this.elapsed;
  }

  after(ms: number, callback: () => void): () => void {
    const timer = { due: this.elapsed + Math.max(ms, 0), callback };
    const later = this.timers.findIndex(({ due }) => due > timer.due);
    this.timers.splice(later < 0 ? this.timers.length : later, 0, timer);
    return () => {
      this.timers = this.timers.filter((other) => other !== timer);
    };
  }

  /** Moves on, firing every timer that falls due, each at its own moment. */
  advance(ms: number): void {
    const end = this.elapsed + ms;
    for (let next = this.timers[0]; next && next.due <= end; next = this.timers[0]) {
      this.timers.shift();
      this.elapsed = next.due;
      next.callback();
    }
    this.elapsed = end;
  }

  /** Sets the date, as a player changing the device's would. No timer fires. */
  setDate(ms: number): void {
    this.epoch = ms - this.elapsed;
  }
}
