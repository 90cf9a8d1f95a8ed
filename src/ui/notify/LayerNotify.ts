import { BlockInput, IsSeenThrough, instantiate, type Node } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { Layer } from '../layers/Layer';
import type { LayerType } from '../layers/types';
import { LoadingIndicator } from './LoadingIndicator';
import { Notify } from './Notify';
import { notifyLayout, opacityMaskLayout, openingLayout, toastLayout, waitLayout } from './notify.layout';
import { SlowOpenings } from './SlowOpenings';

const MAX_TOASTS = 3;
const TOAST_GAP = 12;

/** What belongs to no screen: toasts, the wait indicator, and the veil over a purchase in progress. */
export class LayerNotify extends Layer {
  readonly black = this.addComponent(BlockInput, { enabled: false });

  private readonly wait = instantiate(waitLayout);
  private readonly opening = instantiate(openingLayout);
  private readonly slowOpenings = this.addComponent(SlowOpenings, {
    onWait: (isWaiting) => this.showOpening(isWaiting),
  });
  private readonly opacityMask = instantiate(opacityMaskLayout);
  private readonly notify = this.toastContainer();

  constructor(type: LayerType) {
    super(type);
    this.addComponent(IsSeenThrough);
  }

  /** True while the wait indicator or the opacity mask is shown. */
  get waitOpened(): boolean {
    return this.black.enabled;
  }

  /** The texts of the toasts that stand, oldest first. */
  get toasts(): string[] {
    return this.standing.map(({ lab_content }) => lab_content.string);
  }

  private get standing(): Notify[] {
    return this.notify.getComponentsInChildren(Notify);
  }

  toast(text: string, isKey = false): void {
    const item = instantiate(toastLayout);
    try {
      item.getComponentInChildren(Notify)?.toast(isKey ? LanguageData.getLangByID(text) : text);
    } catch (error) {
      // Toasts are how failures are told, so one must not become a second failure for its caller.
      console.error('提示资源未加载，无法显示', error);
      item.destroy();
      return;
    }
    this.addChild(this.notify);
    this.notify.addChild(item);
    if (this.notify.children.length > MAX_TOASTS) this.notify.children[0]?.destroy();
    this.restack();
  }

  /** Lets a toast that stands, or is about to go, stand its whole time once more. False if none has this text. */
  renewToast(text: string): boolean {
    const standing = this.standing.find(({ lab_content }) => lab_content.string === text);
    standing?.stay();
    return standing !== undefined;
  }

  /** Does nothing while the indicator is shown: the first opening's countdown goes on. */
  waitOpen(delay = 0, clickToClose = false, autoClose = 0, closeToast = ''): void {
    if (this.wait.parent) return;
    const onClose = (timedOut: boolean) => {
      this.waitClose();
      if (timedOut && closeToast) this.toast(closeToast);
    };
    this.wait.getComponent(LoadingIndicator)?.begin({ delay, clickToClose, autoClose, onClose });
    this.showBlocker(this.wait, true);
  }

  waitClose(): void {
    this.showBlocker(this.wait, false);
  }

  /** Shows a spinner once what the player has asked for has been loading for a while, and `keepsWaiting` them. */
  watchOpening(isLoading: () => boolean, keepsWaiting?: () => boolean): void {
    this.slowOpenings.watch(isLoading, keepsWaiting);
  }

  opacityMaskOpen(): void {
    this.showBlocker(this.opacityMask, true);
  }

  opacityMaskClose(): void {
    this.showBlocker(this.opacityMask, false);
  }

  private showOpening(isWaiting: boolean): void {
    const isShown = this.opening.parent !== null;
    if (isShown === (isWaiting && !this.waitOpened)) return;
    if (isShown) this.opening.removeFromParent();
    else this.insertChild(this.opening, 0);
  }

  private showBlocker(node: Node, shown: boolean): void {
    if (shown) this.insertChild(node, 0);
    else node.removeFromParent();
    this.black.enabled = this.wait.parent !== null || this.opacityMask.parent !== null;
  }

  private toastContainer(): Node {
    const container = instantiate(notifyLayout);
    container.destroyAllChildren();
    container.on('child-removed', this.restack, this);
    return container;
  }

  /** The newest toast stands on the container's place, and the older ones above it. */
  private restack(): void {
    let bottom = 0;
    for (const item of this.notify.children.toReversed()) {
      const height = item.h * item.scale;
      item.y = bottom + height / 2;
      bottom += height + TOAST_GAP;
    }
    if (this.notify.children.length === 0) this.notify.removeFromParent();
  }
}
