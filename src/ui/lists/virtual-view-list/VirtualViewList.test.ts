/*
 * Drives a mounted `VirtualViewList` on a test stage and checks which items hold nodes, where
 * those lie and which callbacks were heard. `list` mounts and loads one, and `held` reads back the
 * indices that have nodes. Loading, animation and forwarded touches are spread over frames, so the
 * tests call `step` before they look. Items of 100 lie 10 apart, so many of the expected numbers
 * count in steps of 110. The performance manager is tested by itself, with a clock that is moved
 * by hand.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { Button, input, instantiate, node, type ScrollView, type Settings, use } from '@/engine';
import { centreOf, clearScene, drag, step, testClock } from '@/engine/testing/stage';
import { virtualViewList } from '../builders';
import { blankBand, inView, mountList, nameFor, upTo, watchUntilRest } from '../watching.fixture';
import {
  HorizontalRenderDirection,
  ScrollDirection,
  VerticalRenderDirection,
  ViewLayoutType,
  VirtualListPerformanceManager,
  VirtualListUtils,
  VirtualViewList,
} from './VirtualListIndex';

afterEach(() => {
  clearScene();
  vi.restoreAllMocks();
});

const UPWARD = { verticalRenderDirection: VerticalRenderDirection.BOTTOM_TO_TOP };
const keys = (count: number, key = 'row') => Array.from({ length: count }, () => key);
const template = (h: number) => instantiate(node('item', { w: 100, h, with: [use(Button, { zoomScale: 1 })] }));

/** A view of 400 by 1000 with items of 100 by 100, loaded. */
function list(count: number, settings: Settings<VirtualViewList> = {}) {
  const items = mountList(VirtualViewList, virtualViewList('list', { w: 400, h: 1000 }, settings));
  const heard = { onItemInit: vi.fn(), onItemUpdate: vi.fn(nameFor), onLoadFinished: vi.fn() };
  items.RegisterTemplate('row', template(100), true);
  items.SetCallbacks({ ...heard, identityAt: () => undefined });
  items.ReloadData(keys(count));
  // Gives the batches time to run, so that each test begins with a loaded view.
  step(0.2);
  const view = items.scrollView as ScrollView;
  // The names are set by the `onItemUpdate` callback. They are sorted because reused nodes need
  // not lie among the children in the order of their indices.
  const held = () => (view.content?.children ?? []).map(({ name }) => Number(name)).sort((a, b) => a - b);
  return { items, view, heard, held };
}

