/*
 * Checks which quads a Collector lists for small trees of nodes, where they land and what cuts
 * them, without a browser. A blueprint is mounted, walked with one fixed view, and its quads are
 * reduced to rounded canvas or atlas numbers for comparison. One collector serves all the tests,
 * so listings kept from earlier frames are under test too: a frame may reuse them and clears the
 * flags of what it draws, while a capture walks afresh and leaves the flags alone. The order of
 * edits, frames and captures within a test therefore matters.
 */
import { afterEach, describe, expect, it, onTestFinished } from 'vitest';
import { SpriteFrame, Texture } from '../assets/kinds';
import { Dirty } from '../Box';
import { type Blueprint, type NodeProps, node, type Settings, use } from '../blueprint';
import { director } from '../director';
import { Camera } from '../graphics/Camera';
import { Mask } from '../graphics/Mask';
import { Sprite } from '../graphics/Sprite';
import { Layers } from '../layers';
import { compose } from '../math';
import type { Node } from '../Node';
import { seededRandom } from '../random';
import { DESIGN_SIZE, screen } from '../screen';
import { clearScene, mount, step, takeFaults } from '../testing/stage';
import { Label } from '../text/Label';
import type { Supplies } from './Brush';
import { Collector } from './Collector';
import { uncovered } from './cover';
import { type Bitmap, lookAlike, type Quad } from './DrawList';

afterEach(clearScene);

const noBrowser = () => {
  throw new Error('needs a browser');
};
/**
 * Quads compare bitmaps by identity, so one shared empty object will do as the picture.
 */
const pixels = {} as Bitmap;
const supplies: Supplies = {
  bitmapOf: () => pixels,
  text: { stampOf: noBrowser },
  bakery: { drawing: noBrowser, blurred: noBrowser },
};
/**
 * Its listings are keyed by node, so newly mounted trees start without any.
 */
const collector = new Collector(supplies);
/** A canvas of 1000 by 1000 with the root's origin at its bottom left. */
const CANVAS = { width: 1000, height: 1000 };
/**
 * Flips y: a box 50 high standing on the origin spans 950 to 1000 on the canvas.
 */
const VIEW = compose(0, CANVAS.height, 0, 1, -1);

const atlas = new Texture(256, 256);
const region = { x: 100, y: 20, width: 60, height: 60 };
/**
 * Shows 60 by 60 atlas pixels at 30 by 30 units, so one unit covers two pixels of the atlas.
 */
const plain = new SpriteFrame(atlas, region, 30, 30);
const slab = new SpriteFrame(atlas, region, 30, 30, { top: 10, right: 10, bottom: 5, left: 10 });

/**
 * Anchored at its bottom left corner, so x and y name that corner. Without a size it measures 30
 * by 30, like its frame.
 */
const sprite = (props: NodeProps, settings: Settings<Sprite> = {}, ...children: Blueprint[]) =>
  node(
    'sprite',
    { anchor_x: 0, anchor_y: 0, ...props, with: [use(Sprite, { spriteFrame: plain, ...settings })] },
    ...children,
  );

const frameOf = (root: Node) => collector.collectFrame(root, VIEW, CANVAS, false);
const quadsOf = (blueprint: Blueprint) => frameOf(mount(blueprint));
/**
 * Adding 0 turns a negative zero into a plain one, which toEqual would otherwise tell apart.
 */
const rounded = (values: number[]) => values.map((value) => Math.round(value * 100) / 100 + 0);
const onCanvas = ({ left, top, right, bottom }: Quad) => rounded([left, top, right, bottom]);
const inAtlas = ({ area: { x, y, width, height } }: Quad) => rounded([x, y, width, height]);

