import { Button, type Touch } from '@/engine';
import { veltro } from '@/framework/veltro';
import { TapGuard } from './TapGuard';

/** A button that swallows the click of a repeated tap. */
export class UIButton extends Button {
  /** The least milliseconds between two clicks. */
  interval = 500;
  /** Only the first tap counts. */
  once = false;
  /** A sound's address. */
  effect = '';

  private readonly guard = new TapGuard();

  protected override onTouchEnd(event: Touch): void {
    if (!this.pressed) return;
    const spent = this.once && this.guard.used;
    if (!spent && this.guard.accepts(this.interval)) {
      super.onTouchEnd(event);
    } else {
      event.stopPropagation();
      this.release();
    }
    if (!spent && this.effect) veltro.audio.playEffect(this.effect);
  }
}
