import { Camera, EditBox, Emitter, instantiate, Layers, Node, type Vec2 } from '@/engine';
import type { ParamsOf, ScreenArgs } from '@/model/screenParams';
import type { UIID } from '@/model/UIID';
import { affectLayout } from '../buttons/Affect';
import { LayerNotify } from '../notify/LayerNotify';
import { BaseReflection } from '../view/BaseReflection';
import { DelegateComponent, isInSight } from './DelegateComponent';
import { GUI } from './GUI';
import { Interlude } from './Interlude';
import { Layer } from './Layer';
import { LayerDialog } from './LayerDialog';
import { LayerPopUp } from './LayerPopUp';
import { LayerUI } from './LayerUI';
import {
  LayerType,
  type Place,
  type ScreenCallbacks,
  type ScreenConfig,
  type ScreenRequest,
  type ViewParams,
} from './types';
import { UIMap, type UIMapData } from './UIMap';
import '../view/Adapter';
import '../nodes/NodeDragExt';
import '../nodes/NodeExt';

export type ScreenTable = Partial<Record<UIID, ScreenConfig>>;
export type OpenArgs<Id extends UIID> = ScreenArgs<Id, [callbacks?: ScreenCallbacks<ParamsOf<Id>>]>;

/** Each follows the call of that name, whatever came of it. */
interface ManagerCalls {
  open: [id: UIID, wasOpen: boolean];
  remove: [id: UIID];
  clear: [];
  /** No call: a screen has gone, by whichever way, or another place has come over it. */
  left: [];
}

/** Whether a screen goes on at this place. One that opened between two places settles on the next. */
function settlesOn(place: ViewParams | undefined, request: ScreenRequest): boolean {
  if (request.config.place || request.config.apart) return true;
  request.standsOn ??= place;
  return request.standsOn === place;
}

/** A new level, say, that would come up just as a match begins. It waits for its turn again. */
const isUntimely = (screen: ViewParams) =>
  screen.config.apart === 'owed' && screen.callbacks.unasked && !isInSight(screen);

function addCamera(root: Node): Camera {
  const node = new Node('UICamera');
  root.addChild(node);
  return node.addComponent(Camera);
}

/** `veltro.gui`: opens and closes screens by id, each on the layer that the registry names. */
export class LayerManager {
  readonly game = new Layer(LayerType.Game);
  readonly ui = new LayerUI(LayerType.UI);
  readonly popup = new LayerPopUp(LayerType.PopUp);
  readonly dialog = new LayerDialog(LayerType.Dialog);
  readonly system = new LayerDialog(LayerType.System);
  readonly notify = new LayerNotify(LayerType.Notify);
  readonly guide = new Layer(LayerType.Guide);
  readonly calls = new Emitter<ManagerCalls>();
  /** The view of the whole screen. While its node is off, the layers live on, but are not drawn and take no touch. */
  readonly camera: Camera;
  configs: ScreenTable = {};
  uiMap?: UIMap;

  private readonly screenLayers = [this.ui, this.popup, this.dialog, this.system];
  private lastPlace?: ViewParams;

  constructor(readonly root: Node) {
    this.camera = root.getComponentInChildren(Camera) ?? addCamera(root);
    root.layer = Layers.UI;
    this.camera.visibility = Layers.DEFAULT | Layers.UI;
    this.camera.showOnScreen();
    for (const layer of [this.game, ...this.screenLayers, this.notify, this.guide]) root.addChild(layer);
    root.addComponent(Interlude);
  }

  get portrait(): boolean {
    return this.root.getComponent(GUI)?.portrait ?? false;
  }

  /** All that are open, bottom to top: also those that load or play their way out. */
  get screens(): ViewParams[] {
    return this.screenLayers.flatMap(({ screens }) => screens);
  }

  /** The ids of those that have loaded. */
  get shown(): UIID[] {
    return this.screens.filter(({ node }) => node).map(({ id }) => id);
  }

