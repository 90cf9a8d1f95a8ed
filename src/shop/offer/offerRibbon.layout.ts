import { COLORS, glyph, label, type Placement, slab } from '@/ui/kit';

/** The time that the offer still runs. */
export const offerRibbon = ({ w, ...placement }: Placement & { w: number }) =>
  slab(
    'tipBg',
    { tone: 'red', w, h: 60, turns: 'children', ...placement },
    label('Caption', {
      text: 'translate_220',
      x: -80,
      y: 2,
      w: w - 196,
      h: 52,
      size: 22,
      lineHeight: 23,
      align: 'left',
    }),
    glyph('Clock', 'clock', { x: w / 2 - 156, y: 2, size: 28, color: COLORS.gold }),
    label('timeTxt', { x: w / 2 - 76, y: 2, w: 124, color: COLORS.gold, outline: 'red' }),
  );
