import { Component, isArtPending, Layers } from '@/engine';
import { veltro } from '@/framework/veltro';

/** From then on, an incomplete screen is better than none. */
const PATIENCE_SECONDS = 3;
/** What has come in one frame is built in the next, and may ask for more. */
const QUIET_FRAMES = 2;

/** Keeps a new screen in the wings while it fills, as long as there is another to look at. */
export class Arrival extends Component {
  onArrived?: () => void;
  private waited = 0;
  private quietFrames = 0;

  override onLoad(): void {
    this.node.layer = Layers.WINGS;
  }

  override lateUpdate(dt: number): void {
    this.waited += dt;
    this.quietFrames = isArtPending() ? 0 : this.quietFrames + 1;
    const isReady = this.quietFrames >= QUIET_FRAMES || this.waited >= PATIENCE_SECONDS;
    if (!isReady && veltro.gui.isAnyInSight) return;
    this.node.layer = Layers.Inherited;
    this.node.removeComponent(this);
    this.onArrived?.();
  }
}
