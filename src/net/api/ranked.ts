import type { Call, Id, Stamped } from './common';

/** Leaderboards, ranked matches and their chests. */
export interface RankedApi {
  '/leaderboard/multiGlobalRanks': Call<{ leaderboardIds: Id[]; period: number; size: number }>;
  '/leaderboard/friendsRanks': Call<{ leaderboardId: Id; period: number; size: number }>;
  '/leaderboard/globalRanks': Call<{ leaderboardId: Id; period: number; size: number }>;
  '/leaderboard/rankConfigs': Call<Stamped>;
  '/leaderboard/userRank': Call<Stamped & { leaderboardId: Id; period: number }>;
  '/chest/listChestConfig': Call<Stamped>;
  '/chest/listUserChests': Call<Stamped>;
  '/chest/unlockChest': Call<{ userChestId: Id }>;
  '/chest/forceFinishTask': Call<{ userChestId: Id }>;
  '/chest/openChest': Call<{ userChestId: Id; openMethod: number }>;
  '/rank/userRank': Call<Stamped>;
  '/rank/seasonRewardConfig': Call<{ reqId?: Id }>;
}
