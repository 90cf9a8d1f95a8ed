/*
 * Offers the shared routes for tasks and watched advertisements, and leaves the paying to whoever
 * registers. The two maps and the list start empty and are returned; each request looks into them
 * anew, so payers can be added at any time. An advertisement class has one payer, and setting it
 * again replaces the earlier one.
 */
import { AdClass, type AdPayout, type TaskPeriod } from '@/net/api/rewards';
import type { Account } from '../core/Accounts';
import { type Checked, id, integer, optional, typed } from '../core/checks';
import { refuse } from '../core/Refusal';
import type { Reward } from '../core/rewards';
import type { Server } from '../core/Server';

export { AdClass };

const AD_REPORT = {
  adClass: integer,
  drawId: optional(integer),
  propId: optional(integer),
  userChestId: optional(integer),
  taskCode: optional(typed),
  playNo: optional(id),
};

export type AdPayer = (account: Account, report: Checked<typeof AD_REPORT>) => AdPayout;
/** Grants a task's rewards and returns them; nothing for a task of another feature. */
export type TaskPayer = (account: Account, taskId: string) => Reward[] | undefined;

/** The paths through which many features pay: finished tasks and watched advertisements. */
export function claims({ api }: Server) {
  const ads = new Map<AdClass, AdPayer>();
  const tasks: TaskPayer[] = [];
  const taskGroups = new Map<number, (account: Account) => TaskPeriod>();

  // The group's own fields are spread last and win over the empty record; an unknown group gets
  // the empty record alone.
  api.route('/task/queryRecord', { taskGroup: integer }, ({ account, body: { taskGroup } }) => ({
    taskGroup,
    dayTaskRecordMap: {},
    ...taskGroups.get(taskGroup)?.(account),
  }));

  api.route('/task/adNotify', AD_REPORT, ({ account, body }) => {
    const pay = ads.get(body.adClass) ?? refuse('There is no reward for this video.');
    return pay(account, body);
  });

  api.route('/task/receiveReward', { taskId: id }, ({ account, body }) => {
    for (const pay of tasks) {
      const rewards = pay(account, body.taskId);
      // An empty list counts as an answer too; only undefined passes the task on to the next
      // payer.
      if (rewards) return { rewards };
    }
    return refuse('There is no such task.');
  });

  return { ads, tasks, taskGroups };
}
