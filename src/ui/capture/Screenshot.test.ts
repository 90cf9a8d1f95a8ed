/*
 * Checks the geometry and the layer handling of captures without drawing anything. A stub host
 * records the root and view matrix that the camera hands over, and `pixelOf` applies that matrix
 * to world points to see where they would land.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Layers, type Matrix, type Node, node, RenderTexture } from '@/engine';
import { offscreen } from '@/engine/graphics/Camera';
import type { RenderStats } from '@/engine/render/Renderer';
import { mount } from '@/engine/testing/stage';
import { veltro } from '@/framework/veltro';
import { startUi } from '../testing/startUi';
import { Screenshot } from './Screenshot';

let drawn: { root: Node; view: Matrix };

/** Where the last capture put a world point. */
function pixelOf(x: number, y: number): number[] {
  // Uses only scale and offset, which is enough for a view that is not rotated.
  const { a, d, tx, ty } = drawn.view;
  return [Math.round(a * x + tx), Math.round(d * y + ty)];
}

beforeEach(async () => {
  await startUi();
  offscreen.host = {
    stats: {} as RenderStats,
    createCanvas: vi.fn(),
    capture(root, view) {
      drawn = { root, view };
    },
  };
});

afterEach(() => {
  offscreen.host = null;
});

// At scale 2 a view of 720 by 1280 gives 1440 by 2560 pixels. Its top left corner, at y 1280,
// lands on pixel row 0.
it('captures the whole view at a scale', () => {
  const { width, height } = Screenshot.capture(null, veltro.gui.camera, undefined, 2, undefined, true);
  expect([width, height, pixelOf(0, 1280), pixelOf(720, 0)]).toEqual([1440, 2560, [0, 0], [1440, 2560]]);
});

// A `firstSize` of 400 over a width of 200 gives scale 2, so the picture is 200 high. Unflipped,
// the card's top edge lies at row 200 instead of 0.
it.each([
  [true, [0, 0]],
  [false, [0, 200]],
])('captures a node alone; flipped: %s, its top left corner is at %o', (flapY, corner) => {
  const card = mount(node('Card', { x: 100, y: -200, w: 200, h: 100 }));
  const { x, y, height } = card.worldBounds;
  const texture = Screenshot.captureUI2Texture(card, veltro.gui.camera, { useRawCamera: false, firstSize: 400, flapY });
  expect([texture.width, texture.height, drawn.root.name, pixelOf(x, y + height)]).toEqual([400, 200, 'Card', corner]);
});

it('moves the active nodes of a tree onto a layer, and each back to its own', () => {
  const root = mount(node('Card', {}, node('Own', {}, node('Deep')), node('Off', { active: false })));
  const layers = () => root.walk().map(({ layer }) => layer);
  const { Inherited, UI, CAPTURE } = Layers;
  for (const child of root.children) child.layer = UI;
  Screenshot.setChildLayer(root, CAPTURE);
  // The order is Card, Own, Deep, Off. The inactive Off is skipped and keeps its layer.
  expect(layers()).toEqual([CAPTURE, CAPTURE, CAPTURE, UI]);
  Screenshot.setChildLayer(root);
  expect(layers()).toEqual([Inherited, UI, Inherited, UI]);
});

it('reads no pixels from a texture that has none', () => {
  expect(Screenshot.textureToImage(new RenderTexture(4, 4))).toBeNull();
});
