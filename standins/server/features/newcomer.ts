import { refuse } from '../core/Refusal';
import { diamonds, gold } from '../core/rewards';
import type { Server } from '../core/Server';
import { claims } from './claims';
import { redPoints } from './hall/redPoints';
import { profiles } from './profiles';

/** One task for each of the first three matches, won or lost. */
const TASKS = [
  { taskId: '9001', sort: 1, rewards: [gold(1000)] },
  { taskId: '9002', sort: 2, rewards: [gold(1500)] },
  { taskId: '9003', sort: 3, rewards: [gold(2500), diamonds(20)] },
];

/** The rewards of a new player's first matches. */
export function newcomer(server: Server): void {
  const { careerOf } = server.use(profiles);
  const stateOf = server.accounts.state('newcomer', () => ({ claimed: [] as string[] }));

  server.api.route('/task/queryNewBieTask', {}, () => TASKS);

  server.use(claims).tasks.push((account, taskId) => {
    const task = TASKS.find((one) => one.taskId === taskId);
    if (!task) return undefined;
    const { claimed } = stateOf(account);
    if (claimed.includes(taskId)) refuse('This reward has already been claimed.');
    if (careerOf(account).playNum < task.sort) refuse('Finish the match first.');
    claimed.push(taskId);
    // After any claim the client takes one off the daily tasks' mark.
    server.use(redPoints).changed(account);
    return server.wallet.grant(account, ...task.rewards);
  });
}
