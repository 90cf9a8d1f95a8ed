import { Mask, Sprite } from '@/engine';
import {
  COLORS,
  FULL_SCREEN,
  group,
  kitPicture,
  label,
  picture,
  plate,
  prefab,
  rays,
  TONES,
  tapArea,
  use,
  well,
} from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { rankedPicture } from '../look/rankedArt';

/** Narrow enough to leave every screen its corner button. */
const PLATE = { w: 500, h: 116 };
const BAR = { w: 356, h: 18 };
export const SHINE_TRAVEL = PLATE.w / 2 + 100;

const fill = use(Sprite, {
  picture: kitPicture('plate-8'),
  color: TONES.green.light,
  fill: 'horizontal',
  fillRange: 0,
});

const layout = prefab(
  'SystemRankMatching',
  FULL_SCREEN,
  group(
    'container',
    { ...PLATE, pin: { top: 4 } },
    tapArea(
      'cancelBtn',
      { ...PLATE, zoomScale: 0.97 },
      well('Plate', { ...PLATE, radius: 32, alpha: 1 }),
      picture('Rim', { ...PLATE, src: kitPicture('rim-32'), fit: 'stretch', color: COLORS.gold }),
      group(
        'Window',
        { w: PLATE.w - 24, h: PLATE.h - 12, with: [use(Mask)] },
        picture('sucLight', { src: kitPicture('halo'), size: 280, color: COLORS.gold, blend: 'add', active: false }),
      ),
      group(
        'face',
        {},
        group(
          'Badge',
          { x: -188 },
          rays('Rays', { size: 116, color: COLORS.gold, alpha: 1 }),
          picture('Icon', { src: rankedPicture('swords'), size: 72, motion: 'pulse' }),
        ),
        label('Title', { text: 'translate_36', x: -72, y: 28, w: 108, size: 30, align: 'left', color: COLORS.gold }),
        label('Searching', { text: 'translate_35', x: 108, y: 28, w: 244, size: 26, align: 'right' }),
        plate(
          'Track',
          { ...BAR, x: 52, y: -4, radius: 8, color: TONES.violet.lip },
          group('sliderSpr', { ...BAR, with: [fill] }),
        ),
        label('cancelTxt', { text: 'translate_37', x: 52, y: -33, w: BAR.w, size: 22, color: COLORS.mist }),
      ),
    ),
  ),
);

export class RelatedSystemRankMatching extends bindingOf(layout) {}
