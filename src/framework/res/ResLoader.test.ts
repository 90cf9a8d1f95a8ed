/*
 * Runs one shared loader against the engine's asset store, covering how the argument forms are
 * told apart, when callbacks are answered and how far a release reaches.
 */
import { expect, it, vi } from 'vitest';
import { assets, JsonAsset, SpriteFrame } from '@/engine';
import { settle } from '@/engine/testing/stage';
import { ResLoader } from './ResLoader';

const res = new ResLoader();
const CONFIG = 'config/config';
const FLAG = 'ui/gui/common/texture/flag/fr/spriteFrame';

it('tells the forms of `load` apart, and always answers later', async () => {
  const [plain, listed, progress, bundled, missing] = [vi.fn(), vi.fn(), vi.fn(), vi.fn(), vi.fn()];
  // Loads the file beforehand, so that the check below proves that even an asset already in memory
  // is not answered at once.
  await res.loadAsync(CONFIG);
  res.load(CONFIG, plain);
  res.load([CONFIG, 'internal/kit/coin'], progress, listed);
  res.load('res', FLAG, SpriteFrame, bundled);
  // With a callback in second place, `res` is read as a path in the default bundle, where the load
  // fails.
  res.load('res', missing);
  expect(plain).not.toHaveBeenCalled();
  await settle();
  expect(plain).toHaveBeenCalledWith(null, expect.any(JsonAsset));
  expect(listed).toHaveBeenCalledWith(null, [expect.any(JsonAsset), expect.any(SpriteFrame)]);
  expect(progress).toHaveBeenLastCalledWith(2, 2, expect.any(String));
  expect(bundled).toHaveBeenCalledWith(null, expect.any(SpriteFrame));
  expect(missing).toHaveBeenCalledWith(expect.any(Error), null);
  expect(await res.loadAsync('nothing/here')).toBeNull();
});

it('releases within the named bundle only, and removes any but the default when all of it goes', async () => {
  await Promise.all([res.loadAsync('res', FLAG), res.loadAsync(CONFIG)]);
  // Names no bundle and so acts on the default one; the flag in `res` must survive.
  res.release(FLAG);
  expect(res.get(FLAG, SpriteFrame, 'res')).not.toBeNull();
  for (const bundle of ['res', 'resources']) res.releaseDir('', bundle);
  expect([assets.getBundle('res'), assets.getBundle('resources')?.name, res.get(CONFIG)]).toEqual([
    null,
    'resources',
    null,
  ]);
});
