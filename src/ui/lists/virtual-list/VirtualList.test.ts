/*
 * Drives mounted lists the way a player and a screen would, with drags, taps, new counts and
 * stepped time, then checks which rows are in view, where they lie and what was reported. A helper
 * builds a scroll view with a content node and a list, hooks a counting render callback and sets
 * the count, so a test starts from a filled list. Time moves on through explicit steps, so the
 * lengths stepped have to outlast the scrolls and tweens they wait for. Expected numbers mostly
 * follow from cells of 100 with gaps of 10, a stride of 110.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import {
  Button,
  Component,
  input,
  Layout,
  link,
  Node,
  node,
  prefab,
  ScrollView,
  type Settings,
  Sprite,
  SpriteFrame,
  Texture,
  use,
} from '@/engine';
import { centreOf, clearScene, drag, step, tap } from '@/engine/testing/stage';
import { blankBand, inView, mountList, nameFor, upTo, watchUntilRest } from '../watching.fixture';
import { ItemSelectedType, SelectedType, SlideType, TemplateType } from './listTypes';
import { VirtualList } from './VirtualList';
import { VirtualListItem } from './VirtualListItem';

afterEach(clearScene);

const HELD = { rest: 0.2 };
/**
 * The list drops its selection mode to NONE for a template without a button or a VirtualListItem,
 * so the selection tests depend on both.
 */
const cell = prefab('cell', { w: 100, h: 100, with: [use(Button, { zoomScale: 1 }), use(VirtualListItem)] });

/** A view of 320 by 500 with gaps of 10. */
function list(count: number, settings: Settings<VirtualList> = {}, layout: Settings<Layout> = {}) {
  const rules = use(Layout, { type: 'vertical', resize: 'container', spacingX: 10, spacingY: 10, ...layout });
  // Has to agree with the axis that ListGeometry derives: a grid whose start axis is vertical
  // fills columns and therefore scrolls sideways.
  const horizontal = layout.type === 'horizontal' || layout.startAxis === 'vertical';
  const fittings = [
    use(ScrollView, { content: link('content'), horizontal, vertical: !horizontal }),
    use(VirtualList, { templateType: TemplateType.PREFAB, tmpPrefab: cell, entrustRender: false, ...settings }),
  ];
  // This size decides how many cells a grid fits per line when it sets no columns: 3 across, as 3
  // * 100 + 2 * 10 = 320, or 4 down, as a fifth would need 540.
  const content = node('content', { w: 320, h: 500, with: [rules] });
  const made = mountList(VirtualList, node('list', { w: 320, h: 500, with: fittings }, content));
  made.onItemRender = vi.fn(nameFor);
  // Comes after the callback, so that the first render is counted too.
  made.numItems = count;
  return made;
}

const nodeOf = (of: VirtualList, id: number) => of.getItemByListId(id) ?? expect.unreachable(`no node for ${id}`);
const marked = (of: VirtualList) =>
  of.node.getComponentsInChildren(VirtualListItem).flatMap((item) => (item.selected ? item.listId : []));

