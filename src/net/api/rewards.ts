import {
  dictionary,
  flag,
  id,
  list,
  maybe,
  needed,
  number,
  partial,
  record,
  type Shaped,
  text,
} from '@/model/wire/shapes';
import { type Empty, type Id, Reward, type Stamped, takes, trades } from './common';
import { UserChest } from './ranked';

export const TaskRecord = record({
  taskId: needed(id),
  sort: number,
  rewards: list(Reward),
  id: maybe(id),
  currentValue: maybe(number),
  targetValue: maybe(number),
  taskStatus: maybe(number),
  taskName: maybe(text),
  taskDesc: maybe(text),
  /** Where the task is done: a screen's name, a page and a sub-page, joined by "|". */
  redirectPage: maybe(text),
});
export type TaskRecord = Shaped<typeof TaskRecord>;

export enum TaskGroup {
  Newcomer = 100,
  Daily = 101,
  /** The one task of playing with friends. */
  DailyMatch = 102,
}

export const TaskPeriod = partial({
  /** A `TaskGroup`. */
  taskGroup: number,
  /** By the day's number. */
  dayTaskRecordMap: dictionary(list(TaskRecord)),
  remainingSec: number,
  /** The milestones, which count finished tasks. */
  cumulativeTaskRecords: list(TaskRecord),
});
export type TaskPeriod = Shaped<typeof TaskPeriod>;

/** What an advertisement was watched for. */
export enum AdClass {
  RewardBox = 1,
  RankedChest,
  OnlineChest,
  Fragment,
  LuckyBag,
  SignIn,
  GoldRushEntry,
  MatchBonus,
}

/** What was watched for; `adClass` says which of the other fields count. */
export interface AdReport {
  adClass: AdClass;
  drawId?: number;
  propId?: Id;
  taskCode?: Id;
  userChestId?: number;
  playNo?: string;
}

export const SignDay = record({
  day: number,
  /** Above 0 once it is granted. */
  received: number,
  reward: list(Reward),
});
export type SignDay = Shaped<typeof SignDay>;

export const SignInfo = record({
  todayCanSignIn: flag,
  totalDay: number,
  accumulateDay: number,
  accumulateRewardList: list(SignDay),
  rewardList: list(SignDay),
});
export type SignInfo = Shaped<typeof SignInfo>;

export const OnlineStage = record({
  taskCode: text,
  /** Counted from the start of the day's first stage. */
  needRealOnlineSeconds: number,
  coinReward: number,
  diamondReward: number,
  /** In hours. */
  doubleExpReward: maybe(number),
  level_1_Fragment: maybe(number),
  level_2_Fragment: maybe(number),
});
export type OnlineStage = Shaped<typeof OnlineStage>;

export const OnlineChest = record({
  taskCode: id,
  realtimeTaskRemainSeconds: maybe(number),
  realtimeSeconds: number,
  taskConfigs: list(OnlineStage),
});
export type OnlineChest = Shaped<typeof OnlineChest>;

export const AdPayout = partial({
  rewards: list(Reward),
  userChest: UserChest,
  adTaskVO: partial({ watchedAdTimes: number }),
  realtimeTaskInfo: OnlineChest,
});
export type AdPayout = Shaped<typeof AdPayout>;

const almsFields = {
  receiveTimes: number,
  totalReceiveTimes: maybe(number),
};

export const GoldRushAlms = record(almsFields);
export type GoldRushAlms = Shaped<typeof GoldRushAlms>;

export const LevelRewardConfig = record({
  levelRewards: dictionary(list(Reward)),
});
export type LevelRewardConfig = Shaped<typeof LevelRewardConfig>;

/** Tasks, sign-in, relief and the dice game. */
export const rewardsApi = {
  '/task/queryNewBieTask': takes<Stamped>().gives(list(TaskRecord)),
  '/newUser/listSignInfoNew': takes<Stamped>(),
  '/newUser/signInNew': trades<{ code: Id; watchAd?: boolean }>(),
  '/userCapital/receiveAlms': trades<{ watchAd?: boolean }>().gives(list(Reward)),
  '/newUser/finishBattlePass': trades<Empty>(),
  '/newUser/listBattlePassInfo': takes<undefined>(),
  '/task/queryRecord': takes<Stamped & { taskGroup: TaskGroup }>().gives(TaskPeriod),
  '/task/listInvite': takes<Empty>(),
  '/task/getRealtimeTaskInfo': takes<Stamped>().gives(OnlineChest),
  '/task/finishOnlineRealtime': trades<Stamped>().gives(
    record({ nextTaskCode: id, nextTaskRemainSeconds: number, rewards: maybe(list(Reward)) }),
  ),
  '/task/receiveReward': trades<Stamped & { taskId: Id }>().gives(partial({ rewards: list(Reward) })),
  '/task/adNotify': trades<AdReport>().gives(AdPayout),
  '/task/listAdTask': takes<Empty>().gives(
    record({ finishedAdTimes: number, totalAdTimes: number, leftSeconds: number }),
  ),
  '/task/levelRewardConfig': takes<Empty>().gives(LevelRewardConfig),
  '/sign/getSignInfo': takes<Stamped>().gives(SignInfo),
  '/sign/dailySignIn': trades<Stamped>().gives(
    partial({ signInRewardList: list(Reward), accumulateRewardList: list(Reward) }),
  ),
  '/dice/game/play': trades<{ betAmount: number; guessBetType: number }>().gives(
    record({ result: number, guessBetType: maybe(number) }),
  ),
  '/userCapital/goldRushAlmsRec': trades<undefined>().gives(record({ ...almsFields, rewardList: maybe(list(Reward)) })),
  '/userCapital/queryGrAlmsRecTimes': takes<undefined>().gives(GoldRushAlms),
};
