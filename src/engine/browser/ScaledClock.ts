import type { ClockSource } from '../clock';

interface Timer {
  /** On the scaled uptime. */
  readonly due: number;
  readonly callback: () => void;
  cancel?: () => void;
}

/** Another clock, run faster: its date, its uptime and its timers alike, also those already waiting. */
export class ScaledClock implements ClockSource {
  private rateSince: number;
  /** How far this clock had got ahead when the rate last changed. */
  private earlierLead: number;
  private readonly timers = new Set<Timer>();

  /** Clocks of one rate that ran together at the date `since` show the same date, whenever each is made. */
  constructor(
    private readonly base: ClockSource,
    private rate = 1,
    since = base.now(),
  ) {
    this.rateSince = base.uptime();
    this.earlierLead = (base.now() - since) * (rate - 1);
  }

  get speed(): number {
    return this.rate;
  }
  set speed(speed: number) {
    this.earlierLead = this.lead;
    this.rateSince = this.base.uptime();
    this.rate = speed;
    for (const timer of this.timers) this.arm(timer);
  }

  now(): number {
    return this.base.now() + Math.round(this.lead);
  }

  uptime(): number {
    return this.base.uptime() + this.lead;
  }

  random(): number {
    return this.base.random();
  }

  after(ms: number, callback: () => void): () => void {
    const timer: Timer = { due: this.uptime() + ms, callback };
    this.timers.add(timer);
    this.arm(timer, ms);
    return () => {
      this.timers.delete(timer);
      timer.cancel?.();
    };
  }

  private get lead(): number {
    return this.earlierLead + (this.base.uptime() - this.rateSince) * (this.rate - 1);
  }

  private arm(timer: Timer, left = timer.due - this.uptime()): void {
    timer.cancel?.();
    timer.cancel = this.base.after(Math.max(left, 0) / this.rate, () => {
      this.timers.delete(timer);
      timer.callback();
    });
  }
}
