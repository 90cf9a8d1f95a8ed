import { type Component, clock } from '@/engine';

interface Listeners {
  /** The whole seconds that are left: at the start, and whenever one has passed, down to 0. */
  tick?(left: number): void;
  /** The exact seconds that are left, every frame. */
  frame?(left: number): void;
  end?(): unknown;
  /**
   * For an end that costs something, or that the player must see coming: time passes only in the frames in which this
   * holds, and never while the app is hidden.
   */
  mayRun?(): boolean;
}

/** So that rounding never shows a second that has passed. */
const TOLERANCE = 1e-3;

/**
 * The one way to count time down for a view, with which it ends. Time goes on while the app is hidden: a countdown that
 * has run out meanwhile ends in the first frame afterwards.
 */
export class Countdown {
  /** The exact seconds that are left, 0 while it does not run. */
  remaining = 0;
  private seenAt = 0;

  constructor(
    private readonly owner: Component,
    private readonly listeners: Listeners,
  ) {}

  /** The whole seconds that are left. */
  get left(): number {
    return Math.ceil(Math.max(this.remaining - TOLERANCE, 0));
  }

  /** Also starts anew. With no time left, it ends in the next frame. */
  start(seconds: number): void {
    this.remaining = Math.max(seconds, 0) || 0;
    this.seenAt = clock.uptime();
    this.owner.schedule(this.follow);
    this.listeners.tick?.(this.left);
  }

  stop(): void {
    this.remaining = 0;
    this.owner.unschedule(this.follow);
  }

  private readonly follow = (dt: number): void => {
    const { listeners, left } = this;
    const now = clock.uptime();
    const elapsed = (now - this.seenAt) / 1000;
    this.seenAt = now;
    if (listeners.mayRun?.() === false) return;
    this.remaining = Math.max(this.remaining - (listeners.mayRun ? dt : elapsed), 0);
    const isOver = this.left === 0;
    if (isOver) this.stop();
    listeners.frame?.(this.remaining);
    if (this.left < left) listeners.tick?.(this.left);
    if (isOver) listeners.end?.();
  };
}
