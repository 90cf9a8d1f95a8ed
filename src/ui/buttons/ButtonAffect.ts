import type { Touch } from '@/engine';
import { veltro } from '@/framework/veltro';
import { ButtonSimple } from './ButtonSimple';

/** Shows the ripple under the finger, also for a tap that the guard swallows. */
export class ButtonAffect extends ButtonSimple {
  protected override onTouchEnd(event: Touch): void {
    try {
      if (!event.simulated) veltro.gui.affect(event.location);
    } catch (error) {
      console.log('ButtonAffect error:', error);
    }
    super.onTouchEnd(event);
  }
}
