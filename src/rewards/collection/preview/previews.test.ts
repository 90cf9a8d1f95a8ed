/*
 * Shows each development preview on its own and checks its text, skeleton or picture after taps,
 * typing and key presses.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { input } from '@/engine';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { remotePictures } from '@/ui/testing/remotePictures';
import { run, showView, startUi, tapOn, textOf, typeInto } from '@/ui/testing/startUi';
import { PreviewAni } from './PreviewAni';
import { PreviewAvatar } from './PreviewAvatar';

beforeEach(() => startUi());

it('PreviewAni steps round a skeleton’s animations, and plays by key', async () => {
  const { skeleton } = await showView(PreviewAni);
  const shown = () => [textOf('nameTxt'), textOf('durationTxt'), skeleton.animation, skeleton.loop];
  // One step back from the first animation wraps round to the last, `Unlock`, and the next step
  // wraps forward to `action`.
  await tapOn('previousBtn');
  expect(shown()).toEqual(['Unlock', '1.1', 'Unlock', true]);
  await tapOn('nextBtn');
  await tapOn('loopToggle');
  expect(shown()).toEqual(['action', '1.4', 'action', false]);

  // The names read on opening outlive the data, so the buttons still work: play reports the
  // missing animation, while a step shows 0.
  skeleton.skeletonData = null;
  await tapOn('playBtn');
  expect(textOf('durationTxt')).toBe('Animation not found');
  await tapOn('nextBtn');
  expect(textOf('durationTxt')).toBe('0');

  // The mock resolves to true, which is what lets `loop` follow `decline`.
  const play = vi.spyOn(skeleton, 'play').mockResolvedValue(true);
  for (const key of ['u', 'i']) {
    input.keyDown(key);
    await run();
  }
  expect(play.mock.calls).toEqual([['decline'], ['loop', true], ['rise']]);
});

it('PreviewAvatar shows the default portrait for any address but one that answers', async () => {
  remotePictures();
  const { avatarSpr } = await showView(PreviewAvatar);
  const isDefault = [];
  // Of the four, just the second yields a picture of its own; empty, dead and default addresses
  // all end in the default portrait.
  for (const address of ['', 'https://cdn/a.png', 'https://cdn/dead.png', 'https://cdn/default/userAvatar.png']) {
    typeInto('addressIpt', address);
    await tapOn('loadBtn');
    isDefault.push(avatarSpr.spriteFrame === ResCtrl.Ins.getDefaultPortrait());
  }
  expect(isDefault).toEqual([true, false, true, true]);
});
