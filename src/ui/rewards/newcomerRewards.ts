/** What a new player's first matches bring. No other screen gives it. */
import { clock } from '@/engine';
import { Apps } from '@/model/Apps';
import { owedRewards, settleReward } from '@/model/player/newcomerSeries';
import type { TaskRecord } from '@/net/api/rewards';
import { whileSignedIn } from '@/net/proxies/forgetAccount';
import { claim } from './claim';

const FIRST_PAUSE_MS = 5000;

/** Unknown after a restart, or a lost answer, until somebody wants to know. */
export async function newcomerTasks(): Promise<TaskRecord[]> {
  const { httpProxy } = Apps;
  if (httpProxy.newPlayerTaskRecords.length === 0) await httpProxy.queryNewBieTask();
  return httpProxy.newPlayerTaskRecords;
}

async function isAnswered(match: number): Promise<boolean> {
  const tasks = await newcomerTasks().catch(() => undefined);
  const task = tasks?.[match];
  if (!task) return tasks !== undefined;
  return claim(Apps.httpProxy.taskReceiveReward(task.taskId)).then(
    () => true,
    (words) => words !== undefined,
  );
}

/** Claims until the server answers, also when the player has gone on, and again after a restart. */
export async function claimNewcomerReward(match: number): Promise<void> {
  for (let pause = FIRST_PAUSE_MS; !(await isAnswered(match)); pause *= 2) await whileSignedIn(clock.wait(pause));
  settleReward(match);
}

/** For whoever comes into the game: what an earlier launch has not brought home. */
export function claimOwedRewards(): void {
  for (const match of owedRewards()) void claimNewcomerReward(match);
}
