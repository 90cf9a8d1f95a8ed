/*
 * Builds small art tables into a temporary site and checks the files and index that come out. The
 * builds share one cache folder but each has its own Cache object, so anything reused between them
 * comes from the disk.
 */
import { mkdtempSync, readdirSync, rmSync, statSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type ArtTable, glyphIcon, rect, svg } from '@assets/art/lib';
import sharp from 'sharp';
import { afterAll, expect, it } from 'vitest';
import type { BundleIndex } from '@/engine/assets/bundleIndex';
import { buildArt } from './art';
import { Cache } from './Cache';
import { readJson } from './files';
import { Site } from './Site';

const root = mkdtempSync(join(tmpdir(), 'art-'));
afterAll(() => rmSync(root, { recursive: true }));

const tile = (color: string) => svg(20, 10, rect(0, 0, 20, 10, 0, color));

async function build(table: ArtTable, out = 'site') {
  const site = new Site(join(root, out));
  await buildArt([{ name: 'tiles', table }], site, new Cache(join(root, 'cache')));
  site.finish();
  const folder = join(root, out, 'bundles/res');
  return { folder, ...readJson<BundleIndex>(join(folder, 'index.json')) };
}

it('puts each picture where the index says, and equal pictures in one place', async () => {
  const { folder, assets } = await build({ 'ui/a': tile('#f00'), 'ui/b': tile('#00f'), 'ui/c': tile('#f00') });
  const frames = assets.filter((asset) => asset.kind === 'picture');
  const reds = frames.map(async ({ file, rect: [left, top, width, height] }) => {
    const pixels = await sharp(join(folder, file)).extract({ left, top, width, height }).raw().toBuffer();
    // The first byte is the red channel: 255 for #f00 and 0 for #00f, so 128 tells them apart.
    return (pixels[0] ?? 0) > 128;
  });
  expect(await Promise.all(reds)).toEqual([true, false, true]);
  expect(frames[0]?.rect).toEqual(frames[2]?.rect);
});

it('paints nothing twice, shares its cache between builds, and clears stale files away', async () => {
  const table = { 'ui/a': glyphIcon('star-fill') };
  // Times of writing show whether an entry was made again, which its name alone would not.
  const cached = () => readdirSync(join(root, 'cache')).map((file) => statSync(join(root, 'cache', file)).mtimeMs);
  // The two run at the same time into different sites, so both may try to fill the same cache
  // entry.
  const [first, second] = await Promise.all([build(table), build(table, 'other')]);
  expect(first.assets).toEqual(second.assets);
  const before = cached();
  await build(table);
  expect(cached()).toEqual(before);
  // The index and one image. This site folder also served the test above, whose image must be
  // gone.
  expect(readdirSync(first.folder)).toHaveLength(2);
});

it('names the file, and what is near, when a stock picture does not exist', async () => {
  await expect(build({ 'ui/a': glyphIcon('golden-trophy') })).rejects.toThrow(/tiles\.art\.ts.*Near it: trophy/);
});
