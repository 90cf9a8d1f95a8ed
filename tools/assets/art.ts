/*
 * Turns the tables of art sources into served files and index records. Each source's addresses are
 * grouped into packs, one for each pair of bundle and sheet name, and a pack's pictures are
 * painted onto one sheet. Pictures and atlases are added to the site as soon as their sheet is
 * done. Skeletons go back to the caller instead, which gathers them from all packs of the source
 * and writes one JSON file for each bundle. Sources and packs are built concurrently and share one
 * site and one cache.
 */
import { join } from 'node:path';
import { type Art, each, type Picture } from '@assets/art/lib';
import { mapPictures, picturesOf } from '@/engine/animation/rig';
import { bundleNameOf, type FrameRecord, SKIN_BUNDLE } from '@/engine/assets/bundleIndex';
import type { Cache } from './Cache';
import { importTables, PROJECT_ROOT, type SourceTable } from './files';
import { isOpaque, pixelSize } from './raster';
import type { Site } from './Site';
import { packSheet } from './sheets';

/** A picture of more pixels than this would crowd a sheet. */
const LARGE = 640 * 640;

/** Art that is fetched together. */
interface Pack {
  name: string;
  bundle: string;
  entries: [address: string, art: Art][];
}

export const importArt = () => importTables<Art>(join(PROJECT_ROOT, 'assets/art'), '.art.ts');

export function picturesIn(art: Art): Picture[] {
  if (art.kind === 'picture') return [art];
  return art.kind === 'atlas' ? Object.values(art.pictures) : picturesOf(art.rig);
}

/**
 * For an atlas or a skeleton one picture that asks to be alone is enough, and size plays no part.
 * A single picture's own `alone` wins over its size, even when it is false. Without it, 500 by 400
 * at density 1.5 is 750 by 600, or 450000 pixels, which is over 409600 and so goes alone.
 */
function travelsAlone(art: Art): boolean {
  if (art.kind !== 'picture') return picturesIn(art).some((picture) => picture.alone);
  const [width, height] = pixelSize(art);
  return art.alone ?? width * height > LARGE;
}

/** The name of the sheet that art lies on. */
function sheetOf(source: string, address: string, art: Art): string {
  // A player sees few of the many skins, but each with all its parts: their addresses share its number.
  const skin = bundleNameOf(address) === SKIN_BUNDLE.name && /\d{6}/.exec(address)?.[0];
  if (skin) return skin;
  // The last two parts of the address name the sheet: "a/b/c" gives "b/c".
  if (travelsAlone(art)) return address.split('/').slice(-2).join('/');
  return art.sheet ? `${source}/${art.sheet}` : source;
}

function packsOf({ name: source, table }: SourceTable<Art>): Pack[] {
  const packs = new Map<string, Pack>();
  for (const [address, art] of Object.entries(table)) {
    // The bundle is part of the key because one source may feed several bundles, and a sheet is
    // written into just one.
    const bundle = bundleNameOf(address);
    const name = sheetOf(source, address, art);
    const pack = packs.get(`${bundle}:${name}`) ?? { name, bundle, entries: [] };
    pack.entries.push([address, art]);
    packs.set(`${bundle}:${name}`, pack);
  }
  return [...packs.values()];
}

/** Answers with the skeletons, by address. */
async function buildPack({ name, bundle, entries }: Pack, site: Site, cache: Cache): Promise<[string, unknown][]> {
  // A picture object that several entries share is packed once. Frames are later found by that
  // same object, so a copy of a picture would not be found.
  const pictures = new Set(entries.flatMap(([, art]) => picturesIn(art)));
  const frames = new Map<Picture, FrameRecord>();
  const sheet = await packSheet([...pictures], cache);
  const file = site.image(bundle, name, sheet.file, sheet.size);
  for (const [picture, rect] of sheet.places) {
    const opaque = (await isOpaque(picture, cache)) || undefined;
    frames.set(picture, { file, rect, size: [picture.width, picture.height], insets: picture.insets, opaque });
  }
  const frameOf = (picture: Picture) => {
    const frame = frames.get(picture);
    if (!frame) throw new Error('A picture was left out of its sheet');
    return frame;
  };

  const rigs: [string, unknown][] = [];
  for (const [path, art] of entries) {
    if (art.kind === 'picture') site.add({ path, kind: 'picture', ...frameOf(art) });
    else if (art.kind === 'skeleton') rigs.push([path, mapPictures(art.rig, frameOf)]);
    else
      site.add({ path, kind: 'atlas', frames: each(Object.entries(art.pictures), ([key, it]) => [key, frameOf(it)]) });
  }
  return rigs;
}

/** A file's skeletons are one request, whichever sheets their pictures lie on. */
async function buildSource(source: SourceTable<Art>, site: Site, cache: Cache): Promise<void> {
  const rigs = (await Promise.all(packsOf(source).map((pack) => buildPack(pack, site, cache)))).flat();
  // The paths of one source may fall into different bundles, so its skeletons are split again
  // here.
  for (const bundle of new Set(rigs.map(([path]) => bundleNameOf(path)))) {
    const table = Object.fromEntries(rigs.filter(([path]) => bundleNameOf(path) === bundle));
    const file = site.json(bundle, source.name, table);
    for (const path of Object.keys(table)) site.add({ path, kind: 'skeleton', file });
  }
}

export async function buildArt(sources: SourceTable<Art>[], site: Site, cache: Cache): Promise<void> {
  const builds = sources.map((source) =>
    buildSource(source, site, cache).catch((error) => {
      // Faults from deeper down may name only an icon or a sheet, so the source is put in front
      // and the first error kept as the cause.
      throw new Error(`${source.name}.art.ts: ${error.message}`, { cause: error });
    }),
  );
  await Promise.all(builds);
}
