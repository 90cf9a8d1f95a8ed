/** `npm run art -- <pattern> [cell size]`: a contact sheet of the art whose address or file matches. */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { type Art, centred, type Picture, place, rect, soft, svg, text } from '@assets/art/lib';
import { tag } from '@assets/art/lib/markup';
import { type Placed, poseRig } from '@/engine/animation/pose';
import { mapPictures, type Rig } from '@/engine/animation/rig';
import { transformRect } from '@/engine/math';
import { importArt, picturesIn } from './art';
import { Cache } from './Cache';
import { PROJECT_ROOT, writeAtomically } from './files';
import { paint, rasterOf } from './raster';

const SHEET_WIDTH = 1600;
const CAPTION = 22;
const MOMENTS = [0.1, 0.3, 0.5, 0.7, 0.95];

const [pattern = '', cellSize = '160'] = process.argv.slice(2);
const cell = Number(cellSize);
const cache = new Cache();

type Tile = readonly [caption: string, picture: Picture];

/** The picture as the build paints it, not as its vectors would scale. */
async function painted(picture: Picture): Promise<Picture> {
  const { width, height } = picture;
  const href = `data:image/png;base64,${readFileSync(await rasterOf(picture, cache), 'base64')}`;
  // The PNG's sides are rounded to whole pixels, so its proportions can differ slightly from the
  // picture's; without "none" a thin gap could be left at an edge.
  return svg(width, height, tag('image', { width, height, href, preserveAspectRatio: 'none' }));
}

/** Half the side of a square about the origin that holds the picture, wherever its matrix puts it. */
function reachOf({ picture, matrix }: Placed<Picture>): number {
  const { width, height } = picture;
  // The box starts out centred on the origin. A picture of 100 by 50 moved 30 to the right spans
  // -20 to 80 across, so its reach is 80 and the square is 160 wide.
  const box = transformRect(matrix, { x: -width / 2, y: -height / 2, width, height });
  return Math.max(-box.x, -box.y, box.x + box.width, box.y + box.height);
}

/** Moments of every animation, and each skin at rest, all to one scale. */
function filmOf(name: string, rig: Rig<Picture>): Tile[] {
  const shots = [
    ...Object.entries(rig.animations).flatMap(([title, animation]) =>
      MOMENTS.map((at) => [`${name} ${title} ${at}`, poseRig(rig, animation, at).placed] as const),
    ),
    ...Object.keys(rig.skins).map((skin) => [`${name} skin ${skin}`, poseRig(rig, null, 0, skin).placed] as const),
  ];
  // All shots are posed before any is drawn, so that the farthest reach sets one size for them
  // all. The 1 keeps that size above zero when no shot places a picture.
  const reach = Math.max(1, ...shots.flatMap(([, placed]) => placed.map(reachOf)));
  // SVG's y axis points down and the rig's points up, so the three terms that mix or move y, which
  // are b, c and ty, change sign.
  const draw = ({ picture, matrix: { a, b, c, d, tx, ty }, alpha }: Placed<Picture>) =>
    tag('g', { transform: `matrix(${[a, -b, -c, d, tx, -ty]})`, opacity: alpha }, place(picture, 0, 0));
  return shots.map(([caption, placed]) => [caption, centred(reach * 2, placed.map(draw))]);
}

async function tilesOf(address: string, art: Art): Promise<Tile[]> {
  const name = address.split('/').at(-1) ?? '';
  const pairs = await Promise.all(picturesIn(art).map(async (picture) => [picture, await painted(picture)] as const));
  // All pictures of an atlas get the same caption, the last part of its address.
  if (art.kind !== 'skeleton') return pairs.map(([, picture]) => [name, picture]);
  const paintings = new Map(pairs);
  // Each picture is painted once, and its painting then stands in for it in every shot.
  return filmOf(
    name,
    mapPictures(art.rig, (picture) => paintings.get(picture) ?? picture),
  );
}

function contactSheet(tiles: Tile[]): Picture {
  const columns = Math.max(Math.floor(SHEET_WIDTH / cell), 1);
  // With cells of 160 there are 10 columns, so 25 tiles take 3 rows of 182, a height of 546.
  const height = Math.ceil(tiles.length / columns) * (cell + CAPTION);
  const cells = tiles.map(([caption, picture], index) => {
    const x = ((index % columns) + 0.5) * cell;
    const y = Math.floor(index / columns) * (cell + CAPTION) + cell / 2;
    // Leaves 8 units free in the cell and enlarges at most 1.5 times. In a cell of 160, a picture
    // of 300 by 200 is drawn 152 wide, and one of 50 by 40 is drawn 75 wide.
    const scale = Math.min((cell - 8) / Math.max(picture.width, picture.height), 1.5);
    // The picture is placed by its centre. Its caption shrinks with length: in a cell of 160, 38
    // letters get size 8, and up to 23 keep the full 13.
    return [
      place(picture, x, y, picture.width * scale),
      text(caption, x, y + cell / 2 + 8, Math.min(13, (1.9 * cell) / caption.length), '#cfc2ff'),
    ];
  });
  return soft(svg(SHEET_WIDTH, height, rect(0, 0, SHEET_WIDTH, height, 0, '#38208c'), cells), 1);
}

/**
 * A match on the source's file name brings in its whole table. The expression has no "g" flag, so
 * repeated tests do not depend on one another.
 */
const filter = new RegExp(pattern, 'i');
const matches = (await importArt()).flatMap(({ name, table }) =>
  Object.entries(table).filter(([address]) => filter.test(address) || filter.test(`${name}.art.ts`)),
);
const tiles = (await Promise.all(matches.map(([address, art]) => tilesOf(address, art)))).flat();
if (tiles.length === 0) {
  console.error(`No art matches "${pattern}".`);
  process.exit(1);
}
const file = join(PROJECT_ROOT, 'build/art.png');
// The contact sheet goes through paint and not rasterOf, so its own PNG is not kept in the cache.
writeAtomically(file, await paint(contactSheet(tiles), cache));
console.log(file);
