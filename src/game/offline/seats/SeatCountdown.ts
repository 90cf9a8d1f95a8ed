/*
 * Drives a portrait's ring and seconds from a single Countdown, and ticks aloud over the last five
 * seconds.
 */
import type { Component, Label, Sprite } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Countdown } from '@/ui/view/Countdown';

const TICKING_SECONDS = 5;

/** The seconds and the ring on a portrait. Offline turns have no time limit, so nothing starts it yet. */
export class SeatCountdown {
  private total = 0;
  private onEnd?: () => void;
  private readonly countdown: Countdown;

  constructor(
    seat: Component,
    private readonly text: Label,
    private readonly ring: Sprite,
  ) {
    this.countdown = new Countdown(seat, {
      frame: (left) => this.show(left),
      tick: (left) => left > 0 && left <= TICKING_SECONDS && veltro.audio.playEffect('audios/clock'),
      end: () => {
        // Cleared before the callback, so that a countdown the callback starts is not wiped at
        // once.
        this.clear();
        this.onEnd?.();
      },
      runs: 'awake',
    });
  }

  start(seconds: number, onEnd?: () => void): void {
    // Set before the first show, which divides by it: 15 seconds left of 20 fill 0.75 of the ring.
    // A total of 0 would give no usable share.
    this.total = seconds;
    this.onEnd = onEnd;
    this.countdown.start(seconds);
    this.show(seconds);
  }

  clear(): void {
    this.countdown.stop();
    this.text.string = '';
    this.ring.fillRange = 0;
  }

  private show(left: number): void {
    this.text.string = String(Math.round(left));
    this.ring.fillRange = left / this.total;
  }
}
