/** One run of an animation: how far it has come, and the promise to whoever waits for its end. */
export class Playback {
  /** True at the first completion; false if the run was cut short or had nothing to play. */
  readonly done: Promise<boolean>;
  /** 0 to 1. */
  progress = 0;
  finished = false;
  private settle: (completed: boolean) => void = () => {};

  constructor(readonly name: string) {
    this.done = new Promise((resolve) => {
      this.settle = resolve;
    });
  }

  /** Answers whether this step reached the end. */
  advance(dt: number, seconds: number, loop: boolean): boolean {
    this.progress += seconds > 0 ? dt / seconds : 1;
    // Sums of frame times fall a hair short of the lengths that they add up to.
    if (this.progress < 1 - 1e-9) return false;
    this.finished = !loop;
    this.progress = loop ? Math.max(this.progress - 1, 0) % 1 : 1;
    this.settle(true);
    return true;
  }

  releaseWaiters(): void {
    this.settle(false);
  }
}
