/*
 * Lays out a full-screen page for inviting friends from outside and turns it into a class whose
 * fields are the named nodes. `H5FriendInvite` extends that class and wires `backBtn` and
 * `testBtn` by name, so renaming either here means changing the taps there too.
 */
import { TO_GLASS } from '@/engine';
import { ACROSS, COLORS, fullScreen, group, iconButton, label, MARGIN, picture, rays, scene, tapArea } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { friendsPicture } from '../friendsArt';

const layout = fullScreen(
  'H5FriendInvite',
  group(
    'Panel',
    { pin: 'fill' },
    scene('Sky', friendsPicture('sky')),
    picture('Garland', { src: friendsPicture('garland'), h: 150, fit: 'stretch', pin: { ...ACROSS, top: TO_GLASS } }),
    group('h5View', { pin: 'fill' }),
    rays('Rays', { y: 130, size: 700, color: COLORS.gold, alpha: 0.5 }),
    tapArea('testBtn', { src: friendsPicture('party-soon'), y: 130, w: 520, h: 380, motion: 'bob' }),
    label('Caption', { text: 'translate_98', y: -170, w: 560, h: 150, size: 40, outline: 'night' }),
    iconButton('backBtn', 'back', { w: 76, h: 76, pin: { top: MARGIN, left: MARGIN } }),
  ),
);

export class RelatedH5FriendInvite extends bindingOf(layout) {}
