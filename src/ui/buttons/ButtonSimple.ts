import { Component, type Touch } from '@/engine';
import { veltro } from '@/framework/veltro';
import { TapGuard } from './TapGuard';

export const BUTTON_SOUND = 'audios/hall/button';

/**
 * Sits beside a button: plays a tap sound, and keeps repeated taps from sounding and from travelling up the tree.
 * It does not stop the button's own click; `UIButton` does.
 */
export class ButtonSimple extends Component {
  /** Only the first tap of the component's life counts. */
  once = false;
  /** The least milliseconds between two accepted taps. */
  interval = 500;
  /** A sound's address. Buttons share their sounds, so none of them releases one. */
  effect = '';

  protected readonly guard = new TapGuard();

  get grayscale(): boolean {
    return this.node.graphic?.grey ?? false;
  }
  set grayscale(grey: boolean) {
    if (this.node.graphic) this.node.graphic.grey = grey;
  }

  override onLoad(): void {
    this.node.on('touch-start', this.onTouchtStart, this);
    this.node.on('touch-end', this.onTouchEnd, this);
    this.node.on('touch-cancel', this.onTouchEnd, this);
  }

  playEffect(): void {
    if (this.effect) veltro.audio.playEffect(this.effect);
  }

  protected onTouchtStart(_event: Touch): void {}

  protected onTouchEnd(event: Touch): void {
    // A list that takes a drag over cancels the press under it; that is no tap.
    if (event.simulated) return;
    if (this.admits()) this.accept();
    else event.stopPropagation();
  }

  protected admits(): boolean {
    return !(this.once && this.guard.used) && this.guard.accepts(this.interval);
  }

  protected accept(): void {
    this.playEffect();
  }
}
