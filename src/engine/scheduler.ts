import { TIME_TOLERANCE } from './math';
import { guard } from './report';

export type Scheduled = (dt: number) => unknown;

export interface ScheduleOwner {
  readonly isValid: boolean;
  readonly schedulesPaused: boolean;
  /** No time passes there. But what is called on the next frame has to lay a view out before it is seen. */
  readonly isInWings?: boolean;
}

interface Entry {
  interval: number;
  runsLeft: number;
  /** Seconds until the next run. */
  wait: number;
  sinceLastRun: number;
}

/** Calls on frame time: they stand still while the app is hidden, and end with their owner. */
class Scheduler {
  private readonly owners = new Map<ScheduleOwner, Map<Scheduled, Entry>>();

  add(owner: ScheduleOwner, callback: Scheduled, interval: number, runs: number, wait: number): void {
    const entries = this.owners.get(owner) ?? new Map<Scheduled, Entry>();
    this.owners.set(owner, entries.set(callback, { interval, runsLeft: runs, wait, sinceLastRun: 0 }));
  }

  remove(owner: ScheduleOwner, callback: Scheduled): void {
    const entries = this.owners.get(owner);
    entries?.delete(callback);
    if (entries?.size === 0) this.owners.delete(owner);
  }

  removeAll(owner: ScheduleOwner): void {
    this.owners.delete(owner);
  }

  /** Notes what is scheduled now. The step that it returns runs just that, so "no delay" means the next frame. */
  prepare(): (dt: number) => void {
    const due: [ScheduleOwner, Scheduled, Entry][] = [];
    for (const [owner, entries] of this.owners) {
      if (!owner.isValid) this.owners.delete(owner);
      else for (const [callback, entry] of entries) due.push([owner, callback, entry]);
    }
    return (dt) => {
      for (const [owner, callback, entry] of due) {
        const current = this.owners.get(owner)?.get(callback) === entry;
        if (current && owner.isValid && !owner.schedulesPaused)
          this.advance(owner, callback, entry, owner.isInWings ? 0 : dt);
      }
    };
  }

  private advance(owner: ScheduleOwner, callback: Scheduled, entry: Entry, dt: number): void {
    entry.wait -= dt;
    entry.sinceLastRun += dt;
    if (entry.wait > TIME_TOLERANCE) return;
    const elapsed = entry.sinceLastRun;
    entry.sinceLastRun = 0;
    entry.wait = Math.max(entry.wait + entry.interval, 0);
    if (--entry.runsLeft <= 0) this.remove(owner, callback);
    guard(() => callback.call(owner, elapsed));
  }
}

export const scheduler = new Scheduler();
