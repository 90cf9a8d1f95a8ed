import { clock, director, input, type Node } from '@/engine';
import { veltro } from '@/framework/veltro';
import type { UIID } from '@/model/UIID';
import { isVisible, ownText, shows } from './inspect';

/** A visible node as it was. Those below it follow it, deeper down. */
interface Glimpse {
  name: string;
  depth: number;
  text: string;
}

/** What stands for less, nobody sees. Counted in time, since on a busy machine even a screen may stand for few frames. */
const GLANCE_MS = 150;

function look(node: Node, depth = 0, seen: Glimpse[] = []): Glimpse[] {
  if (!node.activeInHierarchy || node.opacity === 0) return seen;
  if (isVisible(node)) seen.push({ name: node.name, depth, text: ownText(node) });
  for (const child of node.children) look(child, depth + 1, seen);
  return seen;
}

const answersTo = ({ name, text }: Glimpse, wanted: string) =>
  wanted.startsWith('=') ? text === wanted.slice(1) : name === wanted;

/** Whether these names lead to it from above, in their order and with others between them. */
function isLedTo(index: number, seen: readonly Glimpse[], names: readonly string[]): boolean {
  const left = [...names];
  let depth = Number.POSITIVE_INFINITY;
  for (let above = index; above >= 0 && left.length > 0; above--) {
    const glimpse = seen[above];
    if (!glimpse || glimpse.depth >= depth) continue;
    depth = glimpse.depth;
    if (answersTo(glimpse, left.at(-1) ?? '')) left.pop();
    else if (above === index) return false;
  }
  return left.length === 0;
}

function textAt(index: number, seen: readonly Glimpse[]): string {
  const depth = seen[index]?.depth ?? 0;
  const end = seen.findIndex((glimpse, other) => other > index && glimpse.depth <= depth);
  const within = seen.slice(index, end < 0 ? undefined : end);
  return within.flatMap(({ text }) => text || []).join(' ');
}

/** Remembers what the player has seen since their last tap or key. On a busy machine it has gone before a test looks. */
export class LatestSights {
  readonly screens = new Set<UIID>();
  private moments: Glimpse[][] = [];
  private latest = '';
  private lookedAt = clock.uptime();

  constructor() {
    director.on('after-update', () => clock.uptime() - this.lookedAt >= GLANCE_MS && this.note());
    input.on('touch-start', this.forget, this);
    input.on('key-down', this.forget, this);
  }

  /** Whether a node of this path was ever visible, and read so. */
  had(path: string, isMeant = (_text: string) => true): boolean {
    const names = path.split('/');
    return this.moments.some((seen) =>
      seen.some((_, index) => isLedTo(index, seen, names) && isMeant(textAt(index, seen))),
    );
  }

  private note(): void {
    this.lookedAt = clock.uptime();
    for (const id of veltro.gui?.shown ?? []) if (shows(id)) this.screens.add(id);
    const seen = look(director.scene);
    const all = seen.map(({ name, text }) => name + text).join('\n');
    if (all !== this.latest) this.moments.push(seen);
    this.latest = all;
  }

  private forget(): void {
    this.screens.clear();
    this.moments = [];
    this.latest = '';
    this.lookedAt = clock.uptime();
  }
}
