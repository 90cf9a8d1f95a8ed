import { RewardType } from '@/net/api/common';

export { RewardType };

/** One granted thing. The wire leaves out zeros, and some replies carry amounts as text. */
export interface RewardRecord {
  /** A `RewardType`. */
  rewardType?: number;
  /** The item's id, or a chest's grade. */
  subId?: number | string;
  /** The amount. */
  reward?: number | string;
}

export interface RewardPopUpParams {
  rewards: readonly RewardRecord[];
  /** Runs when the player closes the pop-up, not when a feature removes it. */
  backFunc?: () => void;
}

export interface RewardEffectParams {
  goldNum: number;
  diamondNum: number;
  rewards?: readonly RewardRecord[];
  /** What the balances hold already, but the counters must not. */
  stillToCome?: readonly RewardRecord[];
}

/** The summed amount of one kind of reward. */
export function totalOf(rewards: readonly RewardRecord[], type: RewardType): number {
  return rewards.reduce((sum, { rewardType, reward }) => sum + (rewardType === type ? Number(reward) || 0 : 0), 0);
}
