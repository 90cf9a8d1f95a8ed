/*
 * Gives a view short ways to listen, load and play sounds, and keeps a record of what it took.
 * Loads and effects note their path before passing the request on to the shared services, and bus
 * listeners go through a dispatcher of the view's own. When the view is destroyed, onDestroy works
 * through these records and gives everything back. Handlers for buttons and events are found by
 * name on the view itself, so the names of nodes and events are part of a subclass's contract.
 */
import { type Asset, type AssetClass, Button, Component, input, type KeyPress, type Node, type Touch } from '@/engine';
import { EventDispatcher } from '../events/EventDispatcher';
import { type BusListener, EventMessage, type EventName, type EventPayloads } from '../events/EventMessage';
import type { Completion } from '../res/loadArgs';
import { ViewUtil } from '../res/ViewUtil';
import { veltro } from '../veltro';

type Method = (...args: unknown[]) => void;

/** A base for views that gives back, when it is destroyed, every listener, asset and sound that it took. */
export class GameComponent extends Component {
  readonly event = new EventDispatcher();
  /**
   * Empty until nodeTreeInfoLite has run, so getNode finds nothing before that. It is a snapshot:
   * nodes added later need another call.
   */
  private nodes = new Map<string, Node>();
  /**
   * A set, so a path that was loaded several times is released once.
   */
  private readonly resPaths = new Set<string>();
  private readonly resPathsDir = new Set<string>();
  private readonly resPathsAudioEffect = new Set<string>();

  on<E extends EventName>(event: E, listener: BusListener<NoInfer<E>>, target?: unknown): void {
    this.event.on(event, listener, target);
  }

  off(event: EventName): void {
    this.event.off(event);
  }

  dispatchEvent<E extends EventName>(event: E, ...payload: EventPayloads[E]): void {
    this.event.dispatchEvent(event, ...payload);
  }

  /** Notes the names in the node's tree, for `getNode`. */
  nodeTreeInfoLite(): void {
    this.nodes = ViewUtil.nodeTreeInfoLite(this.node);
  }

  getNode(name: string): Node | undefined {
    return this.nodes.get(name);
  }

  getRes<T extends Asset>(path: string, kind?: AssetClass<T>): T | null {
    return veltro.res.get(path, kind);
  }

  load<T extends Asset>(path: string, kind: AssetClass<T>, done?: Completion<T>): void {
    // Noted before the load starts, so a load that fails or is still running when the view goes is
    // covered too.
    this.resPaths.add(path);
    veltro.res.load(path, kind, done);
  }

  loadAsync<T extends Asset>(path: string, kind?: AssetClass<T>): Promise<T | null> {
    this.resPaths.add(path);
    return veltro.res.loadAsync(path, kind);
  }

  loadDir<T extends Asset>(folder: string, kind: AssetClass<T>, done?: Completion<T[]>): void {
    this.resPathsDir.add(folder);
    veltro.res.loadDir(folder, kind, done);
  }

  release(): void {
    for (const path of this.resPaths) veltro.res.release(path);
    // Emptied so that the call from onDestroy does not release the same paths again after a
    // release by hand.
    this.resPaths.clear();
  }

  releaseDir(): void {
    for (const folder of this.resPathsDir) veltro.res.releaseDir(folder);
    this.resPathsDir.clear();
  }

  releaseAudioEffect(): void {
    for (const path of this.resPathsAudioEffect) veltro.audio.releaseEffect(path);
    this.resPathsAudioEffect.clear();
  }

  playMusic(path: string): void {
    veltro.audio.playMusic(path);
  }

  /** In place of whatever is playing. */
  playMusicLoop(path: string): void {
    // The manager ignores a request while a track sounds, so without this stop the new track would
    // never start. The plain playMusic above has no such stop and gives way to the current track.
    veltro.audio.stopMusic();
    veltro.audio.playMusicLoop(path);
  }

  playEffect(path: string): void {
    // Noted even if the effect switch is off and nothing plays.
    this.resPathsAudioEffect.add(path);
    veltro.audio.playEffect(path);
  }

  /** From now on, a tap on a node below calls the method that is named like that node. */
  setButton(): void {
    const tapped = (node: Node, event: unknown) => {
      // Looked up at each tap, so a method assigned after setButton still counts. A missing one is
      // reported, except on the view's own node or on a node with ButtonTouchLong.
      const method = this.methodNamed(node.name);
      if (method) method.call(this, event);
      else if (node !== this.node && !node.getComponent('ButtonTouchLong')) {
        console.error(`名为【${node.name}】的按钮事件方法不存在`);
      }
    };
    // A button's touch also travels up to here, and its click has answered it already.
    this.node.on('touch-end', (touch: Touch) => touch.target.getComponent(Button) ?? tapped(touch.target, touch), this);
    // Covers only the buttons that exist now. The touch listener above skips nodes with a Button,
    // so one added later is heard by neither.
    for (const { node } of this.node.getComponentsInChildren(Button)) {
      node.on('click', (button) => this.isValid && tapped(node, button), this);
    }
  }

  /** Makes the method that is named like an event its listener. */
  setEvent(...events: EventName[]): void {
    this.setEventList(events);
  }

  setEventList(events: readonly EventName[]): void {
    for (const event of events) {
      // Unlike in setButton, the method is taken once, at registration; replacing it later does
      // not change the listener.
      const method = this.methodNamed(event);
      if (method) this.on(event, method, this);
      else console.error(`名为【${event}】的全局事方法不存在`);
    }
  }

  setKeyboard(listening: boolean): void {
    const change = listening ? 'on' : 'off';
    // Both on and off get the handler that the view holds at that moment, so a handler must not be
    // replaced while it is listening.
    input[change]('key-down', this.onKeyDown, this);
    input[change]('key-up', this.onKeyUp, this);
    input[change]('key-pressing', this.onKeyPressing, this);
  }

  setGameShow(): void {
    this.on(EventMessage.GAME_SHOW, this.onGameShow, this);
  }

  setGameHide(): void {
    this.on(EventMessage.GAME_HIDE, this.onGameHide, this);
  }

  setGameResize(): void {
    this.on(EventMessage.GAME_RESIZE, this.onGameResize, this);
  }

  setGameFullScreen(): void {
    this.on(EventMessage.GAME_FULL_SCREEN, this.onGameFullScreen, this);
  }

  setGameOrientation(): void {
    this.on(EventMessage.GAME_ORIENTATION, this.onGameOrientation, this);
  }

  /**
   * A subclass that overrides this must call it through super, or its listeners and assets outlive
   * the view. The keyboard is switched off even if it was never switched on.
   */
  override onDestroy(): void {
    this.event.destroy();
    this.setKeyboard(false);
    this.nodes.clear();
    this.releaseAudioEffect();
    this.release();
    this.releaseDir();
  }

  /**
   * These do nothing until a subclass overrides them. The override must be in place before the
   * matching set method runs, which hands over the function itself.
   */
  protected onKeyDown(_press: KeyPress): void {}
  protected onKeyUp(_press: KeyPress): void {}
  protected onKeyPressing(_press: KeyPress): void {}
  protected onGameShow(): void {}
  protected onGameHide(): void {}
  protected onGameResize(): void {}
  protected onGameFullScreen(): void {}
  protected onGameOrientation(): void {}

  private methodNamed(name: string): Method | undefined {
    // Inherited members are found too: a button node named release would call release above. A
    // member that is not a function counts as missing.
    const member: unknown = Reflect.get(this, name);
    return typeof member === 'function' ? (member as Method) : undefined;
  }
}
