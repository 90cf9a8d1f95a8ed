/*
 * Counts a player's finished matches of the day and pays one reward when the target is reached.
 * The day's state holds the count and whether the reward was claimed, and the status, the red mark
 * and the task record are all worked out from it. Match results raise the count, and a claim
 * closes the task for that day.
 */
import { TaskStatus } from '@/model/records/TaskStatus';
import { TaskGroup } from '@/net/api/rewards';
import type { Account } from '../../core/Accounts';
import { refuse } from '../../core/Refusal';
import { chest, gold } from '../../core/rewards';
import type { Server } from '../../core/Server';
import { matches } from '../../match/matches';
import { claims } from '../claims';
import { chests } from '../ranked/chests';
import { redPoints } from './redPoints';

const CHEST_GRADE = 3;
/**
 * Shared by the task's record and the claim, so what is shown and what is paid stay the same.
 */
const PRIZE = gold(1500);
/** A task's record names its chest by an id; what is granted goes by the grade. */
const TASK = {
  group: TaskGroup.DailyMatch,
  id: '10201',
  matches: 3,
  rewards: [{ ...chest(CHEST_GRADE), subId: 2000 + CHEST_GRADE }, PRIZE],
};

/** The daily task of playing with friends. Here, where a player is mostly alone, any finished match counts. */
export function dailyMatch(server: Server) {
  // Only the call matters, since its result is dropped: it has the chests feature set up alongside
  // a task that grants a chest.
  server.use(chests);
  const today = server.dailyState('dailyMatch', () => ({ played: 0, claimed: false }));
  const { marks, changed } = server.use(redPoints);

  // The claim is tested first because the count stays at 3 after it, which would otherwise read as
  // claimable again.
  function statusOf(account: Account): TaskStatus {
    const { played, claimed } = today(account);
    if (claimed) return TaskStatus.Claimed;
    if (played >= TASK.matches) return TaskStatus.Claimable;
    return played > 0 ? TaskStatus.UnderWay : TaskStatus.NotStarted;
  }

  // The count stops at the target, so a fourth match still shows 3 of 3. Until the reward is
  // claimed, each further match prompts the client again.
  function setPlayed(account: Account, played: number): void {
    today(account).played = Math.min(played, TASK.matches);
    if (statusOf(account) === TaskStatus.Claimable) changed(account);
  }

  marks.set('dailyMatchTaskRedPoint', (account) => Number(statusOf(account) === TaskStatus.Claimable));

  server.use(matches).ended.on((_match, outcomes) => {
    for (const { seat } of outcomes) if (!seat.account.robot) setPlayed(seat.account, today(seat.account).played + 1);
  });

  server.use(claims).taskGroups.set(TASK.group, (account) => {
    const progress = { currentValue: today(account).played, targetValue: TASK.matches, taskStatus: statusOf(account) };
    const record = { id: TASK.id, taskId: TASK.id, sort: 1, rewards: TASK.rewards, ...progress };
    return { dayTaskRecordMap: { 1: [record] } };
  });

  // `undefined` tells the caller that the id is not this task's.
  server.use(claims).tasks.push((account, taskId) => {
    if (taskId !== TASK.id) return undefined;
    // This must precede the next check, which would also refuse a claimed task but tell the player
    // to finish it.
    if (today(account).claimed) refuse('This reward has already been claimed.');
    if (statusOf(account) !== TaskStatus.Claimable) refuse('Finish the task first.');
    // Set before the client is told to read its marks again, so that the mark is already gone.
    today(account).claimed = true;
    changed(account);
    return server.wallet.grant(account, chest(CHEST_GRADE), PRIZE);
  });

  return { setPlayed };
}
