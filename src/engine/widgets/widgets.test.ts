/*
 * Drives the widgets through a mounted scene: pointers press at the centres of nodes, `step` lets
 * frames pass, and the tests read back node state and recorded events. Most trees are blueprints
 * handed to `mount`, which returns the live root. Whatever waits for a frame, such as a press
 * animation or a requested layout, shows only after `step`, while changes that act at once are
 * checked without it. Scene and screen are shared state, so they are put back between tests.
 */
import { afterEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { type Blueprint, link, node, type Settings, use } from '../blueprint';
import { Component } from '../Component';
import { input } from '../input';
import { instantiate } from '../instantiate';
import { Node } from '../Node';
import { DESIGN_SIZE, screen } from '../screen';
import { centreOf, clearScene, mount, step, takeFaults, tap } from '../testing/stage';
import { BlockInput } from './BlockInput';
import { Button } from './Button';
import { Layout } from './Layout';
import { NodePool } from './NodePool';
import { ProgressBar } from './ProgressBar';
import { Toggle, ToggleContainer } from './Toggle';
import { TO_GLASS, Widget } from './Widget';

afterEach(clearScene);

/**
 * The cast takes for granted that the path exists; a mistyped one fails only where the result is
 * used.
 */
const at = (root: Node, path: string) => root.search(path) as Node;

function clicksOn(target: Node) {
  const heard = vi.fn();
  target.on('click', heard);
  return heard;
}

describe('Button', () => {
  const button = (settings: Settings<Button> = {}, ...children: Blueprint[]) =>
    node('button', { w: 200, h: 200, with: [use(Button, settings)] }, ...children);

  it('sinks under the finger and comes back to its own scale, mirrored or not', () => {
    const root = mount(button());
    root.setScale(-2, 2);
    // The press shrinks the node to 0.94 of its own scale, so 2 becomes 1.88. The negative x scale
    // has to survive the way back, and exactly, hence `toEqual` after the release.
    input.pointerDown(centreOf(root));
    step(0.2);
    expect(root.scale_y).toBeCloseTo(1.88);
    input.pointerUp(centreOf(root));
    step(0.3);
    expect([root.scale_x, root.scale_y]).toEqual([-2, 2]);
  });

  it('clicks when grey, but not when disabled or left before the finger lifts', () => {
    const root = mount(button({ grey: true }));
    const clicks = clicksOn(root);
    tap(root);
    input.pointerDown(centreOf(root));
    input.pointerUp({ x: 0, y: 0 });
    root.getOrAddComponent(Button).interactable = false;
    tap(root);
    // The one click comes from the first tap, while the button was grey but still interactable.
    expect(clicks).toHaveBeenCalledTimes(1);
  });

  it('presses only the innermost button, whose small box is grown to a finger, and lets the touch bubble', () => {
    const root = mount(button({}, node('inner', { w: 10, h: 10, with: [use(Button)] })));
    const [outer, inner, bubbled] = [clicksOn(root), clicksOn(at(root, 'inner')), vi.fn()];
    root.on('touch-end', bubbled);
    // 35 units off centre is far outside the inner box, which reaches only 5, yet well inside the
    // outer one, which reaches 100. Without the grown touch area the outer button would click
    // instead.
    tap({ x: centreOf(root).x + 35, y: centreOf(root).y });
    expect([outer, inner, bubbled].map((heard) => heard.mock.calls.length)).toEqual([0, 1, 1]);
  });

  it('calls its handlers by name on the nearest such component, and reports one that is missing', () => {
    class Shop extends Component {
      buy = vi.fn();
    }
    // The missing `sell` comes first on purpose: its fault must not keep `buy` from being called.
    const clickEvents = [
      { component: 'Shop', handler: 'sell' },
      { component: 'Shop', handler: 'buy', customEventData: 'gold' },
    ];
    const root = mount(node('shop', { with: [use(Shop)] }, button({ clickEvents })));
    root.getComponentInChildren(Button)?.click();
    // `click()` was called without a touch, so the handler gets undefined ahead of its custom
    // data.
    expect(root.getComponent(Shop)?.buy).toHaveBeenCalledWith(undefined, 'gold');
    expect(takeFaults()).toHaveLength(1);
  });

  it('rises without a click when a node inside it keeps the end of the touch', () => {
    const root = mount(button({}, node('avatar', { w: 80, h: 80 })));
    const clicks = clicksOn(root);
    at(root, 'avatar').on('touch-end', (event) => event.stopPropagation());
    tap(root);
    step(0.5);
    expect([root.scale, clicks.mock.calls.length]).toEqual([1, 0]);
  });

  it('is out of reach under a blocker', () => {
    const clicks = clicksOn(mount(button()));
    tap(mount(node('cover', { w: 300, h: 300, with: [use(BlockInput)] })));
    expect(clicks).not.toHaveBeenCalled();
  });
});

describe('Toggle', () => {
  it('keeps one of a group checked, by tap and from code', () => {
    const toggle = (name: string, x: number) =>
      node(name, { x, w: 80, h: 80, with: [use(Toggle, { checkMark: link('mark') })] }, node('mark'));
    const root = mount(node('tabs', { with: [use(ToggleContainer)] }, toggle('a', -100), toggle('b', 100)));
    const chosen: string[] = [];
    root.on('toggle', ({ node }) => chosen.push(node.name));
    const marks = () => ['a/mark', 'b/mark'].map((path) => at(root, path).active);
    // The container's `start` checks `a` quietly in this frame, which is why `a` does not open the
    // list of choices.
    step();
    expect(marks()).toEqual([true, false]);
    tap(at(root, 'b'));
    // A second tap on the checked toggle changes nothing, as `allowSwitchOff` is false, and so
    // adds no second `b`.
    tap(at(root, 'b'));
    expect(marks()).toEqual([false, true]);
    at(root, 'a').getOrAddComponent(Toggle).isChecked = true;
    expect(marks()).toEqual([true, false]);
    expect(chosen).toEqual(['b', 'a']);
  });
});

describe('Widget', () => {
  it('stretches and pins before others load, and follows its parent and its margins', () => {
    const bar = node('bar', { h: 40, with: [use(Widget, { left: 10, right: 30, top: 20 })] });
    const root = mount(node('panel', { w: 400, h: 200 }, bar));
    // The panel spans -200 to 200 and -100 to 100. So x is -200 + 10, the width 400 - 10 - 30, and
    // y is 100 - 20 - 40.
    expect(at(root, 'bar').boundsInParent).toEqual({ x: -190, y: 40, width: 360, height: 40 });
    root.setSize(600, 400);
    // Letting go of `top` keeps the height at 40; with both edges held the bar would stretch. The
    // resize aligns at once, but changed margins wait for the layout in `step`.
    Object.assign(at(root, 'bar').getOrAddComponent(Widget), { bottom: 0, top: null });
    step();
    expect(at(root, 'bar').boundsInParent).toEqual({ x: -290, y: -200, width: 560, height: 40 });
  });

  it('runs on to the edge of the glass behind a notch and a home indicator, also when only they change', () => {
    // The screen outlives the test, so its size is restored even when an expectation fails.
    onTestFinished(() => screen.resize(DESIGN_SIZE));
    const ground = node('ground', { with: [use(Widget, { left: 0, right: 0, top: TO_GLASS, bottom: TO_GLASS })] });
    const root = mount(node('page', { w: 720, h: 1280 }, ground));
    const covered = () => at(root, 'ground').boundsInParent;
    for (const [top, bottom] of [
      [30, 20],
      [0, 0],
    ] as const) {
      screen.resize({ width: 360, height: 640 }, { top, bottom });
      // The page is twice as large as the glass, so insets count double: 30 and 20 give y -680 and
      // height 1380. The second round changes only the insets, so the widget must hear of it from
      // the screen, not from its parent.
      expect(covered()).toEqual({ x: -360, y: -640 - 2 * bottom, width: 720, height: 1280 + 2 * (top + bottom) });
    }
  });
});

describe('Layout', () => {
  const cells = ['a', 'b', 'c'].map((name) => node(name, { w: 100, h: 50 }));
  const box = (settings: Settings<Layout>) =>
    node('box', { w: 240, h: 300, with: [use(Layout, { spacingX: 10, spacingY: 20, ...settings })] }, ...cells);
  const picture = (root: Node) => `${root.w}x${root.h} ${root.children.map(({ x, y }) => `${x},${y}`).join(' ')}`;

  // In the first row three cells and two gaps make 320, so the first centre lies at -160 + 50. In
  // the wrapping grid two cells take 210 of 240 and the third would need 320, so it starts a
  // second line.
  it.each<[Settings<Layout>, string]>([
    [{ resize: 'container' }, '320x300 -110,0 0,0 110,0'],
    [{ horizontalDirection: 'rtl', paddingRight: 5 }, '240x300 65,0 -45,0 -155,0'],
    [{ type: 'vertical', resize: 'container', padding: 5 }, '240x200 0,70 0,0 0,-70'],
    [{ type: 'vertical', verticalDirection: 'up' }, '240x300 0,-125 0,-55 0,15'],
    [{ type: 'grid', resize: 'container' }, '240x120 -70,35 40,35 -70,-35'],
    [{ type: 'grid', startAxis: 'vertical', columns: 2, resize: 'container' }, '210x120 -55,35 -55,-35 55,35'],
    [{ resize: 'children', spacingX: 0 }, '240x300 -80,0 0,0 80,0'],
  ])('lays out %o', (settings, expected) => {
    const root = mount(box(settings));
    step();
    expect(picture(root)).toBe(expected);
  });

  it('closes the gap of a hidden child, and does nothing in a frame without change', () => {
    const root = mount(box({ resize: 'container' }));
    step();
    // Spying starts after the first layout, so the count covers only the idle frame and the one
    // with two changes, which share a single pass. The width is 60 + 10 + 100.
    const passes = vi.spyOn(root.getOrAddComponent(Layout), 'updateLayout');
    step(1);
    at(root, 'a').active = false;
    at(root, 'b').w = 60;
    step(1);
    expect([root.w, passes.mock.calls.length]).toEqual([170, 1]);
  });

  it('measures nested layouts at once, outside the scene', () => {
    const outer = use(Layout, { resize: 'container', padding: 10 });
    const root = instantiate(node('outer', { with: [outer] }, box({ resize: 'container' })));
    // No frame runs here, so the outer layout must have the inner one measured first: 320 plus 10
    // of padding on either side.
    root.getComponent(Layout)?.updateLayout();
    expect(root.w).toBe(340);
  });
});

describe('ProgressBar', () => {
  it('grows from either end of the box that its bar was drawn in, also as a copy', () => {
    const fitting = use(ProgressBar, { bar: link('bar'), progress: 0.25 });
    const first = mount(node('track', { with: [fitting] }, node('bar', { w: 200, h: 10 })));
    expect(at(first, 'bar').boundsInParent).toMatchObject({ x: -100, width: 50 });
    // The bar is 50 wide when copied. Half of the drawn 200 is 100, so the copy must know the full
    // length and not measure the shrunken bar.
    const copy = mount(first);
    Object.assign(copy.getOrAddComponent(ProgressBar), { reverse: true, progress: 0.5 });
    expect(at(copy, 'bar').boundsInParent).toMatchObject({ x: 0, width: 100 });
  });
});

describe('NodePool', () => {
  it('detaches what it takes, hands no node out twice or dead, and destroys the rest', () => {
    const pool = new NodePool();
    const [kept, lent, dead] = [mount(node('kept')), new Node(), new Node()];
    // `lent` goes in twice and `dead` is destroyed while pooled. After one `get` only `kept`
    // remains, so the size is 1.
    for (const spare of [kept, lent, lent, dead]) pool.put(spare);
    dead.destroy();
    expect([kept.parent, pool.get(), pool.size]).toEqual([null, lent, 1]);
    pool.clear();
    expect([kept.isValid, pool.get()]).toEqual([false, null]);
  });
});
