import { LanguageData } from '@/framework/language/LanguageData';
import { setting } from '@/framework/settings';
import { clipboard } from '@/framework/utils/clipboard';
import { OS } from '@/framework/utils/OS';
import { veltro } from '@/framework/veltro';
import { EnvironmentType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { FirebasePushHandler } from '../FirebasePushHandler';
import { isWebAddress, openWindow } from '../webAddress';
import { bridge } from './bridge';
import { listenToHost } from './hostEvents';
import { PendingAnswers } from './PendingAnswers';
import {
  type HostCall,
  type InstalledResult,
  RewardedAdCode,
  type RewardedAdResult,
  type RewardedAdState,
  type ShareResult,
} from './protocol';

type ShareCallback = (success: boolean, platform: string) => void;
type RewardedAdCallback = (result: RewardedAdResult) => void;
type AdStateCallback = (state: RewardedAdState) => void;

const ANDROID_PACKAGE = 'com.corvantis.ludo';
const AD_LOAD_SECONDS = 10;

function sendToAndroid(call: HostCall, payload?: string | object): void {
  if (OS.os.android) bridge.send(call, payload);
}

function copy(call: HostCall, text: string): void {
  if (OS.os.native) bridge.send(call, text);
  else clipboard(text).catch((error) => console.warn('Could not copy', error));
}

/** Everything that the client asks of the phone. In a plain browser a call does nothing, unless it says otherwise. */
export class General {
  /** Analytics leave the client only in production. */
  static Environment: string = EnvironmentType.test;
  static getChannelInfoCallback?: (channel: string) => void;
  static readonly callbackShareMap = new PendingAnswers<Parameters<ShareCallback>>();
  static readonly callbackMap = new PendingAnswers<[installed: boolean]>();
  static callbackGoogleRewardVideoAd?: RewardedAdCallback;
  static callbackGoogleRewardVideoAdClosed?: AdStateCallback | null;
  /** A push token has been asked for and not yet received. */
  static canGetFCMToken = false;
  static readonly TARGET_APP = {
    ANDROID_PACKAGE,
    WEB_URL: `${setting('STORE_URL', 'https://store.example')}/store/apps/details?id=${ANDROID_PACKAGE}`,
  };

  // Launch

  /** Starts hearing the host's events. Once per launch. */
  static register(): void {
    if (OS.os.native) listenToHost(General);
    FirebasePushHandler.init();
  }

  static readonly ping = () => bridge.send('ping', 'ping!!!');

  /** A browser's channel is "default", and is told before this returns. */
  static getChannelInfo(): void {
    if (OS.os.native) bridge.send('getChannelInfo');
    else General.getChannelInfoCallback?.('default');
  }

  /** Hear the answer with `bridge.once('mobileInfo', …)`. */
  static readonly mobileInfo = () => bridge.send('mobileInfo', '');
  static readonly googleApp = () => bridge.send('GoogleApp', '');
  static readonly requestRoom = () => bridge.send('RequestRoom');
  static readonly closeApp = () => sendToAndroid('closeApp');
  /** For trying the host's crash reporting. */
  static readonly forceACrash = () => bridge.send('forceACrash');

  // The device

  /** A browser uses its own clipboard, and shows no toast. */
  static clipboard(text: string): void {
    copy('clipboard', text);
  }

  static clipboard2(text: string): void {
    copy('clipboard2', text);
  }

  static mobileVibrator(ms: number): void {
    if (ModelLocator.isVibrator) bridge.send('vibrate', { time: ms });
  }

  static openWeb(url: string): void {
    if (isWebAddress(url)) bridge.send('openWeb', url);
  }

  /** The customer-service chat. A browser opens a window; iOS has none. */
  static openWhatsApp(url: string): void {
    if (!OS.os.native) openWindow(url);
    else if (isWebAddress(url)) sendToAndroid('openWhatsApp', url);
  }

  static readonly initPagAsset = (text: string) => bridge.send('initPagAsset', text);
  static readonly playPAG = () => bridge.send('playPAG');
  static readonly playPAGById = (id: string) => bridge.send('playPAGById', id);

  // Sign-in

  static loginApple(): void {
    if (OS.os.ios) bridge.send('loginApple', '');
  }

  static readonly loginFacebook = () => bridge.send('loginFacebook', '');
  static readonly loginGoogle = () => bridge.send('loginGoogle', '');
  static readonly logoutGoogle = () => bridge.send('logoutGoogle', '');

  // The store

  /** Takes the JSON text of `pid`, `userId` and `trade`. */
  static readonly googleBuy = (json: string) => bridge.send('GoogleBuy', json);
  /** Takes the JSON text of the store's product ids by shop-table id. */
  static readonly googleQueryProductInfo = (json: string) => bridge.send('queryProductInfo', json);
  static readonly googleQueryAvailableProducts = (product: string) => bridge.send('queryAvailableProducts', product);
  static readonly googleHandlePurchase = () => bridge.send('handlePurchase');
  static readonly googleQueryPurchases = () => bridge.send('queryPurchases');
  static readonly googlePay = (text: string) => bridge.send('GooglePay', text);
  /** Takes the JSON text of `pid` and `trade`. */
  static readonly appleBuy = (json: string) => bridge.send('AppleBuy', json);

  /** Anywhere but on Android the answer is false, at once. */
  static checkAndroidAppInstalled(callback: (installed: boolean) => void): void {
    if (!OS.os.android) callback(false);
    else
      bridge.send('checkAppInstalled', { packageName: ANDROID_PACKAGE, callbackId: General.callbackMap.add(callback) });
  }

  static handleCheckInstalledCallback({ callbackId, installed }: InstalledResult): void {
    General.callbackMap.answer(callbackId, installed);
  }

  static openAndroidApp(isInstalled: boolean): void {
    sendToAndroid('openOrInstallApp', { packageName: ANDROID_PACKAGE, isInstalled });
  }

  static readonly openInGooglePlay = () => sendToAndroid('openInGooglePlay', ANDROID_PACKAGE);

  static openWebFallback(): void {
    if (OS.os.web) openWindow(General.TARGET_APP.WEB_URL);
  }

  // Voice

  static readonly voiceEngineActivated = () => bridge.send('voiceEngineActivated', '');
  static readonly voiceStartup = (account: { imAppId: string; userId: number }) => bridge.send('VoiceStartup', account);
  static readonly joinRoom = (room: { imToken: string; imChannel: string }) => bridge.send('JoinVoiceRoom', room);
  static readonly leaveRoom = () => bridge.send('LeaveVoiceRoom', '');
  static readonly changeMicrophone = (mike: boolean) => bridge.send('VoiceMicrophone', { mike });
  static readonly joinRTC = (text: string) => bridge.send('joinRTC', text);
  static readonly leaveRTC = () => bridge.send('leaveRTC', '');
  static readonly changeRTC = (mike: boolean) => bridge.send('changeRTC', { mike });

  // Analytics and push notifications

  static analytics(data: object, group = 'statistics'): void {
    if (General.Environment !== EnvironmentType.production) return;
    bridge.send('Analytics', { group: `${General.Environment}_${group}`, data });
  }

  static analyticsSetUserId(userId: string): void {
    if (General.Environment === EnvironmentType.production) bridge.send('AnalyticsSetUserId', userId);
  }

  static getFCMToken(): void {
    General.canGetFCMToken = OS.os.native;
    bridge.send('getFCMToken');
  }

  static getNotificationsEnabled(): void {
    bridge.send('areNotificationsEnabled', {});
  }

  /** Asks the player for the permission to notify. */
  static readonly showNotification = () => bridge.send('showNotification');

  // Sharing

  /** In a browser the callback is never called. */
  static shareTextWithCallback(text: string, callback?: ShareCallback): void {
    share('shareTextWithCallback', { text }, callback);
  }

  static shareImageWithCallback(image: string, callback?: ShareCallback): void {
    share('shareImageWithCallback', { image }, callback);
  }

  static handleShareCallback({ callbackId, success, platform }: ShareResult): void {
    General.callbackShareMap.answer(callbackId, success, platform);
  }

  static readonly shareText = (text: string) => bridge.send('androidShareText', text);

  /** A browser opens a social network's share page. */
  static shareTextWithUrl(text: string, url: string, { addSpacesAroundUrl = true, newLineForUrl = false } = {}): void {
    const gap = newLineForUrl ? '\n' : addSpacesAroundUrl ? ' ' : '';
    const whole = text + gap + url + gap;
    if (OS.os.native) General.shareText(whole);
    else openWindow(`${setting('SHARE_URL', 'https://social.example')}/intent/tweet?text=${encodeURIComponent(whole)}`);
  }

  static readonly shareRoom = (text: string) => bridge.send('ShareRoom', text);

  static cleanup(): void {
    General.callbackShareMap.clear();
  }

  // Advertisements, which only Android shows

  static readonly showGoogleBannerAd = (position: string) => sendToAndroid('ShowGoogleBannerAd', position);
  static readonly showGoogleBannerAdById = (position: string, unitId: string) =>
    sendToAndroid('ShowGoogleBannerAdById', { position, unitId });
  static readonly hideGoogleBannerAd = () => sendToAndroid('HideGoogleBannerAd');
  static readonly showInterstitialAd = () => sendToAndroid('showInterstitialAd');
  static readonly showGoogleInterstitialAdById = (unitId: string) =>
    sendToAndroid('ShowGoogleInterstitialAdByID', unitId);

  static showGoogleRewardedAd(callback: RewardedAdCallback): void {
    if (beginRewardedAd(callback)) bridge.send('ShowGoogleRewardedAd');
  }

  /** A browser grants the reward at once. `onState` runs when the advertisement appears, too, not only at its end. */
  static showGoogleRewardedAdById(
    unitId: string,
    callback: RewardedAdCallback,
    onState: AdStateCallback | null = null,
  ): void {
    General.callbackGoogleRewardVideoAdClosed = onState;
    if (!beginRewardedAd(callback)) return;
    General.analytics({}, 'ad_watch');
    bridge.send('ShowGoogleRewardedAdByID', unitId);
  }
}

function share(call: HostCall, content: object, callback?: ShareCallback): void {
  if (!OS.os.native) return;
  const callbackId = General.callbackShareMap.add(callback);
  try {
    bridge.send(call, { ...content, callbackId });
  } catch (error) {
    console.error('Could not share', error);
    General.callbackShareMap.answer(callbackId, false, 'exception');
  }
}

/** True when the host is to show one. Otherwise the callback has had its answer. */
function beginRewardedAd(callback: RewardedAdCallback): boolean {
  General.callbackGoogleRewardVideoAd = callback;
  if (OS.os.android) veltro.gui.waitOpen(0, false, AD_LOAD_SECONDS, LanguageData.getLangByID('translate_541'));
  else if (OS.os.web) callback({ code: RewardedAdCode.Rewarded, message: 'is browser environment' });
  else callback({ code: RewardedAdCode.Unsupported, message: 'not native environment' });
  return OS.os.android;
}
