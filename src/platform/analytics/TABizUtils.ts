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
  static appLaunch(): void {
    tracker().track(TATrackEvent.APP_LAUNCH);
  }

  static appLaunchToLoginToHall(userLoginPath: TALaunchToLoginToHallPath): void {
    console.log(`Start-up milestone ${userLoginPath}: ${TALaunchToLoginToHallPath[userLoginPath]}`);
    tracker().track(TATrackEvent.APP_LAUNCH_TO_LOGIN_TO_HALL, { userLoginPath });
  }

  static appBackground(appBackgroundType: AppBackgroundType, appBackgroundParam: AppBackgroundParam): void {
    tracker().track(TATrackEvent.APP_BACKGROUND, { appBackgroundType, appBackgroundParam });
  }

  static websocketConnected(): void {
    tracker().track(TATrackEvent.WEBSOCKET_CONNECTED);
  }

  static websocketClose(wsCode: number, wsReason: string): void {
    tracker().track(TATrackEvent.WEBSOCKET_CLOSE, { wsCode, wsReason });
  }

  static websocketError(error: unknown): void {
    tracker().track(TATrackEvent.WEBSOCKET_ERROR, { wsErrorMsg: JSON.stringify(error) });
  }

  static gamingNetWsClose(
    gamingNetWSCloseType: GamingNetWSCloseType,
    gamingNetWSCloseParam: GamingNetWSCloseParam,
  ): void {
    tracker().track(TATrackEvent.Gaming_NET_WS_CLOSE, { gamingNetWSCloseType, gamingNetWSCloseParam });
  }

  static loginSuccess(loginType: TALoginType): void {
    tracker().track(TATrackEvent.LOGIN_SUCCESS, { loginType });
  }

  static loginFail(loginType: TALoginType, errCode?: number): void {
    tracker().track(TATrackEvent.LOGIN_FAIL, { loginType, loginErrCode: errCode ?? 0 });
  }

  static checkNetworkInfoResult(domain: string, result: string): void {
    tracker().track(TATrackEvent.CHECK_NETWORK_INFO_RESULT, { network_domain: domain, network_domain_result: result });
  }

  static hotUpdateFailed(code: number, version = ''): void {
    tracker().track(TATrackEvent.HOT_UPDATE_FAILED, { hotUpdateFailedCode: code, hotUpdateFailedVersion: version });
  }

  static googleOrder(googleOrderOpeType: GoogleOrderOpeType, googleOrderData?: unknown): void {
    tracker().track(TATrackEvent.GOOGLE_ORDER_OPERATE, { googleOrderOpeType, googleOrderData });
  }
}
