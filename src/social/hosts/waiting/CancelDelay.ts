/** The seconds at the start of an invitation in which it cannot be taken back. */
export class CancelDelay {
  readonly crushPlayWaitTime = 3;
  /** 0 while it does not run. */
  crushPlayWaitTimer = 0;

  constructor(private readonly onOver: () => void) {}

  start(): void {
    this.crushPlayWaitTimer = this.crushPlayWaitTime;
  }

  stop(): void {
    this.crushPlayWaitTimer = 0;
  }

  update(dt: number): void {
    if (this.crushPlayWaitTimer <= 0) return;
    this.crushPlayWaitTimer -= dt;
    if (this.crushPlayWaitTimer <= 0) this.onOver();
  }
}
