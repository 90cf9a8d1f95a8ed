import { type GamePlayerResult, MsgId } from '@/model/wire/ludo';
import { experience, gold } from '../core/rewards';
import type { Server } from '../core/Server';
import { Signal } from '../core/Signal';
import { SUCCESS } from '../core/Sockets';
import { profiles } from '../features/profiles';
import { fees } from './fees';
import type { Match } from './Match';
import { finishingOrder, prizeOf, resultRowOf } from './results';
import type { Seat } from './Seat';

/** One player's line of a result. */
export interface Outcome {
  seat: Seat;
  row: GamePlayerResult;
  won: boolean;
}

/** Pays out a finished match and tells its players. */
export function settlement(server: Server) {
  const { wallet } = server;
  const { careerOf } = server.use(profiles);
  const { release } = server.use(fees);
  /** Before the result leaves: a listener may add to its rows. */
  const settling = new Signal<[match: Match, outcomes: Outcome[]]>();
  /** After the result has left. */
  const ended = new Signal<[match: Match, outcomes: Outcome[]]>();

  function pay(match: Match, seat: Seat): Outcome {
    const row = resultRowOf(match, seat);
    const won = match.goldRush ? Number(row.winCoin) > 0 : seat.rank === 1;
    const gains = {
      totalEarnInc: Math.max(row.coinAdd ?? 0, 0),
      killCountInc: seat.captures,
      winGamesInc: won ? 1 : 0,
    };
    const career = careerOf(seat.account);
    career.playNum++;
    career.winNum += gains.winGamesInc;
    career.winGold += gains.totalEarnInc;
    career.defeatNum += gains.killCountInc;
    wallet.grant(seat.account, gold(prizeOf(match, seat)));
    return { seat, won, row: { ...row, playCareeStats: gains } };
  }

  function settle(match: Match): void {
    match.stage = 'over';
    release(match.battleId);
    const outcomes = finishingOrder(match).map((seat) => pay(match, seat));
    settling.emit(match, outcomes);
    const gamePlayerResult = outcomes.map(({ row }) => row);
    match.result = {
      ...SUCCESS,
      entranceId: match.entranceId,
      gamePlayerResult,
      globalMultiplier: match.goldRush?.sharedRate,
    };
    for (const seat of match.seats) tellResult(match, seat);
    // The result page adds the experience itself, and a level-up pop-up sent earlier would hold the page back.
    for (const { seat, row } of outcomes) wallet.grant(seat.account, experience(row.expAdd ?? 0));
    ended.emit(match, outcomes);
  }

  return { settle, settling, ended };
}

export function tellResult(match: Match, seat: Seat): void {
  if (!match.result || !seat.watching) return;
  seat.toldResult = true;
  match.tell(seat, MsgId.GameResultNotify, match.result);
}
