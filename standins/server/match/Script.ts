import type { Server } from '../core/Server';

/** A stretch of a match, told top to bottom. It yields the milliseconds to wait. */
export type Flow<Result = void> = Generator<number, Result, void>;

/** Plays one flow at a time on the server's clock. */
export class Script {
  private flow: Flow | undefined;
  private cancelWait = () => {};
  private watching = false;

  constructor(private readonly server: Server) {}

  /** Abandons the running flow. The new one begins once the caller's own work is done. */
  play(flow: Flow): void {
    this.flow = flow;
    this.watching = false;
    this.resumeAfter(0);
  }

  /** Waits until `done`, or for `limit()` milliseconds in all. Both are asked again after each `nudge`. */
  *until(done: () => boolean, limit: () => number): Flow<boolean> {
    const start = this.server.uptime();
    const left = () => Math.ceil(start + limit() - this.server.uptime());
    while (!done() && left() > 0) {
      this.watching = true;
      yield left();
      this.watching = false;
    }
    return done();
  }

  /** Something that the flow may be waiting for has happened. A plain pause is not cut short. */
  nudge(): void {
    if (this.watching) this.resumeAfter(0);
  }

  private resumeAfter(ms: number): void {
    this.cancelWait();
    this.cancelWait = this.server.after(ms, () => {
      const { flow } = this;
      const step = flow?.next();
      if (step && !step.done && flow === this.flow) this.resumeAfter(step.value);
    });
  }
}
