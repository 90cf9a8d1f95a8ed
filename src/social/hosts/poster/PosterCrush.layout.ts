/*
 * Lays out the hosts' poster as a dialog and derives the base class of the pop-up from it. One
 * height serves the dialog, the picture and the button's place in the footer, which keeps them
 * aligned.
 */
import { button, dialog, footerY } from '@/ui/kit';
import { posterArt, posterLines } from '@/ui/posters/poster.layout';
import { popUpOf } from '@/ui/view/bindingOf';

const HEIGHT = 750;

const layout = dialog(
  'PosterCrush',
  { h: HEIGHT, title: 'translate_559', tone: 'pink', close: 'closeBtn', footer: true },
  posterArt('Picture', { art: 'crush', tone: 'pink', ribbon: 'translate_560', panelHeight: HEIGHT }),
  posterLines(-118, 'translate_561', 'translate_562'),
  button('goBtn', { text: 'translate_58', y: footerY(HEIGHT), w: 340, motion: 'pulse' }),
);

export class RelatedPosterCrush extends popUpOf(layout) {}
