/*
 * Drives mounted views with drags, taps and wheel turns, steps time forward, and then compares
 * offsets, pages and the events heard. The scrolling cases start from `column`, a tall list in a
 * short view, and the paging cases from `pager`, three pages with dots. Within a case each gesture
 * starts from where the last one left the content, so their order matters.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { type Blueprint, link, node, type Settings, use } from '../blueprint';
import { input } from '../input';
import type { Node } from '../Node';
import { centreOf, clearScene, drag, mount, step, tap } from '../testing/stage';
import { Button } from './Button';
import { Layout } from './Layout';
import { PageIndicator, PageView } from './PageView';
import { type ScrollEvent, ScrollView } from './ScrollView';

afterEach(clearScene);

/**
 * The finger rests before it lifts, so a drag ends without a fling.
 */
const HELD = { rest: 0.2 };

/**
 * Content 3000 high in a view of 600 gives offsets from 0 to 2400. `settings` come last, so that a
 * case can override the defaults.
 */
function column(settings: Settings<ScrollView> = {}, ...children: Blueprint[]) {
  const fitting = use(ScrollView, { content: link('content'), ...settings });
  const content = node('content', { w: 400, h: 3000, anchor_y: 1 }, ...children);
  const view = mount(node('list', { w: 400, h: 600, with: [fitting] }, content)).getOrAddComponent(ScrollView);
  step();
  return view;
}

function record(target: Node, ...names: ScrollEvent[]): string[] {
  const heard: string[] = [];
  for (const name of names) target.on(name, () => heard.push(name));
  return heard;
}

describe('ScrollView', () => {
  it('follows a finger, stays where a resting one leaves it, and coasts after a flick', () => {
    const view = column();
    const heard = record(view.node, 'scroll-began', 'touch-up', 'scroll-ended');
    drag(view.node, { x: 0, y: 270 }, HELD);
    step(1);
    expect(view.offset.y).toBeCloseTo(270);
    drag(view.node, { x: 0, y: 270 });
    step(4);
    // The two drags alone make 540; the rest must come from coasting.
    expect(view.offset.y).toBeGreaterThan(900);
    expect(heard.join()).toBe('scroll-began,touch-up,scroll-ended,scroll-began,touch-up,scroll-ended');
  });

  it('resists beyond an end and springs back, after a pull and after the hardest fling', () => {
    const view = column();
    const heard = record(view.node, 'bounce-top', 'bounce-bottom');
    drag(view.node, { x: 0, y: -280 }, HELD);
    // A pull of 280 past the top shows as far less, and as a negative offset.
    expect(view.offset.y).toBeLessThan(-60);
    expect(view.offset.y).toBeGreaterThan(-150);
    step(1);
    expect(view.offset.y).toBeCloseTo(0);

    let furthest = 0;
    view.node.on('scrolling', () => {
      // 2400 is the bottom end, so this records how far the fling overshoots it.
      furthest = Math.max(furthest, view.offset.y - 2400);
    });
    drag(view.node, { x: 0, y: 900 }, { seconds: 0.05 });
    step(2);
    expect(furthest).toBeGreaterThan(20);
    expect(furthest).toBeLessThan(250);
    expect([Math.round(view.offset.y), view.isScrolling, heard]).toEqual([
      2400,
      false,
      ['bounce-top', 'bounce-bottom'],
    ]);
  });

  it('cancels the press under a drag, and takes a touch on flying content as a stop', () => {
    const view = column({}, node('row', { y: -1500, w: 400, h: 3000, with: [use(Button, { zoomScale: 1 })] }));
    const [clicks, ends] = [vi.fn(), vi.fn()];
    view.content?.child('row')?.on('click', clicks);
    view.content?.child('row')?.on('touch-end', ends);
    drag(view.node, { x: 0, y: 250 }, { seconds: 0.1 });
    step(0.1);
    // The content still flies faster than the catch speed, so this touch belongs to the view: it
    // stops the motion, and the row hears neither a click nor a touch-end.
    tap(view.node);
    const stoppedAt = view.offset.y;
    step(1);
    expect([view.offset.y, clicks.mock.calls.length, ends.mock.calls.length]).toEqual([stoppedAt, 0, 0]);
    // About 6 units of travel stay under the slop of 14, so on resting content this still counts
    // as a tap.
    drag(view.node, { x: 3, y: 5 });
    expect(clicks).toHaveBeenCalledTimes(1);
  });

  it('gives a drag or the wheel to the nested view that runs that way', () => {
    const fitting = use(ScrollView, { content: link('cards'), horizontal: true, vertical: false });
    const strip = node('strip', { y: -300, w: 400, h: 600, with: [fitting] }, node('cards', { w: 2000, anchor_x: 0 }));
    const outer = column({}, strip);
    const inner = outer.content?.getComponentInChildren(ScrollView);
    // A missing inner view would read as -1 and fail the comparison.
    const offsets = () => [inner?.offset.x, outer.offset.y].map((offset) => Math.round(offset ?? -1));
    drag(outer.node, { x: -270, y: 40 }, HELD);
    expect(offsets()).toEqual([270, 0]);
    drag(outer.node, { x: 40, y: 270 }, HELD);
    expect(offsets()).toEqual([270, 270]);
    step();
    // The strip scrolls only sideways, so the outer view takes the wheel; its way of -1000 from
    // 270 is cut off at 0.
    input.wheel(centreOf(outer.node), { x: 0, y: -1000 });
    step(0.5);
    expect(offsets()).toEqual([270, 0]);
  });

  it('obeys code while disabled, and stays in range when the content shrinks under a scroll', () => {
    const view = column({ enabled: false });
    view.scrollToPercentVertical(0.5);
    // A disabled view has no touch listeners, so the offset stays at the 1200 that code set, half
    // of 2400.
    drag(view.node, { x: 0, y: 200 });
    expect(view.offset.y).toBe(1200);
    view.enabled = true;
    view.scrollToBottom(1);
    step(0.1);
    // Content shorter than the view has no range left, so the running scroll to the bottom must
    // end at 0.
    view.content?.setSize(400, 100);
    step(1.5);
    expect([Math.round(view.offset.y), view.isScrolling]).toEqual([0, false]);
  });
});

