import type { GamePlayerResult, GameResultNotifyResp } from '@/model/wire/ludo';
import { progressOf } from '../core/levels';
import { boostedExp } from '../shop/privileges';
import type { Match } from './Match';
import { NO_RANK, type Seat } from './Seat';

const Mark = { None: 0, Bankrupt: 1, GaveUp: 2 };

/** Places those who were still playing: by gold won in Gold Rush, otherwise by how far they had come. */
export function rankTheRest(match: Match): void {
  const scoreOf = (seat: Seat) => (match.goldRush ? seat.takings : match.board.progressOf(seat.sitNo));
  for (const seat of match.contenders.sort((a, b) => scoreOf(b) - scoreOf(a))) award(match, seat);
}

/** Gives the seat the best place that is still free. */
export function award(match: Match, seat: Seat): void {
  seat.rank = 1 + match.seats.filter(({ rank }) => rank !== NO_RANK).length;
  match.tellStanding(seat);
}

export function finishingOrder({ seats }: Match): Seat[] {
  const placeOf = ({ rank }: Seat) => (rank === NO_RANK ? seats.length + 1 : rank);
  return seats.toSorted((a, b) => placeOf(a) - placeOf(b));
}

/** What a list by place gives a seat. */
const shareOf = ({ rank, isUnpaid }: Seat, byPlace: readonly number[] = []) =>
  isUnpaid ? 0 : (byPlace[rank - 1] ?? 0);

/** Of the whole table, or of the one player who leaves it before the others. */
export const reportOf = (match: Match, gamePlayerResult: GamePlayerResult[]): GameResultNotifyResp => ({
  entranceId: match.entranceId,
  gamePlayerResult,
  globalMultiplier: match.goldRush?.sharedRate,
});

export const prizeOf = ({ entrance }: Match, seat: Seat) => shareOf(seat, entrance.winAwardList);

export function resultRowOf(match: Match, seat: Seat): GamePlayerResult {
  const { account, userId, rank } = seat;
  const coinAdd = prizeOf(match, seat) + seat.takings - seat.feePaid;
  return {
    userId,
    rank,
    nickName: account.nickname,
    avatar: account.avatar,
    presetAvatar: account.equipment.avatar,
    frameId: account.equipment.frame,
    coinAdd,
    winCoin: coinAdd,
    expAdd: boostedExp(match.server.wallet, account, shareOf(seat, match.entrance.expAward)),
    curExp: account.exp,
    nextLevExp: progressOf(account.exp).nextExp,
    backToRoom: 0,
    mark: (seat.bankrupt ? Mark.Bankrupt : Mark.None) + (seat.gaveUp ? Mark.GaveUp : Mark.None),
    playerRankInfo: { ...account.rank },
  };
}
