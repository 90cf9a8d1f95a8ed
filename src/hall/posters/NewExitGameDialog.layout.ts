/*
 * Lays out the leaving survey: a question, five rows to tick, a field for free text, a contact
 * button and two answers. Row pictures and row texts live in two separate layers and are matched
 * by their index, so both must keep the same order and number.
 */
import {
  answerAt,
  badge,
  button,
  COLORS,
  dialog,
  glyph,
  group,
  inputField,
  kitPicture,
  label,
  picture,
  plate,
  tappable,
} from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';

const HEIGHT = 1000;
const ROW = { w: 576, h: 68 };
const OPTIONS = ['translate_263', 'translate_264', 'translate_265', 'translate_266', 'translate_267'];

/**
 * State 1 is the plain row and state 2 the ticked one.
 */
export const optionPicture = (state: number): string => `ui/gui/common/texture/exit-item-bg${state}`;

/**
 * Rows stand 78 apart and are 68 high, which leaves a gap of 10. The five fall at 220, 142, 64,
 * -14 and -92.
 */
const rowY = (index: number) => 220 - index * 78;

/**
 * The row names count from 1 while the indexes count from 0, so itemBg2 is index 1. The gift on
 * the second answer starts hidden until the server says that coins are available.
 */
const layout = dialog(
  'NewExitGameDialog',
  { h: HEIGHT, title: 'translate_215', close: 'closeBtn', footer: true },
  label('Question', { text: 'translate_199', y: 394, w: ROW.w, size: 30, color: COLORS.ink }),
  plate(
    'Prompt',
    { y: 318, w: ROW.w, h: 72, color: COLORS.ink },
    picture('Tail', { src: kitPicture('pointer'), y: -44, color: COLORS.ink }),
    label('Words', { text: 'translate_255', w: ROW.w - 32, h: 64, size: 24, color: COLORS.gold }),
  ),
  group(
    'itemBgLayer',
    {},
    ...OPTIONS.map((_, index) =>
      picture(
        `itemBg${index + 1}`,
        {
          ...ROW,
          src: optionPicture(1),
          fit: 'stretch',
          y: rowY(index),
          turns: 'flip',
          with: tappable({ zoomScale: 1 }),
        },
        glyph('Tick', 'check', { x: 38 - ROW.w / 2, size: 28, turns: 'flip', active: false }),
      ),
    ),
  ),
  group(
    'itemTxtLayer',
    { turns: 'children' },
    ...OPTIONS.map((text, index) =>
      label('Option', { text, x: 26, y: rowY(index), w: 484, size: 26, align: 'left', color: COLORS.ink }),
    ),
  ),
  inputField('otherEditBox', { placeholder: 'translate_256', y: -176, w: ROW.w, size: 26, maxLength: 200 }),
  button('contactBtn', { text: 'translate_258', glyph: 'chat', tone: 'violet', y: -282, w: 280, h: 62 }),
  button('cancelBtn', { text: 'translate_268', tone: 'blue', ...answerAt(-1, HEIGHT) }),
  button(
    'useBtn',
    { text: 'translate_269', ...answerAt(1, HEIGHT) },
    group(
      'rewardBg',
      { x: 84, y: 48, motion: 'bob', turns: 'self', active: false },
      badge('Gift', { text: 'survey_reward', tone: 'red', w: 96 }),
      picture('Coin', { src: kitPicture('coin'), x: -58, size: 48 }),
    ),
  ),
);

export class RelatedNewExitGameDialog extends popUpOf(layout) {}
