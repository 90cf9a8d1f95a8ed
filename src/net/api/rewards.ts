/*
 * Describes the calls for tasks, sign-in, relief, advertisements and the dice game, and the shapes
 * of their replies. Queries are marked as reads and claims as `Goods`. The verb does not tell them
 * apart: `dailySignIn` is a GET that grants rewards, so rely on a call's `effect` when deciding
 * whether it may be repeated. `TaskRecord` and `Reward` recur through the replies, and `hall.ts`
 * builds on `TaskRecord` too.
 */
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
import { type Empty, get, type Id, post, Reward, type Stamped } from './common';
import { UserChest } from './ranked';

/**
 * `taskId` is the one that `taskReceiveReward` takes; the separate `id` may be absent and must not
 * stand in for it.
 */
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

/**
 * Daily tasks and milestones share one record shape, but a milestone's progress counts finished
 * tasks, so its values cannot be added to those of the tasks.
 */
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
  /**
   * The rest count up from 1 to `MatchBonus` at 8. Add new members at the end, because an
   * insertion would change what later reports claim.
   */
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
  /**
   * The type does not tie this to the fields below: a report that lacks the id its class needs
   * still compiles.
   */
  adClass: AdClass;
  drawId?: number;
  propId?: Id;
  taskCode?: Id;
  /**
   * A number here, whereas `UserChest` declares its `userChestId` with `id` and `unlockChest`
   * takes either form. An id held as text must be converted first.
   */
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

/**
 * Both lists here hold days with their rewards. The `accumulateRewardList` in the reply of
 * `dailySignIn` shares the name but is a plain list of rewards, so the two are not
 * interchangeable.
 */
export const SignInfo = record({
  todayCanSignIn: flag,
  totalDay: number,
  accumulateDay: number,
  accumulateRewardList: list(SignDay),
  rewardList: list(SignDay),
});
export type SignInfo = Shaped<typeof SignInfo>;

/**
 * Thresholds are cumulative. With stages at 300 and 900 seconds, the second takes 600 more seconds
 * after the first, not 900.
 */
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

/**
 * `taskCode` may be a number here but is text in `taskConfigs`, so compare them as text.
 * `finishOnlineRealtime` returns the next code and its remaining seconds without the stages, so
 * keep `taskConfigs` from an earlier reply.
 */
export const OnlineChest = record({
  taskCode: id,
  realtimeTaskRemainSeconds: maybe(number),
  realtimeSeconds: number,
  taskConfigs: list(OnlineStage),
});
export type OnlineChest = Shaped<typeof OnlineChest>;

/**
 * `UserChest` is read while this module loads, so an import from `ranked.ts` back to this file
 * could leave it uninitialised at this point.
 */
export const AdPayout = partial({
  rewards: list(Reward),
  userChest: UserChest,
  adTaskVO: partial({ watchedAdTimes: number }),
  realtimeTaskInfo: OnlineChest,
});
export type AdPayout = Shaped<typeof AdPayout>;

/**
 * A plain object rather than a shape, so that it can be spread into both `GoldRushAlms` and the
 * reply of `goldRushAlmsRec`, which adds the rewards. A field added here reaches both.
 */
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
  queryNewBieTask: post('/task/queryNewBieTask').takes<Stamped>().gives(list(TaskRecord)),
  ActivitySignList: get('/newUser/listSignInfoNew').takes<Stamped>(),
  ActivitySign: post('/newUser/signInNew').trades<{ code: Id; watchAd?: boolean }>(),
  receiveAlms: post('/userCapital/receiveAlms').trades<{ watchAd?: boolean }>().gives(list(Reward)),
  GetPassesRewards: post('/newUser/finishBattlePass').trades<Empty>(),
  GetPassesInfo: get('/newUser/listBattlePassInfo').takes<undefined>(),
  taskQueryRecord: post('/task/queryRecord').takes<Stamped & { taskGroup: TaskGroup }>().gives(TaskPeriod),
  listInvite: post('/task/listInvite').takes<Empty>(),
  getRealtimeTaskInfo: post('/task/getRealtimeTaskInfo').takes<Stamped>().gives(OnlineChest),
  finishOnlineRealtime: post('/task/finishOnlineRealtime')
    .trades<Stamped>()
    .gives(record({ nextTaskCode: id, nextTaskRemainSeconds: number, rewards: maybe(list(Reward)) })),
  taskReceiveReward: post('/task/receiveReward')
    .trades<Stamped & { taskId: Id }>()
    .gives(partial({ rewards: list(Reward) })),
  taskAdNotify: post('/task/adNotify').trades<AdReport>().gives(AdPayout),
  taskListAdTask: post('/task/listAdTask')
    .takes<Empty>()
    .gives(record({ finishedAdTimes: number, totalAdTimes: number, leftSeconds: number })),
  levelRewardConfig: post('/task/levelRewardConfig').takes<Empty>().gives(LevelRewardConfig),
  getSignInfo: get('/sign/getSignInfo').takes<Stamped>().gives(SignInfo),
  dailySignIn: get('/sign/dailySignIn')
    .trades<Stamped>()
    .gives(partial({ signInRewardList: list(Reward), accumulateRewardList: list(Reward) })),
  throwDice: post('/dice/game/play')
    .trades<{ betAmount: number; guessBetType: number }>()
    .gives(record({ result: number, guessBetType: maybe(number) })),
  goldRushAlmsRec: post('/userCapital/goldRushAlmsRec')
    .trades<undefined>()
    .gives(record({ ...almsFields, rewardList: maybe(list(Reward)) })),
  queryGrAlmsRecTimes: post('/userCapital/queryGrAlmsRecTimes').takes<undefined>().gives(GoldRushAlms),
};
