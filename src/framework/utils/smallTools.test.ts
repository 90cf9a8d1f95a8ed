/*
 * Checks loading by bundle key, prefab instances handed to a callback, and the counting of
 * decimals. The loading tests rely on the sample prefab registered below, before any test runs.
 */
import { expect, it, vi } from 'vitest';
import { assets, Node, Prefab, prefab, registerPrefabs, Sprite, TextAsset, Typeface } from '@/engine';
import { settle } from '@/engine/testing/stage';
import { BundleConfig, BundleManager } from '../res/BundleManager';
import { NumberUtils } from './NumberUtils';
import { UITools } from './UITools';

registerPrefabs({ 'samples/Card': async () => prefab('Card', {}) });

it('loads by key what the bundle table lists, and rejects the rest', async () => {
  await assets.loadBundle('resources');
  BundleConfig.instance.BundleName.resources = { prefab: { card: 'samples/Card' } };
  expect(await BundleManager.loadPrefab('resources', 'card')).toBeInstanceOf(Prefab);
  // The key is listed under `prefab` only, so asking for it as audio must reject.
  await expect(BundleManager.loadAudio('resources', 'card')).rejects.toThrow('could not load');
  expect([Sprite, Typeface, TextAsset].map(BundleManager.getAssetUrl)).toEqual(['texture', 'font', '']);
});

it('hands over an instance of a prefab, or the error', async () => {
  const [found, missing] = [vi.fn(), vi.fn()];
  UITools.loadPrefab('samples/Card', found);
  UITools.loadPrefab('samples/None', missing);
  // `loadPrefab` returns no promise to await, so pending work has to run before the callbacks are
  // checked.
  await settle();
  expect(found).toHaveBeenCalledWith(null, expect.any(Node));
  expect(missing).toHaveBeenCalledWith(expect.any(Error), null);
});

it('counts decimals', () => {
  expect([3, 0.5, -1.125].map(NumberUtils.countNumberPlace)).toEqual([0, 1, 3]);
});
