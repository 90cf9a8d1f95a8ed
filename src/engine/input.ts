import { director } from './director';
import { Emitter } from './Emitter';
import { type PointerType, TOUCH_TYPES, Touch, type TouchPoints } from './events';
import { screenVisibility } from './graphics/Camera';
import { untransform, type Vec2 } from './math';
import type { Node } from './Node';

export interface KeyPress {
  /** As the browser names it ("Backspace", "0", "o"); the phone's back key is "GoBack". */
  key: string;
}

/** A key that is held repeats as "key-pressing". */
export type KeyType = 'key-down' | 'key-pressing' | 'key-up';

type InputEvents = { [Type in KeyType]: [press: KeyPress] } & {
  /** Every pointer event, before any node hears it and whether or not it hits one. */
  [Type in PointerType]: [points: TouchPoints];
};

interface Press {
  pointerId: number;
  /** From the target up, as it was when the finger came down: a row recycled in mid-drag must not end the drag. */
  route: readonly Node[];
  startLocation: Vec2;
  location: Vec2;
}

const POINTER_TYPES = [...TOUCH_TYPES, 'wheel'] as const;
const LISTENED_NAMES = [...POINTER_TYPES, ...POINTER_TYPES.map((type) => `capture:${type}` as const)];

const listens = (node: Node) => LISTENED_NAMES.some((name) => node.hasListener(name));
const isOnScreen = (node: Node) => (node.layerInHierarchy & screenVisibility()) !== 0;
const routeOf = (node: Node | null): Node[] => (node ? [node, ...routeOf(node.parent)] : []);

/** Whether a world point lies in the node's tap area. */
export function covers(node: Node, world: Vec2): boolean {
  const local = untransform(node.worldMatrix, world);
  if (!local) return false;
  const { x, y, width, height } = node.bounds;
  return (
    Math.abs(local.x - x - width / 2) * 2 <= Math.max(width, node.minTapSize) &&
    Math.abs(local.y - y - height / 2) * 2 <= Math.max(height, node.minTapSize)
  );
}

/** The topmost node at a world point that listens for touches. */
export function hitTest(world: Vec2, node: Node = director.scene): Node | null {
  if (!node.activeInHierarchy) return null;
  if (node.components.some((component) => component.enabled && component.admitsTouch?.(world) === false)) return null;
  for (const child of node.children.toReversed()) {
    const hit = hitTest(world, child);
    if (hit) return hit;
  }
  return listens(node) && covers(node, world) && isOnScreen(node) ? node : null;
}

/** Sends an event down to its target and back up. */
export function dispatchTouch(event: Touch, route: readonly Node[] = routeOf(event.target)): void {
  const stops = [
    ...route.toReversed().map((node) => ({ node, name: `capture:${event.type}` as const })),
    ...route.map((node) => ({ node, name: event.type })),
  ];
  for (const { node, name } of stops) {
    if (event.propagationStopped) return;
    if (!node.activeInHierarchy) continue;
    event.currentTarget = node;
    node.emitUntil(() => event.immediatePropagationStopped, name, [event]);
  }
}

/** Takes the host's pointer and keys, in world units. One finger plays at a time, so two buttons never fire together. */
class Input extends Emitter<InputEvents> {
  /** While false, no new touch begins. */
  enabled = true;
  private press: Press | null = null;

  pointerDown(location: Vec2, pointerId = 0): void {
    if (this.press?.pointerId === pointerId) this.pointerCancel(pointerId);
    if (this.press || !this.enabled) return;
    this.press = { pointerId, route: routeOf(hitTest(location)), startLocation: location, location };
    this.send('touch-start', this.press, location);
  }

  pointerMove(location: Vec2, pointerId = 0): void {
    if (this.press?.pointerId === pointerId) this.send('touch-move', this.press, location);
  }

  pointerUp(location: Vec2, pointerId = 0): void {
    const press = this.release(pointerId);
    if (!press) return;
    const [target] = press.route;
    const inside = !target || (target.activeInHierarchy && isOnScreen(target) && covers(target, location));
    this.send(inside ? 'touch-end' : 'touch-cancel', press, location);
  }

  pointerCancel(pointerId = 0): void {
    const press = this.release(pointerId);
    if (press) this.send('touch-cancel', press, press.location);
  }

  /** `delta` is the way that content should move. */
  wheel(location: Vec2, delta: Vec2): void {
    if (!this.enabled) return;
    const points = { location, startLocation: location, delta };
    this.emit('wheel', points);
    const target = hitTest(location);
    if (target) dispatchTouch(new Touch('wheel', target, points));
  }

  /** Keys typed into an edit box are not for the game, and the host does not pass them on. */
  keyDown(key: string): void {
    this.emit('key-down', { key });
  }

  private release(pointerId: number): Press | null {
    const press = this.press;
    if (press?.pointerId !== pointerId) return null;
    this.press = null;
    return press;
  }

  private send(type: PointerType, press: Press, location: Vec2): void {
    const delta = { x: location.x - press.location.x, y: location.y - press.location.y };
    const points = { location, startLocation: press.startLocation, delta };
    press.location = location;
    this.emit(type, points);
    const [target] = press.route;
    if (target) dispatchTouch(new Touch(type, target, points), press.route);
  }
}

export const input = new Input();
