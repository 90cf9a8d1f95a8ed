/*
 * Keeps a press factor apart from the node's own scale: tweens drive `factor`, whose setter
 * multiplies it into both axes. Each new tween or reset first stops the running one.
 */
import type { Node } from '../Node';
import { stopTweens, tween } from '../tween';

const SINK_SECONDS = 0.06;
const RISE_SECONDS = 0.18;

/** Scales a node on top of whatever else scales it: a pulse, a pop-in or a mirror survives a press. */
export class PressZoom {
  private current = 1;
  private readonly axes = (['scale_x', 'scale_y'] as const).map((key) => ({ key, rest: 1, written: Number.NaN }));

  constructor(readonly node: Node) {}

  get isValid(): boolean {
    return this.node.isValid;
  }

  get factor(): number {
    return this.current;
  }
  set factor(factor: number) {
    this.current = factor;
    for (const axis of this.axes) {
      const found = this.node[axis.key];
      // A size other than the last one written came from elsewhere and becomes the new rest: 2
      // found at factor 0.9 gives 1.8. NaN equals nothing, so the first write adopts too.
      if (Math.abs(found) !== axis.written) axis.rest = Math.abs(found);
      axis.written = axis.rest * factor;
      this.node[axis.key] = Math.sign(found) * axis.written;
    }
  }

  sinkTo(factor: number): void {
    stopTweens(this);
    tween<PressZoom>(this).to(SINK_SECONDS, { factor }, { easing: 'quadOut' }).start();
  }

  rise(): void {
    stopTweens(this);
    if (this.current !== 1) tween<PressZoom>(this).to(RISE_SECONDS, { factor: 1 }, { easing: 'backOut' }).start();
  }

  reset(): void {
    stopTweens(this);
    if (this.current !== 1) this.factor = 1;
  }
}