describe('showing items', () => {
  it('flings to the end and back with consecutive rows, no blank band and one view of nodes', () => {
    const rows = list(100);
    const nodes = new Set<Node>();
    const bounces = new Set<string>();
    for (const end of ['bounce-bottom', 'bounce-top'] as const) rows.node.on(end, () => bounces.add(end));
    // Runs while each fling plays out. Rows must follow one another without a hole, and the widest
    // blank stretch may be one gap of 10 plus rounding.
    const look = () => {
      const shown = inView(rows.scrollView);
      expect(shown).toEqual(upTo(shown[0] ?? 0, shown.at(-1) ?? 0));
      expect(blankBand(rows.scrollView)).toBeLessThan(10.01);
      for (const child of rows.content?.children ?? []) nodes.add(child);
    };
    const ends = [1, -1].map((way) => {
      for (let fling = 0; fling < 4; fling++) {
        drag(rows.node, { x: 0, y: 400 * way }, { seconds: 0.05 });
        watchUntilRest(rows.scrollView, look);
      }
      return inView(rows.scrollView);
    });
    // The content is 100 * 110 - 10 = 10990 long, so the last offset is 10490, which lies within
    // row 95.
    expect(ends).toEqual([upTo(95, 99), upTo(0, 4)]);
    // A Set keeps the order of first insertion, so this checks the order of the bounces as well.
    expect([...bounces]).toEqual(['bounce-bottom', 'bounce-top']);
    // A view of 500 touches at most 6 rows at a stride of 110, which leaves one node to spare.
    expect(nodes.size).toBeLessThanOrEqual(7);
  });

  it.each<[Settings<Layout>, number[]]>([
    [{ paddingTop: 20 }, [0, -150]],
    [{ verticalDirection: 'up', paddingBottom: 20 }, [0, 150]],
    [{ type: 'horizontal' }, [220, 0]],
    [{ type: 'horizontal', horizontalDirection: 'rtl' }, [-220, 0]],
    [{ type: 'grid' }, [-110, 90]],
    [{ type: 'grid', horizontalDirection: 'rtl', columns: 2 }, [-55, 90]],
    [{ type: 'grid', startAxis: 'vertical' }, [-110, -130]],
  ])('places item 3 and scrolls to item 60 in %o', (layout, place) => {
    // Item 3 in the first case starts at 20 + 3 * 110 = 350, so its centre is 400 below the top
    // edge, or 250 - 400 = -150 from the middle.
    const rows = list(200, {}, layout);
    const fromCentre = (id: number) => {
      const { x, y } = rows.getItemPos(id) ?? expect.unreachable();
      // Adding 0 turns a rounded -0 into 0, which toEqual would otherwise tell apart.
      return [x + (rows.content?.x ?? 0), y + (rows.content?.y ?? 0)].map((value) => Math.round(value) + 0);
    };
    const first = fromCentre(0);
    expect(fromCentre(3)).toEqual(place);
    // 60 divides by 1, 2, 3 and 4, so the item opens a line in every layout here and must land
    // exactly where item 0 was.
    rows.scrollTo(60, 0);
    expect([fromCentre(60), inView(rows.scrollView).includes(60)]).toEqual([first, true]);
  });

  it('shows the rows that are left when the data shrinks under a fling, and survives none and bad counts', () => {
    const rows = list(1000);
    // An id past the end is clamped, here to 999.
    rows.scrollTo(5000, 0);
    drag(rows.node, { x: 0, y: -300 }, { seconds: 0.05 });
    step(0.1);
    rows.numItems = 3;
    expect(inView(rows.scrollView)).toEqual([0, 1, 2]);
    const errors = vi.spyOn(console, 'error').mockImplementationOnce(() => {});
    rows.numItems = -1;
    expect([rows.numItems, errors.mock.calls.length]).toEqual([3, 1]);
    rows.numItems = 0;
    rows.scrollTo(3);
    step(1);
    // An empty list still gets a content length, the view's 500 less 0.1.
    expect([rows.content?.children.length, rows.content?.h]).toEqual([0, 499.9]);
  });

  it('renders again for the same count, and for no scroll that keeps the same rows', () => {
    const rows = list(100);
    rows.scrollView.scrollToOffset({ y: 20 }, 0.3);
    step(0.5);
    // Offsets 0 and 20 both show rows 0 to 4, so only the first fill has rendered.
    expect(rows.onItemRender).toHaveBeenCalledTimes(5);
    rows.numItems = 100;
    rows.updateItem([1, 50]);
    // Five more for the repeated count and one for row 1; row 50 has no node to render.
    expect(rows.onItemRender).toHaveBeenCalledTimes(11);
  });

  it('follows rows that size themselves', () => {
    const rows = list(0);
    const heights = [35, 128, 42, 70];
    rows.onItemRender = (item, index) => {
      nameFor(item, index);
      item.h = heights[index % 4] ?? 0;
      rows._onItemAdaptive2(item);
    };
    rows.numItems = 8;
    // Row 3 begins after 35 + 128 + 42 and three gaps, at 235. Row 6 begins at 498, just inside
    // the view of 500.
    expect([inView(rows.scrollView), rows.getItemPos(3)?.top]).toEqual([upTo(0, 6), -235]);
    rows.scrollView.scrollToBottom();
    expect([rows.content?.h, blankBand(rows.scrollView)]).toEqual([620, 10]);
    expect(rows.calcCustomSize(2)).toEqual(
      new Map([
        [0, 35],
        [1, 128],
      ]),
    );
  });

  it.each([
    [true, [0, 2, 4, 5, 5]],
    [false, [2, 4, 6, 7, 7]],
  ])('spreads its nodes over frames (virtual: %s)', (virtual, expected) => {
    // Counts are read before each step. The virtual list stops at the 5 rows in view, the other
    // goes on to all 7.
    const rows = list(7, { virtual, frameByFrameRenderNum: 2 });
    const counts = expected.map(() => {
      const count = rows.content?.children.length;
      step();
      return count;
    });
    rows.numItems = 1;
    expect([counts, rows.content?.children.length]).toEqual([expected, 1]);
  });

  it('centres a short list, and keeps the node under the finger until it lifts', () => {
    // The content is 499.9 long, so the item is shifted by (499.9 - 100) / 2 = 199.95 and its
    // centre lies 50 further down.
    expect(nodeOf(list(1, { lackCenter: true }), 0).y).toBeCloseTo(-249.95);
    const rows = list(100);
    const pressed = nodeOf(rows, 0);
    input.pointerDown(centreOf(pressed));
    input.pointerMove({ x: 360, y: 1500 });
    expect(rows.getItemByListId(0)).toBe(pressed);
    input.pointerCancel();
    step(5);
    expect(rows.getItemByListId(0)).toBeNull();
  });
});

