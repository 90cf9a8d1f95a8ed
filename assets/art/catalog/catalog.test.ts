/*
 * Checks that the res bundle holds the art whose addresses are put together from an id, a number
 * or a name, where a missing picture would show only at run time. The stage is imported for its
 * effects alone, ahead of the engine. Both tests load the bundle before they ask for anything in
 * it.
 */
import '@/engine/testing/stage';
import { expect, it } from 'vitest';
import { assets, SkeletonData } from '@/engine';
import { ResCtrl } from '@/ui/res/ResCtrl';
import props from '../../config/game/PropsList.json';

const PORTRAIT = 600;

it('every item of the table has its icon, its portrait and the animation that its row names', async () => {
  const res = await assets.loadBundle('res');
  for (const [id, row] of Object.entries(props)) {
    expect(res.has(`ui/gui/common/texture/props/icon-prop-${id}`), id).toBe(true);
    if (row.propType === PORTRAIT) expect(res.has(`ui/gui/common/texture/avatars/${id}`), id).toBe(true);
    if (!('animation' in row)) continue;
    const data = await assets.load(`prop/sp-prop-${id}`, SkeletonData);
    expect(data?.rig.animations, id).toHaveProperty(row.animation);
  }
});

it('the pictures that go by number or by name are there', async () => {
  await assets.loadBundle('res');
  const { getFrameByIndex, getAvatarFrame, getAssetsEmoji } = ResCtrl.Ins;
  const frames = await Promise.all([
    getFrameByIndex.load(0),
    getAvatarFrame.load(6),
    getAssetsEmoji.load('emj-cry'),
    ResCtrl.Ins.getInfoSpriteAtlasAsync('icon-wins'),
  ]);
  // The first width may be any number, yet a frame that failed to load gives undefined and fails
  // the comparison.
  expect(frames.map((frame) => frame?.width)).toEqual([expect.any(Number), 128, 120, 64]);
});
