/** Seconds of frame time, so it stands still while the app is hidden. Its view feeds it from `update`. */
export class Countdown {
  running = false;

  constructor(
    public left: number,
    private readonly show: (wholeSeconds: number) => void,
    private readonly onEnd: () => void,
  ) {}

  start(): void {
    this.running = true;
  }

  stop(): void {
    this.running = false;
  }

  advance(dt: number): void {
    if (!this.running || this.left <= 0) return;
    this.left = Math.max(this.left - dt, 0);
    this.show(Math.floor(this.left));
    if (this.left === 0) this.onEnd();
  }
}
