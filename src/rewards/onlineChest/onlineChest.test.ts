/*
 * Tests the online chest from its bar to its payment, and the home page's clock, red point and
 * pointing hand beside it. Some tests serve a record of their own to reach rare states, others let
 * the test server keep the time. Delayed and refused answers check what is offered while a request
 * is under way and after it has failed.
 */
import { describe, expect, it } from 'vitest';
import { Monetary } from '@/model/Monetary';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import type { OnlineChest } from '@/net/api/rewards';
import { hearNotices } from '@/net/testing/spies';
import { launchClient, startSignedIn } from '@/startup/testing/launchClient';
import {
  findNode,
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  run,
  tapOn,
  textOf,
  toasts,
} from '@/ui/testing/startUi';
import { serve } from '../shared/serving.fixture';

/**
 * The minutes count from the start of the day, not from the stage before: 5 and 15 make a second
 * stage of 10.
 */
const stagesOf = (...minutes: number[]) =>
  minutes.map((length, index) => ({ taskCode: index + 1, needRealOnlineSeconds: length * 60, coinReward: 100 }));
const FOUR = stagesOf(5, 15, 30, 60);

// The width is the share of a bar of 520. Halfway through the second of four stages is (1 + 300 /
// 600) / 4 = 0.375, hence 195. Too much time fills its own stage and no more, 130. A fifth stage
// is held at the full 520, and one of no length adds nothing to the first half, 260.
it.each<[string, { [Field in keyof OnlineChest]?: unknown }, number, string]>([
  ['half of the second stage', { taskCode: 2, realtimeSeconds: 600 }, 195, 'adBtn'],
  ['time beyond the stage', { taskCode: '1', realtimeSeconds: 9000, realtimeTaskRemainSeconds: 0 }, 130, 'getBtn'],
  ['a finished day', { taskCode: '' }, 520, 'doneTxt'],
  ['a stage too many', { taskCode: 5, taskConfigs: stagesOf(1, 2, 3, 4, 5) }, 520, 'adBtn'],
  ['a stage of no length', { taskCode: 2, taskConfigs: stagesOf(5, 5) }, 260, 'adBtn'],
])('draws %s', async (_, record, fill, offer) => {
  await startSignedIn();
  serve('/task/getRealtimeTaskInfo', { taskConfigs: FOUR, ...record });
  await openScreen(UIID.OnLineReward);
  // Longer than the 0.3 seconds in which the bar moves to its place.
  await run(0.4);
  expect(findNode('sliderSpr').w).toBeCloseTo(fill);
  expect(['adBtn', 'getBtn', 'doneTxt'].filter((name) => isVisible(name))).toEqual([offer]);
});

it("shortens the wait for an advertisement and pays the chest, and the home page's clock follows", async () => {
  const { controls } = await launchClient();
  await run(0.5);
  await tapOn('onLineChestBtn', 0.6);
  expect(['times', 'adBtn'].map(textOf)).toEqual(['0MIN 5MIN 15MIN 30MIN 60MIN', '-15min']);
  // Only the last stage holds more than four kinds of reward, so only its card scrolls.
  expect(findNodes('OnLineRewardItem').map((cell) => isVisible('scroller', cell))).toEqual([false, false, false, true]);
  // The first advertisement is refused and has no effect; the second takes off 15 minutes, more
  // than the whole first stage.
  controls.failPath('/task/adNotify', { code: 409, times: 1 });
  await tapOn('adBtn');
  await tapOn('adBtn');
  expect([isVisible('onLineClock'), isVisible('onlineChestRedPoint')]).toEqual([false, true]);
  await tapOn('getBtn', 0.5);
  expect([openScreens(), Monetary.Ins.coin]).toEqual([['Hall', 'OnLineReward', 'RewardPopUp'], 5300]);
  // The next wait is the full 15 - 5 = 10 minutes, with nothing carried over from the
  // advertisement. Some seconds may have passed by now.
  expect([textOf('onLineClock'), isVisible('adBtn')]).toEqual([expect.stringMatching(/^00:(10:00|09:5\d)$/), true]);
});

it('can be claimed as soon as its time has come, and no hand points at it while it is being opened', async () => {
  const { controls } = await launchClient();
  await openScreen(UIID.OnLineReward);
  expect(isVisible('getBtn')).toBe(false);
  // Runs out the first stage, so the pop-up has to renew its offer by itself.
  await run(300);
  expect(isVisible('getBtn')).toBe(true);
  await tapOn('closeBtn', 0.6);
  expect(isVisible('onLineGuide')).toBe(true);
  // Held back for 2 seconds, so the look after 0.5 falls within the request.
  controls.failPath('/task/finishOnlineRealtime', { delayMs: 2000 });
  await tapOn('onLineChestBtn', 0.5);
  expect(isVisible('onLineGuide')).toBe(false);
});

describe('opening a chest', () => {
  const OPEN = '/task/finishOnlineRealtime';
  // A record of the given stage with no time left, which brings up the claim button.
  const ready = (taskCode: number) => ({ taskCode, taskConfigs: FOUR, realtimeTaskRemainSeconds: 0 });

  it('can be tried again after a refusal, and the last one ends the day', async () => {
    const { controls } = await startSignedIn();
    serve('/task/getRealtimeTaskInfo', ready(4));
    await openScreen(UIID.OnLineReward);
    controls.failPath(OPEN, { code: 409, message: 'Too soon', times: 1 });
    await tapOn('getBtn');
    expect([openScreens(), toasts(), isVisible('getBtn')]).toEqual([['OnLineReward'], ['Too soon'], true]);
    // Without a task code the record stands for a finished day, in line with the empty
    // nextTaskCode of the answer.
    serve('/task/getRealtimeTaskInfo', { taskConfigs: FOUR });
    serve(OPEN, { nextTaskCode: '', rewards: [{ rewardType: 1, reward: 100 }] });
    await tapOn('getBtn', 0.5);
    expect([openScreens(), isVisible('getBtn'), isVisible('doneTxt')]).toEqual([
      ['OnLineReward', 'RewardPopUp'],
      false,
      true,
    ]);
  });

  it('is not offered again while the next one is being asked for', async () => {
    const { controls } = await launchClient();
    await openScreen(UIID.OnLineReward);
    await run(300);
    // The chest is paid at once but the next record takes 4 seconds, and in between the old button
    // must not come back.
    controls.failPath('/task/getRealtimeTaskInfo', { delayMs: 4000 });
    await tapOn('getBtn');
    expect(isVisible('getBtn')).toBe(false);
  });

  it('pays and tells the home page also when the pop-up has been closed meanwhile', async () => {
    const { controls } = await startSignedIn();
    const notices = hearNotices();
    serve('/task/getRealtimeTaskInfo', ready(1));
    await openScreen(UIID.OnLineReward);
    controls.failPath(OPEN, {
      code: 200,
      data: { nextTaskCode: '2', rewards: [{ rewardType: 1, reward: 100 }] },
      delayMs: 1000,
    });
    // Closes before the answer, which takes 1 second; the 1.5 seconds after that let it arrive
    // with no pop-up left.
    await tapOn('getBtn', 0);
    await tapOn('closeBtn', 1.5);
    expect([openScreens(), notices.map(([name]) => name)]).toEqual([
      ['RewardPopUp'],
      expect.arrayContaining([Notices.Home.APP_HOME_REFRESHONLINE]),
    ]);
  });
});
