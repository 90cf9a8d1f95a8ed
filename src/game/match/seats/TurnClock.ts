import type { Component } from '@/engine';
import { veltro } from '@/framework/veltro';
import type { GameConfResp } from '@/model/wire/ludo';
import { TONES } from '@/ui/kit';
import { Countdown } from '@/ui/view/Countdown';
import { runningTutorial } from '../tutorial';
import type { Seat } from './Seat';

/** A throw or a choice must reach the server before its own time-out; a re-throw window must not seem shut early. */
const MARGIN = { THROW: -1.5, RETHROW: 0.5, CHOSSE: -1.5 };
const URGENT_SECONDS = 5;

export type CountdownType = keyof typeof MARGIN;

/** The one turn clock of the table, drawn on the portrait of whoever is due. */
export class TurnClock {
  private seconds: Record<CountdownType, number> = { THROW: 0, RETHROW: 0, CHOSSE: 0 };
  private running?: { seat: Seat; type: CountdownType; ticks: boolean };
  private totalTime = 0;
  private readonly countdown: Countdown;

  constructor(table: Component) {
    const tick = (left: number) => {
      if (this.running?.ticks && left <= URGENT_SECONDS) veltro.audio.playEffect('audios/game/game_count_down');
    };
    this.countdown = new Countdown(table, { frame: (left) => this.show(left), tick, runs: 'always' });
  }

  configure({ throwCostTime = 0, reThrowCostTime = 0, chooseChessCostTime = 0 }: GameConfResp): void {
    this.seconds = { THROW: throwCostTime, RETHROW: reThrowCostTime, CHOSSE: chooseChessCostTime };
  }

  getLeftTime(): number {
    return this.countdown.remaining;
  }

  showPlayerCountdown(seat: Seat, type: CountdownType, { showNumber = true, isSelfPlayer = false } = {}): void {
    if (!seat.avatar) return;
    if (this.running) this.hidePlayerCountdown(this.running.seat);
    // The tutorial waits for as long as the player likes.
    const isPressing = !runningTutorial();
    this.running = { seat, type, ticks: isPressing && isSelfPlayer && type !== 'RETHROW' };
    this.totalTime = this.seconds[type] + MARGIN[type];
    this.countdown.start(this.totalTime);
    if (isPressing) seat.avatar.showCD(true, showNumber, wholeSeconds(this.totalTime), 1);
  }

  hidePlayerCountdown(seat: Seat): void {
    if (!seat.avatar) return;
    this.running = undefined;
    this.countdown.stop();
    seat.avatar.showCD(false, false, '', 0);
  }

  private show(left: number): void {
    if (!this.running) return;
    const { seat, type } = this.running;
    if (left <= 0) {
      this.hidePlayerCountdown(seat);
      return;
    }
    const isRethrow = type === 'RETHROW';
    const whole = isRethrow ? this.seconds.RETHROW : this.totalTime;
    seat.avatar?.updateCD(wholeSeconds(left), Math.min(1, left / whole));
    if (seat.avatar) seat.avatar.timeSpr.color = ringColor(isRethrow, left);
  }
}

/** Half a second rounds down, lest a clock that starts with one shows the next number for a single frame. */
const wholeSeconds = (left: number) => Math.ceil(left - 0.5);

function ringColor(isRethrow: boolean, left: number): string {
  if (isRethrow) return TONES.blue.light;
  return left > URGENT_SECONDS ? TONES.green.light : TONES.red.base;
}
