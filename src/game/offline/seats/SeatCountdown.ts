import type { Label, Sprite } from '@/engine';
import { veltro } from '@/framework/veltro';

const TICKING_SECONDS = 5;

/** The seconds and the ring on a portrait. Offline turns have no time limit, so nothing starts it yet. */
export class SeatCountdown {
  private left = 0;
  private total = 0;
  private onEnd?: () => void;
  private lastClock = 0;

  constructor(
    private readonly text: Label,
    private readonly ring: Sprite,
  ) {}

  start(seconds: number, onEnd?: () => void): void {
    this.left = seconds;
    this.total = seconds;
    this.onEnd = onEnd;
    this.lastClock = TICKING_SECONDS + 1;
    this.show();
  }

  clear(): void {
    this.left = 0;
    this.text.string = '';
    this.ring.fillRange = 0;
  }

  advance(dt: number): void {
    if (this.left <= 0) return;
    this.left -= dt;
    if (this.left <= 0) {
      this.clear();
      this.onEnd?.();
      return;
    }
    this.show();
    if (Math.ceil(this.left) >= this.lastClock) return;
    this.lastClock = Math.ceil(this.left);
    veltro.audio.playEffect('audios/clock');
  }

  private show(): void {
    this.text.string = String(Math.round(this.left));
    this.ring.fillRange = this.left / this.total;
  }
}