describe('a sprite', () => {
  it.each<[string, Settings<Sprite>, number[], number[]]>([
    ['stretched', {}, [0, 950, 100, 1000], [100, 20, 60, 60]],
    ['contained', { fit: 'contain' }, [25, 950, 75, 1000], [100, 20, 60, 60]],
    ['covering', { fit: 'cover' }, [0, 950, 100, 1000], [100, 35, 60, 30]],
    [
      'filled from the right',
      { fill: 'horizontal', fillStart: 1, fillRange: -0.25 },
      [75, 950, 100, 1000],
      [145, 20, 15, 60],
    ],
    ['filled from the bottom', { fill: 'vertical', fillRange: 0.2 }, [0, 990, 100, 1000], [100, 68, 60, 12]],
  ])('%s', (_, settings, place, area) => {
    // Covering 100 by 50 scales the square picture by 100 / 60, so just 30 of its 60 rows fit;
    // centred, they start at 20 + 15 = 35. A fill of -0.25 from the right end keeps the last
    // quarter: 15 atlas pixels from 145 on.
    const quads = quadsOf(sprite({ w: 100, h: 50 }, settings));
    expect([quads.map(onCanvas), quads.map(inAtlas)]).toEqual([[place], [area]]);
  });

  it('keeps its borders when sliced, and shrinks them alike in a box too small', () => {
    // The slices run from the bottom row up, each from left to right, so the seventh is the top
    // left corner. Its border of 10 units takes 20 atlas pixels.
    const topLeft = quadsOf(sprite({ w: 100, h: 50 }, { spriteFrame: slab })).slice(6, 7);
    expect([...topLeft.map(onCanvas), ...topLeft.map(inAtlas)]).toEqual([
      [0, 950, 10, 960],
      [100, 20, 20, 20],
    ]);
    // Borders of 10 and 10 do not fit into a width of 10, so all are halved. The middle column has
    // no width left and drops out, which leaves two columns of three.
    const narrow = quadsOf(sprite({ w: 10, h: 50 }, { spriteFrame: slab })).map(onCanvas);
    expect([narrow.length, narrow.at(-1)]).toEqual([6, [5, 950, 10, 955]]);
  });

  it('cuts its last tile', () => {
    expect(quadsOf(sprite({ w: 40, h: 30 }, { fit: 'tile' })).map(inAtlas)).toEqual([
      [100, 20, 60, 60],
      [100, 20, 20, 60],
    ]);
  });

  it('leaves the gaps between its tiles unpainted', () => {
    // Tiles start every 30 + 20 = 50 units, so the third is cut to 10, and a second row would
    // start just at the top edge.
    expect(quadsOf(sprite({ w: 110, h: 50 }, { fit: 'tile', tileGap: 20 })).map(onCanvas)).toEqual([
      [0, 970, 30, 1000],
      [50, 970, 80, 1000],
      [100, 970, 110, 1000],
    ]);
  });

  it('turns a clockwise ring into a sector, and shows nothing of an empty one', () => {
    // Half a turn clockwise from 0.25 ends at -0.25; the same sector is told as half a turn
    // counter-clockwise from there.
    expect(quadsOf(sprite({}, { fill: 'radial', fillStart: 0.25, fillRange: -0.5 }))).toMatchObject([
      { sweepStart: -0.25, sweep: 0.5 },
    ]);
    expect(quadsOf(sprite({}, { fill: 'radial', fillRange: 0 }))).toEqual([]);
  });
});

describe('a large opaque picture', () => {
  const wall = new SpriteFrame(atlas, region, 30, 30, null, true);
  const cover = (props: NodeProps = {}, settings: Settings<Sprite> = {}) =>
    sprite({ w: 600, h: 600, ...props }, { spriteFrame: wall, ...settings });
  const masked = (w: number, radius: number) =>
    node('mask', { w, h: 600, anchor_x: 0, anchor_y: 0, with: [use(Mask, { radius })] }, cover());

  it.each<[string, Blueprint, boolean]>([
    ['hides what lies beneath', cover(), true],
    ['hides it when mirrored', cover({ x: 600, scale_x: -1 }), true],
    ['hides it within its mask', masked(400, 0), true],
    ['does not hide what juts out by a pixel', cover({ x: 301 }), false],
    ['does not hide beyond its mask', masked(320, 0), false],
    ['does not hide through a rounded mask', masked(600, 20), false],
    ['does not hide while it fades', cover({ opacity: 254 }), false],
    ['does not hide when turned', cover({ angle: 1 }), false],
    ['does not hide when round', cover({}, { round: true }), false],
    ['does not hide as a sector', cover({}, { fill: 'radial', fillRange: 0.9 }), false],
    ['does not hide as light', cover({}, { blend: 'add' }), false],
    ['is the only kind that hides', cover({}, { spriteFrame: plain }), false],
  ])('%s', (_, above, hides) => {
    // Covers 300 to 330 both ways. A picture starting at 301 or a mask ending at 320 therefore
    // leaves a strip of it in view.
    const small = sprite({ x: 300, y: 300 });
    // The same sprite lies below and above the picture, so a hiding picture may remove the first
    // quad but not the last.
    const quads = quadsOf(node('root', {}, small, above, small));
    expect(uncovered(quads, CANVAS)).toEqual(hides ? quads.slice(1) : quads);
  });
});

