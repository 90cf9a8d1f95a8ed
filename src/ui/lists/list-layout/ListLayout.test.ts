/*
 * Runs a chat list of uneven rows in a simulated scene and checks where its rows lie after pointer
 * input, count changes and auto-scrolls. Each test builds its list through chat, acts on it,
 * advances time with step and reads the result. The content box is reshaped while it scrolls, so
 * rows are followed by their index, which is their node name, and not by the scroll offset alone.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { input, type Node, prefab, type ScrollView } from '@/engine';
import { centreOf, clearScene, drag, step, tap } from '@/engine/testing/stage';
import { chatList } from '../builders';
import { blankBand, inView, mountList, nameFor, watchUntilRest } from '../watching.fixture';
import { ListLayout } from './ListLayout';

afterEach(clearScene);

/** Opened on its newest message, in a view 600 high. */
function chat(count: number) {
  const list = mountList(ListLayout, chatList('chat', { w: 400, h: 600 }, { SpaceY: 10 }));
  const fill = (row: Node, index: number) => {
    nameFor(row, index);
    // The height depends on the index alone, so a refilled row measures the same: index 3 gives 50
    // + 111 = 161, index 4 gives 50 + 18 = 68.
    row.h = 50 + ((index * 37) % 130);
  };
  list.Init(prefab('row', { w: 400 }), fill, (index) => index);
  list.Render(count, count - 1);
  step();
  return { list, view: list.scrollView as ScrollView };
}

/**
 * Spares keep their old name while inactive, so only active rows count. A row that is not there
 * gives NaN, which fails the comparisons with numbers.
 */
const bottomGap = (view: ScrollView, index: number) =>
  (view.content?.children.find((row) => row.active && row.name === String(index))?.worldBounds.y ?? Number.NaN) -
  view.view.worldBounds.y;

describe('ListLayout', () => {
  it('opens with the newest at the bottom, and scrolls new messages into view', () => {
    const { list, view } = chat(200);
    // The 9 is SpaceY - 1, which the list adds to its height below the last row.
    expect([bottomGap(view, 199), list.IsScrollViewInBottom()]).toEqual([expect.closeTo(9), true]);
    list.AddDataCount(6);
    list.ScrollToIndex(205);
    step(0.1);
    expect([list.IsScrollViewInBottom(), list.IsAutoScrollingToBottom()]).toEqual([false, true]);
    step(1);
    expect([bottomGap(view, 205), list.IsScrollViewInBottom()]).toEqual([expect.closeTo(9), true]);
    expect(list.IsAutoScrollingToBottom()).toBe(false);
  });

  it('moves its rows exactly with the finger while it reshapes its content', () => {
    const { view } = chat(200);
    const { x, y } = centreOf(view.node);
    input.pointerDown({ x, y });
    for (let move = 1; move <= 40; move++) {
      // The watched row is chosen anew for each move, since 40 moves of 70 carry the rows far past
      // the view's 600.
      const [watched = 0] = inView(view);
      const before = bottomGap(view, watched);
      input.pointerMove({ x, y: y - move * 70 });
      step();
      expect(bottomGap(view, watched)).toBeCloseTo(before - 70);
    }
    input.pointerCancel();
  });

  it('bounces at message 0 and no sooner, with a handful of nodes, also after older messages arrive', () => {
    const { list, view } = chat(200);
    const bounces: unknown[] = [];
    view.node.on('bounce-top', () => bounces.push(inView(view)[0]));
    const flingToTop = () => {
      while (!list.IsScrollViewInTop()) {
        drag(view.node, { x: 0, y: -400 }, { seconds: 0.05 });
        watchUntilRest(view, () => expect(blankBand(view)).toBeLessThan(10.01));
      }
    };
    flingToTop();
    // The row of message 0 now stands for message 30, so the list is no longer at its top and has
    // to be flung again.
    list.InsertAtBeginning(30);
    flingToTop();
    expect(bounces).toEqual([0, 0]);
    expect(list.node.children.length).toBeLessThan(12);
  });

  it('ends an auto-scroll at a switch to a shorter channel, and at a touch', () => {
    const { list, view } = chat(200);
    list.ScrollToIndex(0);
    step(0.1);
    tap(view.node);
    const stopped = inView(view);
    step(0.5);
    expect(inView(view)).toEqual(stopped);

    list.ScrollToIndex(199);
    step();
    // Render drops the target 199, which a list of two rows could never reach. Rows of 50 and 87
    // fit into the view, so the offset is 0.
    list.Render(2, 1);
    step(0.5);
    expect([inView(view), view.offset.y, list.IsAutoScrollingToBottom()]).toEqual([[0, 1], expect.closeTo(0), false]);
  });

  it('is at its top and not at its bottom when empty, and has nowhere to scroll', () => {
    const { list, view } = chat(0);
    const moved = vi.fn();
    view.node.on('scrolling', moved);
    list.ScrollToIndex(5);
    step(0.5);
    expect([list.IsScrollViewInTop(), list.IsScrollViewInBottom(), list.node.h]).toEqual([true, false, 9]);
    expect(moved).not.toHaveBeenCalled();
  });
});
