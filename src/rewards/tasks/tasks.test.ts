/*
 * Drives the daily task screen with taps, drags and simulated seconds, then reads node texts, open
 * screens and the requests sent. A test either serves a made-up reply before the screen opens, or
 * leaves the tasks to the testing server and does deeds there. Made-up tasks are named by their
 * ids, so `rows()` then gives a list of ids in the order shown. The second group follows the links
 * of tasks, and launches the whole client where the hall has to be there.
 */
import { describe, expect, it, vi } from 'vitest';
import { ProgressBar } from '@/engine';
import { veltro } from '@/framework/veltro';
import { HallView2 } from '@/hall/shell/HallView2';
import { HallPageType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { PromptRed } from '@/model/redDots/PromptRed';
import { UIID } from '@/model/UIID';
import type { TaskPeriod } from '@/net/api/rewards';
import { launchClient, startSignedIn } from '@/startup/testing/launchClient';
import { PopupSystem } from '@/ui/queues/PopupSystem';
import {
  drag,
  findNode,
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  pressBack,
  run,
  tap,
  tapOn,
  textOf,
  textsOf,
  toasts,
  viewOf,
} from '@/ui/testing/startUi';
import { serve } from '../shared/serving.fixture';
import { TaskItemReflex } from './TaskItemReflex';
import { TaskView } from './TaskView';
import { followTaskLink, LINKED_SCREENS } from './taskLinks';
import { period } from './tasks.fixture';

const rows = () => findNodes('container/nameTxt').map(textOf);
/**
 * Days count from 1, the nodes from 0. A missing tab fails the test here instead of passing
 * undefined on to a tap.
 */
const tabOf = (day: number) => findNodes('TaskItemMenu')[day - 1] ?? expect.unreachable();
const chosenDay = () => textOf('selectedTxt');

async function openTasks(reply?: TaskPeriod): Promise<void> {
  // The reply must be in place before the screen opens and asks for it. Without one, the testing
  // server answers with its own tasks.
  if (reply) serve('/task/queryRecord', reply);
  await openScreen(UIID.TaskView);
  await run(0.6);
}

describe('the task screen', () => {
  // Status 2 is a reward waiting, 3 one already taken, 0 an open task and -1 a locked one. In the
  // first case days 2 and 3 both have a 2, and the earlier wins. In the third, nine days arrive
  // and seven tabs are expected.
  it.each([
    ['the first with a reward waiting', period([3], [2], [2], [0]), 'Day 2', 4],
    ['the last that is open', period([3], [0], [-1]), 'Day 2', 3],
    ['the first, of too many that are locked', period(...Array(9).fill([-1])), 'Day 1', 7],
  ])('opens on %s', async (_, reply, day, tabs) => {
    await startSignedIn();
    await openTasks(reply);
    expect([chosenDay(), findNodes('TaskItemMenu').length]).toEqual([day, tabs]);
  });

  it('lists by urgency, counts down, and never mixes two days or opens a locked one', async () => {
    await startSignedIn();
    await openTasks(period([3, 0, 2, -1, 1, 0], [0, 0, 0], [-1]));
    // By status the order is 2, 1, 0, 3, -1. Tasks 12 and 16 both have 0 and keep the order in
    // which they came. The third milestone stands at 20 of 15, past its target.
    expect([rows(), findNode('progressTop').w]).toEqual([['13', '15', '12', '16', '11', '14'], 520]);
    // 90,061 seconds are 86,400 + 3,600 + 60 + 1: a day, an hour, a minute and a second.
    expect(textOf('timeTxt')).toBe('1D 01:01:01');
    // The taps follow each other after 0.06 seconds, to catch rows of one day left among those of
    // another. The last goes to the locked day 3, so day 2 has to stay.
    for (const day of [2, 1, 2, 3]) await tapOn(tabOf(day), 0.06);
    await run(0.5);
    expect([rows(), chosenDay(), textOf('timeTxt')]).toEqual([['21', '22', '23'], 'Day 2', '1D 01:01:00']);
  });

  it.each([
    ['as it was', period([2, 3, 2], [0], [-1])],
    ['with another day open', period([2, 3, 2], [0], [0])],
  ])('keeps the day that the player looks at when it is read again, %s', async (_, reply) => {
    await startSignedIn();
    await openTasks(period([2, 3, 2], [0], [-1]));
    // Day 1 has rewards waiting and would be chosen on opening. Only the player's tap accounts for
    // day 2 after the reload.
    await tapOn(tabOf(2));
    serve('/task/queryRecord', reply);
    await viewOf(TaskView).reload();
    await run(0.5);
    expect([rows(), chosenDay()]).toEqual([['21'], 'Day 2']);
  });

  it('stays where the player has scrolled, with its very rewards, as another day opens', async () => {
    await startSignedIn();
    const today = [0, 0, 0, 0, 0, 0, 0, 0];
    await openTasks(period(today, [-1]));
    drag(findNode('scroller'), { x: 0, y: 200 }, { rest: 0.2 });
    await run(1);
    // This very node is kept, so that `isValid` tells whether the reload destroyed it and built
    // the rewards anew.
    const [reward] = findNodes('RewardPUItem');
    const look = () => [chosenDay(), findNode('scroller').uiScrollView?.offset.y, reward?.isValid];
    const before = look();
    // Day 2 is now the last open day, which a fresh opening would choose. The reload must leave
    // day 1 in view all the same.
    serve('/task/queryRecord', period(today, [0]));
    await viewOf(TaskView).reload();
    await run(0.5);
    expect(look()).toEqual(before);
    await tapOn(tabOf(2));
    expect(chosenDay()).toBe('Day 2');
  });

  it('pays a task and a milestone once, moves the row down and clears the dots', async () => {
    const { controls, userId } = await startSignedIn({ account: { level: 30 } });
    for (const deed of ['match', 'win', 'pack'] as const) controls.doDeed(userId, deed);
    controls.doDeed(userId, 'capture', 3);
    controls.doDeed(userId, 'ranked', 2);
    await openTasks();
    // Five finished tasks, then the first milestone. A paid row moves down and loses its button,
    // so the first `receiveBtn` found is another task's each time.
    for (const target of [...Array(5).fill('receiveBtn'), 'holder1']) {
      const [first] = findNodes(target);
      await tapOn(first ?? target, 0.8);
      expect(openScreens()).toEqual(['TaskView', 'RewardPopUp']);
      // The reward screen is taken away by hand, or it would lie over the next button.
      veltro.gui.remove(UIID.RewardPopUp);
    }
    await tapOn('holder1');
    expect([rows()[0], findNodes('toCompleteBtn').length]).toEqual(['Play ranked matches', 1]);
    expect([isVisible('selectedRed'), isVisible('redPoint')]).toEqual([false, false]);
    expect([PromptRed.Ins.RedPoint.dailyTaskRedPoint.remainTimes, Monetary.Ins.coin]).toEqual([
      0,
      controls.account(userId).coin,
    ]);
    // Five tasks and one milestone make six. The second tap on `holder1` must not have sent a
    // seventh.
    expect(controls.requests().filter(({ path }) => path === '/task/receiveReward')).toHaveLength(6);
  });

  it.each([
    ['LevelReward', 'RewardPopUp'],
    ['RewardPopUp', 'LevelReward'],
  ] as const)('shows %s and then %s, never both, for a claim that raises the level', async (...order) => {
    await startSignedIn();
    // Task 12 stays unfinished, which keeps the task screen open beneath both pop-ups after the
    // claim.
    await openTasks(period([2, 0]));
    serve('/task/receiveReward', { rewards: [{ rewardType: 3, reward: 50 }] });
    const arrivals = {
      // Calls the row's handler directly, since in one of the two orders the level screen is
      // already open when the claim is made.
      RewardPopUp: () => findNode('TaskView').getComponentInChildren(TaskItemReflex)?.onClickReceiveBtn(),
      LevelReward: () => PopupSystem.Ins.open(UIID.LevelReward, { currentLevel: 2, rewards: [] }),
    };
    for (const screen of order) {
      // Not awaited: the second screen has to be asked for while the first is still showing.
      void arrivals[screen]();
      await run(0.3);
    }
    for (const screen of order) {
      expect(openScreens()).toEqual(['TaskView', screen]);
      await pressBack(0.6);
    }
  });

  it('finishes a claim whose row has gone, and closes after the last', async () => {
    await startSignedIn();
    await openTasks(period([2], [2]));
    serve('/task/receiveReward', { rewards: [{ rewardType: 3, reward: 5 }] });
    // The tap does not wait for the reply, so the change to day 2 takes the row away while its
    // claim is under way.
    tap(findNode('receiveBtn'));
    await tapOn(tabOf(2), 0.6);
    expect([openScreens(), rows(), isVisible('normalDone', tabOf(1))]).toEqual([
      ['TaskView', 'RewardPopUp'],
      ['21'],
      true,
    ]);
    await pressBack();
    // This takes the last reward of the days, and the task screen goes, although the first
    // milestone still has status 2.
    await tapOn('receiveBtn', 0.8);
    expect(openScreens()).toEqual(['RewardPopUp']);
  });

  it('offers a refused claim again, of a task and of a milestone', async () => {
    const { controls } = await startSignedIn();
    await openTasks(period([2]));
    // No reply is served for the claim, so the testing server answers, and it does not know the
    // made-up task 11.
    await tapOn('receiveBtn');
    expect([toasts(), isVisible('receiveBtn')]).toEqual([['There is no such task.'], true]);
    for (const _twice of [1, 2]) {
      // The toast lies over the milestones.
      await run(4);
      await tapOn('holder1');
    }
    // One request for the task and two for the milestone: a refusal must not block the next try,
    // nor clear the dot.
    expect([controls.requests('/task/receiveReward').length, isVisible('redPoint')]).toEqual([3, true]);
  });

  it('draws what it has: days without milestones, or neither', async () => {
    await startSignedIn();
    await openTasks({ ...period([0]), cumulativeTaskRecords: [] });
    // With no milestones there is nothing to claim here, and the tap must pass without an error.
    await tapOn('holder1');
    expect([rows(), isVisible('redPoint')]).toEqual([['11'], false]);
    await tapOn('backBtn');
    await openTasks({});
    expect([rows(), isVisible('empty')]).toEqual([[], true]);
  });

  it('tells of a finished task in a banner, which a tap sends away', async () => {
    const { controls, userId } = await startSignedIn();
    await openTasks();
    controls.doDeed(userId, 'win');
    await run(1);
    expect(textOf('TaskProgressNotify')).toBe('Task Completed Win matches 1 / 1');
    expect(findNode('TaskProgressNotify').getComponentInChildren(ProgressBar)?.progress).toBe(1);
    await tapOn('panelBtn');
    expect(openScreens()).toEqual(['TaskView']);
  });
});

describe("a task's link", () => {
  it.each([
    ['Play ranked matches', 'RankMatchPage'],
    ['Get a rank pack', 'ShopGiftDan'],
  ])('leads from "%s" on the first day to %s', async (name, target) => {
    await launchClient();
    await openTasks();
    const row = findNodes('container').find((one) => textsOf(one).includes(name));
    // The name lies in `container`, while the component that follows the link sits on its parent.
    row?.parent?.getComponent(TaskItemReflex)?.onClickToCompleteBtn();
    await run(1);
    expect([isVisible(target), veltro.gui.has(UIID.TaskView)]).toEqual([true, false]);
  });

  it('turns the hall, also from the events hub', async () => {
    await launchClient();
    await openScreen(UIID.EventPopUp);
    await openTasks();
    // Watches the hall's own page change, to see that the link's 3 and 0 arrive as page and
    // sub-page numbers.
    const turn = vi.spyOn(viewOf(HallView2), '__pageChange');
    followTaskLink('Hall|3|0');
    await run(0.5);
    expect([openScreens(), turn.mock.calls]).toEqual([
      ['Hall'],
      [[{ page: 3, pageEnum: HallPageType.Shop, pageSub: 0 }]],
    ]);
  });

  it('does nothing unless it names a screen that can stand alone, and starts no game in a ranked search', async () => {
    await startSignedIn();
    await openTasks();
    ModelLocator.isRankMatching = true;
    // `constructor` is found on any plain object through its prototype, and `13` looks like a
    // number from the enum, so a bare lookup by name could take either for a screen. The eight
    // links together may leave one toast.
    for (const link of [undefined, '', '13', 'constructor', 'Ludo', 'Loading', 'TaskView', 'Schema|0|0'])
      followTaskLink(link);
    await run(0.5);
    expect([openScreens(), toasts()]).toEqual([['TaskView'], ['Matching in progress']]);
  });

  it('opens no screen that throws or has no way back', async () => {
    await launchClient({ account: { level: 5 } });
    for (const id of LINKED_SCREENS) {
      followTaskLink(`${UIID[id]}|1|0`);
      await run(1);
      // Some screens may need more than one step back. Three is the limit, so a screen that cannot
      // be left fails the test instead of hanging it.
      for (let press = 0; press < 3 && openScreens().length > 1; press++) await pressBack(0.6);
      // The second argument names the linked screen in the failure message.
      expect(openScreens(), UIID[id]).toEqual(['Hall']);
    }
  });
});
