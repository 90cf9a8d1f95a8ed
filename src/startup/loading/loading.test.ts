/*
 * Takes the start through its troubles: a refused token, no network, a failed preload, update
 * prompts, and screens that cannot be fetched. Many tests sign in with `launchClient`, so that a
 * token is stored, then change the server or the network and relaunch. `coldStart` begins without
 * a token, and what the server should answer differently goes in through `prepare`. The open
 * screens tell where the start led, and the recorded requests whether the token login was held
 * back.
 */
import { expect, test } from 'vitest';
import { assets } from '@/engine';
import { veltro } from '@/framework/veltro';
import { StorageKey } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { Routing } from '@/net/api/Routing';
import { HttpEvent } from '@/net/http/HttpReturn';
import { LANGUAGE_KEY } from '@/net/useLanguage';
import { ResManager } from '@/ui/res/ResManager';
import { breakScreens } from '@/ui/testing/plainScreens';
import { openScreens, pressBack, run, runUntil, tap, tapOn, textsOf, toasts } from '@/ui/testing/startUi';
import { arriveAt, coldStart, launchClient, relaunch, watchRestarts } from '../testing/launchClient';

const VERSION = '/support/bizCfg/versionComparison';

const storedToken = () => veltro.storage.get(StorageKey.TOKEN);

test('a token that the server refuses is explained and erased', async () => {
  const { controls, userId } = await launchClient();
  // Revoked on the server alone: the client still has the token stored and learns of the refusal
  // only when it signs in.
  controls.revokeTokens(userId);
  await relaunch();
  await arriveAt(UIID.Login);
  expect([toasts().length, storedToken()]).toEqual([1, '']);
});

test('a stored language that the game lacks, and a token that no header can carry, count as absent', async () => {
  const { controls } = await launchClient();
  veltro.storage.set(LANGUAGE_KEY, 'de');
  veltro.storage.set(StorageKey.TOKEN, 'line\nbreak');
  await relaunch();
  await arriveAt(UIID.Login);
  // The empty list shows that the token was dropped before use, not refused by the server.
  expect([veltro.language.current, storedToken(), controls.requests(Routing.apis.TokenLogin)]).toEqual(['en', '', []]);
});

test("the match's dialogs are fetched behind the hall, before any match can need them", async () => {
  await launchClient();
  // The dialogs are fetched `HEAD_START_MS`, two seconds, after the loading screen has gone, so
  // three seconds take in the delay and the fetching.
  await run(3);
  const res = assets.bundle('res');
  expect(res.pathsUnder('ui/listings/init').filter((path) => !res.get(path))).toEqual([]);
});

test('a start without a network keeps the token for the next', async () => {
  const { network, controls } = await launchClient();
  network.setReachable(false);
  await relaunch();
  await arriveAt(UIID.Login);
  const told: string[] = [HttpEvent.NO_NETWORK];
  expect(toasts()).toEqual(told);
  // The first message has to fade, or the one caused by the tap could not be told from it.
  await runUntil(() => toasts().length === 0);
  await tapOn('playBtn', 1);
  expect(toasts()).toEqual(told);

  network.setReachable(true);
  await relaunch();
  await arriveAt(UIID.Hall);
  // The attempt without a network never reached the server, so only the last start is counted.
  expect(controls.requests('/authz/login/autoLogin')).toHaveLength(1);
});

test('a failed preload after a token login leads to the login screen, and keeps the token', async () => {
  const { controls } = await launchClient();
  controls.failPath('/gift/listGiftConfig');
  await relaunch();
  await arriveAt(UIID.Login);
  // The token itself was not refused, so unlike a revoked one it stays for the next start.
  expect([openScreens(), storedToken()]).toEqual([['Login'], ModelLocator.token]);
});

test.each([
  ['Skip', () => tapOn('skipBtn')],
  ['the back key', pressBack],
])('an optional update holds the token login until %s', async (_, skip) => {
  const { controls } = await launchClient();
  controls.setVersion({ needUpdate: true, updateTitle: 'Spring', updateContext: 'New <b>boards' });
  await relaunch();
  await run(2);
  expect(textsOf('UpdateDialog')).toEqual(['Spring', 'New <b>boards', 'Skip', 'Update', 'Notice']);
  // The token login begins with the `SkipUpdate` event, which is not sent while the dialog is
  // open.
  expect(controls.requests('/authz/login/autoLogin')).toEqual([]);
  await skip();
  await arriveAt(UIID.Hall);
});

test('nothing gets past a forced update', async () => {
  // With no token stored, the login screen opens while the loading goes on, so the prompt has to
  // cover that as well.
  await coldStart({ prepare: ({ controls }) => controls.setVersion({ needUpdate: true, forceUpdate: true }) });
  await run(2);
  expect(textsOf('UpdateDialog').slice(1)).toEqual(['Close', 'Update', 'Warning']);
  await pressBack();
  await tapOn('forceUpdateBtn');
  // The tap is rejected because something else lies over the button at that point.
  await expect(tapOn('playBtn')).rejects.toThrow('hits');
  expect(openScreens()).toEqual(['Loading', 'Login', 'UpdateDialog']);
  // As when a player who signed in before the answer came is called back to a running match.
  ResManager.Ins.clear();
  expect(openScreens()).toEqual(['UpdateDialog']);
});

test('a forced update holds the token login for good', async () => {
  const { controls } = await launchClient();
  // `forceUpdate` is enough without `needUpdate`, as it is looked at first.
  controls.setVersion({ forceUpdate: true });
  await relaunch();
  await run(2);
  tap({ x: 20, y: 100 });
  await pressBack(2);
  // `Login` is absent here, unlike in the test above, because a token is stored.
  expect([openScreens(), controls.requests('/authz/login/autoLogin')]).toEqual([['Loading', 'UpdateDialog'], []]);
});

test.each([
  ['the login screen', UIID.Login, false],
  ['the prompt of a forced update', UIID.UpdateDialog, true],
])('when %s cannot be fetched, a restart is offered', async (_, id, forceUpdate) => {
  await coldStart({ prepare: ({ controls }) => controls.setVersion({ forceUpdate }) });
  // Has to come before the clock runs on, while the screen has not been fetched yet.
  breakScreens(id);
  await run(2);
  const restart = watchRestarts();
  await tapOn('RetryButton');
  expect(restart).toHaveBeenCalledOnce();
});

test('a version answer that comes after a login only closes the loading screen', async () => {
  // The answer fails after three seconds. A failure counts as no update, so it still opens the
  // gate, only late.
  const { controls } = await coldStart({ prepare: ({ controls }) => controls.failPath(VERSION, { delayMs: 3000 }) });
  await run(1);
  // With an account for this device, the play button signs in a known player and leads to the
  // hall.
  controls.createAccount(ModelLocator.deviceIDFA);
  const opened: UIID[] = [];
  veltro.gui.calls.on('open', (id) => opened.push(id));
  await tapOn('playBtn');
  // The loading screen stays beneath the hall, since the version answer is still to come.
  expect(openScreens().slice(0, 2)).toEqual(['Loading', 'Hall']);
  await arriveAt(UIID.Hall);
  // The late answer runs the hand-over again, which must not open the hall a second time.
  expect(opened.filter((id) => id === UIID.Hall)).toHaveLength(1);
});
