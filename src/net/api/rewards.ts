import type { Reward } from '../proto/ludo';
import type { Call, Empty, Id, Stamped } from './common';

export interface TaskRecord {
  taskId: Id;
  sort: number;
  rewards: Reward[];
  id?: Id;
  currentValue?: number;
  targetValue?: number;
  taskStatus?: number;
}

/** What was watched for; `adClass` says which of the other fields count. */
export interface AdReport {
  adClass: number;
  drawId?: number;
  propId?: Id;
  taskCode?: Id;
  userChestId?: number;
  playNo?: string;
}

export interface AdPayout {
  rewards?: Reward[];
  userChest?: unknown;
}

export interface SignDay {
  day: number;
  /** Above 0 once it is granted. */
  received: number;
  reward: Reward[];
}

export interface SignInfo {
  todayCanSignIn: boolean;
  totalDay: number;
  accumulateDay: number;
  accumulateRewardList: SignDay[];
  rewardList: SignDay[];
}

export interface OnlineStage {
  taskCode: string;
  /** Counted from the start of the day's first stage. */
  needRealOnlineSeconds: number;
  coinReward: number;
  diamondReward: number;
}

export interface OnlineChest {
  taskCode: Id;
  realtimeTaskRemainSeconds: number;
  realtimeSeconds: number;
  taskConfigs: OnlineStage[];
}

export interface GoldRushAlms {
  receiveTimes: number;
  totalReceiveTimes: number;
}

export interface LevelRewardConfig {
  levelRewards: Record<string, Reward[]>;
}

/** Tasks, sign-in, relief and the dice game. */
export interface RewardsApi {
  '/task/queryNewBieTask': Call<Stamped, TaskRecord[]>;
  '/newUser/listSignInfoNew': Call<Stamped>;
  '/newUser/signInNew': Call<{ code: Id; watchAd?: boolean }>;
  '/userCapital/receiveAlms': Call<{ watchAd?: boolean }, Reward[]>;
  '/newUser/finishBattlePass': Call<Empty>;
  '/newUser/listBattlePassInfo': Call<undefined>;
  '/task/queryRecord': Call<Stamped & { taskGroup: number }, { dayTaskRecordMap?: Record<string, TaskRecord[]> }>;
  '/task/listInvite': Call<Empty>;
  '/task/getRealtimeTaskInfo': Call<Stamped, OnlineChest>;
  '/task/finishOnlineRealtime': Call<Stamped, { nextTaskCode: Id; nextTaskRemainSeconds: number; rewards?: Reward[] }>;
  '/task/receiveReward': Call<Stamped & { taskId: Id }, { rewards?: Reward[] }>;
  '/task/adNotify': Call<AdReport, AdPayout>;
  '/task/listAdTask': Call<Empty, { finishedAdTimes: number; totalAdTimes: number; leftSeconds: number }>;
  '/task/levelRewardConfig': Call<Empty, LevelRewardConfig>;
  '/sign/getSignInfo': Call<Stamped, SignInfo>;
  '/sign/dailySignIn': Call<Stamped, { signInRewardList?: Reward[]; accumulateRewardList?: Reward[] }>;
  '/dice/game/play': Call<{ betAmount: number; guessBetType: number }, { result: number; guessBetType?: number }>;
  '/userCapital/goldRushAlmsRec': Call<undefined, GoldRushAlms & { rewardList?: Reward[] }>;
  '/userCapital/queryGrAlmsRecTimes': Call<undefined, GoldRushAlms>;
}
