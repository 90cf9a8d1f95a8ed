/*
 * Lays out the invitation dialog: a message, two alternative room cards in the same place, the
 * answer buttons and a title banner. The cards and the banner start inactive, so the bare layout
 * is a plain message until the dialog's code turns them on. Node names double as the fields that
 * this code reads, so a rename here must be matched there.
 */
import {
  banner,
  COLORS,
  dialog,
  group,
  headingY,
  kitPicture,
  label,
  paragraph,
  picture,
  rays,
  row,
  slab,
} from '../kit';
import { bindingOf } from '../view/bindingOf';
import { PromptDialog } from './PromptDialog';
import { answerRow, PROMPT_VEIL } from './prompt.layout';

const HEIGHT = 660;
const CARD = { y: -48, w: 540, h: 210, turns: 'children', active: false } as const;
/** The words stand beside the card's picture. */
const WORDS = { x: 90, w: 310 };

const emblem = (name: string) =>
  group(
    'Emblem',
    { x: -160, y: 5 },
    rays('Rays', { size: 200, color: COLORS.white, alpha: 0.6 }),
    picture('Picture', { src: `ui/gui/dialogs/${name}`, size: 140, motion: 'sway' }),
  );

/**
 * The words are centred at x 90 and 310 wide, so they start at -65, right of the emblem's 140-wide
 * picture, which ends at -160 + 70 = -90.
 */
const layout = dialog(
  'AlertDialog',
  { veil: PROMPT_VEIL, h: HEIGHT, band: true, footer: true },
  paragraph('msgTxt', { y: 160, h: 160, size: 32 }),
  slab(
    'roomBg',
    { ...CARD, tone: 'blue' },
    emblem('dice'),
    label('roomTypeTxt', { ...WORDS, y: 58, size: 44, outline: 'blue' }),
    label('playerNumTxt', { ...WORDS, y: 8, outline: 'blue' }),
    row(
      'goldLayer',
      { x: WORDS.x, y: -50, gap: 8 },
      picture('icon', { src: kitPicture('coin'), size: 48 }),
      label('goldTxt', { size: 38, outline: 'blue' }),
    ),
  ),
  slab(
    'roomBgCrush',
    { ...CARD, tone: 'pink' },
    emblem('heart'),
    label('roomTypeCrushTxt', { ...WORDS, y: 34, size: 52, outline: 'pink' }),
    label('playerNumCrushTxt', { ...WORDS, y: -30, size: 32, outline: 'pink' }),
  ),
  answerRow(HEIGHT),
  group('titleLayer', { y: headingY(HEIGHT), active: false }, banner('titleBg', { caption: 'titleTxt' })),
);

export class RelatedAlertDialog extends bindingOf(layout, PromptDialog<[]>) {}
