import { Component } from './Component';
import { clock } from './clock';
import { director } from './director';
import { admits, covers, takesTouches } from './hitTest';
import type { Matrix, Vec2 } from './math';
import type { Node } from './Node';

/** A finger that comes down was sent off this long ago, to what it could see then. */
const ON_ITS_WAY_MS = 400;
const GLANCE_MS = 100;
/** Whatever strays no further, in its own units, pulses, idles or settles in place. */
const IN_PLACE = 40;

/** The scene's touchable nodes and where they lay, the topmost last. */
interface Glance {
  time: number;
  places: [node: Node, matrix: Matrix][];
}

/** Marks a part of the screen whose controls come up when the player is due, and are awaited: they take a tap at once. */
export class TakesQuickTaps extends Component {}

/** Remembers for a moment what lay where, to tell a control that was tapped from one that got under the finger. */
export class RecentPast {
  private glances: Glance[] = [];

  /** To be called before each frame, while the scene is as the player sees it. */
  note(): void {
    const time = clock.uptime();
    if (time - (this.glances.at(-1)?.time ?? Number.NEGATIVE_INFINITY) < GLANCE_MS) return;
    const places: Glance['places'] = [];
    findPlaces(director.scene, places);
    this.glances.push({ time, places });
    const latestThatCounts = this.glances.findLastIndex((glance) => glance.time <= time - ON_ITS_WAY_MS);
    this.glances.splice(0, latestThatCounts);
  }

  forget(): void {
    this.glances = [];
  }

  /** Whether the node already lay under this point when the finger set out. What nobody has seen counts as there. */
  had(target: Node, world: Vec2): boolean {
    const glance = this.glances.findLast(({ time }) => time <= clock.uptime() - ON_ITS_WAY_MS);
    if (!glance) return true;
    const [former = null] =
      glance.places.findLast(([node, matrix]) => {
        const slack = node === target ? IN_PLACE : 0;
        return covers(node, world, matrix, slack) && isOpen(node, world);
      }) ?? [];
    if (former === target) return true;
    return isAwaited(target) && (!former || isAwaited(former) || target.isWithin(former));
  }
}

/** Runs some ten times a second, so it looks at what is shown alone. */
function findPlaces(node: Node, places: Glance['places']): void {
  if (!node.activeInHierarchy) return;
  if (takesTouches(node)) places.push([node, node.worldMatrix]);
  for (const child of node.children) findPlaces(child, places);
}

const isAwaited = (node: Node) => node.getComponentInParents(TakesQuickTaps) !== null;

const isOpen = (node: Node | null, world: Vec2): boolean =>
  !node || (admits(node, world) && isOpen(node.parent, world));
