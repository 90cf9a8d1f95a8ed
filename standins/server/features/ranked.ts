/*
 * Runs the ladder: it settles ranked matches, tells players their standing and lists the season's
 * rewards. While a match is settling, settle updates each player's record and rank, grants a
 * winner's chest and returns the figures that go into that player's result row. The rank lives on
 * the account and the counts in a separate state, which is offered to other features.
 */
import { GameMatchingType } from '@/model/EnumLocator';
import type { PlayerRankSettle } from '@/model/wire/ludo';
import { BRONZE, climbed, fallen, LEGEND } from '@/ui/ranks/ladder';
import type { Account } from '../core/Accounts';
import { chest, diamonds, gold } from '../core/rewards';
import type { Server } from '../core/Server';
import { DAY, SECOND } from '../core/time';
import { matches } from '../match/matches';
import { chests } from './chests';

const WIN_POINTS = 1;
/** From this many wins in a row, each is worth one point more. */
const STREAK_FOR_BONUS = 3;
/**
 * LEGEND serves as the number of dans, so the list ends at LEGEND only while BRONZE is 1.
 */
const DANS = Array.from({ length: LEGEND }, (_, index) => BRONZE + index);

const streakBonusAt = (streak: number) => (streak >= STREAK_FOR_BONUS ? 1 : 0);

/** The ladder, free and open at all hours. A win climbs it and brings a chest of the winner's dan; a loss costs a point. */
export function ranked(server: Server) {
  const { api, accounts, wallet } = server;
  server.use(chests);
  const recordOf = accounts.state('ranked', () => ({ totalCount: 0, winCount: 0, winStreakCount: 0 }));

  function settle(account: Account, won: boolean): PlayerRankSettle {
    const record = recordOf(account);
    const before = account.rank;
    // Must be read before the streak is reset below, or no loss would ever show a broken streak.
    const breakWinStreak = !won && record.winStreakCount > 0;
    record.totalCount++;
    record.winCount += won ? 1 : 0;
    record.winStreakCount = won ? record.winStreakCount + 1 : 0;
    // The streak already includes this win: the third in a row makes it 3, so the bonus is 1 and
    // the win climbs 2 points. After a loss it is 0.
    const winnerWinStreakBonus = streakBonusAt(record.winStreakCount);
    account.rank = won ? climbed(before, WIN_POINTS + winnerWinStreakBonus) : fallen(before);
    // Uses the rank after climbing, so a win that enters a new dan brings that dan's chest.
    const chestRewards = won ? [account.rank.rankCode] : [];
    wallet.grant(account, ...chestRewards.map(chest));
    return {
      preRankCode: before.rankCode,
      preSubRank: before.subRank,
      preCurrentPoints: before.currentPoints,
      ...account.rank,
      winnerFixedPoints: won ? WIN_POINTS : 0,
      winnerWinStreakBonus,
      inheritBonus: 0,
      breakWinStreak,
      chestRewards,
    };
  }

  server.use(matches).settling.on((match, outcomes) => {
    if (match.entrance.gameType !== GameMatchingType.Rank) return;
    for (const { seat, row, won } of outcomes) {
      row.playerRankSettle = settle(seat.account, won);
      // A copy, so the row keeps the rank as it stood after this match.
      row.playerRankInfo = { ...seat.account.rank };
    }
  });

  // The bonus shown is for the next win, hence the + 1: a player with two wins in a row already
  // sees 1. The remaining seconds are rounded up and start again at a full day, so they never
  // reach 0.
  api.route('/rank/userRank', {}, ({ account }) => ({
    ...account.rank,
    ...recordOf(account),
    inheritBonus: 0,
    winnerWinStreakBonus: streakBonusAt(recordOf(account).winStreakCount + 1),
    openTimePeriod: true,
    openTime: '00:00-24:00',
    openTimeTips: '',
    freeTimePeriod: false,
    freeTimeTips: '',
    freeTimes: 0,
    entranceFee: 0,
    remainingSeconds: Math.ceil((DAY - (server.now() % DAY)) / SECOND),
  }));

  // Gold grows with the square of the dan and diamonds evenly: dan 3 gives 18,000 gold, 30
  // diamonds and its chest.
  api.route('/rank/seasonRewardConfig', {}, () => ({
    settleRewardMap: Object.fromEntries(
      DANS.map((dan) => [dan, [gold(2000 * dan ** 2), diamonds(10 * dan), chest(dan)]]),
    ),
  }));

  return { recordOf };
}
