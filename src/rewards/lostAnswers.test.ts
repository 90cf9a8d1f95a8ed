/*
 * Tests what the player sees when the server has carried out a request but its answer does not
 * arrive. Each trade in the table brings its screen to the point of the tap, loses that one
 * answer, and names what has to be visible before and after. The shown state and the balance must
 * then agree with the server's account. Two further cases cover a request that fails quietly and
 * one that is made as the screen opens.
 */
import { expect, it } from 'vitest';
import { Monetary } from '@/model/Monetary';
import { UIID } from '@/model/UIID';
import type { Session } from '@/startup/testing/launchClient';
import { isVisible, openScreen, openScreens, run, tapOn, textOf, toasts } from '@/ui/testing/startUi';
import { GOLDEN, LAVA, WOOD } from './collection/collection.fixture';
import { openCollection, openItem, startCollector } from './collection/testing/startCollection';
import { loseAnswer } from './shared/serving.fixture';

const UNSTABLE = 'Network connection is unstable. Please check and try again.';

async function openCollectionAt(item: number): Promise<void> {
  await openCollection();
  await openItem(item);
}

it.each([
  {
    button: 'collectBtn',
    path: '/sign/dailySignIn',
    // `shows` and `after` go together: the button is gone and the first day bears its mask.
    open: () => openScreen(UIID.SignPopUp),
    shows: () => [isVisible('collectBtn'), isVisible('Day1/mask')],
    after: [false, true],
  },
  {
    button: 'getBtn',
    path: '/task/finishOnlineRealtime',
    open: ({ controls, userId }: Session) => {
      // 300 seconds are the whole first stage, so its chest is ready to be opened.
      controls.addOnlineTime(userId, 300);
      return openScreen(UIID.OnLineReward);
    },
    shows: () => [isVisible('getBtn'), isVisible('adBtn')],
    after: [false, true],
  },
  {
    button: 'receiveBtn',
    path: '/task/receiveReward',
    open: ({ controls, userId }: Session) => {
      // A win completes a task, without which there would be no reward to receive.
      controls.doDeed(userId, 'win');
      return openScreen(UIID.TaskView);
    },
    shows: () => [isVisible('receiveBtn'), isVisible('received')],
    after: [false, true],
  },
  {
    button: 'mainBtn',
    path: '/user/backpack/synthesis',
    open: () => openCollectionAt(WOOD),
    shows: () => [textOf('mainBtn'), isVisible('buyBtn')],
    after: ['Use', false],
  },
  {
    button: 'confirmBtn',
    path: '/user/backpack/buyFragment',
    open: async () => {
      await openCollectionAt(GOLDEN);
      // The purchase is confirmed in a second step, so the first tap belongs to the preparation.
      await tapOn('buyBtn');
    },
    shows: () => [textOf('mainBtn'), isVisible('buyBtn')],
    after: ['Unlock', false],
  },
] as const)('$button shows what it has done when the answer to $path is lost', async (trade) => {
  const session = await startCollector();
  await trade.open(session);
  await run(1);
  // Set after the screen has opened, so that it is the tap's answer that gets lost.
  loseAnswer(trade.path);
  await tapOn(trade.button, 1);
  expect([toasts(), trade.shows()]).toEqual([[UNSTABLE], trade.after]);
  const { coin, diamond } = session.controls.account(session.userId);
  // One request in all: the screen finds out what happened without sending the trade again, which
  // could pay or charge twice.
  expect([Monetary.Ins.coin, Monetary.Ins.diamond, session.controls.requests(trade.path).length]).toEqual([
    coin,
    diamond,
    1,
  ]);
});

it('an item is put on without a word, although the answer to that is lost', async () => {
  const { controls, userId } = await startCollector();
  await openCollectionAt(LAVA);
  loseAnswer('/user/backpack/equipHonor');
  await tapOn('mainBtn', 1);
  // No toast here, yet the mark is shown and the server has the dice on.
  expect([toasts(), isVisible('inUseMark'), controls.account(userId).equipment.dice]).toEqual([[], true, LAVA]);
});

it('a relief that cannot be claimed as it opens says so, and its button claims it', async () => {
  const { controls } = await startCollector({ account: { coin: 0 } });
  // Cuts the first attempt only, the one made on opening. The tap is the second, and brings the
  // coins from 0 to 500.
  controls.failPath('/userCapital/receiveAlms', { network: 'cut', times: 1 });
  await openScreen(UIID.AlmsPopUp);
  expect(toasts()).toEqual([UNSTABLE]);
  await tapOn('getBtn', 0.5);
  expect([openScreens(), Monetary.Ins.coin]).toEqual([['RewardPopUp'], 500]);
});
