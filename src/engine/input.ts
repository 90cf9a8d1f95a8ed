import { clock } from './clock';
import { director } from './director';
import { Emitter } from './Emitter';
import { type PointerType, Touch, type TouchPoints } from './events';
import { covers, hitTest, isOnScreen } from './hitTest';
import type { Vec2 } from './math';
import type { Node } from './Node';
import { RecentPast, sameSince } from './RecentPast';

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
  /** False when its target came under a finger that was meant for something else: it may drag, but not tap. */
  taps: boolean;
  /** Since when its target is about the same. After a change, the finger leaves something else than it touched. */
  since: number;
}

const routeOf = (node: Node | null): Node[] => (node ? [node, ...routeOf(node.parent)] : []);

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
  /** While false, a control takes a tap however lately it has come, for a hand that knows what it touches. */
  wary = true;
  /** When the player last touched the screen, by `clock.uptime`. */
  touchedAt = Number.NEGATIVE_INFINITY;
  private press: Press | null = null;
  private readonly past = new RecentPast();

  constructor() {
    super();
    director.on('before-frame', () => this.wary && this.past.note());
    // A finger that lifts over another app is never told, and no other would count.
    director.on('hide', () => this.press && this.pointerCancel(this.press.pointerId));
  }

  /** Whether a tap on this node counts by now, and will while nothing changes. */
  mayTap(target: Node, location: Vec2): boolean {
    return !this.wary || this.past.hasKept(target, location);
  }

  /** What lay where counts no more: nobody has seen it. */
  forgetPast(): void {
    this.past.forget();
  }

  pointerDown(location: Vec2, pointerId = 0): void {
    if (this.press?.pointerId === pointerId) this.pointerCancel(pointerId);
    this.touchedAt = clock.uptime();
    if (this.press || !this.enabled) return;
    const target = hitTest(location);
    const taps = !target || !this.wary || this.past.had(target, location);
    this.past.tapped = target;
    const since = sameSince(target);
    this.press = { pointerId, route: routeOf(target), startLocation: location, location, taps, since };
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
    const taps = press.taps && sameSince(target ?? null) === press.since;
    this.send(inside && taps ? 'touch-end' : 'touch-cancel', press, location);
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
