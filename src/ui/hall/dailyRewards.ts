/** The daily sign-in and the daily match task, which several screens lead to. */

import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { TaskStatus } from '@/model/records/TaskStatus';
import { UIID } from '@/model/UIID';
import { type SignInfo, TaskGroup, type TaskRecord } from '@/net/api/rewards';
import { ask } from '@/net/http/ask';
import { whileHere } from '../match/whileHere';
import { waitFor } from '../notify/waitFor';

export type DailyMatchParams = Omit<TaskRecord, 'sort'>;

/** Nothing when the request fails, of which the player is told unless `by` is quiet. */
export const askSignInfo = (by = ask): Promise<SignInfo | undefined> =>
  Apps.httpProxy.getSignInfo(by).catch(() => undefined);

/** Only where the player has asked for it, and while what they asked on is open. */
export async function openSignIn(opener?: { readonly isValid: boolean }): Promise<void> {
  const isHere = whileHere();
  const info = await waitFor(askSignInfo());
  if (info && isHere() && opener?.isValid !== false) veltro.gui.open(UIID.SignPopUp, info);
}

/** Rejects when the request fails, likewise, and gives nothing when there is no such task today. */
export async function askDailyMatch(by = ask): Promise<DailyMatchParams | undefined> {
  const record = (await Apps.httpProxy.taskQueryRecord(TaskGroup.DailyMatch, by))?.dayTaskRecordMap?.[1]?.[0];
  if (!record) return undefined;
  const { id, taskId, currentValue = 0, targetValue = 0, rewards, taskStatus = TaskStatus.NotStarted } = record;
  return { id, taskId, currentValue, targetValue, rewards, taskStatus };
}
