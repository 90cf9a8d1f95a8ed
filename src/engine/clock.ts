import { guard } from './report';

export type TimerId = number;

/** Where time and chance come from. The game runs on the device's; tests bring their own. */
export interface ClockSource {
  /** The date, in milliseconds since 1970. */
  now(): number;
  /** Milliseconds since launch. Keeps counting in the background, also while the device sleeps. */
  uptime(): number;
  /** A number from 0 up to, but not including, 1. */
  random(): number;
  /** Calls back once after a delay and returns the way to cancel. */
  after(ms: number, callback: () => void): () => void;
}

/** A device's timer fires at once when it is set to more than this, which is under 25 days. */
const LONGEST_TIMER_MS = 2 ** 31 - 1;

/** A patience is counted in steps of this. A last one that is late by as much was slept through, and is repeated. */
const STEP_MS = 1000;

/** The browser's count stands still while the device sleeps, and the date can be set. A gap this long is a sleep. */
const SHORTEST_SLEEP_MS = 5000;
const sleep = { total: 0, offset: Number.POSITIVE_INFINITY };

function uptime(): number {
  const count = performance.now();
  const offset = Date.now() - count;
  if (offset - sleep.offset > SHORTEST_SLEEP_MS) sleep.total += offset - sleep.offset;
  sleep.offset = offset;
  return count + sleep.total;
}

export const deviceClock: ClockSource = {
  now: () => Date.now(),
  uptime,
  random: () => Math.random(),
  after(ms, callback) {
    const wait = (left: number): ReturnType<typeof setTimeout> => {
      if (!(left > LONGEST_TIMER_MS)) return setTimeout(callback, left);
      return setTimeout(() => {
        handle = wait(left - LONGEST_TIMER_MS);
      }, LONGEST_TIMER_MS);
    };
    let handle = wait(ms);
    return () => clearTimeout(handle);
  },
};

/**
 * Wall-clock time. These timers outlive nodes and go on while the app is hidden;
 * for timers that end with a view, see `Component.schedule`.
 */
export class Clock {
  private readonly cancels = new Map<TimerId, () => void>();
  private lastId = 0;

  constructor(public source: ClockSource = deviceClock) {}

  now(): number {
    return this.source.now();
  }

  date(): Date {
    return new Date(this.now());
  }

  uptime(): number {
    return this.source.uptime();
  }

  random(): number {
    return this.source.random();
  }

  setTimeout(callback: () => void, ms = 0): TimerId {
    const id = ++this.lastId;
    this.arm(id, ms, () => {
      this.cancels.delete(id);
      guard(callback);
    });
    return id;
  }

  /** A timeout for what is awaited. Time in which the page slept does not count: what came meanwhile is heard only afterwards. */
  setPatience(callback: () => void, ms: number): TimerId {
    const id = ++this.lastId;
    const end = () => {
      this.cancels.delete(id);
      guard(callback);
    };
    const wait = (left: number) => {
      const step = Math.min(left, STEP_MS);
      const begun = this.uptime();
      this.arm(id, step, () => {
        if (left > step) wait(left - step);
        else if (this.uptime() - begun > step + STEP_MS) this.arm(id, step, end);
        else end();
      });
    };
    wait(ms);
    return id;
  }

  setInterval(callback: () => void, ms: number): TimerId {
    const id = ++this.lastId;
    const period = Math.max(ms, 1);
    const tick = () => {
      this.arm(id, period, tick);
      guard(callback);
    };
    this.arm(id, period, tick);
    return id;
  }

  /** Cancels a timeout or an interval, and tells whether it was still to come. Anything else is ignored. */
  clear(id: TimerId | null | undefined): boolean {
    if (id == null) return false;
    this.cancels.get(id)?.();
    return this.cancels.delete(id);
  }

  clearAll(): void {
    for (const id of [...this.cancels.keys()]) this.clear(id);
  }

  wait(ms: number): Promise<void> {
    return new Promise((resolve) => this.setPatience(resolve, ms));
  }

  private arm(id: TimerId, ms: number, fire: () => void): void {
    this.cancels.set(id, this.source.after(ms, fire));
  }
}

export const clock = new Clock();
