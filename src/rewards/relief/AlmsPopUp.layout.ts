/*
 * Lays out the general relief dialog, where the player can answer with an advertisement or a plain
 * OK.
 */
import { button, dialog, footerY, paragraph, row } from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';
import { reliefShowcase } from './reliefShowcase.layout';

const HEIGHT = 780;

/**
 * The showcase gets no amount, because the script writes `goldTxt` once the activity is known.
 * `greyWhenDisabled` matters while an advertisement plays, when the script disables `getBtn`.
 */
const layout = dialog(
  'AlmsPopUp',
  { h: HEIGHT, title: 'guide_game_congratulations', close: 'closeBtn', footer: true },
  reliefShowcase('rescue', { y: 108 }),
  paragraph('Words', { y: -166, w: 560, h: 104, text: 'words_alms_label1' }),
  row(
    'answers',
    { y: footerY(HEIGHT), gap: 24, turns: 'self' },
    button('getAdBtn', { tone: 'orange', w: 320, glyph: 'video', text: 'translate_146', turns: 'children' }),
    button('getBtn', { w: 232, text: 'btn_ok', greyWhenDisabled: true }),
  ),
);

export class RelatedAlmsPopUp extends popUpOf(layout)<undefined> {}
