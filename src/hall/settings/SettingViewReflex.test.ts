/*
 * Plays the settings as a player would, by taps and typed codes in a launched client, and checks
 * the open screens, the toasts, the storage and the model afterwards. Most cases reach the screen
 * through openSettings and then let time run in set steps. The helpers find rows by their order
 * and their English text, so a change in settingRows shows up here.
 */
import { testPhone } from '@standins/phone/testing/testPhone';
import { describe, expect, it, onTestFinished, vi } from 'vitest';
import { Toggle } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { StorageKey } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { UIID } from '@/model/UIID';
import { launchClient, relaunch } from '@/startup/testing/launchClient';
import { openMatch } from '@/ui/match/openMatch';
import { usePlainScreens } from '@/ui/testing/plainScreens';
import {
  findNode,
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  run,
  runUntil,
  tap,
  tapOn,
  textOf,
  toasts,
  typeInto,
} from '@/ui/testing/startUi';
import { enterHall } from '../testing/enterHall';

/**
 * Looked up afresh on each call, because showRows destroys the old rows when it builds new ones.
 */
const rows = () => findNodes('SettingItemView');
/**
 * The switches come first in settingRows and have no text, so the slice leaves the rows with
 * names.
 */
const namedRows = () => rows().slice(3).map(textOf);
/**
 * Each row has a button of this name, so the search is confined to the row with the right text.
 */
const buttonOf = (name: string) =>
  findNode(
    'normalBtn',
    rows().find((row) => textOf(row) === name),
  );
/**
 * The prefab gives each row a toggle, but the tests count on three, those of the rows where it is
 * active.
 */
const switches = () => findNodes('normalTog');

/**
 * Takes the options of enterHall and returns its session, so a case can choose its account and
 * still reach the controls.
 */
async function openSettings(...options: Parameters<typeof enterHall>) {
  const session = await enterHall(...options);
  await tapOn('settingBtn', 0.5);
  return session;
}

/**
 * Needs the settings open in their full form, as the limited one has no gift code row.
 */
async function enterCode(code: string): Promise<void> {
  await tapOn('giftCodeBtn');
  typeInto('nickIpt', code);
  await tapOn('acceptBtn', 0.5);
}

// The two rows of the limited form are the legal links. The full form adds the gift code and the
// contact for a guest who is no promoter, which makes four.
it.each([
  [true, 2],
  [undefined, 2],
  [{}, 2],
  [false, 4],
  [{ page: 0 }, 4],
])('opened with %o has %i rows beside the switches', async (params, count) => {
  await enterHall();
  await openScreen(UIID.Setting, params);
  expect([namedRows().length, switches().length, isVisible('languageBtn')]).toEqual([count, 3, count > 2]);
});

it('applies and keeps the switches, and plays the music of the place', async () => {
  await openSettings();
  for (const toggle of switches()) await tapOn(toggle);
  expect([veltro.audio.music.playing, veltro.audio.switchEffect, ModelLocator.isVibrator]).toEqual([
    false,
    false,
    false,
  ]);
  await tapOn('closeBtn');
  await openScreen(UIID.Ludo);
  await openScreen(UIID.Setting, true);
  // The settings were closed and opened anew, so these states can only have come from storage.
  expect(switches().map((node) => node.getComponent(Toggle)?.isChecked)).toEqual([false, false, false]);
  // Set up after the screens have opened, so that calls made on the way are not counted.
  const play = vi.spyOn(veltro.audio, 'playMusicLoop');
  await tapOn(switches()[0] ?? expect.unreachable());
  // With the match open, the first switch starts the track of the match and not that of the hall.
  // The number 1 that updateState stores comes back as text.
  expect([play.mock.calls, veltro.storage.get('Ludo_Music')]).toEqual([[['audios/bg_music']], '1']);
});

it('redeems a gift code once, sends no empty one, and shows a refusal', async () => {
  const { controls } = await openSettings();
  // An empty text is falsy, so the dialog's okFunc stops before redeem.
  await enterCode('');
  expect(controls.requests('/activityCode/exchange')).toEqual([]);
  await enterCode('welcome');
  expect([openScreens().at(-1), Monetary.Ins.coin]).toEqual(['RewardPopUp', 7000]);
  veltro.gui.remove(UIID.RewardPopUp);
  // The same code in capitals counts as the same gift, so the coins stay at 7000.
  await enterCode('WELCOME');
  expect([toasts(), Monetary.Ins.coin]).toEqual([['You have already received this gift.'], 7000]);
});

it('shows no gift over a match that has begun meanwhile', async () => {
  const { controls } = await openSettings();
  usePlainScreens(UIID.Ludo);
  // The answer takes a second, so the match opens while the request is under way, and the two
  // seconds run later go past it. The coins arrive all the same; only the pop-up is left out.
  controls.failPath('/activityCode/exchange', { delayMs: 1000 });
  await enterCode('welcome');
  openMatch({});
  await run(2);
  expect([openScreens(), Monetary.Ins.coin]).toEqual([['Ludo'], 7000]);
});

