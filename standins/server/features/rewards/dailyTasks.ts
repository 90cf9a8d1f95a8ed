/*
 * Turns what players do into progress on a seven-day list of tasks, then shows, announces and pays
 * it. The stored state holds the week's start, a count per task and the claimed ids; statuses,
 * rounds and milestones are worked out from these on every read. Deeds raise the counts through
 * advance, and a claim looks its task up in the same records that the client is shown. These paths
 * go through weekOf, which also starts a new week when one is due.
 */
import { PopupType } from '@/model/records/popupMessages';
import { TaskStatus } from '@/model/records/TaskStatus';
import { MsgId } from '@/model/wire/ludo';
import { HomeWindowType } from '@/net/api/hall';
import { TaskGroup } from '@/net/api/rewards';
import type { Account } from '../../core/Accounts';
import { refuse } from '../../core/Refusal';
import type { Server } from '../../core/Server';
import { DAY, dayOf, secondsLeft } from '../../core/time';
import { claims } from '../claims';
import { redPoints } from '../hall/redPoints';
import { waysToEarn } from '../waysToEarn';
import { type Deed, deeds } from './deeds';
import { LINKS, MILESTONES, type Task, WEEK } from './taskWeek';
import WORDS from './taskWords.json';

const GROUP = TaskGroup.Daily;

/** The milestones are the tasks of day 0. */
const idOf = (day: number, slot: number, round = 0) => `${GROUP}${day}${slot}${round}`;
const wordsOf = ({ language = 'en' }: Account, deed: Deed, kind: 'name' | 'hint') => WORDS[`${deed}.${kind}`][language];
/**
 * Relies on the order of the enum: Claimed has to rank above Claimable, or a milestone would lose
 * ground when a finished task is paid out.
 */
const isFinished = ({ taskStatus }: { taskStatus: TaskStatus }) => taskStatus >= TaskStatus.Claimable;

