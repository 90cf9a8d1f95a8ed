/*
 * Builds the node tree of the sign-in pop-up and derives from it the class that the screen
 * extends. Day cells and milestones are generated from DAYS and MARKS, so the drawing and the
 * arithmetic in the calendar share one set of numbers. The screen reaches its nodes by the names
 * given here and pairs days and milestones with its record by child order, so both names and order
 * matter.
 */
import type { SignInfo } from '@/net/api/rewards';
import { button, COLORS, dimmer, embed, fullScreen, glyph, group, label, row, slab, tapArea, well } from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';
import { QipaoSign } from '@/ui/widgets/QipaoSign';
import { prizePanel } from '../shared/prizePanel.layout';
import { alongBar, stageBar } from '../shared/stageBar.layout';
import { DAYS, MARKS } from './calendar';
import { DAY_CELL, SignDayCell } from './SignDayCell';

const GAP = 10;
const COLUMNS = 4;
const NOTE = { w: 590, outline: 'orange' } as const;
const VEIL = { zoomScale: 1, feedback: 'none' } as const;

/** The last day is twice as wide, and ends the second row. */
function dayCell(index: number) {
  const span = index === DAYS - 1 ? 2 : 1;
  const pitch = DAY_CELL.w + GAP;
  // Centres the grid on x = 0. With a span of 1, columns 0 to 3 land at -1.5, -0.5, 0.5 and 1.5
  // pitches. The last day has index 6 and span 2, so 2 + (2 - 4) / 2 = 1 pitch, midway between the
  // last two columns it covers.
  const x = ((index % COLUMNS) + (span - COLUMNS) / 2) * pitch;
  const y = -Math.floor(index / COLUMNS) * (DAY_CELL.h + GAP);
  return embed(`Day${index + 1}`, SignDayCell, { x, y, w: span * pitch - GAP });
}

/**
 * The share comes from MARKS, which also scales the bar's fill, so the bar's end meets a gift
 * exactly when its day is reached.
 */
const milestone = (share: number, index: number) =>
  group(
    `proTemp${index + 1}`,
    { x: alongBar(share) },
    slab('Plate', { tone: 'yellow', w: 56, h: 46 }, label('Count', { y: 2, w: 46, size: 26, outline: 'yellow' })),
    tapArea('Gift', { src: `ui/gui/sign/gift-${index + 1}`, y: 66, w: 88, h: 88 }),
    slab('Reached', { tone: 'green', x: 26, y: 46, w: 38, h: 38 }, glyph('Tick', 'check', { size: 28, y: 2 })),
  );

const layout = fullScreen(
  'SignPopUp',
  dimmer('Dimmer', 0.8),
  tapArea('bgBtn', { ...VEIL, pin: 'fill' }),
  prizePanel(
    { h: 900, y: -100, tone: 'orange', heading: ['red', 'translate_338'], crest: 'ui/gui/sign/crest' },
    well('Milestones', { y: 288, w: 606, h: 168, alpha: 0.35 }),
    group('days', { y: 94, turns: 'children' }, ...Array.from({ length: DAYS }, (_, index) => dayCell(index))),
    label('tipTxt', { ...NOTE, y: -242, text: 'translate_342' }),
    label('finishedTxt', { ...NOTE, y: -304, size: 38, text: 'translate_343', color: COLORS.gold, active: false }),
    row(
      'answers',
      { y: -338, gap: 24, turns: 'self' },
      button('twoBtn', { tone: 'blue', w: 284, glyph: 'video', text: 'sign_double', turns: 'children' }),
      button('collectBtn', { w: 284, text: 'translate_340' }),
    ),
    // Beneath the gifts, so that a tap on another one moves the bubble there.
    tapArea('qipaoBgBtn', { ...VEIL, w: 2000, h: 2000, active: false }),
    group(
      'track',
      { x: -12, y: 242, turns: 'self' },
      stageBar('progress', 'progressTop', 'green', 0),
      group('marks', { turns: 'children' }, ...MARKS.map(milestone)),
    ),
    embed('bubble', QipaoSign, { y: 420 }),
  ),
);

export class RelatedSignPopUp extends popUpOf(layout)<SignInfo | object> {}
