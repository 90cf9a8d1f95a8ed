import type { Picture } from '@assets/art/lib';
import { definitionsFor } from '@assets/art/lib/markup';
import type { Cache } from './Cache';
import { readJson } from './files';
import { letteringFont } from './letteringFont';
import { withStock } from './stock';

/** Sharp on a phone 1080 pixels wide. */
const DENSITY = 1.5;

export function pixelSize({ width, height, density = DENSITY }: Picture): [number, number] {
  return [Math.max(Math.round(width * density), 1), Math.max(Math.round(height * density), 1)];
}

/** The picture as an SVG document: all that its pixels depend on. */
export function documentOf(picture: Picture): string {
  const [width, height] = pixelSize(picture);
  const spaces = 'xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink"';
  const view = `viewBox="0 0 ${picture.width} ${picture.height}" preserveAspectRatio="none"`;
  const definitions = `<defs>${definitionsFor(picture.body)}</defs>`;
  return `<svg ${spaces} width="${width}" height="${height}" ${view}>${definitions}${picture.body}</svg>`;
}

export async function paint(picture: Picture, cache: Cache): Promise<Buffer> {
  const { renderAsync } = await import('@resvg/resvg-js');
  const fontFiles = [await cache.file('lettering', 'ttf', async () => letteringFont())];
  const image = await renderAsync(await withStock(documentOf(picture)), {
    font: { loadSystemFonts: false, fontFiles },
  });
  return image.asPng();
}

/** Only a picture of this many square units could hide much, so the small ones are not looked at. */
const WORTH_A_LOOK = 200 * 200;

/** Whether the picture is large and nothing shows through it. */
export async function isOpaque(picture: Picture, cache: Cache): Promise<boolean> {
  if (picture.width * picture.height < WORTH_A_LOOK) return false;
  const verdict = await cache.file(documentOf(picture), 'opaque.json', async () => {
    const { default: sharp } = await import('sharp');
    const alphas = await sharp(await rasterOf(picture, cache))
      .extractChannel('alpha')
      .raw()
      .toBuffer();
    return String(alphas.every((alpha) => alpha === 255));
  });
  return readJson(verdict);
}

/** The path of the picture's PNG in the cache. */
export const rasterOf = (picture: Picture, cache: Cache) =>
  cache.file(documentOf(picture), 'png', () => paint(picture, cache));