describe('showing items', () => {
  it('keeps one item beyond the view, reusing nodes without a second init', () => {
    const { view, held, heard } = list(30);
    // Thirty items take 30 × 110 = 3300. The view ends inside item 9, as 1000 / 110 is about 9.1,
    // and one item more makes 0 to 10.
    expect([held(), view.content?.h]).toEqual([upTo(0, 10), 3300]);
    view.scrollToOffset({ y: 550 });
    // At 550 the view runs from item 5 to item 14, so 4 to 15 are held. These twelve need just one
    // node more than the first eleven.
    expect([held(), heard.onItemInit.mock.calls.length]).toEqual([upTo(4, 15), 12]);
  });

  it('fills a grid over frames, leaves the odd card alone in its row, and empties', () => {
    const { items, view, held, heard } = list(0, { layoutType: ViewLayoutType.GRID });
    items.ReloadData(keys(25, 'unregistered'));
    // Ten rows fill the view, and three tenths of them, three rows of two, are made in each frame.
    // The fifth frame finds the queue empty and reports the end of loading.
    const counts = upTo(1, 5).map(() => {
      step();
      return held().length;
    });
    expect([counts, heard.onLoadFinished.mock.calls.length]).toEqual([[6, 12, 18, 24, 24], 1]);
    items.ScrollToBottom(0);
    // Item 23 is in row 11, so its centre lies at -(11 × 110 + 50) = -1260. Item 24 opens row 12
    // in the left column.
    expect([items.GetItemNode(23)?.position, items.GetItemNode(24)?.position]).toEqual([
      { x: 55, y: -1260 },
      { x: -55, y: -1370 },
    ]);
    items.ReloadData([]);
    // The drag must not bring back items of the old data.
    drag(view.node, { x: 0, y: 200 });
    expect([held(), view.content?.size]).toEqual([[], view.node.size]);
  });

  // The centre of item 1 is one pitch and half an item from the start: 110 + 50 = 160, or 180 with
  // a padding of 20. The sign follows the direction of rendering. In the sideways grid item 1 is
  // the second in the first column, hence 50 and -55.
  it.each<[Settings<VirtualViewList>, number, number]>([
    [{ paddingTop: 20 }, 0, -180],
    [{ ...UPWARD, paddingBottom: 20 }, 0, 180],
    [
      { layoutType: ViewLayoutType.HORIZONTAL, horizontalRenderDirection: HorizontalRenderDirection.RIGHT_TO_LEFT },
      -160,
      0,
    ],
    [{ layoutType: ViewLayoutType.GRID, scrollDirection: ScrollDirection.HORIZONTAL }, 50, -55],
  ])('opens on item 0, places item 1, and centres item 40 in %o', (settings, x, y) => {
    const { items, view } = list(99, settings);
    expect(items.GetItemNode(1)?.position).toEqual({ x: expect.closeTo(x), y: expect.closeTo(y) });
    const arrived = vi.fn();
    items.ScrollToIndex(40, 0.3, arrived);
    step(0.4);
    const axis = view.vertical ? 'y' : 'x';
    expect(items.GetItemNode(40)?.worldPosition[axis]).toBeCloseTo(centreOf(view.node)[axis]);
    expect(arrived).toHaveBeenCalledOnce();
  });

  it.each([{}, UPWARD])('shows no blank band with mixed sizes, flung or pulled past its start (%o)', (settings) => {
    const { items, view } = list(0, settings);
    items.ReloadData(
      keys(60),
      upTo(0, 59).map((index) => (index < 30 ? 60 : 200)),
    );
    step(0.2);
    // The 10 between two neighbours is allowed, so only a wider band counts as blank.
    const look = () => expect(blankBand(view)).toBeLessThan(10.01);
    for (const y of [-900, 900, 900, -900]) {
      drag(view.node, { x: 0, y }, { seconds: 0.15 });
      watchUntilRest(view, look);
    }
  });

  it('shows the new data when a reload shrinks a list that was scrolled far', () => {
    const { items, view } = list(500);
    items.ScrollToBottom(0);
    // The offset still points far beyond three items at this moment, so the content has to come
    // back into range before the visible items are worked out.
    items.ReloadData(keys(3));
    step(0.1);
    expect(inView(view)).toEqual([0, 1, 2]);
  });

  it('retypes, resizes and refuses', () => {
    const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
    const { items, view } = list(30);
    const old = items.GetItemNode(2);
    items.RegisterTemplate('tall', () => template(300));
    // Item 29 has no node yet, but its update is accepted. Index 30 and the unknown template are
    // refused.
    const answers = [
      items.UpdateItemAt(2, 'tall'),
      items.UpdateItemAt(29),
      items.UpdateItemAt(30),
      items.UpdateItemAt(2, 'no'),
    ];
    // The swapped node keeps a height of 100 until the next layout, which `UpdateItemSize` brings.
    expect([answers, old?.parent, items.GetItemNode(2)?.h]).toEqual([[true, true, false, false], null, 100]);
    items.UpdateItemSize(0, 200);
    items.InsertItemAt(31);
    items.RemoveItemAt(-1);
    // The 3300 grows by 200 for item 2 and by 100 for item 0. The three errors come from the
    // unknown template, the insertion at 31 and the removal at -1; the update of index 30 only
    // warns, which is silent outside debug mode.
    expect([view.content?.h, items.GetItemNode(2)?.h, errors.mock.calls.length]).toEqual([3600, 300, 3]);
  });

  it('makes up to twenty spare nodes of each template ahead, which need no init', () => {
    const { items, heard } = list(0);
    items.RegisterTemplates(['a', 'b'].map((type) => ({ type, node: () => template(100) })));
    const spares = [10, 100, 10].map((count) => {
      items.PreloadItems(count);
      return items.GetStatus().poolSize;
    });
    // With `row` there are three templates. Ten spares are shared out as four each, a hundred
    // stops at twenty each, and a smaller request afterwards takes none away.
    expect(spares).toEqual([12, 60, 60]);
    items.ReloadData(keys(5, 'a'));
    step(0.2);
    expect([heard.onItemInit, heard.onItemUpdate].map(({ mock }) => mock.calls.length)).toEqual([0, 5]);
  });

  it('trims an overfull pool at the end of a scroll', () => {
    const { items, view } = list(0);
    items.RegisterTemplate('made', () => template(100), true);
    items.ReloadData(keys(90, 'made'));
    // The scroll takes time and ends within the step, because the trimming is done on the notice
    // of its end.
    view.scrollToOffset({ y: 10 }, 0.1);
    step(0.2);
    expect(items.GetStatus()).toMatchObject({ poolSize: 35, visibleCount: 11 });
  });

  it('repeats on its own node, a frame later, a touch on an item that goes far enough', () => {
    const { items, view } = list(30, { enableNestedSupport: true });
    const copies: string[] = [];
    for (const type of ['touch-start', 'touch-move'] as const) {
      items.node.on(type, ({ simulated }) => simulated && copies.push(type));
    }
    const { x, y } = centreOf(view.node);
    input.pointerDown({ x, y });
    for (const way of [5, 6]) input.pointerMove({ x, y: y + way });
    // The cancel comes before the frame that sends the copies, and they must still arrive.
    input.pointerCancel();
    expect(copies).toEqual([]);
    step();
    expect(copies).toEqual(['touch-start', 'touch-move']);
  });
});

