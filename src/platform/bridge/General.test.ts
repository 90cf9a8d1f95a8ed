/*
 * Exercises `General` against a scripted host: first what it sends or answers by itself, then what
 * the host's events bring about. One Android phone and one registration serve the whole run, and
 * `General` keeps its state in static fields, so that state outlasts a test. Before each test the
 * UI is started, the Android phone is made the host again and its record of calls is emptied.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { BaseProxy } from '@/framework/mvc/BaseProxy';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { scriptedNet } from '@/net/testing/scriptedNet';
import { hearConsole } from '@/net/testing/spies';
import { settle, startUi, toasts } from '@/ui/testing/startUi';
import { ScriptedPhone } from '../testing/ScriptedPhone';
import { General } from './General';

let android: ScriptedPhone;

beforeAll(() => {
  android = new ScriptedPhone('android');
  // Listens to the host only if the platform is native, so the phone has to exist by now.
  General.register();
});

beforeEach(async () => {
  await startUi();
  // An earlier test may have removed the phone or put an iOS one in its place.
  globalThis.ludoHost = android;
  android.calls.length = 0;
});

afterEach(() => void vi.unstubAllGlobals());

describe('calls', () => {
  test('a browser answers for the host at once', () => {
    ScriptedPhone.remove();
    const answer = vi.fn();
    General.getChannelInfoCallback = answer;
    General.getChannelInfo();
    General.checkAndroidAppInstalled(answer);
    General.showGoogleRewardedAdById('unit', answer);
    General.shareTextWithCallback('join me', answer);
    // One mock takes all the answers, so their order counts, and a fourth entry would fail. The
    // share leaves none, because `share` returns at once in a browser.
    expect(answer.mock.calls).toMatchObject([['default'], [false], [{ code: 0 }]]);
  });

  test('each phone gets only what it can do', () => {
    // Sent while Android is still the host, where it must do nothing; this is why `android.calls`
    // is expected to be empty.
    General.loginApple();
    const ios = new ScriptedPhone('ios');
    const answer = vi.fn();
    General.showGoogleRewardedAdById('unit', answer);
    General.openInGooglePlay();
    General.openWhatsApp('https://chat.example');
    General.loginApple();
    // iOS gets the Apple sign-in alone. The store and chat calls go through `sendToAndroid` and
    // vanish, while the advertisement is answered by `General` itself with -999.
    expect([android.calls, ios.calls, answer.mock.calls]).toMatchObject([[], [['loginApple', '']], [[{ code: -999 }]]]);
  });

  test('vibration follows the setting, analytics the environment', () => {
    // The first pass has both switches off and must send nothing, so the two calls expected below
    // come from the second.
    for (const on of [false, true]) {
      ModelLocator.isVibrator = on;
      General.Environment = on ? 'production' : 'test';
      General.mobileVibrator(10);
      General.analytics({ level: 3 }, 'open_shop');
    }
    // Left at production, this would let later tests send analytics too, such as the `ad_watch` of
    // a rewarded advertisement.
    General.Environment = 'test';
    expect(android.calls).toEqual([
      ['vibrate', '{"time":10}'],
      ['Analytics', '{"group":"production_open_shop","data":{"level":3}}'],
    ]);
  });

  test('only web addresses are opened, and a browser window gets no opener', () => {
    // Only the last may pass; the others have a different scheme, a leading space or no host.
    const addresses = [
      'javascript:alert(1)',
      'file:///etc/passwd',
      'intent://pay',
      ' https://a',
      'http://',
      'https://pay.example/x',
    ];
    for (const url of addresses) {
      General.openWeb(url);
      General.openWhatsApp(url);
    }
    expect(android.calls).toEqual([
      ['openWeb', 'https://pay.example/x'],
      ['openWhatsApp', 'https://pay.example/x'],
    ]);

    // Without a host `openWhatsApp` takes its other branch, to `openWindow`, which must apply the
    // same filter.
    ScriptedPhone.remove();
    const open = vi.fn();
    vi.stubGlobal('open', open);
    for (const url of addresses) General.openWhatsApp(url);
    expect(open.mock.calls).toEqual([['https://pay.example/x', '_blank', 'noopener']]);
  });

  test('a share is answered once, by the host or by its failure', () => {
    const shared = vi.fn();
    General.shareTextWithCallback('join me', shared);
    // `General` issues this id when it stores the callback, and the host has to echo it for the
    // answer to find its way back.
    const [{ callbackId }] = android.sent('shareTextWithCallback') as [{ callbackId: string }];
    for (const _ of ['first', 'again'])
      android.emit('handleShareCallback', { callbackId, success: true, platform: 'mail' });
    // Only the next send throws; `share` catches the error and answers the stored callback with
    // false and 'exception'.
    vi.spyOn(android, 'send').mockImplementationOnce(() => {
      throw new Error('No share sheet');
    });
    General.shareTextWithCallback('join me', shared);
    expect(shared.mock.calls).toEqual([
      [true, 'mail'],
      [false, 'exception'],
    ]);
  });
});

describe('events', () => {
  test('a push token is reported once for each request, and never logged', async () => {
    const { http } = scriptedNet({ connected: false });
    const logged = hearConsole();
    General.getFCMToken();
    // The empty token must not use up the request, or `secret-1` would go unreported. `secret-1`
    // does use it up, so `secret-2` arrives unasked.
    for (const token of ['', 'secret-1', 'secret-2']) android.emit('OnFCMTokenResult', token);
    await settle();
    expect(http.sentTo('/user/profile/fcmTokenReport')).toEqual([{ fcmToken: 'secret-1' }]);
    expect(logged()).toContain('unasked');
    expect(logged()).not.toContain('secret');
  });

  test('a malformed payload is dropped without reaching its proxy or the console', () => {
    const facebook = vi.fn();
    Apps.facade.registerProxy(Object.assign(new BaseProxy('LoginProxy'), { facebook }));
    const logged = hearConsole();
    // Cut-off JSON, a JSON null and no payload at all are dropped; only the last one is a record.
    // The cut-off text contains "secret", so logging a parse error that quotes its input would
    // fail the test.
    for (const payload of ['{"token":"secret', 'null', undefined, '{"success":1}'])
      android.emit('facebookInfo', payload);
    android.emit('facebookAvatar', { avatar: 'https%3A%2F%2Fa' });
    // An incomplete percent escape cannot be decoded, and must leave the avatar from the line
    // before in place.
    android.emit('facebookAvatar', { avatar: '%E0%A4%A' });
    expect([facebook.mock.calls, ModelLocator.user.facebookAvatar]).toEqual([[[{ success: 1 }]], 'https://a']);
    expect(logged()).not.toContain('secret');
  });

  test('the permission to notify is asked for until refused, and again once it has been granted', () => {
    const asksAfter = (enabled: string) => {
      // Emptied first, so that only what this one event sends counts as asking.
      android.calls.length = 0;
      android.emit('OnNotificationsEnabled', enabled);
      return android.calls.length > 0;
    };
    expect(asksAfter('false')).toBe(true);
    android.emit('OnNotifications', 'failed');
    // The refusal silences the first 'false'. The 'true' asks for nothing but lifts the refusal,
    // so the last 'false' asks again.
    expect(['false', 'true', 'false'].map(asksAfter)).toEqual([false, false, true]);
  });

  test('an advertisement ends the wait, pauses the sound while it shows, and toasts a failure to load', () => {
    const [result, state] = [vi.fn(), vi.fn()];
    const [waitClose, pause, resume] = [
      vi.spyOn(veltro.gui, 'waitClose'),
      vi.spyOn(veltro.audio, 'pauseAll'),
      vi.spyOn(veltro.audio, 'resumeAll'),
    ];
    General.showGoogleRewardedAdById('unit', result, state);
    // An unreadable result still closes the wait, since the player would otherwise be left behind
    // it, but it is not passed on as an answer.
    android.emit('cbGoogleRewardVideoAd', 'garbage');
    expect([waitClose.mock.calls.length, result.mock.calls.length]).toEqual([1, 0]);

    android.emit('cbGoogleRewardVideoAdState', { state: 'onAdShowedFullScreenContent' });
    expect([pause.mock.calls.length, resume.mock.calls.length]).toEqual([1, 0]);
    android.emit('cbGoogleRewardVideoAdState', { state: 'onAdDismissedFullScreenContent' });
    android.emit('cbGoogleRewardVideoAd', { code: -1, message: 'No fill' });
    // The state callback has run twice, for the showing and the dismissal, while the sound resumed
    // once and only the readable result was delivered.
    expect([resume, state, result].map((spy) => spy.mock.calls.length)).toEqual([1, 2, 1]);
    expect(toasts()).toEqual(['No fill']);
  });
});
