/*
 * Checks on four list components when a tap may reach the record under the finger: after the list
 * is read again, after the player's own scrolling, and after a glide is caught. Each entry of
 * FAMILIES mounts one list and returns a function that reads it again from names, so the same two
 * tests run on all four. Rows are filled by the shared fill, whose click listeners report to
 * tapped.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { Button, director, input, instantiate, type Node, prefab, ScrollView, use } from '@/engine';
import { centreOf, clearScene, drag, step, tap } from '@/engine/testing/stage';
import { chatList, recycleScroll, virtualList, virtualViewList } from './builders';
import { ListLayout } from './list-layout/ListLayout';
import { RecycleScroll } from './recycle-scroll/RecycleScroll';
import { showRows } from './showRows';
import { VirtualList } from './virtual-list/VirtualList';
import { VirtualViewList } from './virtual-view-list/VirtualViewList';
import { mountList } from './watching.fixture';

const AREA = { w: 400, h: 900 };
const row = prefab('row', { w: 400, h: 100, with: [use(Button, { zoomScale: 1 })] });

/** The record of each tap, and the names that the rows are filled from. */
const tapped: string[] = [];
/**
 * Replaced as a whole by the tests. Both fill and identityAt look up the current array at each
 * call, so rows change only when their list fills them again.
 */
let names: string[] = [];

/**
 * Lists reuse their nodes, so fill meets the same one repeatedly, and a second listener would
 * record a tap twice. The listener reads the name at the click, so it tells what the row holds by
 * then.
 */
const heard = new WeakSet<Node>();
function fill(node: Node, index: number): void {
  node.name = names[index] ?? '';
  if (!heard.has(node)) node.on('click', () => tapped.push(node.name));
  heard.add(node);
}
const identityAt = (index: number) => names[index];

/** Each gives the way to read its list again. */
const FAMILIES: Record<string, () => () => void> = {
  VirtualList() {
    const list = mountList(VirtualList, virtualList('list', { ...AREA, item: row }));
    // Object boxes each name anew, so no two readings share an object; String turns a box back
    // into its name, which stays equal.
    return () => showRows(list, names.map(Object), String, Button, ({ node }, _, index) => fill(node, index));
  },
  RecycleScroll() {
    const list = mountList(RecycleScroll, recycleScroll('list', AREA, { itemPrefab: row }));
    return () => showRows(list, names.map(Object), String, Button, ({ node }, _, index) => fill(node, index));
  },
  VirtualViewList() {
    const list = mountList(VirtualViewList, virtualViewList('list', AREA));
    list.RegisterTemplate('row', instantiate(row), true);
    list.SetCallbacks({ identityAt, onItemUpdate: fill });
    return () => list.ReloadData(names.map(() => 'row'));
  },
  ListLayout() {
    const list = mountList(ListLayout, chatList('list', AREA));
    list.Init(row, fill, identityAt);
    return () => list.Render(names.length);
  },
};

beforeEach(() => {
  input.wary = true;
  names = ['ana', 'ben', 'cat', 'dan'];
  tapped.length = 0;
});
afterEach(() => {
  // The input object is shared, so the setting is undone for whatever runs next.
  input.wary = false;
  clearScene();
});

it.each(Object.entries(FAMILIES))('%s: a tap means the record that the player saw', (_, mountFamily) => {
  const readAgain = mountFamily();
  readAgain();
  step(1);
  // A fixed place on the screen, not a row: the later taps go here whichever record lies under it.
  const second = centreOf(director.scene.walk().find(({ name }) => name === 'ben') ?? expect.unreachable());

  readAgain();
  step(0.1);
  tap(second);
  expect(tapped.splice(0), 'Nothing has changed').toEqual(['ben']);

  step(1);
  names = ['ben', 'cat', 'dan'];
  readAgain();
  // By now 'cat' lies where 'ben' was. A tap 0.1 seconds after the change is dropped, and the same
  // tap a second later counts.
  step(0.1);
  tap(second);
  expect(tapped.splice(0), 'The list has moved up').toEqual([]);
  step(1);
  tap(second);
  expect(tapped.splice(0)).toEqual(['cat']);

  names = Array.from({ length: 30 }, (_, index) => `${index}`);
  readAgain();
  step(1);
  const scroll = director.scene.getComponentInChildren(ScrollView) ?? expect.unreachable();
  drag(scroll.node, { x: 0, y: 400 });
  while (scroll.isScrolling) step();
  // This tap needs no further wait. A drag of 400 passes about four rows of 100, so the place that
  // showed index 1 is well beyond it.
  tap(second);
  const [reached] = tapped;
  expect(Number(reached), 'The own hand has moved the list').toBeGreaterThan(3);

  drag(scroll.node, { x: 0, y: 100 });
  // A touch on faster content only stops it.
  for (let last = 0; Math.abs(scroll.offset.y - last) > 2; step()) last = scroll.offset.y;
  // Each name changes while its index stays, so every place shows another record. Since tapped was
  // not emptied, it must still hold just the earlier tap.
  names = names.map((name) => `${name}'`);
  readAgain();
  step(0.05);
  tap(second);
  expect(tapped, 'The list still glides, but shows other records').toEqual([reached]);
});

it.each(Object.entries(FAMILIES))('%s: what has glided in takes a tap once the list is caught', (_, mountFamily) => {
  names = Array.from({ length: 200 }, (_, index) => `${index}`);
  mountFamily()();
  step(1);
  const scroll = director.scene.getComponentInChildren(ScrollView) ?? expect.unreachable();
  for (const _fling of [1, 2]) {
    drag(scroll.node, { x: 0, y: 700 });
    step(0.2);
  }
  tap(scroll.node);
  expect(tapped, 'A touch stops the list').toEqual([]);
  step(0.15);
  const places = scroll.node.getComponentsInChildren(Button).map(({ node }) => centreOf(node));
  // Rows are 100 high, so this band of 120 holds the centre of at least one. The places are read
  // after the stop, when they no longer move.
  tap(places.find(({ y }) => y > 300 && y < 420) ?? expect.unreachable());
  expect(tapped).toHaveLength(1);
});
