import type { Reward } from '../proto/ludo';
import type { PlayerRank } from './account';
import type { Call, Id, Numeric, Stamped } from './common';

/** The player's standing, and the season's terms. */
export interface UserRankRecord extends PlayerRank {
  totalCount: number;
  winCount: number;
  winStreakCount: number;
  inheritBonus: number;
  /** What a win adds at the current streak. */
  winnerWinStreakBonus: number;
  /** Ranked matches can be started now. */
  openTimePeriod: boolean;
  freeTimePeriod: boolean;
  freeTimeTips: string;
  freeTimes: number;
  entranceFee: Numeric;
  /** "HH:MM-HH:MM" in UTC+4. */
  openTime: string;
  openTimeTips: string;
  remainingSeconds: Numeric;
}

export interface ChestConfig {
  chestId: number;
  /** 1 to 6. */
  grade: number;
  unlockSecs: number;
  unlockGames: number;
  rewardsConfig: Record<'minCoin' | 'maxCoin' | 'exp' | `level_${1 | 2 | 3}_Fragment${'Min' | 'Max'}`, number>;
}

export enum ChestStatus {
  Locked = 1,
  Unlocking = 2,
  Ready = 3,
}

export interface UserChest {
  userChestId: Id;
  chestId: number;
  status: ChestStatus;
  remainSecs: string;
  gamesPlayed: number;
  /** The price of finishing the unlock at once. */
  lockDiamonds: number;
  availableWatchAdTimes: number;
}

export enum LeaderboardPeriod {
  Current = 0,
  Last = -1,
}

export interface LeaderboardEntry {
  userId: Id;
  /** From 1; negative for a player who is not on the board. */
  rank: number;
  score?: number;
  /** Absent for an empty seat. */
  attr?: { nickname: string; avatar: string; presetAvatar: number; frame: number };
  /** On the board "rank". */
  playerRank?: PlayerRank;
}

export interface LeaderboardList {
  leaderboardId: string;
  leaderboards?: LeaderboardEntry[];
  remainingSec?: number;
}

/** The rewards of a range of places, both ends included. On the board "rank" there is one tier for each dan. */
export interface LeaderboardRewardTier {
  rankStart: number;
  rankEnd: number;
  rewardVOS: Reward[];
}

export interface LeaderboardRewardConfig {
  leaderboardId: string;
  rewards: LeaderboardRewardTier[];
}

interface BoardQuery {
  leaderboardId: string;
  period: LeaderboardPeriod;
}

/** Leaderboards, ranked matches and their chests. */
export interface RankedApi {
  '/leaderboard/multiGlobalRanks': Call<
    { leaderboardIds: string[]; period: LeaderboardPeriod; size: number },
    LeaderboardList[]
  >;
  '/leaderboard/friendsRanks': Call<BoardQuery & { size: number }, LeaderboardList>;
  '/leaderboard/globalRanks': Call<BoardQuery & { size: number }, LeaderboardList>;
  '/leaderboard/rankConfigs': Call<Stamped, Record<string, LeaderboardRewardConfig>>;
  '/leaderboard/userRank': Call<Stamped & BoardQuery, LeaderboardEntry>;
  '/chest/listChestConfig': Call<Stamped, ChestConfig[]>;
  /** One list for each grade. */
  '/chest/listUserChests': Call<Stamped, UserChest[][]>;
  '/chest/unlockChest': Call<{ userChestId: Id }, UserChest>;
  '/chest/forceFinishTask': Call<{ userChestId: Id }>;
  '/chest/openChest': Call<{ userChestId: Id; openMethod: number }, Reward[]>;
  '/rank/userRank': Call<Stamped, UserRankRecord>;
  /** Keyed by dan. */
  '/rank/seasonRewardConfig': Call<{ reqId?: Id }, { settleRewardMap?: Record<number, Reward[]> }>;
}
