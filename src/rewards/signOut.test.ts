/*
 * Checks that a reward claimed just before a sign-out never appears over the login screen. Each
 * row names a claim, its path, the answer, the button and how to open its screen, and the one test
 * body runs them alike. The answer is delayed, the player signs out in between, and time then runs
 * past the moment it arrives.
 */
import { expect, it } from 'vitest';
import { JoinUsPopUp } from '@/hall/posters/JoinUsPopUp';
import { Apps } from '@/model/Apps';
import { TaskStatus } from '@/model/records/TaskStatus';
import { UIID } from '@/model/UIID';
import { startSignedIn } from '@/startup/testing/launchClient';
import { openScreen, openScreens, run, tapOn, viewOf } from '@/ui/testing/startUi';
import { serve } from './shared/serving.fixture';

const GOLD = [{ rewardType: 1, reward: 100 }];
const READY = { taskCode: 1, realtimeTaskRemainSeconds: 0, taskConfigs: [{ taskCode: 1, needRealOnlineSeconds: 60 }] };

/**
 * Progress equals its target and the status is claimable, so the daily task screen offers its
 * claim button.
 */
const READY_TASK = {
  id: 1,
  taskId: 1,
  currentValue: 1,
  targetValue: 1,
  rewards: GOLD,
  taskStatus: TaskStatus.Claimable,
};

async function openCommunityGift(): Promise<void> {
  await openScreen(UIID.JoinUsPopUp);
  // The gift button is switched on by hand so that the tap has something to hit.
  viewOf(JoinUsPopUp).giftBtn.node.active = true;
}

it.each([
  ['relief', '/userCapital/receiveAlms', GOLD, 'getBtn', () => openScreen(UIID.AlmsPopUp)],
  [
    'Gold Rush relief',
    '/userCapital/goldRushAlmsRec',
    { rewardList: GOLD },
    'getBtn',
    () => openScreen(UIID.AlmsGoldRushPopup),
  ],
  ['online chest', '/task/finishOnlineRealtime', { rewards: GOLD }, 'getBtn', () => openScreen(UIID.OnLineReward)],
  [
    'daily task',
    '/task/receiveReward',
    { rewards: GOLD },
    'btnClaim',
    () => openScreen(UIID.DailyMatchPopUp, READY_TASK),
  ],
  ['gift of the community', '/index/receiveOfficialCoin', GOLD, 'giftBtn', openCommunityGift],
  [
    'daily reward of a member',
    '/vip/receiveDailyRewards',
    GOLD,
    'dailyBtn',
    () => openScreen(UIID.BuyVIP, { vipType: 1, availableDays: 1 }),
  ],
] as const)(
  'the %s that is answered after a sign-out does not show to the next player',
  async (_, path, data, button, open) => {
    const { controls } = await startSignedIn();
    serve('/task/getRealtimeTaskInfo', READY);
    // A successful answer held back for a second, which leaves room for the sign-out before it
    // arrives.
    controls.failPath(path, { code: 200, data, delayMs: 1000 });
    await open();
    await tapOn(button);
    Apps.loginProxy.fullLogout();
    await run(2);
    // The single request proves that the claim was really sent; without it, an empty screen would
    // prove nothing.
    expect([controls.requests(path).length, openScreens()]).toEqual([1, ['Login']]);
  },
);
