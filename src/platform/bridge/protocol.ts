/** What the client and the phone application that hosts it say to each other. */
import type { DeviceFiles } from '../deviceFiles';

/** The events that the client sends. */
export type HostCall =
  | 'ping'
  | 'getChannelInfo'
  | 'mobileInfo'
  | 'GetNativeDeviceInfo'
  | 'GoogleApp'
  | 'closeApp'
  | 'forceACrash'
  | 'clipboard'
  | 'clipboard2'
  | 'vibrate'
  | 'openWeb'
  | 'openWhatsApp'
  | 'loginFacebook'
  | 'loginApple'
  | 'loginGoogle'
  | 'logoutGoogle'
  | 'GoogleBuy'
  | 'GooglePay'
  | 'AppleBuy'
  | 'queryProductInfo'
  | 'queryAvailableProducts'
  | 'handlePurchase'
  | 'queryPurchases'
  | 'voiceEngineActivated'
  | 'VoiceStartup'
  | 'JoinVoiceRoom'
  | 'LeaveVoiceRoom'
  | 'VoiceMicrophone'
  | 'joinRTC'
  | 'leaveRTC'
  | 'changeRTC'
  | 'RequestRoom'
  | 'ShareRoom'
  | 'androidShareText'
  | 'shareTextWithCallback'
  | 'shareImageWithCallback'
  | 'Analytics'
  | 'AnalyticsSetUserId'
  | 'getFCMToken'
  | 'getFCMMessage'
  | 'areNotificationsEnabled'
  | 'showNotification'
  | 'checkAppInstalled'
  | 'openOrInstallApp'
  | 'openInGooglePlay'
  | 'ShowGoogleBannerAd'
  | 'ShowGoogleBannerAdById'
  | 'HideGoogleBannerAd'
  | 'ShowGoogleRewardedAd'
  | 'ShowGoogleRewardedAdByID'
  | 'ShowGoogleInterstitialAdByID'
  | 'showInterstitialAd'
  | 'initPagAsset'
  | 'playPAG'
  | 'playPAGById';

/** The events that the host sends. */
export type HostEvent =
  | 'pong'
  | 'getChannelInfo'
  | 'mobileInfo'
  | 'GetNativeDeviceInfoResp'
  | 'clipboard'
  | 'ToastMessage'
  | 'facebookInfo'
  | 'facebookAvatar'
  | 'appleLoginInfo'
  | 'googleLoginInfo'
  | 'createOrder'
  | 'cancelOrder'
  | 'GoogleBuy_SUCCESS'
  | 'AppleBuy_SUCCESS'
  | 'PayState'
  | 'PayProcessState'
  | 'queryProductInfoCallback'
  | 'VoiceEngine'
  | 'ResponseRoom'
  | 'handleShareCallback'
  | 'handleCheckInstalledCallback'
  | 'OnFCMTokenResult'
  | 'OnFCMMessage'
  | 'OnFCMNotification'
  | 'OnNotificationsEnabled'
  | 'OnNotifications'
  | 'cbGoogleRewardVideoAd'
  | 'cbGoogleRewardVideoAdState';

/** The host's methods that are called directly and answer at once. A host need not have them. */
export interface HostMethods {
  unzipFile?(archivePath: string, targetDirectory: string): boolean;
  getFullDiagnosticReport?(domain: string): string | undefined;
  'dnsLookup:'?(domain: string): string;
  'ping:count:timeout:'?(host: string, count: number, timeout: number): string;
}

/** The phone application. It puts itself in `globalThis.ludoHost` before the client loads. */
export interface PhoneHost {
  readonly os: 'android' | 'ios';
  /** Takes one call. The payload is absent, a plain text or the JSON text of a record. */
  send(call: HostCall, payload?: string): void;
  /** Names the one receiver of the host's events, which come one at a time between frames. */
  listen(receiver: (event: HostEvent, payload?: string) => void): void;
  readonly methods: HostMethods;
  /** Without it the client never updates itself. */
  readonly files?: DeviceFiles;
}

/** A sign-in sheet's outcome. Facebook and Apple fill `token`, `code` and `id`; Google fills `idToken`. */
export interface SignInResult {
  /** A non-zero number, its text, or true. */
  success?: number | string | boolean;
  token?: string;
  code?: string;
  id?: string;
  idToken?: string;
}

/** The store's local prices, by shop-table id. */
export type StorePrices = Record<string, { amountMicros: number | string; currencyCode: string; price: string }>;

/** How far a store purchase has come. Every purchase that was `Started` ends with a state from 100 on. */
export enum PayProcessState {
  Started = 0,
  Underway = 1,
  Paid = 100,
  Finished = 101,
  UnfinishedOrder = 102,
  Failed = 103,
  Closed = 104,
}

export interface PayProcessReport {
  payProcessState?: number;
  /** The store's reason for a failure. */
  resultCode?: number;
}

export enum RewardedAdCode {
  Rewarded = 0,
  LoadFailed = -1,
  Unsupported = -999,
}

export interface RewardedAdResult {
  code: number;
  message?: string;
  type?: string;
  amount?: number;
}

export interface RewardedAdState {
  state: 'onAdShowedFullScreenContent' | 'onAdDismissedFullScreenContent' | 'onAdFailedToShowFullScreenContent';
}

export interface ShareResult {
  callbackId: string;
  success: boolean;
  platform: string;
}

export interface InstalledResult {
  callbackId: string;
  installed: boolean;
}