  /** Where the player is: the uppermost place, also while it loads. */
  get place(): ViewParams | undefined {
    return this.placeBut();
  }

  screenOf(id: UIID): ViewParams | undefined {
    if (!this.configs[id]) console.warn(`编号为【${id}】的界面配置不存在，配置信息不存在`);
    return this.screens.find((screen) => screen.id === id);
  }

  /** Whether a place of such a kind is open, also beneath another. */
  isAt(...places: Place[]): boolean {
    return this.screens.some(({ config }) => config.place && places.includes(config.place));
  }

  /** The game starts, or the next place is still loading. */
  get isUnderWay(): boolean {
    const { place } = this;
    if (!place) return false;
    return place.config.place === 'start' || !place.node?.getComponent(BaseReflection)?.created;
  }

  /** What the player looks at: the uppermost screen that is no banner, also while it loads. */
  get front(): ViewParams | undefined {
    return this.screens.findLast(({ config }) => config.apart !== 'banner' && !config.passive);
  }

  /** Whether the player looks at the screen that this node is part of, and waits for no other. */
  isInFront(node: Node): boolean {
    const { front } = this;
    const isCovered = front && !(front.node && node.isWithin(front.node));
    return !isCovered && !this.notify.waitOpened;
  }

  init(configs: ScreenTable): void {
    this.configs = configs;
  }

  setConfig(id: UIID, config: ScreenConfig): void {
    this.configs[id] = config;
  }

  setUIMap(data: UIMapData): void {
    this.uiMap ??= new UIMap();
    this.uiMap.init(this, data);
  }

  /** A screen opened without parameters gets an empty record. */
  open<Id extends UIID>(id: Id, ...[params, callbacks]: OpenArgs<Id>): void {
    this.request(id, params, callbacks);
  }

  /** Resolves with the screen's node, or with null when it is not going to be shown. */
  openAsync<Id extends UIID>(id: Id, ...[params]: ScreenArgs<Id>): Promise<Node | null> {
    return this.requestAsync(id, params);
  }

  /** `open` for an id that is only known at run time, such as one from a queue or a task link. */
  request(id: UIID, params?: unknown, callbacks: ScreenCallbacks = {}): void {
    const config = this.configs[id];
    const layer = config && this.layerOf(config);
    if (!layer) {
      console.warn(`打开编号为【${id}】的界面失败，配置信息不存在`);
      callbacks.onAbandoned?.();
      return;
    }
    const onLoadFailure = () => {
      if (!callbacks.unasked) this.tellOpenFailure();
      callbacks.onLoadFailure?.();
    };
    if (config.again === 'renews' && this.has(id)) this.remove(id);
    const wasOpen = this.has(id);
    const standsOn = this.placeBut(callbacks.insteadOf);
    layer.add({ id, config, params: params ?? {}, callbacks: { ...callbacks, onLoadFailure }, standsOn });
    if (config.place) this.followPlace();
    this.calls.emit('open', id, wasOpen);
  }

  replace<Id extends UIID>(oldId: UIID, newId: Id, ...[params]: ScreenArgs<Id>): void {
    this.request(newId, params, { insteadOf: oldId });
    this.remove(oldId);
  }

  async replaceAsync<Id extends UIID>(oldId: UIID, newId: Id, ...[params]: ScreenArgs<Id>): Promise<Node | null> {
    const node = await this.requestAsync(newId, params, oldId);
    this.remove(oldId);
    return node;
  }

  has(id: UIID): boolean {
    return this.screenOf(id) !== undefined;
  }

  /** Null while the screen loads. */
  get(id: UIID): Node | null {
    return this.screenOf(id)?.node ?? null;
  }

  /** True while a request for the screen stands in its layer's queue. */
  isWaiting(id: UIID): boolean {
    return this.screenLayers.some((layer) => layer.isWaiting(id));
  }

