/*
 * Checks what a player sees when the network fails after a tap. The first table cuts one request
 * before it is answered and expects a single toast. The second lets a claim go through but loses
 * the answer, and expects the offer to be gone. Both start from the same signed-in claimant.
 */
import { expect, it } from 'vitest';
import { veltro } from '@/framework/veltro';
import { GameMatchingMode } from '@/model/EnumLocator';
import { UIID } from '@/model/UIID';
import type { ApiPath } from '@/net/api/Api';
import { loseAnswer } from '@/rewards/shared/serving.fixture';
import { findNode, findNodes, isVisible, openScreen, run, tapOn, textOf, toasts, typeInto } from '@/ui/testing/startUi';
import { tapPlay } from '../modes/modes.fixture';
import { enterHall } from '../testing/enterHall';

async function enterGiftCode(): Promise<void> {
  await tapOn('settingBtn', 0.5);
  await tapOn('giftCodeBtn');
  typeInto('nickIpt', 'welcome');
  await tapOn('acceptBtn');
}

/**
 * Several setting rows hold a `normalBtn`, so the row is found by its text first and the button is
 * sought only inside it.
 */
async function deleteAccount(): Promise<void> {
  await tapOn('settingBtn', 0.5);
  const row = findNodes('SettingItemView').find((one) => textOf(one) === 'Delete Account');
  await tapOn(findNode('normalBtn', row));
  await tapOn('acceptBtn');
}

async function claimDailyDice(): Promise<void> {
  await tapOn('dailyMatch', 0.5);
  await tapOn('btnClaim');
}

async function watchForAnEntry(): Promise<void> {
  veltro.storage.set('HasGoldRush', 'true');
  await openScreen(UIID.Schema, { mode: GameMatchingMode.GOLD_RUSH });
  await tapPlay(1);
}

/**
 * Gives the account something to claim, so that the chest and the daily dice can be tapped at all.
 */
const claimant = {
  account: { accountType: 'google', level: 5 },
  before({ controls, userId }) {
    controls.setPopUps(userId, [8]);
    controls.setDailyMatches(userId, 3);
    controls.addOnlineTime(userId, 300);
  },
} satisfies Parameters<typeof enterHall>[0];

it.each<[ApiPath, () => Promise<unknown>]>([
  ['/sign/getSignInfo', () => tapOn('signBtn')],
  ['/pay/listSpecialPacksV2', () => tapOn('giftGradeBtn', 0.5)],
  ['/task/finishOnlineRealtime', () => tapOn('onLineChestBtn')],
  ['/task/queryRecord', () => tapOn('dailyMatch')],
  ['/task/receiveReward', claimDailyDice],
  ['/task/adNotify', watchForAnEntry],
  ['/activityCode/exchange', enterGiftCode],
  ['/authz/delAccount', deleteAccount],
  ['/user/profile/listFeedbackOption', () => openScreen(UIID.NewExitGame)],
])('tells a player whose tap led to %s that no answer came', async (path, act) => {
  const { controls } = await enterHall(claimant);
  // The daily pop-up would otherwise lie over the hall buttons that the table taps.
  veltro.gui.remove(UIID.DailyMatchPopUp);
  await run(0.1);
  // Set after the hall has opened, so that its own opening requests still succeed and only the tap
  // meets the cut.
  controls.failPath(path, { network: 'cut' });
  await act();
  await run(0.6);
  // An exact list: a second toast for the same failure would fail the test as well.
  expect(toasts()).toEqual(['Network connection is unstable. Please check and try again.']);
});

it.each<[ApiPath, string, () => Promise<void>]>([
  ['/task/finishOnlineRealtime', 'onlineChestRedPoint', () => tapOn('onLineChestBtn', 1)],
  ['/task/receiveReward', 'btnClaim', () => tapOn('btnClaim', 1)],
])('what %s has granted is not offered again, though its answer is lost', async (path, offer, claim) => {
  await enterHall(claimant);
  await run(0.5);
  // `btnClaim` sits in the daily pop-up itself, so that case must keep it open.
  if (offer !== 'btnClaim') veltro.gui.remove(UIID.DailyMatchPopUp);
  // Shows that the offer was there before the claim; without this the last check could pass for
  // nothing.
  expect(isVisible(offer)).toBe(true);
  loseAnswer(path);
  await claim();
  expect(isVisible(offer)).toBe(false);
});
