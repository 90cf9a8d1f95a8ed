/*
 * Turns moments in the app's life into `track` calls, pairing an event name from `TATrackEvent`
 * with the properties that belong to it. The shared properties, the account and the time are added
 * further on, and the event is dropped where the tracker has no client or the app is not native.
 * Nothing is returned, so a caller cannot tell whether an event was kept.
 */
import {
  type AppBackgroundParam,
  type AppBackgroundType,
  type GamingNetWSCloseParam,
  type GamingNetWSCloseType,
  type GoogleOrderOpeType,
  TALaunchToLoginToHallPath,
  type TALoginType,
  TATrackEvent,
} from './TADefine';
import { tracker } from './TDAnalyticsMgr';

/** Builds the tracked events, one operation for each. */
export class TABizUtils {
  /**
   * `tracker()` runs at each call, not when the class loads, so the tracker is looked up only once
   * an event occurs.
   */
  static readonly appLaunch = () => tracker().track(TATrackEvent.APP_LAUNCH);

  static appLaunchToLoginToHall(userLoginPath: TALaunchToLoginToHallPath): void {
    // A numeric enum also maps back to its names, so 15 is logged as `Start-up milestone 15:
    // OPEN_HALL`.
    console.log(`Start-up milestone ${userLoginPath}: ${TALaunchToLoginToHallPath[userLoginPath]}`);
    tracker().track(TATrackEvent.APP_LAUNCH_TO_LOGIN_TO_HALL, { userLoginPath });
  }

  static readonly appBackground = (appBackgroundType: AppBackgroundType, appBackgroundParam: AppBackgroundParam) =>
    tracker().track(TATrackEvent.APP_BACKGROUND, { appBackgroundType, appBackgroundParam });
  static readonly websocketConnected = () => tracker().track(TATrackEvent.WEBSOCKET_CONNECTED);
  static readonly websocketClose = (wsCode: number, wsReason: string) =>
    tracker().track(TATrackEvent.WEBSOCKET_CLOSE, { wsCode, wsReason });
  static readonly websocketError = (error: unknown) =>
    tracker().track(TATrackEvent.WEBSOCKET_ERROR, { wsErrorMsg: JSON.stringify(error) });

  static gamingNetWsClose(
    gamingNetWSCloseType: GamingNetWSCloseType,
    gamingNetWSCloseParam: GamingNetWSCloseParam,
  ): void {
    tracker().track(TATrackEvent.Gaming_NET_WS_CLOSE, { gamingNetWSCloseType, gamingNetWSCloseParam });
  }

  static readonly loginSuccess = (loginType: TALoginType) => tracker().track(TATrackEvent.LOGIN_SUCCESS, { loginType });
  /**
   * A failure without a code is recorded as 0, so `loginErrCode` is present either way.
   */
  static readonly loginFail = (loginType: TALoginType, errCode?: number) =>
    tracker().track(TATrackEvent.LOGIN_FAIL, { loginType, loginErrCode: errCode ?? 0 });
  static readonly checkNetworkInfoResult = (domain: string, result: string) =>
    tracker().track(TATrackEvent.CHECK_NETWORK_INFO_RESULT, { network_domain: domain, network_domain_result: result });
  static readonly hotUpdateFailed = (code: number, version = '') =>
    tracker().track(TATrackEvent.HOT_UPDATE_FAILED, { hotUpdateFailedCode: code, hotUpdateFailedVersion: version });
  static readonly googleOrder = (googleOrderOpeType: GoogleOrderOpeType, googleOrderData?: unknown) =>
    tracker().track(TATrackEvent.GOOGLE_ORDER_OPERATE, { googleOrderOpeType, googleOrderData });
}
