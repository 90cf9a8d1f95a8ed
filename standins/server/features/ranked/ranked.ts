import { GameMatchingType } from '@/model/EnumLocator';
import type { PlayerRankSettle } from '@/model/wire/ludo';
import { climbed, fallen, isLegend, LEGEND } from '@/ui/ranks/ladder';
import { STREAK_BONUSES } from '@/ui/ranks/streaks';
import type { Account } from '../../core/Accounts';
import { chest, item } from '../../core/rewards';
import type { Server } from '../../core/Server';
import { matches } from '../../match/matches';
import { admission } from './admission';
import { chests } from './chests';
import { seasons } from './seasons';
import { DANS, standings } from './standings';

const WIN_POINTS = 1;
/** The two top dans have no streak bonus. */
const LAST_DAN_WITH_STREAKS = LEGEND - 2;
const LEGEND_POINTS_PER_CHEST = 20;
/** The crest frame of a dan is this item plus the dan. */
const CRESTS = 102012;

const streakBonusOf = ({ rank }: Account, streak: number) =>
  rank.rankCode > LAST_DAN_WITH_STREAKS ? 0 : (STREAK_BONUSES.findLast(({ wins }) => streak >= wins)?.bonus ?? 0);

const heightOf = ({ rank }: Account) => ({
  dan: rank.rankCode,
  legendChests: isLegend(rank) ? Math.floor(rank.currentPoints / LEGEND_POINTS_PER_CHEST) : 0,
});

/** The ladder. A win climbs it and brings a chest of the winner's dan; a loss costs a point. */
export function ranked(server: Server) {
  const { api, accounts, wallet } = server;
  server.use(chests);
  const { recordOf, seasonOf, hasPlayed, shownRankOf, refreshPages } = server.use(standings);
  const { remainingSeconds } = server.use(seasons);
  const { termsOf } = server.use(admission);
  const bestOf = accounts.state('rankedBest', (account) =>
    hasPlayed(account) ? heightOf(account) : { dan: 0, legendChests: 0 },
  );

  /** Counts the match, and gives the three parts of its points. */
  function score(account: Account, won: boolean) {
    const [record, season] = [recordOf(account), seasonOf(account)];
    const inheritBonus = Number(won && season.inheritBonus > 0);
    record.totalCount++;
    record.winCount += Number(won);
    record.winStreakCount = won ? record.winStreakCount + 1 : 0;
    season.resting = false;
    season.inheritBonus -= inheritBonus;
    const winnerWinStreakBonus = streakBonusOf(account, record.winStreakCount);
    return { winnerFixedPoints: won ? WIN_POINTS : 0, winnerWinStreakBonus, inheritBonus };
  }

  /** Grants the crest of a dan that is reached for the first time. Gives the grades of the chests that are due. */
  function passMilestones(account: Account, best: ReturnType<typeof heightOf>): number[] {
    const { dan, legendChests } = heightOf(account);
    const newDans = DANS.slice(best.dan, dan);
    const legendary = legendChests > best.legendChests ? [LEGEND] : [];
    Object.assign(best, { dan: Math.max(best.dan, dan), legendChests: Math.max(best.legendChests, legendChests) });
    wallet.grant(account, ...newDans.map((reached) => item(CRESTS + reached)));
    return [...newDans, ...legendary];
  }

  function settle(account: Account, won: boolean): PlayerRankSettle {
    const [before, best] = [account.rank, bestOf(account)];
    const breakWinStreak = !won && recordOf(account).winStreakCount > 0;
    const points = score(account, won);
    const gain = points.winnerFixedPoints + points.winnerWinStreakBonus + points.inheritBonus;
    account.rank = won ? climbed(before, gain) : fallen(before);
    const chestRewards = [...(won ? [account.rank.rankCode] : []), ...passMilestones(account, best)];
    wallet.grant(account, ...chestRewards.map(chest));
    return {
      preRankCode: before.rankCode,
      preSubRank: before.subRank,
      preCurrentPoints: before.currentPoints,
      ...account.rank,
      ...points,
      breakWinStreak,
      chestRewards,
    };
  }

  server.use(matches).settling.on((match, outcomes) => {
    if (match.entrance.gameType !== GameMatchingType.Rank) return;
    for (const { seat, row, won } of outcomes) {
      row.playerRankSettle = settle(seat.account, won);
      row.playerRankInfo = { ...seat.account.rank };
      // One who quit is back on the page before the table has closed.
      if (seat.left) refreshPages([seat.account]);
    }
  });

  api.route('/rank/userRank', {}, ({ account }) => ({
    // First, since it ends a season that is overdue.
    remainingSeconds: remainingSeconds(),
    ...shownRankOf(account),
    ...recordOf(account),
    ...termsOf(account),
    inheritBonus: seasonOf(account).inheritBonus,
    winnerWinStreakBonus: streakBonusOf(account, recordOf(account).winStreakCount + 1),
  }));

  return { recordOf };
}
