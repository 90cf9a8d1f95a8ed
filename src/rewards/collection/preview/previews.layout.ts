/*
 * Lays out the two development previews and turns each layout into a base class. `PreviewAni` and
 * `PreviewAvatar` reach the nodes as fields under the names given here, so renaming a node breaks
 * its uses there.
 */
import { button, checkbox, iconButton, inputField, kitPicture, label, picture, prefab, skeleton } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { collectSkeleton } from '../looks';

/**
 * The loop box starts checked, so the animation played on opening repeats until the box is
 * cleared.
 */
const aniLayout = prefab(
  'PreviewAni',
  { w: 640, h: 720 },
  skeleton('ani', { src: collectSkeleton('unlock'), y: 140 }),
  label('nameTxt', { y: -100, w: 600, size: 36 }),
  label('durationTxt', { y: -156, w: 600 }),
  iconButton('previousBtn', 'back', { x: -200, y: -260 }),
  iconButton('playBtn', 'play', { x: -80, y: -260, tone: 'green' }),
  iconButton('nextBtn', 'forward', { x: 40, y: -260 }),
  checkbox('loopToggle', { x: 150, y: -260, checked: true }),
  label('Loop', { string: 'Loop', x: 186, y: -260, align: 'left' }),
);

const avatarLayout = prefab(
  'PreviewAvatar',
  { w: 640, h: 480 },
  picture('avatarSpr', { src: kitPicture('disc'), size: 100, y: 140 }),
  inputField('addressIpt', { maxLength: 2000 }),
  button('loadBtn', { string: 'Load', y: -120 }),
);

export class RelatedPreviewAni extends bindingOf(aniLayout) {}
export class RelatedPreviewAvatar extends bindingOf(avatarLayout) {}
