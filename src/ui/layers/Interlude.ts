import { Component, director } from '@/engine';
import { veltro } from '@/framework/veltro';

/** A still picture is better than an empty or a half-built one, but not for longer. */
const LONGEST_SECONDS = 1.5;

/** Keeps the last picture up when a screen has gone and the next is still on its way. */
export class Interlude extends Component {
  private lasted = LONGEST_SECONDS;

  override lateUpdate(dt: number): void {
    const { gui } = veltro;
    this.lasted = gui.isAnyInSight ? 0 : this.lasted + dt;
    director.keepsPicture = this.lasted > 0 && this.lasted < LONGEST_SECONDS && gui.isAnyOpen;
  }
}
