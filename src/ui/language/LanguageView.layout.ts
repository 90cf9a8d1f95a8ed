/*
 * Lays out the chooser's dialog: a column hanging from 418 above the centre, whose toggle
 * container ties together the rows added at run time, and an OK button.
 */
import { ToggleContainer } from '@/engine';
import { button, column, dialog, footerY, use } from '../kit';
import { popUpOf } from '../view/bindingOf';

const HEIGHT = 1000;

export const layout = dialog(
  'LanguageView',
  { h: HEIGHT, title: 'title_choose_language', close: 'closeBtn', footer: true },
  column('container', { y: HEIGHT / 2 - 82, anchor_y: 1, gap: 12, with: [use(ToggleContainer)] }),
  button('sureBtn', { text: 'btn_ok', y: footerY(HEIGHT) }),
);

export class RelatedLanguageView extends popUpOf(layout) {}
