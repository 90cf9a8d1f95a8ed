import { Component, director } from '@/engine';
import { veltro } from '@/framework/veltro';
import { isInSight } from './DelegateComponent';

/** A still picture is better than an empty or a half-built one, but not for longer. */
const LONGEST_SECONDS = 1.5;

/** Keeps the last picture up when a screen has gone and the next is still on its way. */
export class Interlude extends Component {
  private lasted = LONGEST_SECONDS;

  override lateUpdate(dt: number): void {
    this.lasted += dt;
    this.decide();
    // The server's messages, which open matches, come later in the frame.
    director.requestLayout(this.decide);
  }

  private readonly decide = (): void => {
    const { screens } = veltro.gui;
    const isAnyInSight = screens.some(isInSight);
    if (isAnyInSight) this.lasted = 0;
    director.keepsPicture = !isAnyInSight && screens.length > 0 && this.lasted < LONGEST_SECONDS;
  };
}
