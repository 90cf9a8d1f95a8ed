/** The half of the list benchmark that runs in the browser. */
import { type Blueprint, director, instantiate, Label, type Node, node, prefab, ScrollView, use } from '@/engine';
import { type BrowserHost, startInBrowser } from '@/engine/browser/startInBrowser';
import { chatList, recycleScroll, virtualList, virtualViewList } from '@/ui/lists/builders';
import { ListLayout } from '@/ui/lists/list-layout/ListLayout';
import { RecycleScroll } from '@/ui/lists/recycle-scroll/RecycleScroll';
import { VirtualList } from '@/ui/lists/virtual-list/VirtualList';
import { VirtualViewList } from '@/ui/lists/virtual-view-list/VirtualViewList';

export interface Fling {
  /** The mean of each lap. */
  scriptMs: number[];
  nodes: number;
}

export type ListSamples = Record<string, { short: Fling; long: Fling }>;

const ROWS = { short: 100, long: 100_000 };
const LAPS = 7;
const LAP_FRAMES = 60;
/** Units a frame: a hard fling, which passes 60 rows in a lap. */
const SPEED = 100;
const AREA = { w: 640, h: 1100 };

const row = prefab('row', { w: 640, h: 90 }, node('name', { with: [use(Label, { outlineWidth: 2 })] }));

/** Both lengths show the same hundred texts, so that only the list's own work differs. */
function fill(item: Node, index: number): void {
  Object.assign(item.getComponentInChildren(Label) ?? {}, { string: `Player ${index % ROWS.short}` });
}

const identityAt = (index: number) => index;

const FAMILIES: Record<string, [Blueprint, (root: Node, count: number) => void]> = {
  VirtualList: [
    virtualList('list', { ...AREA, item: row, gap: 10 }),
    (root, numItems) => Object.assign(root.getOrAddComponent(VirtualList), { onItemRender: fill, numItems }),
  ],
  VirtualViewList: [
    virtualViewList('list', AREA),
    (root, count) => {
      const list = root.getOrAddComponent(VirtualViewList);
      list.RegisterTemplate('row', instantiate(row), true);
      list.SetCallbacks({ identityAt, onItemUpdate: fill });
      list.ReloadData(Array.from({ length: count }, () => 'row'));
    },
  ],
  ListLayout: [
    chatList('list', AREA, { SpaceY: 10 }),
    (root, count) => {
      const list = root.getComponentInChildren(ListLayout);
      list?.Init(row, fill, identityAt);
      list?.Render(count, count - ROWS.short);
    },
  ],
  RecycleScroll: [
    recycleScroll('list', AREA, { itemPrefab: row, spacing: { x: 0, y: 10 } }),
    (root, numItems) => {
      const onItemRender = (index: number, item: Node) => fill(item, index);
      Object.assign(root.getOrAddComponent(RecycleScroll), { onItemRender, numItems });
    },
  ],
};

/** Flings through the last hundred rows, where a list that walks its data would be at its slowest. */
async function lap(host: BrowserHost, [blueprint, setUp]: (typeof FAMILIES)[string], count: number, into: Fling) {
  const root = instantiate(blueprint);
  director.scene.destroyAllChildren();
  director.scene.addChild(root);
  setUp(root, count);
  const view = root.getOrAddComponent(ScrollView);
  view.scrollToOffset({ y: view.maxOffset.y - 80 * SPEED });
  await frames(host, 10);
  view.schedule(() => view.moveContent({ x: 0, y: SPEED }));
  into.scriptMs.push((await frames(host, LAP_FRAMES)) / LAP_FRAMES);
  into.nodes = Math.max(into.nodes, [...root.walk()].length);
}

/** Resolves with the script time of that many frames together. */
function frames(host: BrowserHost, count: number): Promise<number> {
  let [left, total] = [count, 0];
  return new Promise((resolve) => {
    host.onFrame = (ms) => {
      total += ms;
      if (--left === 0) resolve(total);
    };
  });
}

export async function measure(): Promise<ListSamples> {
  const host = await startInBrowser(document.body, { renderer: 'webgl' });
  const samples: ListSamples = {};
  for (const [name, family] of Object.entries(FAMILIES)) {
    const sample = { short: { scriptMs: [], nodes: 0 }, long: { scriptMs: [], nodes: 0 } };
    // In turns, so that a busy moment of the machine falls on both alike.
    for (let done = 0; done < LAPS; done++) {
      await lap(host, family, ROWS.short, sample.short);
      await lap(host, family, ROWS.long, sample.long);
    }
    samples[name] = sample;
  }
  return samples;
}