describe('PageView', () => {
  function pager(horizontalDirection: Layout['horizontalDirection']) {
    const pages = ['a', 'b', 'c'].map((name) => node(name, { w: 400, h: 300 }));
    const fitting = use(PageView, { content: link('content'), indicator: link('dots', PageIndicator) });
    const root = mount(
      node(
        'pager',
        { w: 400, h: 300, with: [fitting] },
        node('content', { with: [use(Layout, { resize: 'container', horizontalDirection })] }, ...pages),
        node('dots', { with: [use(PageIndicator, { dot: link('dot') })] }, node('dot')),
      ),
    );
    step();
    const view = root.getOrAddComponent(PageView);
    // The page whose centre meets the pager's, or undefined while a turn is between pages.
    const shown = () => view.pages.find((page) => Math.abs(centreOf(page).x - centreOf(root).x) < 0.01)?.name;
    // Surplus dots are only deactivated, so they are left out here; true marks the lit one.
    const dots = () => root.child('dots')?.children.flatMap((dot) => (dot.active ? [dot.opacity === 255] : []));
    return { view, shown, dots };
  }

  // `onward` is the sign of a finger's way towards the next page: leftwards when pages run left to
  // right, rightwards otherwise.
  it.each([
    ['ltr', -1],
    ['rtl', 1],
  ] as const)('turns one page by a long drag or a flick, and none by a short drag (%s)', (direction, onward) => {
    const { view, shown, dots } = pager(direction);
    const after = (distance: number, how: { seconds?: number; rest?: number }) => {
      drag(view.node, { x: distance * onward, y: 0 }, how);
      step(0.5);
      return shown();
    };
    // Pages lie 400 apart, so a slow drag must cover more than 140: 80 falls back and 190 turns.
    // The last drag covers only 60, but at about 1200 a second it counts as a flick.
    expect([shown(), after(80, HELD), after(190, HELD), after(60, { seconds: 0.05 })]).toEqual(['a', 'a', 'b', 'c']);
    // There is no page after the third, so the index is clamped and the view returns to it.
    expect([after(300, HELD), dots()]).toEqual(['c', [false, false, true]]);
  });

  it('goes on to its page when tapped in mid-turn, and further when flicked again', () => {
    const { view, shown } = pager('ltr');
    const flick = () => drag(view.node, { x: -60, y: 0 }, { seconds: 0.05 });
    flick();
    step();
    // The index moved on when the turn began, so letting go resumes the way to the second page,
    // and the next flick counts from there.
    tap(view.node);
    step();
    flick();
    step(0.5);
    expect(shown()).toBe('c');
  });

  it('falls back to the last page when the current one goes', () => {
    const { view, shown, dots } = pager('ltr');
    // Setting the page jumps, and removing one corrects the index in the same call, so no step is
    // needed before the check.
    view.currentPage = 2;
    view.removePage(view.pages[2] as Node);
    expect([shown(), view.currentPage, dots()]).toEqual(['b', 1, [false, true]]);
  });
});
