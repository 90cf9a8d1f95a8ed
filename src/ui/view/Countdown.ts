import { type Component, clock, director } from '@/engine';
import { veltro } from '@/framework/veltro';

/**
 * Whose time runs down. What leads on by itself runs only while it is "seen", in front and with the app in sight; what
 * others wait for runs beneath pop-ups too, while the player is "awake"; the server's time runs "always", so its end may
 * only show something, read again, or leave what does not wait.
 */
export type Runs = 'seen' | 'awake' | 'always';

/** Each is called with the view as `this`. */
interface Listeners {
  runs: Runs;
  /** The whole seconds that are left: at the start, and whenever one has passed, down to 0. */
  tick?(left: number): void;
  /** The exact seconds that are left, every frame. */
  frame?(left: number): void;
  end?(): unknown;
}

/** So that rounding never shows a second that has passed. */
const TOLERANCE = 1e-3;

/** The one way to count time down for a view, with which it ends. */
export class Countdown {
  /** The exact seconds that are left, 0 while it does not run. */
  remaining = 0;
  isPaused = false;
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
    this.listeners.tick?.call(this.owner, this.left);
  }

  stop(): void {
    this.remaining = 0;
    this.owner.unschedule(this.follow);
  }

  private readonly follow = (dt: number): void => {
    const { owner, left } = this;
    const { runs, tick, frame, end } = this.listeners;
    const now = clock.uptime();
    const elapsed = (now - this.seenAt) / 1000;
    this.seenAt = now;
    if (this.isPaused || (runs === 'seen' && !veltro.gui.isInFront(owner.node))) return;
    // Frames stand still while the app is hidden, and nobody reads faster in a game that is sped up.
    const passed = { seen: dt / director.timeScale, awake: dt, always: elapsed }[runs];
    this.remaining = Math.max(this.remaining - passed, 0);
    const isOver = this.left === 0;
    if (isOver) this.stop();
    frame?.call(owner, this.remaining);
    if (this.left < left) tick?.call(owner, this.left);
    if (isOver) end?.call(owner);
  };
}
