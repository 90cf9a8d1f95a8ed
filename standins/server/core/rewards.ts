import { PROPS } from '@/model/tables/shipped';
import { RewardType } from '@/ui/rewards/RewardType';

export const GOLD_RUSH_TICKET = 101005;

/** One thing that is granted or charged, in the form in which it travels. */
export interface Reward {
  rewardType: number;
  subId: number;
  reward: number;
}

export const gold = (reward: number): Reward => ({ rewardType: RewardType.Gold, subId: 0, reward });
export const diamonds = (reward: number): Reward => ({ rewardType: RewardType.Diamond, subId: 0, reward });
export const experience = (reward: number): Reward => ({ rewardType: RewardType.Exp, subId: 0, reward });
export const vipDays = (reward: number): Reward => ({ rewardType: RewardType.VipDays, subId: 0, reward });
export const chest = (grade: number): Reward => ({ rewardType: RewardType.Chest, subId: grade, reward: 1 });

/** An amount of a `Money` kind, which numbers gold and diamonds as rewards do. */
export const money = (kind: number, amount: number) => (kind === RewardType.Diamond ? diamonds(amount) : gold(amount));

/** Any row of the item table; its `propType` is its reward type. */
export function item(propId: number, reward = 1): Reward {
  const row = PROPS[propId];
  if (!row) throw new RangeError(`There is no item ${propId}`);
  return { rewardType: row.propType, subId: propId, reward };
}

/** One of each item whose row in the table says that this is the way to get it. */
export const itemsFrom = (getWay: string): Reward[] =>
  Object.entries(PROPS).flatMap(([id, row]) => (row.getWay === getWay ? [item(Number(id))] : []));
