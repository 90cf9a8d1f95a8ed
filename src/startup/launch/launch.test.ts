import { testPhone } from '@standins/phone/testing/testPhone';
import { afterEach, expect, test, vi } from 'vitest';
import { director } from '@/engine';
import { localStore } from '@/engine/localStore';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { ScriptedPhone } from '@/platform/testing/ScriptedPhone';
import { openScreen, run, runUntil, tapOn, textOf, toasts } from '@/ui/testing/startUi';
import { coldStart, isShown, launchClient, relaunch } from '../testing/launchClient';

const untilLogin = () => runUntil(() => isShown(UIID.Login));
/**
 * Read anew at each call, since a relaunch can change the headers. The plain object lets the
 * matchers compare by name.
 */
const headers = () => Object.fromEntries(veltro.http.header);

// The first test replaces the global `location`; left in place, its `?user=` would reach the tests
// after it.
afterEach(() => void vi.unstubAllGlobals());

// `%0D%0A` decodes to a line break and `%E2%98%83` to a character outside ASCII, and both fall
// back to `test`. `constructor` passes as an ordinary name, although every plain object inherits a
// property so called.
test.each([
  ['abc', 'abc'],
  ['omar02', 'omar02'],
  ['constructor', 'constructor'],
  ['a%0D%0Ab', 'test'],
  ['%E2%98%83', 'test'],
])('the page parameter "%s" gives the identity %s, with a storage of its own', async (parameter, name) => {
  vi.stubGlobal('location', { search: `?user=${parameter}`, href: '' });
  await coldStart();
  await untilLogin();
  const device = headers()['X-DEVICE-IDFA'];
  // The lookahead demands 32 word characters in all, then the name must stand at their beginning:
  // `omar02` is followed by 26 more.
  expect(device).toMatch(name === 'test' ? /^\w{32}$/ : new RegExp(`^(?=\\w{32}$)${name}`));
  // Nineteen digits are more than a number can hold exactly, so the id has to stay a string;
  // `toMatch` fails on a number.
  if (['test', 'omar02'].includes(name)) expect(ModelLocator.userId).toMatch(/^\d{19}$/);
  // Only the note of whose storage it is lies outside it.
  expect(localStore.keys().filter((key) => !key.startsWith(`${name}@`))).toHaveLength(1);
});

test("a phone's description goes into the headers, and its language is the game's until another is stored", async () => {
  await coldStart({ phone: testPhone({ deviceId: 'd1', language: 'ar', country: 'EG' }) });
  await untilLogin();
  expect(headers()).toMatchObject({
    'X-DEVICE-IDFA': 'd1',
    'X-DEVICE-ANDROIDID': 'd1',
    'X-Country-Code': 'EG',
    'X-Language': 'ar',
    'X-APP-CHANNEL': 'google',
    'X-APP-VERSION': '2010009',
  });
  // The phone still says `ar`, but a stored language is preferred to the phone's. The zeros must
  // come back as switches that are off.
  veltro.storage.set('language', 'fr');
  for (const kind of ['Sound', 'Music']) veltro.storage.set(`Ludo_${kind}`, 0);
  await relaunch();
  await untilLogin();
  const { switchEffect, switchMusic } = veltro.audio;
  expect([veltro.language.current, headers()['X-Language'], switchEffect, switchMusic]).toEqual([
    'fr',
    'fr',
    false,
    false,
  ]);
});

test.each(['not JSON', '{"id":"d1"}'])('the description %s does not stop the start', async (description) => {
  const phone = new ScriptedPhone();
  await coldStart({ phone });
  phone.emit('getChannelInfo', 'google');
  await run(1);
  // The channel alone is not enough: the loading screen waits for the phone's description, even an
  // unusable one.
  expect(veltro.gui.has(UIID.Loading)).toBe(false);
  phone.emit('mobileInfo', description);
  await untilLogin();
  expect([headers()['X-APP-ID'], headers()['X-Country-Code'], ModelLocator.deviceBrand]).toEqual(['1', '', '']);
});

test('coming back to the front refreshes what changed meanwhile', async () => {
  const { server, userId, controls } = await launchClient({ account: { coin: 700 } });
  await openScreen(UIID.WatchAdView);
  director.emit('hide');
  // Changed on the server without a push, so the client can show 900 only if it asks again.
  server.accounts.get(userId).coin = 900;
  director.emit('show');
  await run(0.1);
  expect([Monetary.Ins.coin, controls.requests('/task/listAdTask').length]).toEqual([900, 2]);

  // Counted once before the logout and once after the return: with nobody signed in, coming to the
  // front must not ask for the capital.
  const asked = () => controls.requests('/user/profile/capital').length;
  const before = asked();
  Apps.loginProxy.logout();
  director.emit('hide');
  director.emit('show');
  await run(0.1);
  expect(asked()).toBe(before);
});

test("the server's pushes reach the hall: a toast, and a match order that can be accepted", async () => {
  const { controls, userId } = await launchClient({ account: { coin: 5000 } });
  controls.push(userId, MsgId.PopupMsgNotify, { popupType: 1, content: 'Hello' });
  await run(0.2);
  expect(toasts()).toEqual(['Hello']);
  controls.proposeMatch(userId, 10001);
  await run(1);
  // The `s` flag lets `.*` run across line breaks between the labels.
  expect(textOf('AlertDialog')).toMatch(/Do you want to join a new match\?.*Blitz.*2 Players.*500/s);
  await tapOn('acceptBtn');
  expect(controls.requests('/game/handleDispatchOrder')).toMatchObject([{ body: { action: 1 } }]);
});
