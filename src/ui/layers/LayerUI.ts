import { guard, instantiate, isValid, type Node, Prefab } from '@/engine';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { Arrival, isMutelyFilling } from './Arrival';
import { DelegateComponent, isInSight } from './DelegateComponent';
import { Layer } from './Layer';
import type { ScreenRequest, ViewParams } from './types';

/** A layer of screens, each open at most once and known by its prefab's path. */
export class LayerUI extends Layer {
  /** The screens that are open or loading, in opening order. */
  protected readonly ui_nodes = new Map<string, ViewParams>();
  /** Nodes that were removed without being destroyed. */
  private readonly ui_cache = new Map<string, Node>();
  /** Requests whose turn has not come, oldest first. Only layers of pop-ups have any. */
  protected readonly waiting: ScreenRequest[] = [];

  /** The screens that are open or loading, in opening order. */
  get screens(): ViewParams[] {
    return [...this.ui_nodes.values()];
  }

  add(request: ScreenRequest): void {
    const { prefab } = request.config;
    if (this.has(prefab)) {
      console.warn(`路径为【${prefab}】的预制重复加载`);
      request.callbacks.onAbandoned?.();
      return;
    }
    const vp: ViewParams = { ...request, valid: true, node: null, secondsSeen: 0 };
    this.ui_nodes.set(prefab, vp);
    this.load(vp);
  }

  remove(prefab: string, isDestroy?: boolean): void {
    const vp = this.ui_nodes.get(prefab);
    const destroy = isDestroy ?? (vp && (vp.config.destroy ?? true));
    if (vp?.node) vp.node.getComponent(DelegateComponent)?.remove(destroy ?? true);
    else if (vp) this.abandon(vp);
    if (destroy) this.removeCache(prefab);
  }

  removeCache(prefab: string): void {
    this.ui_cache.get(prefab)?.destroy();
    this.ui_cache.delete(prefab);
  }

  get(prefab: string): Node | null {
    return this.ui_nodes.get(prefab)?.node ?? null;
  }

  has(prefab: string): boolean {
    return this.ui_nodes.has(prefab);
  }

  isWaiting(id: UIID): boolean {
    return this.waiting.some((request) => request.id === id);
  }

  dropWaiting(due: (request: ScreenRequest) => boolean = () => true): void {
    for (const request of this.waiting.filter(due)) {
      this.waiting.splice(this.waiting.indexOf(request), 1);
      guard(() => request.callbacks.onAbandoned?.());
    }
  }

  clear(isDestroy: boolean): void {
    for (const [prefab, vp] of [...this.ui_nodes]) {
      this.remove(prefab, isDestroy);
      // A screen that is still playing its way out no longer counts as open.
      this.onHide(vp);
    }
    if (isDestroy) for (const prefab of [...this.ui_cache.keys()]) this.removeCache(prefab);
  }

  protected showUi(vp: ViewParams, node: Node): void {
    vp.node = node;
    const delegate = node.getOrAddComponent(DelegateComponent);
    delegate.onHide = (hidden, destroy) => this.retire(hidden, node, destroy);
    delegate.add(vp);
    if (!vp.valid) return;
    // Screens stack in the order they were asked for, however long each took to load.
    const { screens } = this;
    const above = screens.slice(screens.indexOf(vp) + 1).find((later) => later.node?.parent === this);
    this.insertChild(node, above?.node?.siblingIndex ?? -1);
    // What the loading screen leads to has its art already.
    if (!veltro.gui.has(UIID.Loading)) node.addComponent(Arrival, { onArrived: () => this.onChange() });
    this.onChange();
  }

  /** Other screens can be seen than before. */
  protected onChange(): void {}

  protected onHide(vp: ViewParams): void {
    if (!this.isCurrent(vp)) return;
    this.ui_nodes.delete(vp.config.prefab);
    this.onChange();
    if (vp.config.place) veltro.gui.followPlace();
    veltro.gui.calls.emit('left');
  }

  private load(vp: ViewParams): void {
    const { prefab, bundle = veltro.res.defaultBundleName } = vp.config;
    const kept = this.ui_cache.get(prefab);
    this.ui_cache.delete(prefab);
    if (isValid(kept)) {
      this.showUi(vp, kept);
      return;
    }
    // The loading screen shows its own progress, and the page's splash covers what comes before it.
    if (!vp.callbacks.unasked && !veltro.gui.has(UIID.Loading))
      veltro.gui.notify.watchOpening(() => this.isCurrent(vp) && (!isInSight(vp) || isMutelyFilling(vp.node)));
    veltro.res.load(bundle, prefab, Prefab, (_error, loaded) => {
      if (!this.isCurrent(vp)) return;
      if (loaded) guard(() => this.showUi(vp, instantiate(loaded)));
      if (vp.node) return;
      console.warn(`路径为【${prefab}】的预制加载失败`);
      this.abandon(vp, vp.callbacks.onLoadFailure);
    });
  }

  private abandon(vp: ViewParams, onLoadFailure?: () => void): void {
    vp.valid = false;
    this.onHide(vp);
    guard(() => onLoadFailure?.());
    guard(() => vp.callbacks.onAbandoned?.());
  }

  private retire(vp: ViewParams, node: Node, destroy: boolean): void {
    const { prefab, bundle = veltro.res.defaultBundleName } = vp.config;
    this.onHide(vp);
    if (!destroy) this.ui_cache.set(prefab, node);
    // Prefabs of other bundles stay loaded, so that their screens reopen at once.
    else if (bundle === veltro.res.defaultBundleName) veltro.res.release(prefab);
  }

  private isCurrent(vp: ViewParams): boolean {
    return this.ui_nodes.get(vp.config.prefab) === vp;
  }
}
