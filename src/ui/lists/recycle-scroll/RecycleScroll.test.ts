/*
 * Checks which cells a recycling grid shows, and how many nodes it makes, after flings, count
 * changes and slow rendering. The shared grid names its items by index, so that inView can tell
 * them apart. Setting numItems renders at once, so some results are read without a step.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { prefab, ScrollView } from '@/engine';
import { clearScene, drag, step, tap, testClock } from '@/engine/testing/stage';
import { recycleScroll } from '../builders';
import { blankBand, inView, mountList, nameFor, upTo, watchUntilRest } from '../watching.fixture';
import { RecycleScroll } from './RecycleScroll';

afterEach(clearScene);

/** Two columns, and a ring of seven rows. */
function grid(count: number) {
  // Columns: floor((320 + 10) / (150 + 10)) = 2. Rows: ceil(460 / (100 + 20 / 2)) = 5, plus 2
  // spare, which makes 14 nodes.
  const settings = { itemPrefab: prefab('cell', { w: 150, h: 100 }), spacing: { x: 10, y: 20 } };
  const list = mountList(RecycleScroll, recycleScroll('grid', { w: 320, h: 460 }, settings));
  list.onItemRender = (index, item) => nameFor(item, index);
  list.numItems = count;
  return { list, view: list.node.getOrAddComponent(ScrollView) };
}

describe('RecycleScroll', () => {
  it('covers the view through a fling with a fixed set of nodes, and tells the tapped index but no drag', () => {
    const { list, view } = grid(101);
    list.onItemClicked = vi.fn();
    for (let fling = 0; fling < 2; fling++) {
      drag({ x: 300, y: 590 }, { x: 0, y: 400 }, { seconds: 0.05 });
      watchUntilRest(view, () => expect(blankBand(view)).toBeLessThan(20.01));
    }
    tap({ x: 300, y: 440 });
    // 101 items make 51 rows, 6100 high. At the end the view begins at 5640, which is row 47, and
    // its first index is 94.
    expect([inView(view), view.content?.children.length]).toEqual([upTo(94, 100), 14]);
    expect(list.onItemClicked).toHaveBeenCalledExactlyOnceWith(100, expect.anything());
  });

  it.each([
    [3, upTo(0, 2)],
    [40, upTo(32, 39)],
    [200, upTo(92, 99)],
    [0, []],
  ])('shows the right cells at once when 100, scrolled to the end, become %i', (count, shown) => {
    // 100 items end at offset 5520. With 40 the furthest offset is 1920, row 16, so index 32 comes
    // first; with 200 the offset stays, and 3 items are too short to scroll.
    const { list, view } = grid(100);
    list.scrollToIndexVertical(99);
    step(0.5);
    list.numItems = count;
    expect(inView(view)).toEqual(shown);
  });

  it('stays where it is when the same few are set again', () => {
    const { list, view } = grid(9);
    view.scrollToBottom();
    list.numItems = 9;
    // Nine items make five rows: 5 * 120 - 20 = 580, less the view's 460.
    expect(view.offset.y).toBe(120);
  });

  it('spreads slow nodes over frames, and makes no surplus when the count is set again meanwhile', () => {
    const list = mountList(
      RecycleScroll,
      recycleScroll('grid', { w: 100, h: 300 }, { itemPrefab: prefab('cell', { w: 100, h: 100 }) }),
    );
    const made = () => list.node.search('Content')?.children.length;
    // Each render takes 10 milliseconds of a slice of 16, so making nodes pauses after the second,
    // at 20. The full ring is 3 + 2 = 5 rows, and the loop stops there however often it is
    // started.
    list.onItemRender = () => testClock.advance(10);
    list.numItems = 50;
    expect(made()).toBe(2);
    list.numItems = 60;
    step(0.2);
    expect(made()).toBe(5);
  });
});