describe('a tree', () => {
  it('shows what ends at the frame’s edge on to the edge of the glass, and cuts everything else', () => {
    // The screen is shared by all tests. Left with insets, it would make later frames differ from
    // captures, which know of none.
    onTestFinished(() => screen.resize(DESIGN_SIZE));
    screen.resize(DESIGN_SIZE, { top: 60, bottom: 40 });
    const inGlass = compose(0, CANVAS.height - 40, 0, 1, -1);
    const list = (y: number, h: number) =>
      node('list', { y, w: 200, h, anchor_x: 0, anchor_y: 0, with: [use(Mask)] }, sprite({ y: -100, w: 200, h: 1200 }));
    // The frame spans 60 to 960 on the canvas. The first list meets both edges exactly and opens
    // to 0 and 1000; the second ends one pixel inside each, at 61 and 959, and stays cut.
    const cuts = [list(0, 900), list(1, 898)].map((blueprint) => {
      const [row] = collector.collectFrame(mount(blueprint), inGlass, CANVAS, true);
      return [row?.clip.top, row?.clip.bottom];
    });
    expect(cuts).toEqual([
      [0, 1000],
      [61, 959],
    ]);
  });

  it('hands down place, opacity and grey, but not a graphic’s own alpha and tint', () => {
    const parent = { x: 100, y: 100, angle: 90, scale: 2, opacity: 51, grey: true };
    // Opacity 51 of 255 gives 0.2. The quarter turn and the doubling carry the child's corner from
    // (10, 0) to (100, 120), and its 60 by 60 box extends left and up from there.
    const child = quadsOf(sprite(parent, { alpha: 0.5, color: '#FF0000' }, sprite({ x: 10 }))).slice(1);
    expect(child).toMatchObject([{ alpha: 0.2, grey: true, tint: 0xffffff }]);
    expect(child.map(onCanvas)).toEqual([[40, 820, 100, 880]]);
  });

  it('clips to the overlap of its masks, and leaves out what lies beyond', () => {
    const mask = (props: NodeProps, radius: number, ...children: Blueprint[]) =>
      node('mask', { w: 200, h: 200, ...props, with: [use(Mask, { radius })] }, ...children);
    const unseenLabel = node('label', { x: 400, with: [use(Label, { string: 'never stamped' })] });
    // The masks span 200 to 400 and 250 to 450 across. The inner one is a plain box, so the outer
    // one's rounded shape stays in force, with a radius of 20 / 200 = 0.1. The second sprite
    // starts at 410, beyond the overlap.
    const quads = quadsOf(mask({ x: 300, y: 300 }, 20, mask({ x: 50 }, 0, sprite({}), sprite({ x: 60 }), unseenLabel)));
    expect(quads).toMatchObject([{ clip: { left: 250, top: 600, right: 400, bottom: 800, shape: { radiusX: 0.1 } } }]);
  });

  it('reports a graphic that fails, and draws the rest', () => {
    // The label needs a stamp, which throws here. The error is caught around the painting alone,
    // so the child is still visited.
    expect(quadsOf(node('label', { with: [use(Label, { string: 'x' })] }, sprite({})))).toHaveLength(1);
    expect(takeFaults()).toHaveLength(1);
  });

  it('reuses the quads of what has not changed, yet always lists what a fresh walk would', () => {
    const group = (name: string, x: number) =>
      node(name, { x, y: 200, w: 50, h: 50, with: [use(Mask)] }, sprite({}, {}, sprite({ x: 10 })), sprite({ y: 5 }));
    const root = mount(node('root', {}, group('left', 100), group('right', 400)));
    const nodes = root.walk().slice(1);
    const [still] = frameOf(root);
    root.child('right')?.setPosition(410, 200);
    // Identity, not likeness, proves that the left group was not walked again.
    expect(frameOf(root)[0]).toBe(still);

    // Opacity swings between 255 and 127 and so never hides a node. Adding 7 to a width flips its
    // parity, which decides whether a component is enabled. The last edit skips a parent that lies
    // within the target, as that would close a loop.
    const edits: Array<(target: Node, other: Node) => unknown> = [
      (target) => target.setPosition(target.x + 3, target.y),
      (target) => target.setSize(target.w + 7, target.h),
      (target) => Object.assign(target, { active: !target.active }),
      (target) => Object.assign(target, { opacity: (target.opacity + 128) % 256 }),
      (target) => Object.assign(target, { grey: !target.grey, siblingIndex: 0 }),
      (target) => Object.assign(target.graphic ?? target.mask ?? {}, { enabled: target.w % 2 === 1 }),
      (target) => (target.mask ? target.mask.destroy() : target.addComponent(Mask, { radius: 4 })),
      (target, other) => other.isWithin(target) || target.setParent(other),
    ];
    // A fixed seed makes a failing round repeatable.
    const random = seededRandom(7);
    const any = <T>(items: readonly T[]) => items[Math.floor(random() * items.length)] as T;
    for (let round = 0; round < 3000; round++) {
      any(edits)(any(nodes), any([root, root, root, ...nodes]));
      step();
      // Skipping about half the listings lets several edits pile up before the flags are read and
      // cleared.
      if (random() < 0.5) continue;
      expect(lookAlike(frameOf(root), collector.collectCapture(root, VIEW, CANVAS)), `round ${round}`).toBe(true);
    }
  });

  it('asks for a frame only when something that shows has changed', () => {
    const root = mount(node('root', {}, node('page', { opacity: 0 }, sprite({}))));
    const [, page, hidden] = root.walk();
    if (!page || !hidden) throw new Error('the tree was not built');
    frameOf(root);
    // The page has no opacity, so the walk turned back before clearing its flags, and a change
    // below it does not reach the root.
    hidden.w = 80;
    expect(root.dirty).toBe(Dirty.None);
    page.opacity = 255;
    expect(root.dirty).not.toBe(Dirty.None);

    const shown = frameOf(root);
    expect(lookAlike(frameOf(root), shown)).toBe(true);
    hidden.w = 90;
    // A capture must not clear the flags, or the next frame would reuse the listing with the old
    // width of 80.
    collector.collectCapture(root, VIEW, CANVAS);
    expect(root.dirty).not.toBe(Dirty.None);
    const resized = frameOf(root);
    expect([lookAlike(resized, shown), resized.map(onCanvas)]).toEqual([false, [[0, 970, 90, 1000]]]);
  });
});

it('draws a layer, with all that inherits it, only while its camera is on', () => {
  const eye = mount(node('eye')).addComponent(Camera, { visibility: Layers.UI });
  eye.showOnScreen();
  mount(sprite({}));
  const panel = mount(sprite({}, {}, sprite({})));
  panel.layer = Layers.UI;
  // The panel's child has no layer of its own and takes the panel's, so both come and go with the
  // camera while the plain sprite stays.
  const counts = [true, false, true].map((on) => {
    eye.node.active = on;
    return frameOf(director.scene).length;
  });
  expect(counts).toEqual([3, 1, 3]);
  expect(collector.collectCapture(director.scene, VIEW, CANVAS, Layers.UI)).toHaveLength(2);
});
