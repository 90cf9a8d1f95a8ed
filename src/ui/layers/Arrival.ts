import { Component, director, isArtPending, Layers, type Node } from '@/engine';
import { veltro } from '@/framework/veltro';
import { IdleMotion } from '../kit/IdleMotion';
import { BaseReflection } from '../view/BaseReflection';
import { isInSight } from './DelegateComponent';

/** From then on, an incomplete screen is better than none. */
const PATIENCE_SECONDS = 3;
/** The same for what the server has yet to say. */
const PATIENCE_WITH_ANSWERS = 1;
/** What has come in one frame is built in the next, and may ask for more. */
const QUIET_FRAMES = 2;

/** Whether the server's first answers to a view are missing. */
const isFilling = (view: Node) => view.getComponent(BaseReflection)?.isFilling === true;

/** The same, where no spinner of the view's own tells so. */
export function isMutelyFilling(view: Node | null | undefined): boolean {
  if (!view || !isFilling(view)) return false;
  return !view
    .getComponentsInChildren(IdleMotion)
    .some(({ motion, node }) => motion === 'spin' && node.activeInHierarchy);
}

/** Keeps a new screen, or a page of one, in the wings while it fills, as long as there is another to look at. */
export class Arrival extends Component {
  onArrived?: () => void;
  private waited = 0;
  private quietFrames = 0;

  override onLoad(): void {
    this.node.layer = Layers.WINGS;
  }

  override lateUpdate(dt: number): void {
    this.waited += dt;
    const isIncomplete = isArtPending() || (this.waited < PATIENCE_WITH_ANSWERS && isFilling(this.node));
    this.quietFrames = isIncomplete ? 0 : this.quietFrames + 1;
    const isReady = this.quietFrames >= QUIET_FRAMES || this.waited >= PATIENCE_SECONDS;
    // A page comes in with its screen.
    const isAnythingSeen = veltro.gui.screens.some(isInSight) || director.keepsPicture;
    const isAwaited = isAnythingSeen && !this.node.parent?.isInWings;
    if (!isReady && isAwaited) return;
    this.node.layer = Layers.Inherited;
    this.node.removeComponent(this);
    this.onArrived?.();
  }
}
