/*
 * Times a press by adding up frame times in `update`, and fires while the finger is still down. A
 * new touch starts the count afresh, and its end drops it.
 */
import { callHandlers, type EventHandler, type Touch } from '@/engine';
import { ButtonEffect } from './ButtonEffect';

/** Calls its handlers once when it has been held for long enough. */
export class ButtonTouchLong extends ButtonEffect {
  /** Seconds. */
  time = 1;
  clickEvents: EventHandler[] = [];

  private press: { event: Touch; seconds: number; fired: boolean } | null = null;

  override update(dt: number): void {
    const { press } = this;
    if (!press || press.fired) return;
    press.seconds += dt;
    if (press.seconds < this.time) return;
    // Set before the handlers run, so that later frames of the same press do not call them again.
    press.fired = true;
    for (const handler of this.clickEvents) {
      callHandlers([handler], this.node, press.event);
      this.playEffect();
    }
  }

  protected override onTouchtStart(event: Touch): void {
    this.press = { event, seconds: 0, fired: false };
    super.onTouchtStart(event);
  }

  protected override onTouchEnd(event: Touch): void {
    // The end of a long press stays out of the parents' sight. The base method still runs, to
    // spring the node back.
    if (this.press?.fired) event.stopPropagation();
    this.press = null;
    super.onTouchEnd(event);
  }
}
