import { guard } from '@/engine';
import { smc } from '@/framework/ecs/smc';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { BindResult } from '@/model/BindResult';
import { StorageKey } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { isInSeries } from '@/model/player/newcomerSeries';
import { UIID } from '@/model/UIID';
import { ApiCode } from '@/net/api/Api';
import type { SocialCredentials } from '@/net/api/account';
import type { Id } from '@/net/api/common';
import { Routing } from '@/net/api/Routing';
import { askQuietly, withCode } from '@/net/http/ask';
import { forgetAccount, whileSignedIn } from '@/net/proxies/forgetAccount';
import { SKIN_SLOTS } from '@/net/proxies/modelUpdates';
import { tellFailure } from '@/net/tellFailure';
import { tracker } from '@/platform/analytics/TDAnalyticsMgr';
import type { SignInResult } from '@/platform/bridge/protocol';
import type { SignInReceiver } from '@/platform/bridge/receivers';
import { FirebasePushHandler } from '@/platform/FirebasePushHandler';
import { NativeUtils } from '@/platform/NativeUtils';
import { VoiceManager } from '@/platform/VoiceManager';
import { whileHere } from '@/ui/match/whileHere';
import { PopupSystem } from '@/ui/queues/PopupSystem';
import { ResManager } from '@/ui/res/ResManager';
import { claimOwedRewards } from '@/ui/rewards/newcomerRewards';
import { openVital } from '@/ui/vital/openVital';
import { milestone } from '../milestone';
import { LoginRequests } from './LoginRequests';
import { enterSeries, goOn, stopWaitingForSocket, whenSocketWorks } from './newcomerMatches';

const { apis } = Routing;
const { General } = NativeUtils;

type Continuation = () => void;

const succeeded = ({ success }: SignInResult) => Boolean(Number(success));
const closeLoginScreen = () => veltro.gui.remove(UIID.Login);

function toLoginScreen(): void {
  ResManager.Ins.clear();
  void openVital(UIID.Login);
}

/** Signs the player in and out, and sends them on to the hall or to a newcomer's first match. */
export class LoginProxy extends LoginRequests implements SignInReceiver {
  /** The loading screen has preloaded the first screens. */
  gameLoaded = false;
  /** A token was stored at launch, so the loading screen logs in by itself. */
  loginByLoadedSetting = false;
  /** A login was over before the loading was, and the player has yet to be sent on. */
  awaitsRouting = false;
  /** What the host's last sign-in gave. */
  requestData: SocialCredentials = { channel: '' };

  // The host's sign-in results

  facebook(result: SignInResult): void {
    this.keepCredentials('facebook', result);
    veltro.message.dispatchEvent(GameEvent.LoginApp_Facebook, succeeded(result));
  }

  apple(result: SignInResult): void {
    this.keepCredentials('apple', result);
    veltro.message.dispatchEvent(GameEvent.LoginApp_Apple, succeeded(result));
  }

  googleLogin(result: SignInResult): void {
    this.keepCredentials('google', { token: result.idToken, code: '', id: '' });
    veltro.message.dispatchEvent(GameEvent.LoginApp_Google, succeeded(result));
  }

  // Signing in

  async login(type: string): Promise<boolean | BindResult> {
    if (type === 'autoLogin') return this.autoLogin();
    if (type === 'guestLogin') return this.guestLogin();
    if (type === 'loginByApp') return this.loginByAppPublic();
    if (type === 'bindThirdApp') return this.bindThirdAppPublic();
    throw 'login_fail_type';
  }

  loginByAppPublic(): Promise<boolean> {
    return this.loginByApp(this.requestData);
  }

  /** For "Play". Only the server's word ends a sign-in, so whoever is signed in goes on as the same player. */
  play(): Promise<boolean> {
    return veltro.storage.get(StorageKey.TOKEN) ? this.autoLogin() : this.guestLogin();
  }

  /** The whole way from the login screen into the game. After any failure that screen stays, and can be used again. */
  async enterBy(signIn: Promise<boolean>): Promise<void> {
    veltro.gui.waitOpen();
    if ((await signIn) && (await this.tryLogged())) {
      this.loggedCallback();
      claimOwedRewards();
      this.checkLoadedAndLogined(closeLoginScreen, closeLoginScreen, closeLoginScreen);
    } else veltro.gui.waitClose();
  }

  /** Connects the socket, and resolves when the data that every screen needs is in. */
  async logged(): Promise<void> {
    const http = Apps.httpProxy;
    milestone('WS_CONNECT_START');
    smc.account.connect();
    await Promise.all([
      http.activityQuery(true),
      http.signList(true),
      http.giftList(true),
      http.propsList(true),
      http.getDefaultInitConfig(),
      http.chatUsersDataInit(),
    ]);
  }

  /** `logged`, which in place of rejecting tells the player and answers false. */
  async tryLogged(): Promise<boolean> {
    try {
      await this.logged();
      return true;
    } catch (error) {
      console.warn('A preload failed:', error);
      tellFailure();
      return false;
    }
  }

