import { clock } from '@/engine';
import { Frame } from '@/framework/frame/Frame';
import { BaseProxy } from '@/framework/mvc/BaseProxy';
import { setting } from '@/framework/settings';
import { veltro } from '@/framework/veltro';
import { VM } from '@/framework/vm/VM';
import { BindResult } from '@/model/BindResult';
import { StorageKey, TogVM } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { followSeries } from '@/model/player/newcomerSeries';
import { ApiCode, type ApiEnvelope } from '@/net/api/Api';
import type { LoginReply, SocialCredentials } from '@/net/api/account';
import { Routing } from '@/net/api/Routing';
import { answerIn, askQuietly, replyIn } from '@/net/http/ask';
import { HttpEvent, type HttpReturn } from '@/net/http/HttpReturn';
import { whileSignedIn } from '@/net/proxies/forgetAccount';
import { tellFailure } from '@/net/tellFailure';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { TABizUtils } from '@/platform/analytics/TABizUtils';
import { TALoginType } from '@/platform/analytics/TADefine';
import { NativeUtils } from '@/platform/NativeUtils';
import { milestone } from '../milestone';
import { applyLoginReply } from './userRecord';

const { apis } = Routing;
const { General } = NativeUtils;
const NETWORK_REPORT_DELAY = 100;
/** A browser refuses to send any request with other characters in a header. */
const FIT_FOR_A_HEADER = /^[ -~\u00a0-\u00ff]+$/;

const LOGIN_TYPES = { TokenLogin: TALoginType.TOKEN, GuestLogin: TALoginType.GUEST, ThirdLogin: TALoginType.THIRD };

type LoginKind = keyof typeof LOGIN_TYPES;
type Outcome = HttpReturn<ApiEnvelope<LoginReply>>;

const isUnused = ({ level, experience }: LoginReply) => Number(level) <= 1 && experience === 0;

function reportFailure(kind: LoginKind, code?: number): void {
  TABizUtils.loginFail(LOGIN_TYPES[kind], code);
  FirebaseAnalysis.analytics(FirebaseEventNames.LOGIN_FAIL);
  const host = setting('WEB_HOST', 'ludo.example');
  const report = () => TABizUtils.checkNetworkInfoResult(host, Frame.platformMgr.checkNetworkInfo(host));
  clock.setTimeout(report, NETWORK_REPORT_DELAY);
}

/**
 * The requests by which `LoginProxy` signs a player in. A login never rejects: on every failure it tells the player why,
 * and resolves false.
 */
export abstract class LoginRequests extends BaseProxy {
  /** A login request has succeeded since launch. */
  loginReqFinish = false;

  abstract logout(): void;

  /** Whether an account exists for this device. */
  async deviceRegister(): Promise<boolean> {
    return Boolean(await askQuietly(apis.AccountExist, {}));
  }

  async autoLogin(): Promise<boolean> {
    const token = veltro.storage.get(StorageKey.TOKEN);
    if (!FIT_FOR_A_HEADER.test(token)) {
      veltro.storage.set(StorageKey.TOKEN, '');
      return false;
    }
    veltro.http.addHeader('X-Token', token);
    milestone('REQUEST_LOGIN_TOKEN', 'REQUEST_LOGIN_TOKEN');
    const outcome = await veltro.http.postAsync(apis.TokenLogin, { device: ModelLocator.deviceInfo });
    if (this.conclude('TokenLogin', outcome)) return true;
    // Only the server's word ends a token: one start without a network must not sign the player out.
    if (replyIn(outcome)?.code !== undefined) veltro.storage.set(StorageKey.TOKEN, '');
    return false;
  }

  async guestLogin(): Promise<boolean> {
    milestone('REQUEST_LOGIN_GUEST', 'REQUEST_LOGIN_GUEST');
    const body = { account: '', password: '', device: ModelLocator.deviceInfo };
    return this.signIn('GuestLogin', veltro.http.postAsync(apis.GuestLogin, body));
  }

  async loginByApp(credentials: SocialCredentials): Promise<boolean> {
    const body = { ...credentials, device: ModelLocator.deviceInfo };
    return this.signIn('ThirdLogin', veltro.http.postAsync(apis.ThirdLogin, body));
  }

  /** Ties a social account to the current player. */
  async bindThirdApp(credentials: SocialCredentials): Promise<BindResult> {
    const body = { ...credentials, device: ModelLocator.deviceInfo };
    const reply = answerIn(await whileSignedIn(veltro.http.postAsync(apis.BindThirdApp, body)));
    const isAnswered = reply?.code !== undefined && reply.code !== ApiCode.InvalidToken;
    if (isAnswered && reply.code !== ApiCode.Success) return BindResult.Taken;
    if (isAnswered && reply.data) {
      this.__auth(reply.data, 'BindThirdApp');
      return BindResult.Bound;
    }
    tellFailure(reply?.message ?? HttpEvent.NO_NETWORK);
    return isAnswered ? BindResult.Failed : BindResult.Unreachable;
  }

  /** `answer` comes from a request that makes an account for whoever has none. */
  private async signIn(kind: LoginKind, answer: Promise<Outcome>): Promise<boolean> {
    const { storage } = veltro;
    const isRepeat = storage.getBoolean(StorageKey.SignInAsked);
    storage.set(StorageKey.SignInAsked, true);
    const outcome = await answer;
    const reply = replyIn(outcome);
    if (reply?.code !== undefined) storage.remove(StorageKey.SignInAsked);
    // The answer that told of a new account may have been lost, or the app may have ended before it came.
    if (isRepeat && reply?.data && isUnused(reply.data)) reply.data.isRegister = 1;
    return this.conclude(kind, outcome);
  }

  private conclude(kind: LoginKind, outcome: Outcome): boolean {
    const { code, data } = outcome.res ?? {};
    if (code !== ApiCode.Success || !data) {
      tellFailure(replyIn(outcome)?.message ?? HttpEvent.NO_NETWORK);
      if (code !== ApiCode.Success && code !== ApiCode.InvalidToken) reportFailure(kind, code);
      return false;
    }
    this.__auth(data, kind);
    this.loginReqFinish = true;
    return true;
  }

  /** Makes the reply's player the signed-in one. Only now does another have to leave. */
  private __auth(reply: LoginReply, kind: LoginKind | 'BindThirdApp'): void {
    const { accountType, token } = reply;
    const userId = String(reply.userId);
    if (ModelLocator.isSignedIn && ModelLocator.userId !== userId) this.logout();
    const isRegister = reply.isRegister === 1;
    if (isRegister) General.analytics({ register_type: kind }, 'server_register');
    General.analytics({ accountType }, `login_${accountType}`);

    Object.assign(ModelLocator, { accountType, isRegister, userId, token });
    followSeries();
    veltro.storage.set(StorageKey.TOKEN, token);
    Monetary.Ins.coin = Number(reply.coin);
    Monetary.Ins.diamond = Number(reply.diamond);
    applyLoginReply(ModelLocator.user, reply);
    if (VM.get(TogVM.USER) !== ModelLocator.user) VM.add(ModelLocator.user, TogVM.USER);

    veltro.http.addHeader('X-Token', token);
    veltro.http.addHeader('userid', userId);
    General.getFCMToken();
  }
}
