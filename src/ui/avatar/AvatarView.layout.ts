import { Button, Mask, Sprite } from '@/engine';
import type { PlayerInfoSource } from '@/model/records/PlayerInfoSource';
import { COLORS, group, kitPicture, label, picture, prefab, skeleton, TONES, use } from '../kit';
import { bindingOf } from '../view/bindingOf';

export interface AvatarViewParams {
  /** Without one, a tap does nothing. */
  userId?: number | string;
  /** A picture's address. */
  avatar?: string;
  /** A preset portrait's id, which wins over `avatar`. */
  locally?: number | string;
  /** A frame's prop id; 0 for the default frame, -1 for none. */
  frame?: number | string;
  /** Whether a tap opens the player's card. */
  interactive?: boolean;
  /** These two are passed on to the card. */
  source?: `${PlayerInfoSource}`;
  onLineStatus?: number;
}

/** The portrait's diameter. Hosts scale the node that holds the widget. */
export const AVATAR_SIZE = 100;
const FRAME_SIZE = 140;
const TWELVE_O_CLOCK = 0.25;

const timeRing = use(Sprite, {
  picture: kitPicture('ring'),
  color: TONES.green.light,
  fill: 'radial',
  fillStart: TWELVE_O_CLOCK,
});

const layout = prefab(
  'AvatarView',
  { w: AVATAR_SIZE, h: AVATAR_SIZE, with: [use(Button, { interactable: false })] },
  group(
    'Mask',
    { w: AVATAR_SIZE, h: AVATAR_SIZE, with: [use(Mask, { shape: 'ellipse' })] },
    picture('avatarSpr', { src: 'ui/gui/common/texture/avatarTEST', size: AVATAR_SIZE, fit: 'stretch' }),
    picture('timeShade', {
      src: kitPicture('disc'),
      size: AVATAR_SIZE,
      color: COLORS.well,
      alpha: 0.45,
      active: false,
    }),
    group('timeSpr', { w: AVATAR_SIZE - 4, h: AVATAR_SIZE - 4, active: false, with: [timeRing] }),
    label('timeTxt', { size: 48, outline: 'night', active: false }),
  ),
  picture('frameSpr', { size: FRAME_SIZE }),
  skeleton('aniSp', { active: false }),
);

export class RelatedAvatarView extends bindingOf(layout)<AvatarViewParams | undefined> {}
