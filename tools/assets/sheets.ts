import type { Picture } from '@assets/art/lib';
import { MaxRectsPacker } from 'maxrects-packer/dist/maxrects-packer.mjs';
import type { Sharp } from 'sharp';
import type { Cache } from './Cache';
import { hashOf, readJson } from './files';
import { documentOf, pixelSize, rasterOf } from './raster';

const MAX_SIDE = 2048;
/** Each picture's edge pixels are repeated this far, so that filtering never blends in a neighbour. */
const BLEED = 2;
const WEBP = { preset: 'photo', quality: 82, alphaQuality: 78, effort: 6, smartSubsample: true } as const;
/** What is as good as clear or solid, within so many of 255, is made wholly so: the faint rims of shadows weigh much. */
const FAINT = 7;

/** A picture that is faint all over stays as it is. */
async function firm(raster: Sharp): Promise<Sharp> {
  const alphas = await raster.clone().extractChannel('alpha').raw().toBuffer();
  if (!alphas.includes(255)) return raster;
  const gain = 255 / (255 - 2 * FAINT);
  return raster.linear([1, 1, 1, gain], [0, 0, 0, -FAINT * gain]);
}

/** How far a picture's edge is repeated. Compression tints the pixels at a cut, and a soft picture is drawn so large that each shows. */
const bleedOf = ({ density = 1 }: Picture) => Math.ceil(BLEED / Math.min(density, 1));

function paddedSize(picture: Picture): [number, number] {
  const [width, height] = pixelSize(picture);
  const bleed = 2 * bleedOf(picture);
  return [width + bleed, height + bleed];
}

export interface Sheet {
  /** The WebP file in the cache. */
  file: string;
  size: [number, number];
  places: Map<Picture, readonly [number, number, number, number]>;
}

interface Cell {
  /** Which of the distinct pictures lies here. */
  index: number;
  x: number;
  y: number;
}

interface Layout {
  size: [number, number];
  cells: Cell[];
}

/** An empty pixel takes as much memory as any, so the sheet is tried with ever more room, the squarest first. */
function layOut(sizes: [number, number][]): Layout {
  const largestFirst = [...sizes.entries()].sort(([, a], [, b]) => Math.max(...b) - Math.max(...a));
  const needed = sizes.reduce((sum, [width, height]) => sum + width * height, 0);
  for (let side = Math.sqrt(needed); side < MAX_SIDE; side *= 1.005) {
    for (let stretch = 1; side * stretch < MAX_SIDE; stretch *= 1.05) {
      const [long, short] = [Math.ceil(side * stretch), Math.ceil(side / stretch)];
      for (const [width, height] of [[long, short] as const, [short, long] as const]) {
        const packer = new MaxRectsPacker(width, height, 0, { smart: false, pot: false });
        for (const [index, size] of largestFirst) packer.add(...size, { index });
        const [{ rects } = { rects: [] }, ...others] = packer.bins;
        if (others.length > 0) continue;
        return {
          size: [Math.max(...rects.map((it) => it.x + it.width)), Math.max(...rects.map((it) => it.y + it.height))],
          cells: rects.map(({ x, y, data }) => ({ index: data.index, x, y })),
        };
      }
    }
  }
  throw new Error('These pictures are too much for one sheet');
}

async function encode([width, height]: [number, number], cells: (Cell & { picture: Picture })[], cache: Cache) {
  const { default: sharp } = await import('sharp');
  const layers = cells.map(async ({ picture, x, y }) => {
    const bleed = bleedOf(picture);
    const edges = { top: bleed, bottom: bleed, left: bleed, right: bleed, extendWith: 'copy' } as const;
    const padded = (await firm(sharp(await rasterOf(picture, cache)))).extend(edges);
    return { input: await padded.png({ compressionLevel: 0 }).toBuffer(), left: x, top: y };
  });
  return sharp({ create: { width, height, channels: 4, background: '#0000' } })
    .composite(await Promise.all(layers))
    .webp(WEBP)
    .toBuffer();
}

/** Packs pictures into one image. Equal pictures share their pixels. */
export async function packSheet(pictures: Picture[], cache: Cache): Promise<Sheet> {
  const twins = new Map<string, [Picture, ...Picture[]]>();
  for (const picture of pictures) {
    const hash = hashOf(documentOf(picture));
    twins.set(hash, [picture, ...(twins.get(hash) ?? [])]);
  }
  const distinct = [...twins.values()];
  const sizes = distinct.map(([picture]) => paddedSize(picture));
  const recipe = `${[...twins.keys()]} ${sizes} ${JSON.stringify([WEBP, FAINT])}`;
  const layout = await cache.file(recipe, 'json', async () => JSON.stringify(layOut(sizes)));
  const { size, cells } = readJson<Layout>(layout);

  const placed = cells.flatMap((cell) => distinct[cell.index]?.map((picture) => ({ ...cell, picture })) ?? []);
  const drawn = placed.filter(({ index, picture }) => distinct[index]?.[0] === picture);
  return {
    size,
    file: await cache.file(recipe, 'webp', () => encode(size, drawn, cache)),
    places: new Map(
      placed.map(({ picture, x, y }) => {
        const bleed = bleedOf(picture);
        return [picture, [x + bleed, y + bleed, ...pixelSize(picture)]];
      }),
    ),
  };
}
