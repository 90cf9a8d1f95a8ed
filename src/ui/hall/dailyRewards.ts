/** The daily sign-in and the daily match task, which several screens lead to. */

import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import { type SignInfo, TaskGroup, type TaskRecord } from '@/net/api/rewards';
import { tellFailure } from '@/net/tellFailure';
import { waitFor } from '../notify/waitFor';

export type DailyMatchParams = Omit<TaskRecord, 'sort'>;

/** Nothing when the request fails. */
export async function askSignInfo(): Promise<SignInfo | undefined> {
  const info = await Apps.httpProxy.getSignInfo().catch(() => undefined);
  if (!info) return undefined;
  const { todayCanSignIn, totalDay, accumulateDay, accumulateRewardList, rewardList } = info;
  return { todayCanSignIn, totalDay, accumulateDay, accumulateRewardList, rewardList };
}

export async function openSignIn(opener: { readonly isValid: boolean }): Promise<void> {
  const info = await waitFor(askSignInfo());
  if (!opener.isValid) return;
  if (info) veltro.gui.open(UIID.SignPopUp, info);
  else tellFailure();
}

/** Rejects when the request fails, and gives nothing when there is no such task today. */
export async function askDailyMatch(): Promise<DailyMatchParams | undefined> {
  const record = (await Apps.httpProxy.taskQueryRecord(TaskGroup.DailyMatch))?.dayTaskRecordMap?.[1]?.[0];
  if (!record) return undefined;
  const { id, taskId, currentValue, targetValue, rewards, taskStatus } = record;
  return { id, taskId, currentValue, targetValue, rewards, taskStatus };
}