describe('inserting and removing', () => {
  it('places nothing beyond the data after edits within one frame', () => {
    const { items, held } = list(5);
    items.RemoveItemAt(0);
    items.RemoveItemAt(0);
    expect(held()).toEqual([0, 1, 2]);
    // Three items are left, so 4 and 5 are valid only because each insertion before them
    // lengthened the list. An index equal to the count appends.
    for (const index of [0, 4, 5]) items.InsertItemAt(index);
    expect(held()).toEqual(upTo(0, 5));
  });

  it('plays animated requests in turn with the scroll locked', () => {
    const { items, view, held } = list(5);
    items.RemoveItemAt(0, true);
    items.InsertItemAt(1, 'row', true);
    // Index 4 exists when its turn comes, after one removal and one insertion: 5 - 1 + 1 = 5
    // items.
    items.RemoveItemAt(4, true);
    const counts = [0.2, 0.03, 0.3, 0.4].map((seconds) => {
      step(seconds);
      return [items.GetTotalItemCount(), view.enabled];
    });
    expect(counts).toEqual([
      [5, false],
      [5, false],
      [5, false],
      [4, true],
    ]);
    expect([held(), inView(view), items.GetItemNode(1)?.scale]).toEqual([upTo(0, 3), upTo(0, 3), 1]);
  });

  it.each<[string, (items: VirtualViewList) => void, number]>([
    ['a reload', (items) => items.ReloadData(keys(8)), 8],
    ['Clear', (items) => items.Clear(), 0],
  ])('drops the running and waiting requests at %s', (_, replace, count) => {
    const { items, view } = list(5);
    items.RemoveItemAt(0, true);
    items.InsertItemAt(0, 'row', true);
    replace(items);
    step(0.2);
    // Asked for after the replacement, so it alone may change the count: 8 + 1 after the reload, 0
    // + 1 after `Clear`.
    items.InsertItemAt(0, 'row', true);
    step(2);
    expect([items.GetTotalItemCount(), view.enabled]).toEqual([count + 1, true]);
  });

  it('removes the right item, and unlocks, when others come and its node is recycled during the shrink', () => {
    const { items, view } = list(0);
    items.ReloadData(keys(3), [11, 22, 33]);
    step(0.2);
    items.RemoveItemAt(1, true);
    items.InsertItemAt(0);
    items.Refresh();
    step(0.5);
    // The insertion moves the shrinking item from index 1 to 2. The removal must follow the item
    // and not the index, so 100, 11, 22, 33 loses its 22.
    expect([upTo(0, 2).map((index) => items.GetItemNode(index)?.h), view.enabled]).toEqual([[100, 11, 33], true]);
  });
});

describe('the performance manager', () => {
  const after = <T>(ms: number, ask: () => T) => {
    testClock.advance(ms);
    return ask();
  };

  // Both comparisons are strict. A speed of 15 asks for 16 ms, so 16 is too soon and 17 is due; a
  // speed of 10 is not above 10 and falls to the 33 ms interval.
  it.each([
    [25, 9, true],
    [15, 16, false],
    [15, 17, true],
    [10, 33, false],
  ])('at a speed of %i, %i ms after an update, answers %s', (speed, ms, due) => {
    const manager = new VirtualListPerformanceManager();
    manager.UpdateScrollPerformance(0);
    expect(after(ms, () => manager.UpdateScrollPerformance(speed))).toBe(due);
  });

  it('does less after five slow updates, until ten quick ones', () => {
    const manager = new VirtualListPerformanceManager();
    const updates = (count: number, ms: number) => {
      // The start time only has to differ from 0, which would skip the measurement.
      for (let done = 0; done < count; done++) after(ms, () => manager.MonitorFramePerformance(1));
      return Object.values(manager.AdjustParametersForPerformance({ bufferCount: 5, batchSize: 3 })).join();
    };
    // The fifth slow update turns 5 and 3 into floor(2.5) = 2 and floor(2.1) = 2. Nine quick ones
    // leave 5 - 4.5 = 0.5 drops, and the tenth reaches 0, which ends the mode.
    expect([updates(4, 50), updates(1, 50), updates(9, 16), updates(1, 16)]).toEqual(['5,3', '2,2', '2,2', '5,3']);
  });
});

it('clones deeply and works in batches', () => {
  const source = { when: new Date(5), rows: [{ id: 1 }] };
  const copy = VirtualListUtils.DeepClone(source);
  expect([copy, copy.rows[0] === source.rows[0], copy.when === source.when]).toEqual([source, false, false]);
  const batches: number[][] = [];
  VirtualListUtils.Batch([1, 2, 3], 2, (slice) => batches.push(slice));
  expect(batches).toEqual([[1, 2], [3]]);
});
