import { Utils } from '@/framework/utils/Utils';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { isTournament, isTournamentFinal } from '../entrance';
import type { RelatedChessboardView } from './ChessboardView.layout';

const MATCH_SECONDS = 600;

/** The time that is left of a tournament's group match. A final is played to the end. */
export class RaceCountdown {
  private left = 0;

  constructor(private readonly view: RelatedChessboardView) {}

  /** `startTime` is in milliseconds on the server's clock. */
  showRaceCountdown(startTime: number): void {
    const { entranceId } = ModelLocator;
    this.view.unschedule(this.tick);
    if (startTime <= 0 || !isTournament() || !entranceId || isTournamentFinal(entranceId)) return;
    this.left = MATCH_SECONDS - (Apps.httpProxy.serverTime - Math.floor(startTime / 1000));
    if (this.left <= 0) return;
    this.view.raceCountdownTxt.node.active = true;
    this.view.schedule(this.tick, 1);
  }

  private readonly tick = (): void => {
    if (this.left <= 0 || !isTournament()) this.view.unschedule(this.tick);
    else this.view.raceCountdownTxt.string = Utils.TimeUtils.FormatTimeToHHMMSS(this.left--);
  };
}
