import { expect, it } from 'vitest';
import { veltro } from '@/framework/veltro';
import { GameMatchingMode } from '@/model/EnumLocator';
import { UIID } from '@/model/UIID';
import type { ApiPath } from '@/net/api/Api';
import { findNode, findNodes, openScreen, run, tapOn, textOf, toasts, typeInto } from '@/ui/testing/startUi';
import { tapPlay } from '../modes/modes.fixture';
import { enterHall } from '../testing/enterHall';

async function enterGiftCode(): Promise<void> {
  await tapOn('settingBtn', 0.5);
  await tapOn('giftCodeBtn');
  typeInto('nickIpt', 'welcome');
  await tapOn('acceptBtn');
}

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

it.each<[ApiPath, () => Promise<void>]>([
  ['/sign/getSignInfo', () => tapOn('signBtn')],
  ['/pay/listSpecialPacksV2', () => tapOn('giftGradeBtn', 0.5)],
  ['/task/finishOnlineRealtime', () => tapOn('onLineChestBtn')],
  ['/task/queryRecord', () => tapOn('dailyMatch')],
  ['/task/receiveReward', claimDailyDice],
  ['/task/adNotify', watchForAnEntry],
  ['/activityCode/exchange', enterGiftCode],
  ['/authz/delAccount', deleteAccount],
])('tells a player whose tap led to %s that no answer came', async (path, act) => {
  const { controls } = await enterHall({
    account: { accountType: 'google', level: 5 },
    before({ controls, userId }) {
      controls.setPopUps(userId, [8]);
      controls.setDailyMatches(userId, 3);
      controls.addOnlineTime(userId, 300);
    },
  });
  veltro.gui.remove(UIID.DailyMatchPopUp);
  await run(0.1);
  controls.failPath(path, { network: 'cut' });
  await act();
  expect(toasts()).toEqual(['Network connection is unstable. Please check and try again.']);
});
