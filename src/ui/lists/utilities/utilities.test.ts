/*
 * Checks the list helpers on mounted scenes, by the nodes they hold and the offsets they reach.
 * Items are named after their index, so a test can read from the names which ones have nodes.
 * Within a test the steps build on each other: scroll offsets and dragged positions carry over
 * from one expectation to the next, so their order matters. The scene is cleared after each test.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { input, link, node, prefab, ScrollView, type Settings, use } from '@/engine';
import { centreOf, clearScene, drag, mount, run, step } from '@/engine/testing/stage';
import { scrollArea } from '../../kit';
import { startUi } from '../../testing/startUi';
import { bindingOf } from '../../view/bindingOf';
import { inView, mountList, nameFor, upTo } from '../watching.fixture';
import { InnerScroll } from './InnerScroll';
import { ScrollPreheat } from './ScrollPreheat';
import { ScrollViewCustom } from './ScrollViewCustom';
import { LayoutType, VirtualCullingViewport } from './VirtualCullingViewport';

afterEach(clearScene);

describe('VirtualCullingViewport', () => {
  function viewport(settings: Settings<VirtualCullingViewport>) {
    const fitting = use(VirtualCullingViewport, { templateNode: link('cell'), viewNodePath: '..', ...settings });
    const content = node('content', { x: -110, y: 110, anchor_x: 0, anchor_y: 1, with: [fitting] });
    const list = mountList(
      VirtualCullingViewport,
      node('window', { w: 220, h: 220 }, content, node('cell', { w: 100, h: 100 })),
    );
    // Set before the data, because `SetData` fills rows at once. `held` sorts the names, as reused
    // rows need not lie in index order.
    list.onUpdateItem = vi.fn((item, _, index) => nameFor(item, index));
    list.SetData(upTo(0, 19));
    return { list, held: () => list.node.children.map(({ name }) => Number(name)).sort((a, b) => a - b) };
  }

  // Twenty items of 100 with gaps of 10 make 2190; at 4 per line they make 430 by 540. The window
  // of 220 fits two, as the third starts exactly at its edge. In the grids only 0, 1, 4 and 5
  // overlap it, but the range also takes in 2 and 3.
  it.each([
    [LayoutType.VERTICAL, [100, 2190], upTo(0, 1)],
    [LayoutType.HORIZONTAL, [2190, 100], upTo(0, 1)],
    [LayoutType.VER_GRID, [430, 540], upTo(0, 5)],
    [LayoutType.HOR_GRID, [540, 430], upTo(0, 5)],
  ])('sizes and culls layout %i', (layoutType, size, shown) => {
    const { list, held } = viewport({ layoutType });
    expect([[list.node.w, list.node.h], held()]).toEqual([size, shown]);
  });

  it('fills rows only when the range has changed, and drops them all for no data', () => {
    const { list, held } = viewport({});
    list.RefreshVisible();
    // Five steps of 110, which brings item 5 to the top of the window. The four fills are two from
    // `SetData` and two from here; the refresh before the move adds none.
    list.node.y += 550;
    list.RefreshVisible();
    expect([held(), vi.mocked(list.onUpdateItem)?.mock.calls.length]).toEqual([[5, 6], 4]);
    list.SetData(null);
    expect([held(), list.node.h]).toEqual([[], 0]);
  });
});

it('ScrollPreheat opens on item 20, and moves its window only when a scroll ends outside the band', async () => {
  class Line extends bindingOf(prefab('Line', { w: 300, h: 100 }))<number> {
    override initUI(index: number): void {
      nameFor(this.node, index);
    }
  }
  await startUi();
  const view = mountList(ScrollView, scrollArea('list', { w: 300, h: 300, gap: 0 }));
  new ScrollPreheat(view, Line, upTo(0, 199)).running();
  const seen = async () => {
    await run(0.3);
    return [view.content?.children[0]?.name, view.content?.children.length, inView(view)[1]];
  };
  // The window holds items 0 to 49 and opens at offset 2000, so item 21 is the second in view.
  expect(await seen()).toEqual(['0', 50, 21]);
  // The top is at item 39.5, still within the band that ends at 40, so the same window stays.
  view.scrollToOffset({ y: 3950 }, 0.1);
  expect(await seen()).toEqual(['0', 50, 40]);
  // Now the top is at 44.5, past the band. The new window starts at floor(44.5 - 20) = 24, and the
  // view is put back at the same item.
  view.scrollToOffset({ y: 4450 }, 0.1);
  expect(await seen()).toEqual(['24', 50, 45]);
});

it.each([
  ['en', -1],
  ['ar', 1],
])('ScrollViewCustom drags as far as the overflow, in "%s"', (language, way) => {
  const fitting = use(ScrollViewCustom, { viewNode: link('view'), content: link('content') });
  const strip = mountList(
    ScrollViewCustom,
    node('view', { w: 200, h: 100, with: [fitting] }, node('content', { w: 500 })),
  );
  strip.languageLayout(language);
  const after = (x: number) => {
    drag(strip.node, { x, y: 0 });
    // Adding 0 turns -0 into 0, which `toEqual` tells apart.
    return strip.content.x + 0;
  };
  // The first drag pulls away from the overflow and stays at 0; the second goes far beyond it and
  // stops at 500 - 200 = 300.
  expect([after(-100 * way), after(900 * way)]).toEqual([0, 300 * way]);
});

it('InnerScroll lets the first slanted move decide which view follows the rest', () => {
  const fitting = use(InnerScroll, { content: link('cards'), horizontal: true });
  const strip = node('strip', { w: 300, h: 2000, with: [fitting] }, node('cards', { w: 2000, anchor_x: 0 }));
  const root = mount(scrollArea('outer', { w: 300, h: 300 }, strip));
  const [outer, inner] = root.getComponentsInChildren(ScrollView);
  step();
  const after = (...moves: [number, number][]) => {
    const { x, y } = centreOf(root);
    input.pointerDown({ x, y });
    for (const [across, up] of moves) input.pointerMove({ x: x + across, y: y + up });
    input.pointerCancel();
    step();
    return [inner?.offset.x, outer?.offset.y];
  };
  // The exact diagonal decides nothing, the step of -3 across decides for the inner view, and only
  // the last move scrolls: 20 across, its 100 upwards ignored.
  expect(after([-2, 2], [-5, 2], [-25, 102])).toEqual([20, 0]);
  expect(after([0, 3], [-100, 33])).toEqual([20, 30]);
  // The diagonal leaves it open, the 60 upwards decides without scrolling, and the final 10 takes
  // the outer view from 30 to 40.
  expect(after([-40, 40], [-40, 100], [-40, 110])).toEqual([20, 40]);
});
