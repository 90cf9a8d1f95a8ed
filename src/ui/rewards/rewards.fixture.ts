/*
 * Supplies sample rewards for the tests and stories, from single currencies to one list of mixed
 * kinds.
 */
import { type RewardRecord, RewardType } from './RewardType';

export const gold = (reward: number | string): RewardRecord => ({ rewardType: RewardType.Gold, reward });
export const diamonds = (reward: number): RewardRecord => ({ rewardType: RewardType.Diamond, reward });
export const DICE_SKIN: RewardRecord = { rewardType: RewardType.Dice, subId: 103004, reward: 1 };
export const VIP_WEEK: RewardRecord = { rewardType: RewardType.VipDays, reward: 7 };

/**
 * The order counts: stories cut this list by position, and a test expects its labels in this
 * sequence. Add new kinds at the end, and adjust that test.
 */
export const ONE_OF_EACH: RewardRecord[] = [
  gold(25000),
  diamonds(50),
  DICE_SKIN,
  VIP_WEEK,
  { rewardType: RewardType.Exp, reward: 120 },
  { rewardType: RewardType.Chest, subId: 3, reward: 1 },
  { rewardType: RewardType.Prop, subId: 101003, reward: 2 },
  { rewardType: RewardType.Frame, subId: 102006, reward: 1 },
  { rewardType: RewardType.DiceFragment, subId: 107001, reward: 5 },
];
