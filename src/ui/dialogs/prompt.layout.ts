import {
  ANSWER,
  button,
  COLORS,
  dialog,
  footerY,
  glyph,
  group,
  headingY,
  kitPicture,
  type Placement,
  paragraph,
  picture,
  row,
  slab,
} from '../kit';

/** The layer's own veil lies under all its pop-ups; this one also covers those beneath the dialog. */
export const PROMPT_VEIL = 0.35;

/** The two answers, in a panel's footer. A lone one moves to the middle. */
export const answerRow = (panelHeight: number, { turns }: Placement = { turns: 'self' }) =>
  row(
    'answers',
    { y: footerY(panelHeight), gap: ANSWER.gap, turns },
    button('rejectBtn', { w: ANSWER.w, tone: 'blue', caption: 'rejectTxt' }),
    button('acceptBtn', { w: ANSWER.w, caption: 'accpetTxt' }),
  );

const MESSAGE_HEIGHT = 500;

/** Drawn from the kit alone, since these dialogs also tell that the network is gone. */
const crest = group(
  'Crest',
  { y: headingY(MESSAGE_HEIGHT) },
  picture('Halo', { src: kitPicture('halo'), size: 260, color: COLORS.gold, alpha: 0.5 }),
  picture('Sparkle', { src: kitPicture('sparkle'), x: -96, y: 44, size: 34, color: COLORS.gold, motion: 'bob' }),
  picture('Sparkle', { src: kitPicture('sparkle'), x: 92, y: 62, size: 24, color: COLORS.gold, motion: 'bob' }),
  slab('Medal', { tone: 'orange', w: 120, h: 116, motion: 'sway' }, glyph('Mark', 'chat', { y: 5, size: 76 })),
);

/** A message without a title, over the two answers. */
export const messageBox = (name: string) =>
  dialog(
    name,
    { veil: PROMPT_VEIL, h: MESSAGE_HEIGHT, band: true, footer: true },
    crest,
    paragraph('msgTxt', { y: 44, h: 230, size: 34 }),
    answerRow(MESSAGE_HEIGHT),
  );
