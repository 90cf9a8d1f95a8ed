import { DEGREE, type Easing, type Node, tween, type Vec2 } from '@/engine';

const PARABOLA_STEPS = 30;

/** Flights along quadratic Bezier curves. All points are in world space. */
export class Physics {
  static calculateBezierPoint(start: Vec2, control: Vec2, end: Vec2, t: number): Vec2 {
    const along = (axis: keyof Vec2) =>
      (1 - t) ** 2 * start[axis] + 2 * (1 - t) * t * control[axis] + t ** 2 * end[axis];
    return { x: along('x'), y: along('y') };
  }

  /** With `heading`, the node's top points the way it flies. Never completes for a node destroyed on the way. */
  static __beSSeLMove(
    node: Node,
    start: Vec2,
    end: Vec2,
    control: Vec2,
    seconds = 0.7,
    delay = 0,
    easing: Easing = 'linear',
    heading = false,
  ): Promise<void> {
    const onUpdate = (_: Node, progress: number) => {
      const from = node.worldPosition;
      const to = Physics.calculateBezierPoint(start, control, end, progress);
      node.active = true;
      if (heading) node.worldAngle = Math.atan2(from.y - to.y, from.x - to.x) / DEGREE + 90;
      node.worldPosition = to;
    };
    return new Promise((resolve) => {
      tween(node)
        .delay(delay)
        .to(seconds, {}, { easing, onUpdate })
        .call(() => resolve())
        .start();
    });
  }

  /** One step is spent on reaching `from`, so the flight takes 31/30 of `seconds`. */
  static moveAlongParabola(
    node: Node,
    from: Vec2,
    to: Vec2,
    seconds: number,
    height = 200,
    done?: (node: Node) => void,
  ): void {
    const control = { x: (from.x + to.x) / 2, y: Math.max(from.y, to.y) + height };
    const flight = tween(node);
    for (let step = 0; step <= PARABOLA_STEPS; step++) {
      const worldPosition = Physics.calculateBezierPoint(from, control, to, step / PARABOLA_STEPS);
      flight.to(seconds / PARABOLA_STEPS, { worldPosition });
    }
    node.active = true;
    flight.call(() => done?.(node)).start();
  }
}
