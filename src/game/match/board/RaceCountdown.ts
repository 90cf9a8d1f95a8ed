import { Utils } from '@/framework/utils/Utils';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Countdown } from '@/ui/view/Countdown';
import { isTournament, isTournamentFinal } from '../entrance';
import type { RelatedChessboardView } from './ChessboardView.layout';

const MATCH_SECONDS = 600;

/** The time that is left of a tournament's group match. A final is played to the end. */
export class RaceCountdown {
  private readonly countdown: Countdown;

  constructor(private readonly view: RelatedChessboardView) {
    this.countdown = new Countdown(view, { tick: (left) => this.show(left), runs: 'always' });
  }

  /** `startTime` is in milliseconds on the server's clock. */
  showRaceCountdown(startTime: number): void {
    const { entranceId } = ModelLocator;
    this.countdown.stop();
    if (startTime <= 0 || !isTournament() || !entranceId || isTournamentFinal(entranceId)) return;
    const left = MATCH_SECONDS - (Apps.httpProxy.serverTime - Math.floor(startTime / 1000));
    if (left <= 0) return;
    this.view.raceCountdownTxt.node.active = true;
    this.countdown.start(left);
  }

  private show(left: number): void {
    if (!isTournament()) this.countdown.stop();
    else if (left > 0) this.view.raceCountdownTxt.string = Utils.TimeUtils.FormatTimeToHHMMSS(left);
  }
}
