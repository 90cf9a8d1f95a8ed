/** A one-shot delay that is advanced by frames, so it stands still while the game does. */
export class WaitTask {
  running = true;
  private elapsed = 0;

  constructor(
    private time: number,
    private action: () => void,
  ) {}

  /** Starts over; whatever was pending is dropped. */
  raise(time: number, action: () => void): void {
    this.time = time;
    this.action = action;
    this.elapsed = 0;
    this.running = true;
  }

  tick(dt: number): void {
    if (!this.running) return;
    this.elapsed += dt;
    if (this.elapsed < this.time) return;
    this.running = false;
    this.action();
  }
}