/** Seven days of tasks from a player's first day on, one more open each day; then a new week. */
export function dailyTasks(server: Server): void {
  const { marks, changed } = server.use(redPoints);
  const fresh = (start: number) => ({ start, counts: {} as Record<string, number>, claimed: [] as string[] });
  const stored = server.accounts.state('dailyTasks', () => ({ ...fresh(0), looked: false }));

  function weekOf(account: Account) {
    // Clamped at 0 and wrapped at seven: an account made on day 100 has daysIn 2 on day 109, so
    // its week started on day 107 and today is 3.
    const daysIn = Math.max(dayOf(server.now()) - dayOf(account.createdAt), 0) % WEEK.length;
    const [week, start] = [stored(account), dayOf(server.now()) - daysIn];
    if (week.start !== start) Object.assign(week, fresh(start));
    // A shallow copy: counts and claimed are still the stored objects, so advance and the claim
    // handler save by changing them in place. A new value assigned to a field of the copy would be
    // lost.
    return { ...week, today: daysIn + 1 };
  }

  /** Today's ranked task comes again as soon as it is done: its link is the one lasting way to the ranked page. */
  const renews = (account: Account, day: number, { deed }: Task) => deed === 'ranked' && day === weekOf(account).today;

  function roundsOf(account: Account, day: number, task: Task, count: number): number {
    // With a target of 2, a count of 4 gives three rounds while the ranked task renews, two done
    // and one fresh, but two once its day has passed. A count of 0 still gives one round.
    const done = count / task.target;
    return renews(account, day, task) ? Math.floor(done) + 1 : Math.max(Math.ceil(done), 1);
  }

  function recordOf(account: Account, taskId: string, count: number, { target, rewards }: Omit<Task, 'deed'>) {
    let taskStatus = count > 0 ? TaskStatus.UnderWay : TaskStatus.NotStarted;
    if (count >= target) taskStatus = TaskStatus.Claimable;
    if (weekOf(account).claimed.includes(taskId)) taskStatus = TaskStatus.Claimed;
    const progress = { currentValue: Math.min(count, target), targetValue: target };
    return { id: taskId, taskId, sort: 0, rewards, taskStatus: taskStatus as TaskStatus, ...progress };
  }

  function daysOf(account: Account) {
    const { today, counts } = weekOf(account);
    return WEEK.map((tasks, index) =>
      tasks.flatMap((task, slot) => {
        const day = index + 1;
        // The id of round 0 holds the total for all rounds. With target 2 and count 3, round 0
        // sees 3 and is claimable, while round 1 sees 1 and is under way.
        const count = counts[idOf(day, slot)] ?? 0;
        return Array.from({ length: roundsOf(account, day, task, count) }, (_, round) => ({
          ...recordOf(account, idOf(day, slot, round), count - round * task.target, task),
          ...(day > today && { taskStatus: TaskStatus.Locked }),
          taskName: wordsOf(account, task.deed, 'name'),
          taskDesc: wordsOf(account, task.deed, 'hint'),
          redirectPage: LINKS[task.deed],
        }));
      }),
    );
  }

  function milestonesOf(account: Account) {
    // Rounds are counted, not tasks, so a ranked task that renews can bring the milestones closer
    // several times in a day.
    const finished = daysOf(account).flat().filter(isFinished).length;
    return MILESTONES.map((milestone, slot) => recordOf(account, idOf(0, slot), finished, milestone));
  }

  const allOf = (account: Account) => [...daysOf(account).flat(), ...milestonesOf(account)];
  const waitingOf = (account: Account) =>
    allOf(account).filter(({ taskStatus }) => taskStatus === TaskStatus.Claimable).length;

  /** Answers whether that finished it. */
  function advance(account: Account, day: number, slot: number, task: Task, times: number): boolean {
    const { counts } = weekOf(account);
    const before = counts[idOf(day, slot)] ?? 0;
    // The cap is the end of the round in progress, however large times is: a target of 3 standing
    // at 2 stops at 3 after four more captures. The next call leaves the count unmoved and returns
    // false, so a finished task is not reported twice.
    const after = Math.min(before + times, roundsOf(account, day, task, before) * task.target);
    counts[idOf(day, slot)] = after;
    return after > before && after % task.target === 0;
  }

  /** One banner for a deed, however many days' tasks it finishes. */
  server.use(deeds).on((account, deed, times) => {
    if (account.robot) return;
    // The filter does the counting as a side effect: advance runs for every task of this deed on
    // the days open so far, and the first one finished supplies the banner's numbers.
    const [finished] = WEEK.slice(0, weekOf(account).today).flatMap((tasks, index) =>
      tasks.filter((task, slot) => task.deed === deed && advance(account, index + 1, slot, task, times)),
    );
    // A test's player hears nothing of tasks that it has never looked at.
    if (!finished || (account.leftAlone && !stored(account).looked)) return;
    const news = {
      taskName: wordsOf(account, deed, 'name'),
      currentValue: finished.target,
      targetValue: finished.target,
    };
    server.sockets.push(account, MsgId.PopupMsgNotify, {
      popupType: PopupType.TaskProgress,
      content: JSON.stringify(news),
    });
    changed(account);
  });

  marks.set('dailyTaskRedPoint', waitingOf);
  server.use(waysToEarn).waiting.set('dailyTaskItem', (account) => waitingOf(account) > 0);

  server.use(claims).taskGroups.set(GROUP, (account) => {
    stored(account).looked = true;
    return {
      dayTaskRecordMap: Object.fromEntries(daysOf(account).map((records, index) => [index + 1, records])),
      cumulativeTaskRecords: milestonesOf(account),
      remainingSec: secondsLeft((weekOf(account).start + WEEK.length) * DAY - server.now()),
    };
  });

  server.use(claims).tasks.push((account, taskId) => {
    const record = allOf(account).find((one) => one.taskId === taskId);
    if (!record) return undefined;
    if (record.taskStatus === TaskStatus.Claimed) refuse('This reward has already been claimed.');
    if (!isFinished(record)) refuse('Finish the task first.');
    // Recorded before the grant, so a repeat of the same id meets the refusal for claimed rewards
    // above.
    weekOf(account).claimed.push(taskId);
    changed(account);
    return server.wallet.grant(account, ...record.rewards);
  });

  server.api.route('/index/showHomeWindow', {}, ({ account }) => [
    { showType: HomeWindowType.Tasks, taskRecords: daysOf(account).slice(0, weekOf(account).today).flat() },
    { showType: HomeWindowType.LevelPacks },
  ]);
}