describe('selecting', () => {
  it('marks one row however its node is reused, and reports a repeat only when asked to', () => {
    const onItemClicked = vi.fn();
    const rows = list(1000, { selectedMode: SelectedType.SINGLE, entrustSelected: false, onItemClicked });
    for (const id of [1, 3, 3]) tap(nodeOf(rows, id));
    rows.scrollTo(500, 0);
    // The node that showed row 3 may now show another row, so rendering has to clear its mark.
    expect(marked(rows)).toEqual([]);
    rows.scrollTo(0, 0);
    rows.repeatEventSingle = true;
    tap(nodeOf(rows, 3));
    expect([marked(rows), onItemClicked.mock.calls.map(([, id]) => id)]).toEqual([[3], [1, 3, 3]]);
  });

  it('toggles several, but none that has no node', () => {
    const rows = list(100, { selectedMode: SelectedType.MULT });
    for (const id of [0, 2, 0]) tap(nodeOf(rows, id));
    rows.selectedId = 50;
    rows.setMultSelected([4, 60], true);
    // Row 0 was toggled on and off again. Setting 50 does nothing because a toggle needs a node,
    // whereas setMultSelected takes 60 without one.
    expect([rows.multSelected, marked(rows)]).toEqual([
      [2, 4, 60],
      [2, 4],
    ]);
  });
});

it('switches between the picture that its flag came with and the one for a selected row', () => {
  const chosen = new SpriteFrame(new Texture(8, 8));
  const flag = node('flag', { with: [use(Sprite, { picture: 'plain' })] });
  const settings = { selectedMode: ItemSelectedType.SWITCH, selectedSpriteFrame: chosen, selectedFlag: link('flag') };
  const item = mountList(VirtualListItem, node('row', { with: [use(VirtualListItem, settings)] }, flag));
  // The order matters: deselecting must bring back the picture that selecting replaced.
  const pictures = [true, false].map((selected) => {
    item.selected = selected;
    return item.selectedFlag?.getComponent(Sprite)?.shown;
  });
  expect(pictures).toEqual([chosen, 'plain']);
});

