/*
 * Checks that the three files of a remote skeleton are fetched once, kept on a phone, and fetched
 * again when they no longer decode. The loading cases go through `load`, which puts its own port
 * under `assetFiles` and lists what was asked of it, so an empty list means that the cache served
 * everything. `onPhone` gives the cache a place to write by stubbing a global, and the teardown
 * undoes both.
 */
import { testPhone } from '@standins/phone/testing/testPhone';
import { strToU8 } from 'fflate';
import { afterEach, expect, it, vi } from 'vitest';
import { assetFiles, Texture } from '@/engine';
import { ResManager } from './ResManager';
import { getCachePath } from './spineCache';

const [RIG, ATLAS, IMAGE] = ['http://x/hat.json?v=2', 'http://x/hat.atlas', 'http://x/hat.png'];
const SERVED: Record<string, string> = {
  [RIG]: JSON.stringify({ parts: [{ name: 'hat', picture: 'hat' }], skins: {}, animations: {} }),
  [ATLAS]: 'hat.png\nhat 8 0 32 16\n',
  [IMAGE]: 'pixels',
};

/** Loads the skeleton, and answers with the addresses that had to be fetched for it. */
async function load(served = SERVED): Promise<string[]> {
  const fetched: string[] = [];
  assetFiles.port = {
    async read(url) {
      fetched.push(url);
      return new Uint8Array(strToU8(served[url] ?? ''));
    },
    decodeImage: async () => new Texture(64, 64),
  };
  const { rig } = await ResManager.Ins.loadSpine(RIG, ATLAS, IMAGE);
  // The atlas line "hat.png" is not the name "hat", so the region comes from the line after it.
  expect(rig.parts[0]?.picture?.region).toEqual({ x: 8, y: 0, width: 32, height: 16 });
  return fetched;
}

function onPhone() {
  const phone = testPhone();
  vi.stubGlobal('ludoHost', phone);
  return phone.files;
}

const { port } = assetFiles;
afterEach(() => {
  assetFiles.port = port;
  vi.unstubAllGlobals();
});

it('names a file by the hash of its address and what follows the last point', () => {
  onPhone();
  // Without a point `lastIndexOf` gives -1, so the whole text becomes the ending. The hash is (97
  // * 31 + 98) * 31 + 99 = 96354.
  expect(getCachePath('abc')).toBe('/data/spine_cache/96354.abc');
  expect(getCachePath(RIG)).toMatch(/^\/data\/spine_cache\/-?\d+\.json\?v=2$/);
});

it('fetches a skeleton once on a phone, and again only what is damaged', async () => {
  const files = onPhone();
  expect([await load(), await load()]).toEqual([[IMAGE, ATLAS, RIG], []]);
  // Cut-off JSON fails to decode and counts as not cached, so the rig alone is fetched and written
  // over.
  files.write(getCachePath(RIG), strToU8('{"par'));
  expect([await load(), await load()]).toEqual([[RIG], []]);
});

it('keeps no file that cannot be read', async () => {
  const files = onPhone();
  await expect(load({ ...SERVED, [RIG]: '<html>' })).rejects.toThrow();
  expect(files.exists(getCachePath(RIG))).toBe(false);
});

it('loads all the same in a plain browser, and on a phone that is full', async () => {
  // Has to come before `onPhone`, whose stub lasts until the teardown.
  expect(await load()).toHaveLength(3);
  vi.spyOn(onPhone(), 'write').mockImplementation(() => {
    throw new Error('No space left');
  });
  expect(await load()).toHaveLength(3);
});
