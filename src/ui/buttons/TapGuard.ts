import { clock } from '@/engine';

/** Lets a tap through unless it follows the last accepted one too closely. */
export class TapGuard {
  private lastAccepted: number | undefined;

  get used(): boolean {
    return this.lastAccepted !== undefined;
  }

  accepts(intervalMs: number): boolean {
    const now = clock.uptime();
    if (this.lastAccepted !== undefined && now - this.lastAccepted < intervalMs) return false;
    this.lastAccepted = now;
    return true;
  }
}
