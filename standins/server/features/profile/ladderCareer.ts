/*
 * Follows each player's ranked matches and fills the rank region of the profile card. When a match
 * ends, its results update a form kept for each account; when a card is viewed, that form is
 * joined with the ladder's record and the current rank.
 */
import type { PlayerRank } from '@/model/records/players';
import { Region } from '@/net/api/friends';
import { positionOf } from '@/ui/ranks/ladder';
import type { Server } from '../../core/Server';
import { matches } from '../../match/matches';
import { percent, profiles } from '../profiles';
import { standings } from '../ranked/standings';
import { formBefore } from './pasts';

const RECENT_GAMES = 10;

/**
 * Returns a copy, so the stored peak never shares an object with the account's rank.
 */
const higher = (a: PlayerRank, b: PlayerRank) => ({ ...(positionOf(a) > positionOf(b) ? a : b) });

/** The card's rank panel. To the ladder's own record it adds the best streak, the last matches and the highest rank. */
export function ladderCareer(server: Server): void {
  const { recordOf } = server.use(standings);
  const formOf = server.accounts.state('ladderForm', (account) => {
    const { totalCount, winCount } = recordOf(account);
    return { ...formBefore(account, totalCount, winCount), peak: { ...account.rank } };
  });

  // Only rows with a ladder settlement count, so other matches leave the form alone.
  server.use(matches).ended.on((_match, outcomes) => {
    for (const { seat, won } of outcomes.filter(({ row }) => row.playerRankSettle)) {
      const form = formOf(seat.account);
      form.bestStreak = Math.max(form.bestStreak, recordOf(seat.account).winStreakCount);
      // An eleventh result pushes out the oldest of the ten.
      form.latest = [...form.latest, won].slice(-RECENT_GAMES);
      form.peak = higher(form.peak, seat.account.rank);
    }
  });

  server.use(profiles).regions.set(Region.Rank, (viewed) => {
    const { totalCount, winCount } = recordOf(viewed);
    const { bestStreak, latest, peak } = formOf(viewed);
    return {
      userRankInfo: {
        totalGames: totalCount,
        winRate: percent(winCount, totalCount),
        winStreak: bestStreak,
        recentWinsRate: percent(latest.filter(Boolean).length, latest.length),
        seasonRank: viewed.rank,
        historyRank: higher(peak, viewed.rank),
      },
    };
  });
}
