/*
 * Lays out one row of the chooser, a toggle holding a plate, a name and a check mark, and derives
 * from it the typed base class that the row's logic extends.
 */
import { COLORS, checkMark, label, plate, prefab, toggleable } from '../kit';
import { bindingOf } from '../view/bindingOf';

const SIZE = { w: 576, h: 82 };

export const layout = prefab(
  'LanguageItem',
  { ...SIZE, with: toggleable({ zoomScale: 0.98 }) },
  plate('Row', SIZE),
  label('languageTxt', { x: -32, w: 452, size: 32, align: 'left', color: COLORS.ink, turns: 'self' }),
  checkMark('tog', { x: 240, turns: 'self' }),
);

export interface LanguageChoice {
  language: string;
  /** The language's name, as shown. */
  languageStr: string;
}

export class RelatedLanguageItem extends bindingOf(layout)<LanguageChoice> {}
