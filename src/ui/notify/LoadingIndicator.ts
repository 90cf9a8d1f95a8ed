import { Component, type Node, OPAQUE } from '@/engine';

const DEGREES_PER_SECOND = 220;

export interface WaitOptions {
  /** Seconds before the spinner can be seen. */
  delay: number;
  clickToClose: boolean;
  /** Seconds before it gives up; 0 means the default. */
  autoClose: number;
  /** Called when it gives up, or is tapped away. */
  onClose(timedOut: boolean): void;
}

/** A spinner. Inside a screen it only turns; the notification layer's own also counts down to its closing. */
export class LoadingIndicator extends Component {
  static readonly DEFAULT_DELAY_TIME = 10;

  /** The node that turns. */
  declare loading: Node;

  begin({ delay, clickToClose, autoClose, onClose }: WaitOptions): void {
    this.unscheduleAllCallbacks();
    this.node.offOwner(this);
    this.node.opacity = delay > 0 ? 0 : OPAQUE;
    if (delay > 0) this.scheduleOnce(this.reveal.bind(this), delay);
    this.scheduleOnce(() => onClose(true), autoClose > 0 ? autoClose : LoadingIndicator.DEFAULT_DELAY_TIME);
    if (clickToClose) this.node.on('touch-end', () => onClose(false), this);
  }

  override update(dt: number): void {
    this.loading.angle = (this.loading.angle - DEGREES_PER_SECOND * dt) % 360;
  }

  private reveal(): void {
    this.node.opacity = OPAQUE;
  }
}
