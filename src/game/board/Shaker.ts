/*
 * Shakes a node along a decaying sine wave, then puts it back where it stood. `shakeWithDamping`
 * attaches a component that works out each offset from the time elapsed and destroys itself at the
 * end.
 */
import { Component, type Node, type Vec2 } from '@/engine';

export interface Shake {
  seconds: number;
  amplitude: number;
  frequency: number;
  damping: number;
}

const CAPTURE: Shake = { seconds: 0.5, amplitude: 30, frequency: 15, damping: 0.5 };
const VERTICAL_SHARE = 0.3;

/** Rattles its node and takes itself off afterwards. */
class Shaker extends Component {
  shake = CAPTURE;
  rest: Vec2 = { x: 0, y: 0 };
  private elapsed = 0;

  override update(dt: number): void {
    const { seconds, amplitude, frequency, damping } = this.shake;
    this.elapsed += dt;
    if (this.elapsed >= seconds) {
      this.node.position = this.rest;
      this.destroy();
      return;
    }
    // With the default tuning the envelope falls from 30 to about 14 after 0.1 seconds.
    const envelope = amplitude * Math.exp(-damping * frequency * this.elapsed);
    const swing = Math.sin(2 * Math.PI * frequency * this.elapsed) * envelope;
    // The absolute value keeps the node from dipping below its rest height.
    this.node.setPosition(this.rest.x + swing, this.rest.y + Math.abs(swing) * VERTICAL_SHARE);
  }
}

/** A node that is shaking already is left to it. */
export function shakeWithDamping(node: Node, tuning: Partial<Shake> = {}): void {
  // A second shaker would take a displaced position for its rest.
  if (!node.getComponent(Shaker)) node.addComponent(Shaker, { shake: { ...CAPTURE, ...tuning }, rest: node.position });
}
