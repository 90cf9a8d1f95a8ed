import { PlayerRank, rankFields } from '@/model/records/players';
import {
  dictionary,
  each,
  flag,
  id,
  list,
  maybe,
  needed,
  number,
  numeric,
  partial,
  record,
  type Shaped,
  slots,
  text,
} from '@/model/wire/shapes';
import { type Id, post, Reward, type Stamped } from './common';

/** The player's standing, and the season's terms. */
export const UserRankRecord = record({
  ...rankFields,
  totalCount: number,
  winCount: number,
  winStreakCount: number,
  inheritBonus: number,
  /** What a win adds at the current streak. */
  winnerWinStreakBonus: number,
  /** Ranked matches can be started now. */
  openTimePeriod: flag,
  freeTimePeriod: flag,
  freeTimeTips: text,
  freeTimes: number,
  entranceFee: numeric,
  /** "HH:MM-HH:MM" in UTC+4. */
  openTime: text,
  openTimeTips: text,
  remainingSeconds: numeric,
});
export type UserRankRecord = Shaped<typeof UserRankRecord>;

export const ChestConfig = record({
  chestId: needed(number),
  /** 1 to 6. */
  grade: number,
  unlockSecs: number,
  unlockGames: number,
  rewardsConfig: record({
    ...each(['minCoin', 'maxCoin', 'exp'], number),
    ...each(['level_1_FragmentMin', 'level_2_FragmentMin', 'level_3_FragmentMin'], number),
    ...each(['level_1_FragmentMax', 'level_2_FragmentMax', 'level_3_FragmentMax'], number),
  }),
});
export type ChestConfig = Shaped<typeof ChestConfig>;

export enum ChestStatus {
  Locked = 1,
  Unlocking = 2,
  Ready = 3,
}

export enum OpenMethod {
  Usual = 0,
  /** Opens a locked chest at once. */
  Vip = 1,
}

export const UserChest = record({
  userChestId: id,
  chestId: number,
  /** A `ChestStatus`. */
  status: number,
  remainSecs: text,
  gamesPlayed: number,
  /** The price of finishing the unlock at once. */
  lockDiamonds: number,
  availableWatchAdTimes: number,
});
export type UserChest = Shaped<typeof UserChest>;

export enum LeaderboardPeriod {
  Current = 0,
  Last = -1,
}

export const LeaderboardEntry = record({
  userId: id,
  /** From 1; negative for a player who is not on the board. */
  rank: number,
  score: maybe(number),
  /** Absent for an empty seat. */
  attr: maybe(record({ nickname: text, avatar: text, presetAvatar: number, frame: number })),
  /** On the board "rank". */
  playerRank: maybe(PlayerRank),
});
export type LeaderboardEntry = Shaped<typeof LeaderboardEntry>;

export const LeaderboardList = record({
  leaderboardId: text,
  leaderboards: maybe(list(LeaderboardEntry)),
  remainingSec: maybe(number),
});
export type LeaderboardList = Shaped<typeof LeaderboardList>;

/** The rewards of a range of places, both ends included. On the board "rank" there is one tier for each dan. */
export const LeaderboardRewardTier = record({
  rankStart: number,
  rankEnd: number,
  rewardVOS: list(Reward),
});
export type LeaderboardRewardTier = Shaped<typeof LeaderboardRewardTier>;

export const LeaderboardRewardConfig = record({
  leaderboardId: text,
  rewards: list(LeaderboardRewardTier),
});
export type LeaderboardRewardConfig = Shaped<typeof LeaderboardRewardConfig>;

interface BoardQuery {
  leaderboardId: string;
  period: LeaderboardPeriod;
}

/** Leaderboards, ranked matches and their chests. */
export const rankedApi = {
  multiGlobalRanks: post('/leaderboard/multiGlobalRanks')
    .takes<{ leaderboardIds: string[]; period: LeaderboardPeriod; size: number }>()
    .gives(list(LeaderboardList)),
  friendsRanks: post('/leaderboard/friendsRanks').takes<BoardQuery & { size: number }>().gives(LeaderboardList),
  globalRanks: post('/leaderboard/globalRanks').takes<BoardQuery & { size: number }>().gives(LeaderboardList),
  rankConfigs: post('/leaderboard/rankConfigs').takes<Stamped>().gives(dictionary(LeaderboardRewardConfig)),
  userRank: post('/leaderboard/userRank').takes<Stamped & BoardQuery>().gives(LeaderboardEntry),
  listChestConfig: post('/chest/listChestConfig').takes<Stamped>().gives(list(ChestConfig)),
  /** One list for each grade. */
  listUserChests: post('/chest/listUserChests')
    .takes<Stamped>()
    .gives(slots(list(UserChest))),
  unlockChest: post('/chest/unlockChest').trades<{ userChestId: Id }>().gives(UserChest),
  forceFinishTask: post('/chest/forceFinishTask').trades<{ userChestId: Id }>(),
  openChest: post('/chest/openChest').trades<{ userChestId: Id; openMethod: number }>().gives(list(Reward)),
  rankUserRank: post('/rank/userRank').takes<Stamped>().gives(UserRankRecord),
  /** Keyed by dan. */
  seasonRewardConfig: post('/rank/seasonRewardConfig')
    .takes<{ reqId?: Id }>()
    .gives(partial({ settleRewardMap: dictionary(list(Reward)) })),
};
