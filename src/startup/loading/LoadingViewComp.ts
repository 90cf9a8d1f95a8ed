import { clock, guard } from '@/engine';
import { smc } from '@/framework/ecs/smc';
import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { VM } from '@/framework/vm/VM';
import { Apps } from '@/model/Apps';
import { GameEvent } from '@/model/GameEvent';
import { UIID } from '@/model/UIID';
import type { UserRoomInfo } from '@/net/api/match';
import { tellFailure } from '@/net/tellFailure';
import { NativeUtils } from '@/platform/NativeUtils';
import { HALL_MUSIC } from '@/ui/hall/music';
import { returnIfPlaying } from '@/ui/match/reEntry';
import { ExtensionCtrl } from '@/ui/res/ExtensionCtrl';
import { claimOwedRewards } from '@/ui/rewards/newcomerRewards';
import { openVital } from '@/ui/vital/openVital';
import { resumeSeries } from '../login/newcomerMatches';
import { milestone } from '../milestone';
import { HEAD_START_MS } from './headStart';
import { LOADING_TAG, type LoadingData, RelatedLoading } from './Loading.layout';
import {
  checkDeviceAndToken,
  fetchAhead,
  fetchCode,
  loadCommonResources,
  loadFirstScreens,
  loadMatchDialogs,
  loadTables,
  loadTroubleScreens,
} from './loadingSteps';
import { contactCustomerService, repairUpdate } from './support';

/** Asked first and heeded last, so that no login waits for this round trip. No answer counts as no update. */
const askForUpdate = () => Apps.httpProxy.getUpdateInfo().catch(() => undefined);
type UpdateAnswer = ReturnType<typeof askForUpdate>;

const afterFirstScreen = (load: () => Promise<void>) => clock.setTimeout(() => guard(load), HEAD_START_MS);

/**
 * Loads what every later screen needs and hands over to the login. It closes when two gates are open, in whichever
 * order: the first screens are `completed`, and `skipUpdate` says that no store update stands in the way.
 */
export class LoadingViewComp extends RelatedLoading {
  /** The bar and the labels are bound to this. An updater writes it too, before `enter`. */
  readonly data: LoadingData = { finished: 0, total: 0, progress: '0', prompt: '' };
  skipUpdate = false;
  completed = false;
  /** The highest share so far: the total can grow, and the percentage must not fall. */
  private progress = 0;
  private loadTime = 0;
  private entered = false;
  /** The login by the stored token. It begins while the first screens load. */
  private signingIn: Promise<UserRoomInfo | null> | undefined;
  /** Whether `loadComplete` has run. Only then are all the skins fetched too. */
  private handedOver = false;

  override onLoad(): void {
    super.onLoad();
    VM.add(this.data, LOADING_TAG);
  }

  override destroying(): void {
    VM.remove(LOADING_TAG);
    // Here, since a newcomer's first match takes this screen away without `loadComplete`.
    if (!this.completed) return;
    guard(loadTroubleScreens);
    afterFirstScreen(loadMatchDialogs);
    afterFirstScreen(async () => {
      await fetchCode();
      if (this.handedOver) await ExtensionCtrl.preload();
    });
  }

  /** The updater on this node calls this when the scripts are the ones to play with. Only the first call counts. */
  enter(): void {
    if (this.entered) return;
    this.entered = true;
    smc.account.createNet();
    this.wireEvents(true, { [GameEvent.SkipUpdate]: this.onSkipUpdate });
    this.wireTaps(true, { customerBtn: contactCustomerService, fixBtn: repairUpdate });
    guard(() => this.load());
    veltro.audio.stopMusic();
    veltro.audio.playMusicLoop(HALL_MUSIC);
  }

  private async load(): Promise<void> {
    milestone('LOAD_COMMON_RESOURCE_START', 'LOAD_RESOURCE');
    const [common, skins] = [loadCommonResources(), ExtensionCtrl.initialize()];
    const update = askForUpdate();
    fetchAhead();
    await common;
    checkDeviceAndToken();
    await this.loadRes(skins, update);
    this.onCompleteCallback();
  }

  private async loadRes(skins: Promise<void>, update: UpdateAnswer): Promise<void> {
    this.data.progress = '0';
    this.loadTime = clock.now();
    milestone('LOAD_GAME_JSON_CONFIG');
    this.say('loading_load_json');
    await loadTables();
    milestone('LOAD_GAME_EXTENSION_RESOURCE');
    await skins;
    milestone('LOAD_GAME_RESOURCE');
    guard(() => loadUpdateInfo(update));
    this.say('loading_load_game');
    await loadFirstScreens((finished, total) => this.onProgress(finished, total));
  }

  private onProgress(finished: number, total: number): void {
    Object.assign(this.data, { finished, total });
    if (total === 0 || finished / total <= this.progress) return;
    this.progress = finished / total;
    this.data.progress = (this.progress * 100).toFixed(2);
  }

  private onCompleteCallback(): void {
    this.completed = true;
    milestone('LOAD_ALL_GAME_RESOURCE_COMPLETE', 'LOAD_RESOURCE_COMPLETE');
    this.say('loading_load_player');
    NativeUtils.General.analytics({ time: ((clock.now() - this.loadTime) / 1000).toFixed(1) }, 'load_time');
    Apps.loginProxy.gameLoaded = true;
    this.loadedAndLogin();
  }

  private onSkipUpdate(): void {
    this.skipUpdate = true;
    if (Apps.loginProxy.loginByLoadedSetting) this.signingIn ??= signInByToken();
    if (this.completed) this.loadedAndLogin();
  }

  private loadedAndLogin(): void {
    const login = Apps.loginProxy;
    const close = () => this.loadComplete();
    if (login.loginByLoadedSetting && this.skipUpdate) guard(() => this.autoLogin().finally(close));
    else if (login.awaitsRouting) login.checkLoadedAndLogined(close, close, close);
    else close();
  }

  private async autoLogin(): Promise<void> {
    const seat = await this.signingIn;
    if (seat) {
      if (resumesMatch(seat) || (await resumeSeries(seat)) || (await veltro.gui.openAsync(UIID.Hall))) {
        claimOwedRewards();
        return Apps.loginProxy.loggedCallback();
      }
      tellFailure();
    }
    await openVital(UIID.Login);
  }

  private loadComplete(): void {
    if (!this.skipUpdate) return;
    this.handedOver = true;
    if (veltro.gui.has(UIID.Loading)) veltro.gui.remove(UIID.Loading);
  }

  private say(key: string): void {
    this.data.prompt = LanguageData.getLangByID(key);
  }
}

/** Gives the player's seat, which is empty if they have none. After a failure, which the player is told, null. */
async function signInByToken(): Promise<UserRoomInfo | null> {
  const login = Apps.loginProxy;
  if (!(await login.autoLogin())) return null;
  const seat = Apps.seatKeeper.askWhereSeated(false);
  return (await login.tryLogged()) ? ((await seat) ?? {}) : null;
}

/** Through the hall, a reload would cost the player some of their turn. A tournament is resumed from there. */
const resumesMatch = (seat: UserRoomInfo): boolean => !seat.tournamentRoom && returnIfPlaying(seat);

async function loadUpdateInfo(answer: UpdateAnswer): Promise<void> {
  const info = await answer;
  if (info?.forceUpdate) return void openVital(UIID.UpdateDialog, info);
  const asked = info?.needUpdate && (await veltro.gui.openAsync(UIID.UpdateDialog, info));
  if (!asked) veltro.message.dispatchEvent(GameEvent.SkipUpdate);
}
