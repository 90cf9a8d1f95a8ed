/*
 * Checks which of the view's three parts can be seen once an item is drawn, also when its
 * animation fails or comes late. The short runs let pending loads settle before the parts are
 * read.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Skeleton } from '@/engine';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { isVisible, run, showView, startUi } from '@/ui/testing/startUi';
import { PHOENIX, RUBY } from '../collection.fixture';
import { PropsViewReflex } from './PropsViewReflex';

const phoenix = { id: PHOENIX, quality: 3, animation: 'animation' };
const shownParts = () => ['qualityMc', 'iconSpr', 'aniSp'].filter((name) => isVisible(name));

beforeEach(() => startUi());
afterEach(() => void vi.restoreAllMocks());

// A lock takes away both ring and animation. The word 'rare' is not a number, so it counts as
// quality 0 and gets no ring.
it.each([
  [phoenix, ['qualityMc', 'aniSp']],
  [{ ...phoenix, lock: true }, ['iconSpr']],
  [{ id: RUBY, quality: 'rare' }, ['iconSpr']],
])('%o shows %o', async (config, parts) => {
  await showView(PropsViewReflex, config);
  await run(0.1);
  expect(shownParts()).toEqual(parts);
});

it('keeps the still picture when the animation cannot be had', async () => {
  vi.spyOn(ResCtrl.Ins, 'getPropsSpineAsync').mockResolvedValue(null);
  const view = await showView(PropsViewReflex, phoenix);
  await run(0.1);
  expect([shownParts(), view.qualityMc.getComponent(Skeleton)?.animation]).toEqual([
    ['qualityMc', 'iconSpr'],
    'quality-3',
  ]);
  expect(view.iconSpr.spriteFrame).toBe(ResCtrl.Ins.getPropsIcon(PHOENIX));
});

it('drops what arrives for an earlier item', async () => {
  const data = await ResCtrl.Ins.getPropsSpineAsync(PHOENIX);
  let arrive = () => {};
  const late = new Promise<typeof data>((resolve) => {
    arrive = () => resolve(data);
  });
  vi.spyOn(ResCtrl.Ins, 'getPropsSpineAsync').mockReturnValue(late);
  const view = await showView(PropsViewReflex, phoenix);
  // Lets the first item get as far as waiting for its animation. Drawing the ruby then reserves
  // the picture anew, which makes the phoenix's late data out of date.
  await run(0.1);
  await view.updateInfo({ id: RUBY });
  arrive();
  await run(0.1);
  expect([shownParts(), view.iconSpr.spriteFrame]).toEqual([['iconSpr'], ResCtrl.Ins.getPropsIcon(RUBY)]);
});
