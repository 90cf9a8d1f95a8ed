import { BaseProxy } from '@/framework/mvc/BaseProxy';
import { Routing } from '@/net/api/Routing';
import {
  type LeaderboardEntry,
  type LeaderboardList,
  LeaderboardPeriod,
  type LeaderboardRewardConfig,
} from '@/net/api/ranked';
import { askQuietly, stamped, withText } from '@/net/http/ask';
import type { AccountKeeper } from '@/net/proxies/forgetAccount';

/** By period, then by board id. */
type BoardCache<T> = Map<LeaderboardPeriod, Map<string, T>>;

const { apis } = Routing;
const { Current } = LeaderboardPeriod;
export const LIST_SIZE = 100;
const SEATS = 3;

/** A miss drops whatever board the period held. */
async function keptOrAsked<T>(
  cache: BoardCache<T>,
  { leaderboardId, period }: { leaderboardId: string; period: LeaderboardPeriod },
  force: boolean,
  request: () => Promise<T | undefined>,
): Promise<T | undefined> {
  const kept = cache.get(period)?.get(leaderboardId);
  if (kept && !force) return kept;
  cache.set(period, new Map());
  const answer = await request();
  if (answer) cache.get(period)?.set(leaderboardId, answer);
  return answer;
}

/** The leaderboards. A screen draws the kept answer at once, then forces a fresh one. Failures show nothing. */
export class RankProxy extends BaseProxy implements AccountKeeper {
  /** By board id. */
  rankConfigs: Record<string, LeaderboardRewardConfig> | null = null;
  globalRankListMap: BoardCache<LeaderboardList> = new Map();
  friendRankListMap: BoardCache<LeaderboardList> = new Map();
  userRankListMap: BoardCache<LeaderboardEntry> = new Map();
  /** One slot, whatever was asked for. */
  lastMultiRankAry?: LeaderboardList[];

  /** New maps, so that an answer still on its way lands in the old ones. */
  forgetAccount(): void {
    this.friendRankListMap = new Map();
    this.userRankListMap = new Map();
  }

  async getMultiGlobalRank(leaderboardIds: string[], period = Current, size = LIST_SIZE, force = false) {
    if (force || !this.lastMultiRankAry)
      this.lastMultiRankAry = await askQuietly(apis.multiGlobalRanks, { leaderboardIds, period, size }, withText);
    return this.lastMultiRankAry;
  }

  /** The first three of each board's last period. */
  getLastWinners(force: boolean) {
    return this.getMultiGlobalRank(['rank', 'rookie'], LeaderboardPeriod.Last, SEATS, force);
  }

  getGlobalRank(leaderboardId: string, period = Current, size = LIST_SIZE, force = false) {
    const query = { leaderboardId, period, size };
    return keptOrAsked(this.globalRankListMap, query, force, () => askQuietly(apis.globalRanks, query, withText));
  }

  getFriendRank(leaderboardId: string, period = Current, size = LIST_SIZE, force = false) {
    const query = { leaderboardId, period, size };
    return keptOrAsked(this.friendRankListMap, query, force, () => askQuietly(apis.friendsRanks, query, withText));
  }

  getUserRank(leaderboardId: string, period = Current, force = false) {
    const query = stamped({ leaderboardId, period });
    return keptOrAsked(this.userRankListMap, query, force, () => askQuietly(apis.userRank, query, withText));
  }

  async getRankConfigs(force = false) {
    if (force || !this.rankConfigs)
      this.rankConfigs = (await askQuietly(apis.rankConfigs, stamped(), withText)) ?? null;
    return this.rankConfigs;
  }
}
