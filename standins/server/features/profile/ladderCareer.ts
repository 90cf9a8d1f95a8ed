import type { PlayerRank } from '@/model/records/players';
import { positionOf } from '@/ui/ranks/ladder';
import type { Server } from '../../core/Server';
import { matches } from '../../match/matches';
import { percent, profiles, Region } from '../profiles';
import { ladderBefore } from './pasts';

const RECENT_GAMES = 10;

const higher = (a: PlayerRank, b: PlayerRank) => ({ ...(positionOf(a) > positionOf(b) ? a : b) });

/** The card's rank panel: a player's ranked matches through all seasons, and the highest rank ever held. */
export function ladderCareer(server: Server): void {
  const careerOf = server.accounts.state('ladderCareer', (account) => ({
    ...ladderBefore(account),
    peak: { ...account.rank },
  }));

  server.use(matches).ended.on((_match, outcomes) => {
    for (const { seat, won } of outcomes.filter(({ row }) => row.playerRankSettle)) {
      const career = careerOf(seat.account);
      career.games++;
      career.wins += won ? 1 : 0;
      career.streak = won ? career.streak + 1 : 0;
      career.bestStreak = Math.max(career.bestStreak, career.streak);
      career.latest = [...career.latest, won].slice(-RECENT_GAMES);
      career.peak = higher(career.peak, seat.account.rank);
    }
  });

  server.use(profiles).regions.set(Region.Rank, (viewed) => {
    const { games, wins, bestStreak, latest, peak } = careerOf(viewed);
    return {
      userRankInfo: {
        totalGames: games,
        winRate: percent(wins, games),
        winStreak: bestStreak,
        recentWinsRate: percent(latest.filter(Boolean).length, latest.length),
        seasonRank: viewed.rank,
        historyRank: higher(peak, viewed.rank),
      },
    };
  });
}
