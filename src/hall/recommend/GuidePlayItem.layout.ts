/*
 * Lays out one recommendation card: poster art on top, a ribbon with the title across it, three
 * ticked selling points and a button below. The view fills the four labels and the art through the
 * names given here.
 */
import type { GamePlay } from '@/net/api/account';
import { button, COLORS, glyph, group, label, picture, plate, prefab, slab, TONES } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { POSTER } from './recommendArt';

const CARD = { w: 328, h: 660 };

/**
 * The type parameter keeps the literal name, so each label becomes a typed field of its own. The
 * three rows sit 44 apart: 34, -10, -54.
 */
const point = <Name extends string>(name: Name, y: number) =>
  group(
    'Point',
    { y, turns: 'children' },
    glyph('Tick', 'check', { x: -122, size: 30, color: TONES.green.base }),
    label(name, { x: 18, w: 238, size: 26, align: 'left', color: COLORS.ink }),
  );

const layout = prefab(
  'GuidePlayItem',
  CARD,
  slab('Frame', CARD),
  picture('artSpr', { ...POSTER, y: 166 }),
  picture('gameSpr', { y: 166 }),
  plate(
    'points',
    { w: POSTER.w, h: 184, y: -100, color: COLORS.paper },
    point('intro1Txt', 34),
    point('intro2Txt', -10),
    point('intro3Txt', -54),
  ),
  slab(
    'Ribbon',
    { tone: 'orange', w: 268, h: 66, y: 8 },
    label('titleTxt', { y: 2, w: 240, size: 36, outline: 'orange' }),
  ),
  button('goBtn', { text: 'translate_303', y: -254, w: 268, size: 40, motion: 'pulse' }),
);

export class RelatedGuidePlayItem extends bindingOf(layout)<{ data: GamePlay }> {}
