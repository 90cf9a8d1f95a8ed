import { Component, type Node } from '@/engine';

type Pose = Partial<Pick<Node, 'y' | 'angle' | 'scale'>>;

const wave = (seconds: number, period: number) => Math.sin((seconds / period) * 2 * Math.PI);

/** How far from its resting pose a node is after so many seconds. */
const MOTIONS = {
  spin: (seconds) => ({ angle: -360 * seconds }),
  turn: (seconds) => ({ angle: -20 * seconds }),
  pulse: (seconds) => ({ scale: 0.04 * wave(seconds, 1.4) }),
  bob: (seconds) => ({ y: 6 * wave(seconds, 2.4) }),
  sway: (seconds) => ({ angle: 4 * wave(seconds, 2.8) }),
} satisfies Record<string, (seconds: number) => Pose>;

export type Motion = keyof typeof MOTIONS;

/** Keeps a node gently moving. It adds to the node's pose, so layouts and tweens may move the node as well. */
export class IdleMotion extends Component {
  motion: Motion = 'bob';
  private seconds = 0;

  override update(dt: number): void {
    const before: Pose = MOTIONS[this.motion](this.seconds);
    this.seconds += dt;
    const after: Pose = MOTIONS[this.motion](this.seconds);
    const step = (key: keyof Pose) => (after[key] ?? 0) - (before[key] ?? 0);
    const { node } = this;
    node.y += step('y');
    node.angle += step('angle');
    // A flipped node grows the other way.
    node.setScale(node.scale_x + Math.sign(node.scale_x) * step('scale'), node.scale_y + step('scale'));
  }
}