describe('settling', () => {
  // The event settings below refer to this class and its methods by string, so a rename has to be
  // made in both places.
  class Owner extends Component {
    readonly heard: unknown[] = [];

    onPage(page: number): void {
      this.heard.push(`page ${page}`);
    }

    onSelected(_: Node | null, id: number, former: number | null): void {
      this.heard.push(`${id} after ${former}`);
    }
  }

  it('turns pages on command but not past an end, and tells the component that its layout names', () => {
    const rows = list(100, { slideMode: SlideType.PAGE, selectedMode: SelectedType.SINGLE });
    const owner = rows.node.addComponent(Owner);
    rows.pageChangeEvent = { component: 'Owner', handler: 'onPage' };
    rows.selectedEvent = { component: 'Owner', handler: 'onSelected' };
    rows.prePage();
    rows.nextPage();
    step(1);
    rows.nextPage(0);
    for (const id of [3, 4]) rows.selectedId = id;
    // The call to prePage asks for page -1 and is dropped without a report. The first former id is
    // null because nothing was selected.
    expect(owner.heard).toEqual(['page 1', 'page 2', '3 after null', '4 after 3']);
    expect(rows.scrollView.offset.y).toBeCloseTo(220);
  });

  it('points out the row that it was told to highlight', () => {
    const rows = list(100);
    rows.scrollTo(50, 0, null, true);
    // The pulse starts 0.1 after the jump and takes 0.1 each way, so the first look falls near its
    // peak and the second after its end.
    const scales = [0.21, 0.1].map((seconds) => {
      step(seconds);
      return nodeOf(rows, 50).scale;
    });
    expect(scales).toEqual([expect.closeTo(1.05, 1), expect.closeTo(1)]);
    // One digit of precision would also accept 1.01 above, so this makes sure that the row really
    // grew.
    expect(scales[0]).toBeGreaterThan(1.02);
  });

  it.each([
    [SlideType.ADHERING, [40, 0], [180, 220]],
    [SlideType.PAGE, [40, 0], [400, 110]],
  ])('rests on an item in slide mode %i', (slideMode, ...drags) => {
    // When adhering, 180 is past the centre of row 1 at 160, so row 2 at 220 wins. When paging, 40
    // stays under the threshold of 0.3 * 500 = 150 and falls back, while 400 exceeds it yet turns
    // just one page.
    const rows = list(100, { slideMode });
    for (const [distance = 0, rest = 0] of drags) {
      drag(rows.node, { x: 0, y: distance }, { seconds: 0.03, ...HELD });
      step(2);
      expect([Math.round(rows.scrollView.offset.y), rows.scrollView.isScrolling]).toEqual([rest, false]);
    }
  });
});

describe('deleting', () => {
  it('slides the row out, closes the gap, renumbers the selection and ignores a second deletion meanwhile', () => {
    const rows = list(100, { selectedMode: SelectedType.SINGLE });
    const [done, ignored] = [vi.fn(), vi.fn()];
    // Kept now, since the node can't be looked up by its id once it is deleted.
    const gone = nodeOf(rows, 1);
    rows.selectedId = 3;
    rows.aniDelItem(1, done, 1);
    rows.aniDelItem(2, ignored, 1);
    step(0.4);
    expect([gone.scale, gone.x > 0]).toEqual([0.7, true]);
    step(0.4);
    // Row 5 was added to fill the foot of the view, and the moved nodes keep their old ids until
    // the count is set.
    expect([inView(rows.scrollView), blankBand(rows.scrollView)]).toEqual([[0, 2, 3, 4, 5], 10]);
    expect([gone.isValid, done.mock.calls, ignored.mock.calls]).toEqual([false, [[1]], []]);
    rows.numItems = 99;
    // The selection follows its data: row 3 became row 2 when row 1 went.
    expect([inView(rows.scrollView), marked(rows)]).toEqual([upTo(0, 4), [2]]);
  });

  it('leaves every row in its place when the callback sets the new count', () => {
    const rows = list(100);
    rows.aniDelItem(1, () => Object.assign(rows, { numItems: 99 }), 3);
    step(1);
    expect(upTo(0, 4).map((id) => nodeOf(rows, id).y)).toEqual([-50, -160, -270, -380, -490]);
  });

  it.each([
    ['the last row', 3, null, [0, 1]],
    ['a row while the data is replaced', 100, 2, [0, 1]],
  ])('leaves no stale row after deleting %s', (_, count, replacement, left) => {
    // Neither callback sets a count. Without a replacement the list lowers 3 to 2 by itself; a
    // count of 2 set during the animation must stand and not drop to 1.
    const rows = list(count);
    rows.aniDelItem(2, () => {});
    if (replacement !== null) rows.numItems = replacement;
    step(1);
    expect([inView(rows.scrollView), rows.numItems]).toEqual([left, 2]);
  });
});

it('slides each row in once, without a long wait after a jump', () => {
  const rows = list(0);
  const bodies = new Map<number, Node>();
  rows.onItemRender = (item, index) => {
    // Each render gets a fresh body, so row 0 resting at 0 straight after the jump back shows that
    // its entrance did not play twice.
    bodies.set(index, new Node());
    item.getComponent(VirtualListItem)?.slideInOnce(bodies.get(index) as Node);
  };
  rows.numItems = 1000;
  rows.scrollTo(900, 0);
  expect(bodies.get(904)?.x).toBe(-720);
  step(0.5);
  rows.scrollTo(0, 0);
  expect([bodies.get(904)?.x, bodies.get(0)?.x]).toEqual([0, 0]);
});
