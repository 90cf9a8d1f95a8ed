/** The terms of membership that the screens show. The stand-in server keeps to the same. */

import { RewardType } from '@/ui/rewards/RewardType';
import { DOUBLE_EXP_CARD } from '@/ui/rewards/rewardLabel';

/** Rows of the product table. */
export const VIP_PRODUCT = { normal: '1000', discount: '1001' };

export const MEMBERSHIP = { rewardType: RewardType.VipDays, subId: 0, reward: 30 };

export const FIRST_PURCHASE_GIFT = [
  { rewardType: RewardType.Gold, subId: 0, reward: 30_000 },
  { rewardType: RewardType.Diamond, subId: 0, reward: 100 },
  { rewardType: RewardType.Prop, subId: DOUBLE_EXP_CARD, reward: 24 },
];

export const DAILY_REWARD = [
  { rewardType: RewardType.Gold, subId: 0, reward: 3000 },
  { rewardType: RewardType.Diamond, subId: 0, reward: 10 },
];

export const MEMBERS_FRAME = { rewardType: RewardType.Frame, subId: 102006, reward: 1 };
