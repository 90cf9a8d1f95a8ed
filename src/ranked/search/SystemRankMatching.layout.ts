import { Mask, Sprite } from '@/engine';
import { COLORS, fullScreen, group, kitPicture, label, picture, plate, row, TONES, tapArea, use, well } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { rankedPicture } from '../look/rankedArt';

/** At the side of the screen, since banners, invitations and corner buttons come at the top. */
const PLACE = { left: 4, centerY: 120 };
/** So small that every screen has room for it between its controls. */
const PLATE = { w: 160, h: 120 };
const WORDS = { w: PLATE.w - 20, size: 21 };
const BAR = { w: 122, h: 8 };
export const SHINE_TRAVEL = PLATE.w / 2 + 100;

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
    { ...PLATE, pin: PLACE, turns: 'self' },
    tapArea(
      'cancelBtn',
      { ...PLATE, zoomScale: 0.97 },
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
  ),
);

export class RelatedSystemRankMatching extends bindingOf(layout) {}