  /** Also calls off a screen that is still loading. */
  remove(id: UIID, isDestroy?: boolean): void {
    const config = this.configs[id];
    if (config) {
      this.layerOf(config)?.remove(config.prefab, isDestroy);
      this.calls.emit('remove', id);
    } else console.warn(`删除编号为【${id}】的界面失败，配置信息不存在`);
  }

  /** Takes a screen away that the player has not closed. */
  withdraw(id: UIID): void {
    const screen = this.screenOf(id);
    screen?.callbacks.onWithdrawn?.(isInSight(screen));
    this.remove(id);
  }

  /** Drops what waits behind other screens. */
  dropWaiting(due?: (request: ScreenRequest) => boolean): void {
    for (const layer of this.screenLayers) layer.dropWaiting(due);
  }

  /** What belongs to no place still goes with its player. */
  forgetPlayer(): void {
    this.dropWaiting();
    for (const { id, config } of this.screens) if (config.apart && config.apart !== 'lasting') this.remove(id);
  }

  /** What the player has opened goes with the place that it stands on, and when another comes over that. */
  followPlace(): void {
    const { place } = this;
    if (place === this.lastPlace) return;
    this.lastPlace = place;
    const isLeft = (request: ScreenRequest) => !settlesOn(place, request);
    this.waitClose();
    EditBox.drop();
    this.dropWaiting(isLeft);
    for (const screen of this.screens) if (isLeft(screen) || isUntimely(screen)) this.withdraw(screen.id);
    this.calls.emit('left');
  }

  removeByNode(node: Node, isDestroy?: boolean): void {
    const { id, config } = node.getComponent(DelegateComponent)?.vp ?? {};
    if (id === undefined || !config) {
      console.warn('当前删除的node不是通过界面管理器添加到舞台上');
      node.destroy();
    } else if (node.parent) {
      this.remove(id, isDestroy);
    } else if (isDestroy) {
      this.layerOf(config)?.removeCache(config.prefab);
    }
  }

  clear(isDestroy = false): void {
    for (const layer of this.screenLayers) layer.clear(isDestroy);
    this.calls.emit('clear');
  }

  /** Has every open view read its data again. */
  async reload(): Promise<void> {
    const views = this.screenLayers.flatMap((layer) => layer.getComponentsInChildren(BaseReflection));
    await Promise.allSettled(views.map(async (view) => view.reload()));
  }

  /** The text is shown literally, so it may come from a player or a server. */
  toast(text: string | undefined, isKey = false): void {
    this.notify.toast(text ?? '', isKey);
  }

  tellOpenFailure(): void {
    this.toast('screen_open_failed', true);
  }

  /** Blocks input at once and shows a spinner after `delay` seconds. It closes itself after `autoClose`, or 10. */
  waitOpen(delay = 0, clickToClose = false, autoClose = 0, closeToast = ''): void {
    this.notify.waitOpen(delay, clickToClose, autoClose, closeToast);
  }

  waitClose(): void {
    this.notify.waitClose();
  }

  opacityMaskOpen(): void {
    this.notify.opacityMaskOpen();
  }

  opacityMaskClose(): void {
    this.notify.opacityMaskClose();
  }

  /** Plays the touch effect at a world point. */
  affect(point: Vec2): void {
    const node = instantiate(affectLayout);
    node.position = this.guide.toLocal(point);
    this.guide.addChild(node);
  }

  private requestAsync(id: UIID, params: unknown, insteadOf?: UIID): Promise<Node | null> {
    return new Promise((resolve) =>
      this.request(id, params, { insteadOf, onAdded: resolve, onAbandoned: () => resolve(null) }),
    );
  }

  private placeBut(leaving?: UIID): ViewParams | undefined {
    return this.screens.findLast(({ id, config }) => config.place && id !== leaving);
  }

  private layerOf(config: ScreenConfig): LayerUI | undefined {
    return this.screenLayers.find(({ name }) => name === config.layer);
  }
}

declare module '@/framework/veltro' {
  interface Services {
    gui: LayerManager;
  }
}
