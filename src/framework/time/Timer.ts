/** Turns frame times into steps of a fixed length, in seconds. Time beyond a step counts towards the next. */
export class Timer {
  private elapsed = 0;

  constructor(public step = 0) {}

  /** True on the call that completes a step. */
  update(dt: number): boolean {
    this.elapsed += dt;
    if (this.elapsed < this.step) return false;
    this.elapsed -= this.step;
    return true;
  }

  reset(): void {
    this.elapsed = 0;
  }
}
