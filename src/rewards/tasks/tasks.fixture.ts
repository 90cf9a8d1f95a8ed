import type { TaskPeriod, TaskRecord } from '@/net/api/rewards';

/** A task whose name is its id. */
export const task = (taskId: number, taskStatus: number, more: Partial<TaskRecord> = {}): TaskRecord => ({
  taskId,
  taskStatus,
  sort: 0,
  taskName: String(taskId),
  taskDesc: 'Win three matches',
  currentValue: taskStatus > 1 ? 3 : 1,
  targetValue: 3,
  rewards: [{ rewardType: 1, reward: 500 }],
  ...more,
});

/** Days of tasks, by their statuses. The ids are 11, 12… on the first day and 21, 22… on the second. */
export const period = (...days: number[][]): TaskPeriod => ({
  dayTaskRecordMap: Object.fromEntries(
    days.map((statuses, day) => [day + 1, statuses.map((status, slot) => task(10 * day + slot + 11, status))]),
  ),
  cumulativeTaskRecords: [task(1, 2), task(2, 0), task(3, 0, { currentValue: 20, targetValue: 15 })],
  remainingSec: 90_061,
});
