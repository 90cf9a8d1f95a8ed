/*
 * Exercises the platform layer from outside: guest names in a browser, the Android adapter, the
 * report of a lost socket and the batching of tracked events. `ScriptedPhone` plays the host, and
 * merely constructing one puts the client on a phone. Network traffic is scripted and time moves
 * by `testClock`, so batches can be counted exactly. The host, the stubs and the settings are
 * global, which is why they are reset after each test.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { settle, testClock } from '@/engine/testing/stage';
import { Frame } from '@/framework/frame/Frame';
import { Mediator } from '@/framework/mvc/Mediator';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { scriptedNet } from '@/net/testing/scriptedNet';
import { guestIdentity, guestName } from './adapters/guestIdentities';
import { TDAnalyticsMgr } from './analytics/TDAnalyticsMgr';
import { BizEntry } from './BizEntry';
import { General } from './bridge/General';
import { ScriptedPhone } from './testing/ScriptedPhone';

afterEach(() => {
  ScriptedPhone.remove();
  vi.unstubAllGlobals();
  globalThis.ludoSettings = undefined;
});

describe("a browser's identity", () => {
  test.each([
    ['?user=ana_2-b', 'ana_2-b'],
    ['?user=a%0D%0AX-Token:1', 'test'],
    ['?user=Jos%C3%A9', 'Jos_C3_A9'],
    ['?user=%E2%98%83', 'test'],
    ['', 'test'],
  ])('%s is the guest %s', (search, name) => {
    // Line breaks in a name make it fall back to "test" as a whole, while "é" survives as its
    // encoded bytes, C3 and A9, behind underscores.
    vi.stubGlobal('location', { search });
    expect(guestName()).toBe(name);
  });

  test('a new name, even "constructor", is written over the default identity', () => {
    const { deviceIDFA } = guestIdentity('test');
    // "constructor" has 11 characters, so the default identity must show again from index 11. The
    // word is also a property that plain objects inherit, which a careless lookup would find.
    expect(guestIdentity('constructor').deviceIDFA).toBe(`constructor${deviceIDFA.slice(11)}`);
    expect(guestIdentity('x'.repeat(40)).deviceId).toBe('x'.repeat(40));
  });
});

test("the Android adapter hears one device record, and survives the host's failures", () => {
  const phone = new ScriptedPhone();
  BizEntry.init();
  const described = vi.fn();
  Frame.platformMgr.getNativeDeviceInfo(described);
  for (const deviceId of ['first', 'second']) phone.emit('GetNativeDeviceInfoResp', { deviceId });
  expect(described.mock.calls).toEqual([[{ deviceId: 'first' }]]);

  // The scripted phone starts with no methods, so this is the refusal for an absent one.
  expect(Frame.platformMgr.checkNetworkInfo('a')).toBe('{"success":false,"error":"Method not available"}');
  // For "bad.zip" `expect.fail` throws inside the host's method, and the adapter has to turn that
  // into false.
  phone.methods.unzipFile = (archive) => archive === 'good.zip' || expect.fail('corrupt');
  expect(['good.zip', 'bad.zip'].map((archive) => Frame.platformMgr.unzipFile(archive, '/'))).toEqual([true, false]);
});

test("a socket lost in the newcomer's match is reported as such", () => {
  const phone = new ScriptedPhone();
  BizEntry.init();
  General.Environment = 'production';
  Object.assign(ModelLocator, { isRegister: true, entranceId: '10000' });
  // No `LudoViewMediator` is registered yet, so this loss yields the general event alone; the
  // second yields both, which makes three in all.
  scriptedNet().socket.drop();
  class LudoViewMediator extends Mediator {
    protected readonly handlers = {};
  }
  Apps.facade.registerMediator(new LudoViewMediator({}));
  scriptedNet().socket.drop();
  const groups = ['net_ws_close', 'net_ws_close', 'newPlayer_net_ws_close'];
  expect(phone.sent('Analytics')).toMatchObject(groups.map((group) => ({ group: `production_${group}` })));
});

describe('tracked events', () => {
  let http: ReturnType<typeof scriptedNet>['http'];
  // Reads the requests at each call, because `beforeEach` puts a new `http` in place.
  const batches = () => http.requests.map(({ params }) => (params as { events: object[] }).events);

  function start(endpoint: string): TDAnalyticsMgr {
    globalThis.ludoSettings = { ANALYTICS_URL: endpoint };
    const tracker = new TDAnalyticsMgr();
    tracker.init();
    return tracker;
  }

  beforeEach(() => {
    ({ http } = scriptedNet({ connected: false }));
    http.respond('/collect', () => ({ status: 200, body: '' }));
  });

  test('nothing is sent from a browser, or without an endpoint', () => {
    start('http://stats.test/collect').track('a');
    new ScriptedPhone();
    start('').track('a');
    // Far beyond the 8 s after which a waiting batch would have gone.
    testClock.advance(60_000);
    expect(batches()).toEqual([]);
  });

  test('they go in batches of 8 or after 8 s, and a failed batch goes again', async () => {
    new ScriptedPhone();
    const tracker = start('http://stats.test/collect');
    tracker.login('7');
    tracker.setSuperProperties({ os: 'android' });
    // Must add to the earlier properties, not replace them: the last batch is expected to carry
    // both `os` and `version`.
    tracker.setSuperProperties({ version: '2' });
    for (let index = 0; index < 8; index++) tracker.track('tap', { index });
    await settle();
    // The full batch has already gone. The leftover tap, index 7, meets the 503 after 8 s and goes
    // again after 16 s; the third round finds nothing to send, hence 8, 1, 1.
    for (const status of [503, 200, 200]) {
      http.respond('/collect', () => ({ status, body: '' }));
      testClock.advance(8000);
      await settle();
    }
    expect(batches().map((events) => events.length)).toEqual([8, 1, 1]);
    expect(batches()[2]).toMatchObject([
      { event: 'tap', accountId: '7', properties: { os: 'android', version: '2', index: 7 } },
    ]);
  });
});
