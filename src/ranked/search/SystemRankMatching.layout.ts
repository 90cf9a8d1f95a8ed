/*
 * Lays out the overlay of a ranked search in its two forms, a card with a bar and a cancel, and a
 * narrow flag at the edge of the screen. Both lie in `container`, so they fade in together, and
 * the overlay's class shows one of them at a time. The sizes are derived from PLATE and FLAG, so a
 * change there carries the parts along.
 */
import { Mask, Sprite } from '@/engine';
import {
  COLORS,
  fullScreen,
  group,
  kitPicture,
  label,
  picture,
  plate,
  row,
  spinner,
  TONES,
  tapArea,
  use,
  well,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { rankedPicture } from '../look/rankedArt';

/** The ranked page has room for it here. Banners, invitations and corner buttons come at the top. */
export const CARD_Y = 120;
const PLATE = { w: 160, h: 120 };
/** Lies in the margin that every screen keeps, beneath the bars at its top. */
const FLAG = { w: 24, h: 116, pin: { left: 0, top: 232 } };
/**
 * 44 wide and centred 10 to the left, it ends flush with the flag on the right and sticks out 20
 * beyond the screen's edge. That hides its left corners, whose radius is 16.
 */
const CLOTH = { x: -10, w: FLAG.w + 20, h: FLAG.h };
/**
 * Leaves 10 on either side of the words.
 */
const WORDS = { w: PLATE.w - 20, size: 21 };
/**
 * Shared by the track and its filling, so that a full bar covers the track exactly.
 */
const BAR = { w: 122, h: 10 };
/**
 * 80 + 100 = 180: the glow passes from -180 to 180, and the mask of `Window` shows only what lies
 * within its 148 by 108.
 */
export const SHINE_TRAVEL = PLATE.w / 2 + 100;

/**
 * Starts empty. A found match brings `fillRange` to 1, and the match opens when it is full.
 */
const fill = use(Sprite, {
  picture: kitPicture('plate-8'),
  color: TONES.green.light,
  fill: 'horizontal',
  fillRange: 0,
});

const layout = fullScreen(
  'SystemRankMatching',
  group(
    'container',
    { pin: 'fill' },
    tapArea(
      'cancelBtn',
      { ...PLATE, y: CARD_Y, pin: { left: 4 }, turns: 'self', zoomScale: 0.97 },
      well('Plate', { ...PLATE, radius: 32, alpha: 1 }),
      picture('Rim', { ...PLATE, src: kitPicture('rim-32'), fit: 'stretch', color: COLORS.gold }),
      group(
        'Window',
        { w: PLATE.w - 12, h: PLATE.h - 12, with: [use(Mask)] },
        picture('sucLight', { src: kitPicture('halo'), size: 280, color: COLORS.gold, blend: 'add', active: false }),
      ),
      row(
        'Heading',
        { y: 42, gap: 4, turns: 'self' },
        picture('Icon', { src: rankedPicture('swords'), size: 26, motion: 'pulse' }),
        label('Title', { text: 'translate_36', size: 22, color: COLORS.gold }),
      ),
      label('Searching', { ...WORDS, text: 'translate_35', y: 8, h: 44, lineHeight: 22 }),
      plate(
        'Track',
        { ...BAR, y: -20, radius: 8, color: TONES.violet.lip },
        group('sliderSpr', { ...BAR, turns: 'flip', with: [fill] }),
      ),
      label('cancelTxt', { ...WORDS, text: 'translate_37', y: -39, color: COLORS.mist }),
    ),
    tapArea(
      'flagBtn',
      { ...FLAG, turns: 'both', zoomScale: 0.97, active: false },
      well('Cloth', { ...CLOTH, radius: 16, alpha: 1 }),
      picture('Rim', { ...CLOTH, src: kitPicture('rim-16'), fit: 'stretch', color: COLORS.gold }),
      picture('Icon', { src: rankedPicture('swords'), x: -2, y: 24, size: 22, motion: 'pulse' }),
      spinner('Ring', { x: -2, y: -22, size: 20 }),
    ),
  ),
);

/**
 * Gives the named nodes as fields, such as `cancelBtn` and `sliderSpr`. The overlay extends this
 * class, so a node renamed above must be renamed there too.
 */
export class RelatedSystemRankMatching extends bindingOf(layout) {}
