import { Component } from './Component';
import { clock } from './clock';
import { director } from './director';
import { admits, covers, takesTouches } from './hitTest';
import { type Matrix, untransform, type Vec2 } from './math';
import type { Node } from './Node';

/** A finger that comes down was sent off this long ago, to what it could see then. */
const ON_ITS_WAY_MS = 400;
const GLANCE_MS = 100;
/** Whatever strays no further, in its own units, pulses, idles or settles in place. */
const IN_PLACE = 40;

/** What nodes are about, and since when. */
const subjects = new WeakMap<Node, { subject: unknown; since: number }>();
/** When the player's own hand last moved what lies in a node. */
const moves = new WeakMap<Node, number>();

/** The scene's touchable nodes and where they lay, the topmost last. */
interface Glance {
  time: number;
  places: [node: Node, matrix: Matrix][];
}

/** Marks a part of the screen whose controls come up when the player is due, and are awaited: they take a tap at once. */
export class TakesQuickTaps extends Component {}

/** Marks what holds taps off while an answer is awaited. The player sees, and means, the controls beneath it. */
export class IsSeenThrough extends Component {}

/**
 * Says what a node is about: the record in a row, by an identity that lasts, or what a button does. With another subject
 * its controls are others to the player, though the nodes are the same. Undefined is another one each time.
 */
export function setSubject(node: Node, subject: unknown): void {
  if (subject === undefined || subject !== subjectOf(node)) subjects.set(node, { subject, since: clock.uptime() });
}

export const subjectOf = (node: Node): unknown => subjects.get(node)?.subject;

/** Since when a control and all around it are about the same. */
export const sameSince = (node: Node | null): number =>
  node ? Math.max(subjects.get(node)?.since ?? 0, sameSince(node.parent)) : 0;

/** The player's own hand moves what lies in this node, and knows what comes under the finger there. */
export function noteMove(list: Node): void {
  moves.set(list, clock.uptime());
}

/** Remembers for a moment what lay where, to tell a control that was tapped from one that got under the finger. */
export class RecentPast {
  /** Where the finger last came down. While an answer is awaited, one more tap there is half of a double tap. */
  tapped: Node | null = null;
  private glances: Glance[] = [];

  /** To be called before each frame, while the scene is as the player sees it. */
  note(): void {
    if (!this.tapped?.isValid) this.tapped = null;
    const time = clock.uptime();
    if (time - (this.glances.at(-1)?.time ?? Number.NEGATIVE_INFINITY) < GLANCE_MS) return;
    const places: Glance['places'] = [];
    findPlaces(director.scene, places);
    const isWaiting = places.some(([node]) => isSeenThrough(node));
    const meant = places.filter(([node]) => node !== this.tapped && !isSeenThrough(node));
    this.glances.push({ time, places: isWaiting ? meant : places });
    this.glances.splice(0, this.latestThatCounts(time));
  }

  forget(): void {
    this.glances = [];
  }

  /** Whether the node already lay under this point when the finger set out. What nobody has seen counts as there. */
  had(target: Node, world: Vec2): boolean {
    const glance = this.glances[Math.max(this.latestThatCounts(), 0)];
    return isSame(target) && (!glance || wasMeant(target, world, glance));
  }

  /** Whether it has lain there ever since, so that a tap will still count when it comes a little later. */
  hasKept(target: Node, world: Vec2): boolean {
    const since = this.glances.slice(Math.max(this.latestThatCounts(), 0));
    return isSame(target) && since.every((glance) => wasMeant(target, world, glance));
  }

  private latestThatCounts(now = clock.uptime()): number {
    return this.glances.findLastIndex(({ time }) => time <= now - ON_ITS_WAY_MS);
  }
}

/** Whether both lie in a list that has been moved so since. */
const wereMoved = (one: Node | null, other: Node, since: number): boolean =>
  one !== null && (((moves.get(one) ?? 0) > since && other.isWithin(one)) || wereMoved(one.parent, other, since));

/** What has come into a list while the player's own hand moved that, they have seen coming. */
function isSame(target: Node): boolean {
  const since = sameSince(target);
  return since <= clock.uptime() - (wereMoved(target, target, since) ? GLANCE_MS : ON_ITS_WAY_MS);
}

function wasMeant(target: Node, world: Vec2, { time, places }: Glance): boolean {
  const [former = null] =
    places.findLast(([node, matrix]) => {
      const slack = node === target && isInPlace(node, matrix) ? IN_PLACE : 0;
      return covers(node, world, matrix, slack) && isOpen(node, world);
    }) ?? [];
  if (former === target || (former && wereMoved(target, former, time))) return true;
  return isAwaited(target) && (!former || isAwaited(former) || target.isWithin(former));
}

function isInPlace({ worldMatrix: { tx, ty } }: Node, former: Matrix): boolean {
  const way = untransform(former, { x: tx, y: ty });
  return way !== null && Math.hypot(way.x, way.y) <= IN_PLACE;
}

const isSeenThrough = (node: Node) => node.getComponent(IsSeenThrough) !== null;

/** Runs some ten times a second, so it looks at what is shown alone. */
function findPlaces(node: Node, places: Glance['places']): void {
  if (!node.activeInHierarchy) return;
  if (takesTouches(node)) places.push([node, node.worldMatrix]);
  for (const child of node.children) findPlaces(child, places);
}

const isAwaited = (node: Node) => node.getComponentInParents(TakesQuickTaps) !== null;

const isOpen = (node: Node | null, world: Vec2): boolean =>
  !node || (admits(node, world) && isOpen(node.parent, world));
