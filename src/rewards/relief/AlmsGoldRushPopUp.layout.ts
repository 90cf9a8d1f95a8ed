/*
 * Lays out the Gold Rush relief dialog: the showcase, a line with the count of reliefs, and one
 * claim button. The base class exported at the end gives the dialog's script typed access to the
 * named nodes.
 */
import type { GoldRushAlms } from '@/net/api/rewards';
import { button, COLORS, dialog, footerY, label, row, TONES } from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';
import { reliefShowcase } from './reliefShowcase.layout';

const HEIGHT = 740;

/**
 * The amount is fixed at '500' here because the script never writes `goldTxt`. The button has a
 * `caption` node instead of a text, since the script rewrites it with the seconds left.
 */
const layout = dialog(
  'AlmsGoldRushPopUp',
  { h: HEIGHT, title: 'translate_478', close: 'closeBtn', footer: true },
  reliefShowcase('comeback', { y: 88 }, '500'),
  row(
    'counterLine',
    { y: -162, gap: 10, turns: 'self' },
    label('Received', { text: 'translate_475', size: 30, color: COLORS.ink }),
    label('r2Txt', { size: 36, color: TONES.orange.base }),
    label('Today', { text: 'translate_476', size: 30, color: COLORS.ink }),
  ),
  button('getBtn', { y: footerY(HEIGHT), w: 340, caption: 'labelGroupTxt' }),
);

export class RelatedAlmsGoldRushPopUp extends popUpOf(layout)<Partial<GoldRushAlms>> {}
