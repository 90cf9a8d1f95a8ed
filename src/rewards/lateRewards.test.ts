/*
 * Checks what becomes of a claimed reward when its answer arrives after the player has moved on.
 * Each row of the table names a reward, the path that claims it, the data of the answer, the
 * button to tap and the way to bring that button up. The answer is held back while the player
 * signs out or enters a match. After a sign-out the reward must never appear; after a match has
 * begun it must wait until the match's screen is gone.
 */
import { describe, expect, it } from 'vitest';
import { veltro } from '@/framework/veltro';
import { JoinUsPopUp } from '@/hall/posters/JoinUsPopUp';
import { Apps } from '@/model/Apps';
import { TaskStatus } from '@/model/records/TaskStatus';
import { UIID } from '@/model/UIID';
import { startSignedIn } from '@/startup/testing/launchClient';
import { openMatch } from '@/ui/match/openMatch';
import { usePlainScreens } from '@/ui/testing/plainScreens';
import { isVisible, openScreen, openScreens, run, runUntil, tapOn, viewOf } from '@/ui/testing/startUi';
import { serve } from './shared/serving.fixture';

const GOLD = [{ rewardType: 1, reward: 100 }];
/**
 * No seconds remain, so the chest can be claimed at once.
 */
const READY = { taskCode: 1, realtimeTaskRemainSeconds: 0, taskConfigs: [{ taskCode: 1, needRealOnlineSeconds: 60 }] };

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
  // Switched on by hand, so that the tap does not depend on what would otherwise show the button.
  viewOf(JoinUsPopUp).giftBtn.node.active = true;
}

async function openHome(): Promise<void> {
  await openScreen(UIID.Hall);
  // The chest must be ready before it is tapped, and the red point is the sign of that.
  await runUntil(() => isVisible('onlineChestRedPoint'));
}

// The data differ in shape on purpose: a bare list, a `rewardList` or a `rewards` field, as each
// path answers.
describe.each([
  ['relief', '/userCapital/receiveAlms', GOLD, 'getBtn', () => openScreen(UIID.AlmsPopUp)],
  [
    'Gold Rush relief',
    '/userCapital/goldRushAlmsRec',
    { rewardList: GOLD },
    'getBtn',
    () => openScreen(UIID.AlmsGoldRushPopup),
  ],
  ['online chest', '/task/finishOnlineRealtime', { rewards: GOLD }, 'getBtn', () => openScreen(UIID.OnLineReward)],
  ["home page's online chest", '/task/finishOnlineRealtime', { rewards: GOLD }, 'onLineChestBtn', openHome],
  ['advertisement box', '/task/adNotify', { rewards: GOLD }, 'adBtn', () => openScreen(UIID.WatchAdView)],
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
] as const)('the %s', (_, path, data, button, open) => {
  it.each([
    ['a sign-out never shows to the next player', UIID.Login, [], () => Apps.loginProxy.fullLogout()],
    ['a match has begun shows after it', UIID.Ludo, ['RewardPopUp'], () => openMatch({})],
  ] as const)('that is answered after %s', async (_, screen, afterwards, goOn) => {
    const { controls } = await startSignedIn();
    usePlainScreens(UIID.Ludo);
    serve('/task/getRealtimeTaskInfo', READY);
    // Despite the method's name this answer is a success, with code 200, that comes a second late.
    controls.failPath(path, { code: 200, data, delayMs: 1000 });
    await open();
    await tapOn(button);
    // Not awaited, so that the player moves on while the claim is still unanswered.
    goOn();
    // Two seconds outlast the delay of one, so the answer is in by the time of the check.
    await run(2);
    // The single request proves that the tap did claim; without it, a missing pop-up would prove
    // nothing.
    expect([controls.requests(path).length, openScreens()]).toEqual([1, [UIID[screen]]]);
    // Closing the screen makes way for whatever was waiting behind it.
    veltro.gui.remove(screen);
    await run(0.5);
    expect(openScreens()).toEqual(afterwards);
  });
});
