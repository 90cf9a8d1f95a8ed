/*
 * Passes what the phone application sends on to the client: purchases, sign-ins and room links go
 * to proxies found through `receivers`, answers to callbacks held on `General`, and the rest to
 * storage, audio, toasts or the log. `listenToHost` only subscribes; the work happens when the
 * bridge delivers an event. Proxies and optional callbacks are looked up at that moment, so they
 * may appear after the subscription, and `?.` drops an event that nobody waits for.
 */
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { toastIfAny } from '@/net/toastIfAny';
import { bridge } from './bridge';
import type { General } from './General';
import {
  RewardedAdCode,
  type RewardedAdResult,
  type RewardedAdState,
  type SignInResult,
  type StorePrices,
} from './protocol';
import { receivers } from './receivers';

type Calls = typeof General;

/** "1" once the player has refused notifications. */
const REFUSED_KEY = 'notification_refuse';

/**
 * A failed show resumes the audio just as a dismissal does, so neither ending leaves the game
 * silent.
 */
const AD_STATES = new Map<RewardedAdState['state'], { event: string; audio: 'pauseAll' | 'resumeAll' }>([
  ['onAdShowedFullScreenContent', { event: 'ad_fullscreen_showSuccess', audio: 'pauseAll' }],
  ['onAdDismissedFullScreenContent', { event: 'ad_fullscreen_showClose', audio: 'resumeAll' }],
  ['onAdFailedToShowFullScreenContent', { event: 'ad_fullscreen_showFailed', audio: 'resumeAll' }],
]);

/** Turns each of the host's events into a call on whoever waits for it. */
export function listenToHost(general: Calls): void {
  // Subscribing appends, so a second run without `removeAll` in between would make one purchase
  // event act twice.
  for (const listen of [hearBasics, hearSignIn, hearBilling, hearPush, hearAdvertisements]) listen(general);
}

function hearBasics(general: Calls): void {
  bridge.on('getChannelInfo', (channel) => general.getChannelInfoCallback?.(channel));
  bridge.on('pong', () => console.log('The host answers'));
  bridge.on('clipboard', () => veltro.gui.toast('copy_to_clipboard', true));
  bridge.on('ToastMessage', toastIfAny);
  bridge.on('VoiceEngine', () => Apps.facade.sendNotification(Notices.Room.APP_ROOM_VOICE_USING));
  bridge.on('ResponseRoom', (roomId) => roomId && receivers.roomLinks()?.interRoom(roomId));
  // These two functions are read now and called without `General` as `this`; replacing them later
  // has no effect here.
  bridge.onRecord('handleShareCallback', general.handleShareCallback);
  bridge.onRecord('handleCheckInstalledCallback', general.handleCheckInstalledCallback);
}

function hearSignIn(): void {
  bridge.onRecord('facebookInfo', (result: SignInResult) => receivers.signIn()?.facebook(result));
  bridge.onRecord('appleLoginInfo', (result: SignInResult) => receivers.signIn()?.apple(result));
  bridge.onRecord('googleLoginInfo', (result: SignInResult) => receivers.signIn()?.googleLogin(result));
  bridge.onRecord('facebookAvatar', ({ avatar }) => takeFacebookAvatar(avatar));
}

/**
 * Takes "a%2Fb" as "a/b". A stray "%" makes the decoding throw before the assignment, so the
 * previous picture stays.
 */
function takeFacebookAvatar(encoded: unknown): void {
  try {
    if (typeof encoded === 'string') ModelLocator.user.facebookAvatar = decodeURIComponent(encoded);
  } catch {
    console.error('The host sent a malformed picture address');
  }
}

function hearBilling(general: Calls): void {
  const { billing } = receivers;
  bridge.on('GoogleBuy_SUCCESS', (receipt) => {
    billing()?.googleBuyAcknowledge(receipt);
    general.analytics({}, 'google_pay_success');
  });
  bridge.on('createOrder', (product) => {
    billing()?.createOrder(product);
    general.analytics({}, 'google_pay_createOrder');
    general.analytics({}, 'purchaseCreateOrderReq');
  });
  // `onRecord` serves as a check here: text that is no record reaches neither the proxy nor the
  // analytics, but the proxy still gets the original JSON text.
  bridge.onRecord('cancelOrder', (_, json) => {
    billing()?.cancelOrder(json);
    general.analytics({}, 'google_pay_cancelOrder');
  });
  bridge.onRecord('PayState', (state, json) => {
    billing()?.payState(json);
    general.analytics(state, 'google_pay_payState');
  });
  bridge.onRecord('PayProcessState', (_, json) => billing()?.payProcessState(json));
  bridge.onRecord('AppleBuy_SUCCESS', (_, json) => billing()?.appleBuyAcknowledge(json));
  bridge.onRecord('queryProductInfoCallback', (prices: StorePrices) => billing()?.shopProductInfoUpdate(prices));
}

function hearPush(general: Calls): void {
  bridge.on('OnFCMTokenResult', (token) => {
    if (!token || !general.canGetFCMToken) {
      console.log(token ? 'A push token arrived unasked' : 'The host has no push token');
      return;
    }
    // One request admits one token. The flag falls before the report starts, so a second token is
    // dropped even while the first is under way or after it has failed.
    general.canGetFCMToken = false;
    Apps.httpProxy.fcmTokenReport(token).catch(() => console.warn('The push token was not reported'));
  });
  bridge.on('OnFCMMessage', () => console.log('A push message arrived'));
  bridge.on('OnNotificationsEnabled', (enabled) => {
    // Only the exact text "false" means disabled. A refusal stores "1", which stops further
    // prompts until the host reports notifications as enabled and resets it to "0".
    if (enabled !== 'false') veltro.storage.set(REFUSED_KEY, '0');
    else if (veltro.storage.get(REFUSED_KEY, '0') !== '1') general.showNotification();
  });
  bridge.on('OnNotifications', (outcome) => veltro.storage.set(REFUSED_KEY, outcome === 'failed' ? '1' : '0'));
}

function hearAdvertisements(general: Calls): void {
  // The wait ends even when the payload turns out to be malformed.
  bridge.on('cbGoogleRewardVideoAd', () => veltro.gui.waitClose());
  bridge.on('cbGoogleRewardVideoAdState', () => veltro.gui.waitClose());
  bridge.onRecord('cbGoogleRewardVideoAd', (result: RewardedAdResult) => {
    general.callbackGoogleRewardVideoAd?.(result);
    if (result.code === RewardedAdCode.Rewarded) general.analytics({}, 'ad_getReward');
    // A reward (0) has been tracked above and a failed load (-1) goes on to the toast; another
    // code, such as -999, reaches the callback alone.
    if (result.code !== RewardedAdCode.LoadFailed) return;
    toastIfAny(result.message);
    general.analytics({}, 'ad_loadFailed');
  });
  bridge.onRecord('cbGoogleRewardVideoAdState', (record: RewardedAdState) => {
    const known = AD_STATES.get(record.state);
    if (known) {
      general.analytics({}, known.event);
      veltro.audio[known.audio]();
    }
    // Runs for a state outside the table too, which skips only the analytics and the audio.
    general.callbackGoogleRewardVideoAdClosed?.(record);
  });
}
