import type { Component } from '@/engine';

interface Listeners {
  /** After each second that leaves any. */
  tick(secondsLeft: number): void;
  end?(): unknown;
}

/** Counts whole seconds down for as long as its owner lives. It counts ticks, and never reads the clock. */
export class Countdown {
  private secondsLeft = 0;

  constructor(
    private readonly owner: Component,
    private readonly listeners: Listeners,
  ) {}

  /** With no time left, it ends on its first tick. */
  start(seconds: number): void {
    this.stop();
    this.secondsLeft = seconds;
    this.owner.schedule(this.tick, 1);
  }

  stop(): void {
    this.owner.unschedule(this.tick);
  }

  readonly tick = (): void => {
    this.secondsLeft--;
    if (this.secondsLeft > 0) {
      this.listeners.tick(this.secondsLeft);
      return;
    }
    this.stop();
    this.listeners.end?.();
  };
}
