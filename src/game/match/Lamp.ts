import { Toggle } from '@/engine';

/** A toggle that only shows a state. Touches pass through it to what lies beneath. */
export class Lamp extends Toggle {
  override admitsTouch(): boolean {
    return false;
  }
}
