import { Component, director, guard, JsonAsset, Node, screen } from '@/engine';
import { GameConfig } from '@/framework/config/GameConfig';
import { type AppStateEvent, EventMessage } from '@/framework/events/EventMessage';
import { OS } from '@/framework/utils/OS';
import { veltro, version } from '@/framework/veltro';
import { NativeUtils } from '@/platform/NativeUtils';
import { ModuleManager } from '@/ui/ModuleManager';
import { showLaunchFailure } from '@/ui/vital/launchFailure';
import { discardUnfitUpdates, restartWithoutUpdate } from '../update/installedUpdate';
import { startShell } from './shell';

const DEFAULT_CHANNEL = 'default';

const announce = (event: AppStateEvent) => () => veltro.message.dispatchEvent(event);

async function readConfig(channel: string): Promise<GameConfig | null> {
  const path = channel === DEFAULT_CHANNEL ? 'config/config' : `config/config_${channel}`;
  veltro.log.logConfig(path, `渠道 ${channel}: `);
  try {
    return new GameConfig((await veltro.res.loadAsync(path, JsonAsset))?.json);
  } catch (error) {
    console.error(`"${path}":`, error);
    return null;
  }
}

/**
 * Starts the process: asks the host for its channel, loads that channel's configuration, builds the services and hands
 * over to its subclass. From then on it runs the systems and passes on the app's state changes.
 */
export class Root extends Component {
  /** The root that started the process. Any other leaves it alone. */
  private static first: Root | undefined;

  /** The layer of full-screen game scenes. Unless a node is given, it becomes a child of this one. */
  game = new Node('game');
  /** The root of the screen layers; likewise. */
  gui = new Node('gui');

  override onLoad(): void {
    if (Root.first?.isValid) return;
    Root.first = this;
    console.log(`Veltro Framework v${version}`);
    // Neither `start` nor `update` may run before the configuration is in.
    this.enabled = false;
    for (const layer of [this.game, this.gui]) layer.parent ??= this.node;

    const { General } = NativeUtils;
    General.getChannelInfoCallback = (channel) => {
      General.getChannelInfoCallback = undefined;
      guard(() => this.loadConfig(channel));
    };
    General.register();
    General.ping();
    General.getChannelInfo();
  }

  override update(dt: number): void {
    veltro.ecs.execute(dt);
  }

  override onDestroy(): void {
    director.offOwner(this);
    screen.offOwner(this);
  }

  /** Hook: gives the screen manager its registry. */
  protected initGui(): void {}

  /** Hook: adds systems, which run before the registered ones. */
  protected initEcsSystem(): void {}

  /** Hook: the services are ready, and the game's own start begins. */
  protected run(): void {}

  protected onHide(): void {
    veltro.timer.save();
    veltro.audio.pauseAll();
    director.pause();
    veltro.message.dispatchEvent(EventMessage.GAME_HIDE);
  }

  protected onShow(): void {
    // A countdown that ran out calls its owner, whose failure must not leave the game paused.
    guard(() => veltro.timer.load());
    veltro.audio.resumeAll();
    director.resume();
    veltro.message.dispatchEvent(EventMessage.GAME_SHOW);
  }

  private async loadConfig(channel: string): Promise<void> {
    await discardUnfitUpdates();
    const config = await readConfig(channel);
    if (!config) {
      if (await restartWithoutUpdate()) return;
      showLaunchFailure(this.node, () => guard(() => this.loadConfig(channel)));
      return;
    }
    this.enabled = true;
    this.init(config);
    this.run();
    veltro.log.logConfig(config.toJSON(), '配置加载完成');
  }

  private init(config: GameConfig): void {
    startShell(config, this.game, this.gui);
    this.initGui();
    this.initEcsSystem();
    veltro.ecs.init();
    this.passOnAppState();
    ModuleManager.effectManager.init(veltro.gui.camera);
  }

  private passOnAppState(): void {
    director.on('show', this.onShow, this);
    director.on('hide', this.onHide, this);
    screen.on('orientation-change', announce(EventMessage.GAME_ORIENTATION), this);
    if (OS.os.mobile) return;
    screen.on('resize', announce(EventMessage.GAME_RESIZE), this);
    screen.on('fullscreen-change', announce(EventMessage.GAME_FULL_SCREEN), this);
  }
}
