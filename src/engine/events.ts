import type { Vec2 } from './math';
import type { Node } from './Node';

export const TOUCH_TYPES = ['touch-start', 'touch-move', 'touch-end', 'touch-cancel'] as const;
export const POINTER_TYPES = [...TOUCH_TYPES, 'wheel'] as const;

/** A touch that lifts outside the node it began on ends with "touch-cancel". */
export type TouchType = (typeof TOUCH_TYPES)[number];
export type PointerType = (typeof POINTER_TYPES)[number];

/** A pointer event travels down to its target as "capture:…", then back up under its plain name. */
type PointerEvents = { [Type in PointerType | `capture:${PointerType}`]: [event: Touch] };

/** What a node tells its listeners. Widgets and features add their own by declaration merging. */
export interface NodeEvents extends PointerEvents {
  'transform-changed': [];
  'size-changed': [];
  'anchor-changed': [];
  'active-changed': [];
  'parent-changed': [former: Node | null];
  'child-added': [child: Node];
  'child-removed': [child: Node];
  'children-reordered': [];
  destroyed: [];
}

export interface TouchPoints {
  /** In world units. */
  location: Vec2;
  startLocation: Vec2;
  /** The way since the last event; for the wheel, the way that content should move. */
  delta: Vec2;
}

/** One step of a finger, the mouse or the wheel. */
export class Touch implements TouchPoints {
  readonly location: Vec2;
  readonly startLocation: Vec2;
  readonly delta: Vec2;
  /** The node whose listeners are being called. */
  currentTarget: Node;
  propagationStopped = false;
  immediatePropagationStopped = false;

  constructor(
    readonly type: PointerType,
    readonly target: Node,
    points: TouchPoints,
    /** True for an event made by code, such as the cancel with which a drag ends the press under it. */
    readonly simulated = false,
  ) {
    this.location = points.location;
    this.startLocation = points.startLocation;
    this.delta = points.delta;
    this.currentTarget = target;
  }

  /** No further node hears the event; the other listeners of this node still do. */
  stopPropagation(): void {
    this.propagationStopped = true;
  }

  /** No further listener hears the event. */
  stopImmediatePropagation(): void {
    this.propagationStopped = true;
    this.immediatePropagationStopped = true;
  }
}
