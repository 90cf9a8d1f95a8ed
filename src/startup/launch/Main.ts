import type { Node } from '@/engine';
import { ecs } from '@/framework/ecs/ecs';
import { EcsPositionSystem } from '@/framework/ecs/MoveTo';
import { smc } from '@/framework/ecs/smc';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ChannelKey } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { netConfig } from '@/net/netConfig';
import { netPorts } from '@/net/netPorts';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { FirebaseEventNames } from '@/platform/analytics/FirebaseEventNames';
import { BizEntry } from '@/platform/BizEntry';
import { readUpdatesFirst } from '@/platform/deviceFiles';
import { FirebasePushHandler } from '@/platform/FirebasePushHandler';
import { NativeUtils } from '@/platform/NativeUtils';
import { VoiceManager } from '@/platform/VoiceManager';
import { isMusicOn } from '@/ui/hall/music';
import { BackManager } from '@/ui/queues/BackManager';
import { Initialize } from './Initialize';
import { Root } from './Root';
import { addRootNode, registerScreens } from './shell';
import { unbindViewModels, wireFeatures } from './wiring';

const { General } = NativeUtils;

const ANDROID_CHANNELS: readonly string[] = [ChannelKey.Wap, ChannelKey.Pellicor, ChannelKey.Google];

const isSwitchedOn = (key: string) => veltro.storage.getNumber(key, 1) !== 0;

/** The root of the launch scene: starts the game on the services that `Root` has built. */
export class Main extends Root {
  override start(): void {
    wireFeatures();
    BackManager.inst.init();
    // The host's voice engine goes on through a restart in the middle of a match.
    VoiceManager.Ins.end();
    if (ANDROID_CHANNELS.includes(ModelLocator.appChannel)) General.googleApp();
    veltro.audio.switchMusic = isMusicOn();
    veltro.audio.switchEffect = isSwitchedOn('Ludo_Sound');
    ModelLocator.isVibrator = isSwitchedOn('Ludo_Vibrate');
    veltro.message.on(GameEvent.LoginSuccessWs, this.onSocketLogin, this);
    General.getNotificationsEnabled();
  }

  override onDestroy(): void {
    super.onDestroy();
    unbindViewModels();
    veltro.message.off(GameEvent.LoginSuccessWs, this.onSocketLogin, this);
    FirebaseAnalysis.analytics(FirebaseEventNames.APP_EXIT);
  }

  protected override initGui(): void {
    registerScreens();
  }

  protected override initEcsSystem(): void {
    veltro.ecs.add(new EcsPositionSystem());
  }

  protected override run(): void {
    applyDeployment();
    smc.initialize = ecs.getEntity(Initialize);
  }

  protected override onHide(): void {
    super.onHide();
    FirebaseAnalysis.analytics(FirebaseEventNames.APP_BACKGROUND);
    if (Apps.facade.hasMediator('LudoViewMediator'))
      FirebaseAnalysis.analytics(FirebaseEventNames.newPlayer_app_background);
  }

  protected override onShow(): void {
    super.onShow();
    FirebaseAnalysis.analytics(FirebaseEventNames.APP_FOREGROUND);
    if (!ModelLocator.isSignedIn) return;
    // The date may have been set, and what was asked in the background has failed.
    void netPorts.account?.catchUp.run();
    // The player may be back from paying on a web page.
    Apps.facade.sendNotification(Notices.Room.APP_ROOM_BUY_VIP_CALLBACK);
    FirebasePushHandler.getFCMMessage();
  }

  private onSocketLogin(): void {
    ModelLocator.wsLoginSuc = true;
  }
}

/** Starts the platform's services, and hands the channel's values to those who go by them. */
export function applyDeployment(): void {
  const { environment, version, channel } = veltro.config.game;
  BizEntry.init();
  netConfig.environment = environment;
  General.Environment = environment;
  ModelLocator.appVersion = version;
  ModelLocator.appChannel = channel;
}

/** Builds the launch scene, and so starts the game. */
export function loadMainScene(): Node {
  readUpdatesFirst();
  const root = addRootNode();
  root.addComponent(Main);
  return root;
}
