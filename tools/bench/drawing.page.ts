/** The half of the drawing benchmark that runs in the browser. */
import { director, instantiate, Label, Mask, node, Sprite, SpriteFrame, Texture, use } from '@/engine';
import { type BrowserHost, startInBrowser } from '@/engine/browser/startInBrowser';
import { createPen } from '@/engine/render/Painter';

export type DrawingSample = Pick<BrowserHost['stats'], 'paintedFrames' | 'uploads'>;

const CELLS = 60;
const COLUMNS = 5;
const CELL = { w: 140, h: 100 };
const WARM_UP_FRAMES = 120;
const MEASURED_FRAMES = 300;

async function picture(hue: number): Promise<SpriteFrame> {
  const pen = createPen(64, 64);
  pen.fillStyle = `hsl(${hue} 80% 60%)`;
  pen.fillRect(2, 2, 60, 60);
  return new SpriteFrame(new Texture(64, 64, await createImageBitmap(pen.canvas)));
}

/**
 * The grid is 700 by 1200 units about the origin, in five columns and twelve rows. Cell 7 is
 * column 2, row 1, so x is 2.5 × 140 − 350 = 0 and y is 1.5 × 100 − 600 = −450.
 */
function cell(index: number, spriteFrame: SpriteFrame) {
  const [column, row] = [index % COLUMNS, Math.floor(index / COLUMNS)];
  return node(
    'cell',
    { x: (column + 0.5) * CELL.w - 350, y: (row + 0.5) * CELL.h - 600 },
    node('masked', { ...CELL, with: [use(Sprite, { spriteFrame }), use(Mask, { radius: 16 })] }),
    node('portrait', { ...CELL, with: [use(Sprite, { spriteFrame, round: true })] }),
    node('name', { ...CELL, with: [use(Label, { string: `Player ${index}`, outlineWidth: 3, overflow: 'shrink' })] }),
  );
}

/**
 * Takes over the host's frame callback, so waits must follow one another. Frames after the last
 * one push the count below zero and resolve nothing; a count of 0 would never resolve.
 */
function frames(host: BrowserHost, count: number): Promise<void> {
  let left = count;
  return new Promise((resolve) => {
    host.onFrame = () => --left === 0 && resolve();
  });
}

export async function measure(): Promise<DrawingSample> {
  const host = await startInBrowser(document.body, { renderer: 'webgl' });
  // Hues repeat after nine pictures, as 9 × 40 is 360, yet each cell gets a texture of its own.
  const pictures = await Promise.all(Array.from({ length: CELLS }, (_, index) => picture(index * 40)));
  director.scene.addChild(instantiate(node('grid', {}, ...pictures.map((frame, index) => cell(index, frame)))));
  await frames(host, WARM_UP_FRAMES);
  // Read after the warm-up, so that the first paints and uploads stay out of the differences.
  const before = host.stats;
  await frames(host, MEASURED_FRAMES);
  const { paintedFrames, uploads } = host.stats;
  return { paintedFrames: paintedFrames - before.paintedFrames, uploads: uploads - before.uploads };
}
