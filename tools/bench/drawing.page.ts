/** The half of the drawing benchmark that runs in the browser. */
import {
  director,
  type Fitting,
  instantiate,
  Label,
  Mask,
  type Node,
  node,
  Sprite,
  SpriteFrame,
  Texture,
  tween,
  use,
} from '@/engine';
import { type BrowserHost, startInBrowser } from '@/engine/browser/startInBrowser';
import { createPen } from '@/engine/render/Painter';

export interface Sample {
  scriptMs: number[];
  drawCalls: number;
  uploads: number;
  paintedFrames: number;
}

export type DrawingSamples = Record<'sprites' | 'screen' | 'still', Sample>;

const WARM_UP_FRAMES = 120;
const MEASURED_FRAMES = 300;

async function picture(hue: number): Promise<SpriteFrame> {
  const pen = createPen(64, 64);
  pen.fillStyle = `hsl(${hue} 80% 60%)`;
  pen.fillRect(2, 2, 60, 60);
  return new SpriteFrame(new Texture(64, 64, await createImageBitmap(pen.canvas)));
}

const pictures = (count: number) => Promise.all(Array.from({ length: count }, (_, index) => picture(index * 40)));

/** Fills the screen with equal cells. */
function grid(count: number, columns: number, fittingsOf: (index: number) => Fitting[][]): readonly Node[] {
  const [w, h] = [700 / columns, 1200 / Math.ceil(count / columns)];
  const cells = Array.from({ length: count }, (_, index) => {
    const place = { x: ((index % columns) + 0.5) * w - 350, y: (Math.floor(index / columns) + 0.5) * h - 600 };
    return node('cell', place, ...fittingsOf(index).map((fittings) => node('part', { w, h, with: fittings })));
  });
  const root = instantiate(node('grid', {}, ...cells));
  director.scene.destroyAllChildren();
  director.scene.addChild(root);
  return root.children;
}

function sway(target: Node): void {
  const { x } = target;
  tween(target)
    .to(0.5, { x: x + 20, angle: 30 })
    .to(0.5, { x, angle: 0 })
    .repeatForever()
    .start();
}

function frames(host: BrowserHost, count: number): Promise<number[]> {
  const times: number[] = [];
  return new Promise((resolve) => {
    host.onFrame = (ms) => times.push(ms) === count && resolve([...times]);
  });
}

async function sample(host: BrowserHost): Promise<Sample> {
  await frames(host, WARM_UP_FRAMES);
  const before = host.stats;
  const scriptMs = await frames(host, MEASURED_FRAMES);
  const { drawCalls, uploads, paintedFrames } = host.stats;
  return {
    scriptMs,
    drawCalls,
    uploads: uploads - before.uploads,
    paintedFrames: paintedFrames - before.paintedFrames,
  };
}

export async function measure(): Promise<DrawingSamples> {
  const host = await startInBrowser(document.body, { renderer: 'webgl' });
  const [atlases, portraits] = await Promise.all([pictures(4), pictures(8)]);
  const art = (index: number) => use(Sprite, { spriteFrame: atlases[index % atlases.length] });

  const sprites = grid(1000, 25, (index) => [[art(index)]]);
  sprites.filter((_, index) => index % 20 === 0).forEach(sway);
  const spritesSample = await sample(host);

  const busyCell = (index: number) => [
    [art(index), use(Mask, { radius: 16 })],
    index % 8 === 0 ? [use(Sprite, { spriteFrame: portraits[index / 8], round: true })] : [],
    [use(Label, { string: `Player ${index}`, outlineWidth: 3, overflow: 'shrink' })],
  ];
  grid(60, 5, busyCell).slice(0, 10).forEach(sway);
  const screen = await sample(host);

  grid(60, 5, busyCell);
  return { sprites: spritesSample, screen, still: await sample(host) };
}
