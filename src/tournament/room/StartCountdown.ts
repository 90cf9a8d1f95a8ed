import { veltro } from '@/framework/veltro';
import { RaceSound } from '../look/raceArt';
import type { RelatedRaceMain } from './RaceMain.layout';

export const COUNT_DOWN_TIME = 10;

/** Counts down to a round: a number a second down to 0, beginning a second after it is started. */
export class StartCountdown {
  private remaining = 0;

  constructor(private readonly view: RelatedRaceMain) {}

  restart(from: number): void {
    this.remaining = from;
    this.view.schedule(this.tick, 1);
  }

  private readonly tick = (): void => {
    const { view } = this;
    view.countdown.active = this.remaining >= 0;
    if (this.remaining < 0) {
      view.unschedule(this.tick);
      return;
    }
    view.countdownTxt.string = String(this.remaining--);
    veltro.audio.playEffect(RaceSound.tick);
  };
}
