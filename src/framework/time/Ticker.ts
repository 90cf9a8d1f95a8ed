import { Component, clock, guard } from '@/engine';
import { Singleton } from '../Singleton';

const TICK_SECONDS = 0.05;

/** Something that is handed the milliseconds as they pass. */
export class Ticker {
  update: ((count: number) => void) | null = null;
  complete: (() => void) | null = null;
  caller: unknown;

  start(): void {
    TickerManager.getInstance().addTicker(this);
  }

  stop(): void {
    TickerManager.getInstance().removeTicker(this);
  }

  dispose(): void {
    this.stop();
    this.reset();
    this.update = null;
    this.complete = null;
  }

  tick(_ms: number): void {}

  reset(): void {}
}

/** Counts periods, and makes up every missed one in the next tick. */
export class TickerRunning extends Ticker {
  delay: number;
  /** 0 is endless. */
  readonly repeat: number;
  private time = 0;
  private count = 0;

  constructor(
    delay: number,
    repeat: number,
    update?: Ticker['update'],
    complete?: Ticker['complete'],
    caller?: unknown,
  ) {
    super();
    this.delay = Math.abs(delay);
    this.repeat = Math.max(repeat, 0);
    this.update = update ?? null;
    this.complete = complete ?? null;
    this.caller = caller;
  }

  override reset(): void {
    this.time = 0;
    this.count = 0;
  }

  override tick(ms: number): void {
    this.time += ms;
    while (this.time >= this.period) {
      this.time -= this.period;
      this.count++;
      this.update?.call(this.caller, this.count);
      if (this.repeat > 0 && this.count >= this.repeat) {
        this.complete?.call(this.caller);
        this.dispose();
      }
    }
  }

  private get period(): number {
    return Math.max(this.delay, 1);
  }
}

/** Drives all tickers from one schedule, which exists only while there is a ticker. */
export class TickerManager extends Singleton {
  private readonly list = new Set<Ticker>();
  /** On no node: only its schedule is used. */
  private readonly comer = new Component();
  private lastTime = 0;

  addTicker(ticker: Ticker): void {
    if (this.list.size === 0) {
      this.lastTime = clock.now();
      this.comer.schedule(this.scheduling, TICK_SECONDS);
    }
    this.list.add(ticker);
  }

  removeTicker(ticker: Ticker): void {
    this.list.delete(ticker);
    if (this.list.size === 0) this.comer.unschedule(this.scheduling);
  }

  /** Walks the live set: a ticker added on the way gets its share, a removed one does not. */
  tick(ms: number): void {
    for (const ticker of this.list) guard(() => ticker.tick(ms));
  }

  private readonly scheduling = () => {
    const now = clock.now();
    const elapsed = now - this.lastTime;
    this.lastTime = now;
    this.tick(elapsed);
  };
}