  loggedCallback(): void {
    const { userId } = ModelLocator;
    Apps.paymentProxy.askAfterPurchases();
    General.analyticsSetUserId(userId);
    veltro.storage.set(StorageKey.LastUserId, userId);
    Apps.httpProxy.reqServerTime().catch(() => console.warn("The server's time is unknown"));
    Apps.paymentProxy.initShopProductInfo();
    veltro.gui.waitClose();
    FirebasePushHandler.getFCMMessage();
    tracker().login(userId);
    milestone('HTTP_LOGIN_SUCCESS', 'LOGIN_SUCCESS');
  }

  // Binding a social account

  bindThirdAppPublic(): Promise<BindResult> {
    return this.bindThirdApp(this.requestData);
  }

  /** Binds, or else switches to the social account's own player. */
  async bindFacebookWithNative(): Promise<BindResult> {
    const result = await this.bindThirdAppPublic();
    if (result === BindResult.Taken) return (await this.switchAccount()) ? result : BindResult.SwitchFailed;
    if (result !== BindResult.Bound) return result;
    await this.carryOn();
    veltro.gui.toast('login_account_linked', true);
    return result;
  }

  /** For a player whose account has just been bound. What cannot be read again now is only out of date. */
  async carryOn(): Promise<void> {
    // The socket login that follows is no reconnection, and must not be announced as one.
    ModelLocator.isWSLogined = false;
    await this.logged().catch(() => console.warn('Not everything was read again'));
  }

  /**
   * Leaves the current player for the one of the last social sign-in. False when that one cannot sign in, and the current
   * one plays on, or cannot be loaded, which ends at the login screen.
   */
  async switchAccount(): Promise<boolean> {
    if (!(await this.loginByAppPublic())) return false;
    if (await this.tryLogged()) return true;
    // The screens that are open belong to the player who has just left.
    toLoginScreen();
    return false;
  }

  // Signing out

  /** Leaves the headers, the balances and the screens as they are. */
  logout(): void {
    Apps.seatKeeper.abandonSearch();
    veltro.http.post(apis.Logout, ({ res }) => console.log(`Logout answered ${res?.code}`), {});
    this.signOut();
  }

  /** Also takes off the skins, and ends at the login screen. */
  fullLogout(): void {
    this.takeOffSkins();
    this.logout();
    toLoginScreen();
  }

  /** Ends signed out. After a failure it tells the player, and rejects. */
  async delAccount(): Promise<unknown> {
    const deletion = askQuietly(apis.DelAccount, {}).catch(async (message) => {
      // The account may be gone all the same, if only the answer was lost.
      await this.leaveIfExpired();
      throw message;
    });
    const reply = await whileSignedIn(deletion).catch((message) => {
      tellFailure(message);
      throw message;
    });
    // Or the socket would go on reconnecting for a player who is no more.
    this.signOut();
    this.takeOffSkins();
    return reply;
  }

  /** The server may have ended the sign-in unheard. Then nothing works any more, and only a new login helps. */
  async leaveIfExpired(words?: string): Promise<void> {
    if (!ModelLocator.isSignedIn) return;
    const code = await whileSignedIn(askQuietly(apis.capital, {}, withCode)).catch((refusal) => refusal);
    if (code !== ApiCode.InvalidToken) return;
    this.fullLogout();
    veltro.gui.waitClose();
    if (words !== undefined) tellFailure(words);
  }

  // After a login

  /** Sends a signed-in player on. The newcomer's way closes every screen itself, so it calls no continuation. */
  checkLoadedAndLogined(_onNewcomer?: Continuation, onHall?: Continuation, onNotReady?: Continuation): void {
    this.awaitsRouting = this.loginReqFinish && !this.gameLoaded;
    if (!this.loginReqFinish || !this.gameLoaded) {
      onNotReady?.();
      veltro.gui.waitClose();
      return;
    }
    const toHall = () => {
      stopWaitingForSocket();
      onHall?.();
      veltro.gui.open(UIID.Hall, null, { onLoadFailure: () => void openVital(UIID.Login) });
      veltro.gui.waitClose();
    };
    if (isInSeries()) guard(() => enterSeries(toHall));
    else toHall();
  }

  /** The next newcomer match, as soon as the socket works. */
  checkReqNewerMatching(): void {
    const isStillThere = whileHere();
    whenSocketWorks(() => isStillThere() && this.reqNewerMatching());
  }

  reqNewerMatching(): void {
    guard(() => goOn());
  }

  /** One ordinary match, without mode selection. */
  reqNoNewerMatching(entranceId: Id): void {
    guard(() => goOn(String(entranceId)));
  }

  private keepCredentials(channel: string, { token, code, id }: SignInResult): void {
    this.requestData = { accessToken: token, authorizationCode: code, unionid: id, channel };
  }

  private takeOffSkins(): void {
    ModelLocator.user.chessboardEquip = 0;
    for (const slot of SKIN_SLOTS) veltro.storage.set(slot, 0);
  }

  private signOut(): void {
    veltro.storage.set(StorageKey.TOKEN, '');
    ModelLocator.user.avatar = '';
    ModelLocator.user.facebookAvatar = '';
    forgetAccount();
    ModelLocator.forgetPlayer();
    veltro.gui.forgetPlayer();
    PopupSystem.Ins.abandonPopups();
    stopWaitingForSocket();
    // A match that was about to open would have taken over the channel from its room.
    VoiceManager.Ins.end();
    smc.account.change();
  }
}
