/** What the sign-in works out from its record. */
import { lerp } from '@/engine';
import type { SignDay, SignInfo } from '@/net/api/rewards';
import { shareOf } from '../shared/shareOf';

export const DAYS = 7;
/** How far along the bar each milestone stands. */
export const MARKS = [0.22, 0.48, 0.74, 1] as const;

export const isReceived = ({ received }: SignDay) => received > 0;

const inOrder = (days: SignDay[], most: number) => days.toSorted((a, b) => a.day - b.day).slice(0, most);

/** A copy to change, sorted and cut to what the layout has room for. */
export function calendarOf(info: SignInfo): SignInfo {
  const { rewardList, accumulateRewardList, ...rest } = structuredClone(info);
  return {
    ...rest,
    rewardList: inOrder(rewardList, DAYS),
    accumulateRewardList: inOrder(accumulateRewardList, MARKS.length),
  };
}

/** The place of today: the first unclaimed day while today is open, else the one before it; failing that, the last. */
export function currentDayOf({ rewardList, todayCanSignIn }: SignInfo): number {
  const next = rewardList.findIndex((day) => !isReceived(day));
  const current = todayCanSignIn ? next : next - 1;
  return current < 0 ? DAYS - 1 : current;
}

/** How much of the bar the signed days fill. Each stretch between two marks has its own scale. */
export function fillOf({ accumulateDay, accumulateRewardList: milestones }: SignInfo): number {
  const next = milestones.findIndex(({ day }) => accumulateDay <= day);
  if (next < 0) return milestones.length > 0 ? 1 : 0;
  const [from = 0, to = 0] = [milestones[next - 1]?.day, milestones[next]?.day];
  return lerp(MARKS[next - 1] ?? 0, MARKS[next] ?? 1, shareOf(accumulateDay - from, to - from));
}
