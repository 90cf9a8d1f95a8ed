import { type GamePlayerResult, MsgId } from '@/model/wire/ludo';
import { experience, gold } from '../core/rewards';
import type { Server } from '../core/Server';
import { Signal } from '../core/Signal';
import { SUCCESS } from '../core/Sockets';
import { profiles } from '../features/profiles';
import { fees } from './fees';
import type { Match } from './Match';
import { finishingOrder, prizeOf, reportOf, resultRowOf } from './results';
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
  const { release, releaseOne } = server.use(fees);
  /** Before the result leaves: a listener may add to its rows. */
  const settling = new Signal<[match: Match, outcomes: Outcome[]]>();
  /** After the result has left. */
  const ended = new Signal<[match: Match, outcomes: Outcome[]]>();

  function pay(match: Match, seat: Seat): Outcome {
    const row = seat.paidBy ?? resultRowOf(match, seat);
    const won = match.goldRush ? Number(row.winCoin) > 0 : seat.rank === 1;
    if (seat.paidBy) return { seat, won, row };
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
    seat.paidBy = { ...row, playCareeStats: gains };
    return { seat, won, row: seat.paidBy };
  }

  const grantExperience = ({ seat, row }: Outcome) => wallet.grant(seat.account, experience(row.expAdd ?? 0));

  /** Whoever leaves with a place in hand is paid and told at once, while the others play on. */
  function settleWith(match: Match, seat: Seat): void {
    releaseOne(match.battleId, seat.account);
    const outcome = pay(match, seat);
    settling.emit(match, [outcome]);
    server.sockets.push(seat.account, MsgId.GameResultNotify, reportOf(match, [outcome.row]));
    grantExperience(outcome);
  }

  function settle(match: Match): void {
    match.stage = 'over';
    release(match.battleId);
    const unpaid = match.seats.filter(({ paidBy }) => !paidBy);
    const outcomes = finishingOrder(match).map((seat) => pay(match, seat));
    settling.emit(match, outcomes);
    const rows = outcomes.map(({ row }) => row);
    match.result = { ...SUCCESS, ...reportOf(match, rows) };
    for (const seat of match.seats) tellResult(match, seat);
    // The result page adds the experience itself, and a level-up pop-up sent earlier would hold the page back.
    for (const outcome of outcomes) if (unpaid.includes(outcome.seat)) grantExperience(outcome);
    ended.emit(match, outcomes);
  }

  return { settle, settleWith, settling, ended };
}

export function tellResult(match: Match, seat: Seat): void {
  if (!match.result || !seat.watching) return;
  seat.toldResult = true;
  match.tell(seat, MsgId.GameResultNotify, match.result);
}
