import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import { TaskStatus } from '@/model/records/TaskStatus';
import type { TaskRecord } from '@/net/api/rewards';
import { succeeds } from '@/net/http/ask';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { claim } from '@/ui/rewards/claim';

/** Claims a task and, if `screen` is still there for it, marks the record. Answers whether it did. */
export async function claimTask(record: TaskRecord, screen: { readonly isValid: boolean }): Promise<boolean> {
  FirebaseAnalysis.analytics('task_receive_reward');
  const claimed = await succeeds(claim(Apps.httpProxy.taskReceiveReward(Number(record.taskId)), screen));
  if (!claimed || !screen.isValid) return false;
  record.taskStatus = TaskStatus.Claimed;
  return true;
}

/** Keeps the small banner in step with a claim on the task screen. */
export function announceClaim({ taskId }: TaskRecord): void {
  Apps.facade.sendNotification(Notices.Home.APP_HOME_ONREVEIVETASKREWARD, { taskId });
}
