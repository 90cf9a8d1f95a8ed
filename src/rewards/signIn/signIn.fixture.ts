import type { SignInfo } from '@/net/api/rewards';

const gold = (reward: number) => [{ rewardType: 1, reward }];

/** A record with so many days signed, and milestones on the days 2, 5, 10 and 20. */
export const signedFor = (days: number, todayCanSignIn: boolean): SignInfo => ({
  todayCanSignIn,
  totalDay: days,
  accumulateDay: days,
  accumulateRewardList: [2, 5, 10, 20].map((day) => ({ day, received: Number(day <= days), reward: gold(day * 1000) })),
  rewardList: [1, 2, 3, 4, 5, 6, 7].map((day) => ({ day, received: Number(day <= days), reward: gold(day * 100) })),
});
