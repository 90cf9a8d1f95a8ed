import { compose, distance, Node, transform, type Vec2 } from '@/engine';
import { Timer } from '../time/Timer';
import { Vec3Util } from '../utils/Vec3Util';
import type { ECSEntity } from './ECSEntity';
import { ecs } from './ecs';

export enum NodeSpace {
  LOCAL = 'position',
  WORLD = 'worldPosition',
}

/** Moves a node at an even speed to a point, or after another node. It removes itself on arrival. */
export class MoveToComp extends ecs.Comp {
  node: Node | null = null;
  /** The direction, of length 1. */
  velocity = Vec3Util.zero;
  /** Units a second. */
  speed = 0;
  target: Node | Vec2 | null = null;
  ns = NodeSpace.LOCAL;
  /** How far short of the target to stop. */
  offset = 0;
  /** Added to the target's position. */
  offsetVector: Vec2 | null = null;
  onComplete: (() => void) | null = null;
  /** Called whenever the course is set anew. */
  onChange: (() => void) | null = null;

  reset(): void {
    this.ns = NodeSpace.LOCAL;
    this.offset = 0;
    this.target = null;
    this.offsetVector = null;
    this.onComplete = null;
    this.onChange = null;
  }
}
ecs.register('MoveTo', MoveToComp);

/** The leg that is being run. */
export class VariableMoveTo extends ecs.Comp {
  readonly timer = new Timer();
  /** Where the target stood when the leg was planned. */
  end: Vec2 | null = null;
  /** Where the leg ends. */
  target = Vec3Util.zero;

  reset(): void {
    this.end = null;
    this.timer.reset();
  }
}
ecs.register('VariableMoveTo', VariableMoveTo);

/** Sets the course from where the node is now. False when it is as good as there. */
function plan(move: MoveToComp, leg: VariableMoveTo, from: Vec2, goal: Vec2): boolean {
  const aim = Vec3Util.add(goal, move.offsetVector ?? Vec3Util.zero);
  const length = distance(from, aim);
  const run = length - move.offset;
  move.velocity = Vec3Util.mul(Vec3Util.sub(aim, from), length > 0 ? 1 / length : 0);
  move.onChange?.();
  if (run <= move.offset) return false;
  leg.timer.reset();
  leg.timer.step = run / move.speed;
  leg.end = { ...goal };
  leg.target = Vec3Util.add(from, Vec3Util.mul(move.velocity, run));
  return true;
}

/** Along the node's own axes: its angle counts, its scale does not. */
function advance(node: Node, by: Vec2): void {
  node.position = transform(compose(node.x, node.y, node.angle, 1, 1), by);
}

/** Runs every `MoveToComp`, one leg at a time. */
export class MoveToSystem extends ecs.ComblockSystem {
  filter() {
    return ecs.allOf(MoveToComp);
  }

  override entityEnter(entity: ECSEntity): void {
    entity.add(VariableMoveTo);
  }

  override entityRemove(entity: ECSEntity): void {
    entity.remove(VariableMoveTo);
  }

  override update(entity: ECSEntity): void {
    const move = entity.get(MoveToComp);
    const leg = entity.get(VariableMoveTo);
    if (!move?.node || !move.target || !leg) return;
    const { node, target, ns, speed } = move;
    console.assert(speed > 0, '移动速度必须要大于零');

    const goal = target instanceof Node ? target[ns] : target;
    const onCourse = leg.end !== null && distance(leg.end, goal) === 0;
    if (onCourse || plan(move, leg, node[ns], goal)) {
      if (speed > 0) advance(node, Vec3Util.mul(move.velocity, speed * this.dt));
      if (!leg.timer.update(this.dt)) return;
      node[ns] = leg.target;
    }
    move.onComplete?.();
    entity.remove(VariableMoveTo);
    entity.remove(MoveToComp);
  }
}

/** The systems that move nodes, as one group. */
export class EcsPositionSystem extends ecs.System {
  constructor() {
    super();
    this.add(new MoveToSystem());
  }
}
