import { veltro } from '@/framework/veltro';
import { Countdown } from '@/ui/view/Countdown';
import { RaceSound } from '../look/raceArt';
import type { RelatedRaceMain } from './RaceMain.layout';

export const COUNT_DOWN_TIME = 10;
/** It begins a second after it is started, and its 0 stands for a second. */
const MARGIN = { before: 1, after: 1 };

/** Counts down to a round: a number a second, down to 0. */
export class StartCountdown {
  private from = 0;
  private readonly countdown: Countdown;

  constructor(private readonly view: RelatedRaceMain) {
    this.countdown = new Countdown(view, {
      tick: (left) => this.show(left - MARGIN.after),
      end: () => Object.assign(view.countdown, { active: false }),
      runs: 'always',
    });
  }

  restart(from: number): void {
    this.from = from;
    this.countdown.start(from + MARGIN.before + MARGIN.after);
  }

  private show(number: number): void {
    if (number > this.from || number < 0) return;
    this.view.countdown.active = true;
    this.view.countdownTxt.string = String(number);
    veltro.audio.playEffect(RaceSound.tick);
  }
}