it('shows a gift of experience and the level that it brings one after the other', async () => {
  await openSettings();
  await enterCode('LEVEL5');
  const shown = [];
  // Each turn counts the open pop-ups, closes them and gives the next one time to come. Three at
  // once would read [3, 0, 0] instead of [1, 1, 1].
  for (let turn = 0; turn < 3; turn++) {
    const popUps = [UIID.RewardPopUp, UIID.LevelReward, UIID.LevelUpVIPDialog].filter((id) => veltro.gui.has(id));
    shown.push(popUps.length);
    for (const id of popUps) veltro.gui.remove(id);
    await run(0.6);
  }
  expect([shown, ModelLocator.user.level]).toEqual([[1, 1, 1], 5]);
});

it('offers an invitation to copy to a player whom the login names a promoter', async () => {
  const copy = vi.fn();
  // Browsers offer the clipboard in secure contexts only, so the flag is stubbed along with the
  // clipboard itself.
  vi.stubGlobal('isSecureContext', true);
  vi.stubGlobal('navigator', { clipboard: { writeText: copy } });
  onTestFinished(() => void vi.unstubAllGlobals());
  const { userId, controls } = await launchClient();
  controls.makePromoter(userId);
  // The player became a promoter after the first login, so a second one has to bring the flag.
  await relaunch();
  await runUntil(() => isVisible('onLineClock'));
  await tapOn('settingBtn', 0.5);
  // A tap beside the invitation closes it, and reaches nothing of the settings beneath.
  const beneath = findNode('hallSetting/closeBtn').worldPosition;
  // The places are functions because the dialog's own button exists only after the tap inside the
  // loop has opened the dialog.
  for (const place of [() => findNode('PromoterDialog/panel/closeBtn').worldPosition, () => beneath]) {
    await tapOn(buttonOf('Promoter'), 0.5);
    tap(place());
    await run(0.5);
    expect(openScreens()).toEqual(['Hall', 'Setting']);
  }
  await tapOn(buttonOf('Promoter'));
  await tapOn('shareBtn', 0.5);
  expect([copy.mock.calls[0]?.[0], openScreens()]).toEqual([
    expect.stringContaining(` \nEnter my gift code ${userId} in`),
    ['Hall', 'Setting'],
  ]);
});

describe('the account', () => {
  // Stores a chosen dice first, so that the traces have something to lose on the way out.
  const asMember = { account: { accountType: 'google' }, before: () => veltro.storage.set('diceEquip', 103001) };
  const traces = () => [veltro.storage.get(StorageKey.TOKEN), ModelLocator.userId, veltro.storage.get('diceEquip')];

  it('reminds a guest to log in, until a social account is bound', async () => {
    const { userId } = await openSettings({ phone: testPhone() });
    const seen = [];
    // The waits add up to about 5 and then 35 seconds: the bubble is there at first, gone after
    // its 5 seconds, and back once 35 have passed.
    for (const seconds of [0.1, 5, 30]) seen.push(await run(seconds).then(() => isVisible('loginQipao')));
    expect(seen).toEqual([true, false, true]);
    await tapOn('loginOperationBtn');
    await tapOn('facebookBtn');
    await runUntil(() => textOf('loginOperationTxt') === 'Logout');
    await run();
    expect([isVisible('loginQipao'), ModelLocator.userId]).toEqual([false, userId]);
    // The row is missing for a guest, so its presence shows that the binding rebuilt the list.
    expect(namedRows()).toContain('Delete Account');
  });

  it('changes player on a sign-in with Apple', async () => {
    const { userId, network } = await openSettings();
    // Slows the switch down, so that the check half a second later still finds it under way, with
    // the waiting cover up.
    network.latencyMs = 500;
    Apps.loginProxy.apple({ success: 1, token: 'token', code: 'code', id: 'apple-user' });
    await run(0.5);
    expect([openScreens()[0], veltro.gui.notify.waitOpened]).toEqual(['Hall', true]);
    await runUntil(() => toasts().includes('Logged in'));
    await run(0.5);
    expect(openScreens()).toContain('Hall');
    // Unlike the Facebook binding above, which keeps the user id.
    expect(ModelLocator.userId).not.toBe(userId);
  });

  it('signs out to the login screen', async () => {
    await openSettings(asMember);
    await tapOn('loginOperationBtn', 0.5);
    expect([openScreens(), traces()]).toEqual([['Login'], ['', '', '0']]);
  });

  it('stays after a refused deletion, and leaves nothing behind after one that succeeds', async () => {
    const { controls } = await openSettings(asMember);
    // Refuses the first request only, so the second attempt goes through.
    controls.failPath('/authz/delAccount', { code: 500, message: 'Not now', times: 1 });
    const deleteAccount = async () => {
      await tapOn(buttonOf('Delete Account'));
      await tapOn('acceptBtn', 0.5);
    };
    await deleteAccount();
    expect([openScreens(), toasts()]).toEqual([['Hall', 'Setting'], ['Not now']]);
    await deleteAccount();
    // Leaves time for a late reconnection, which would show among the online users.
    await run(5);
    expect([openScreens(), traces(), controls.onlineUsers()]).toEqual([['Login'], ['', '', '0'], []]);
  });
});
