/** What the task screens work out from the server's records. */
import { TaskStatus } from '@/model/records/TaskStatus';
import type { TaskRecord } from '@/net/api/rewards';

export type Day = [key: string, records: TaskRecord[]];

export const DAYS = 7;

const { Locked, NotStarted, UnderWay, Claimable, Claimed } = TaskStatus;
const BY_URGENCY = [Claimable, UnderWay, NotStarted, Claimed];

export const statusOf = ({ taskStatus = NotStarted }: TaskRecord): TaskStatus => taskStatus;
export const isClaimable = (record: TaskRecord) => statusOf(record) === Claimable;
export const isClaimed = (record: TaskRecord) => statusOf(record) === Claimed;
export const isLocked = ([first]: readonly TaskRecord[]) => first?.taskStatus === Locked;

export const progressText = (current = 0, target = 0) => `${current} / ${target}`;

/** The most urgent first. Those of any other status, the locked ones, go to the named end. */
export function sortTasks(records: readonly TaskRecord[], others: 'first' | 'last'): TaskRecord[] {
  const placeOf = (record: TaskRecord) => {
    const place = BY_URGENCY.indexOf(statusOf(record));
    return place < 0 && others === 'last' ? BY_URGENCY.length : place;
  };
  return records.toSorted((a, b) => placeOf(a) - placeOf(b));
}

/** As many as the strip has room for, in order. */
export const daysOf = (map: Record<string, TaskRecord[]> = {}): Day[] => Object.entries(map).slice(0, DAYS);

/** The first day with something to claim, else the latest that is open, else the first. */
export const startDayOf = (days: readonly Day[]): Day | undefined =>
  days.find(([, records]) => records.some(isClaimable)) ??
  days.findLast(([, records]) => !isLocked(records)) ??
  days[0];
