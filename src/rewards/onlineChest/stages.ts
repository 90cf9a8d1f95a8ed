import type { OnlineChest } from '@/net/api/rewards';
import { shareOf } from '../shared/shareOf';

export const MOST_STAGES = 4;

/** Where a player stands among the stages. Nothing when the record names none of them. */
export function standingOf({ taskCode, taskConfigs, realtimeSeconds }: OnlineChest) {
  const finishedNum = taskConfigs.findIndex((stage) => stage.taskCode === String(taskCode));
  const current = taskConfigs[finishedNum];
  if (!current) return undefined;
  const lastTime = taskConfigs[finishedNum - 1]?.needRealOnlineSeconds ?? 0;
  return { finishedNum, curTotalTime: current.needRealOnlineSeconds - lastTime, curTime: realtimeSeconds - lastTime };
}

/** Each stage has an equal share of the bar, which the current one fills by the time spent in it. */
export function fillOf(record: OnlineChest): number {
  const standing = standingOf(record);
  if (!standing) return record.taskCode ? 0 : 1;
  const { finishedNum, curTime, curTotalTime } = standing;
  return shareOf(finishedNum + shareOf(curTime, curTotalTime), Math.min(record.taskConfigs.length, MOST_STAGES));
}
