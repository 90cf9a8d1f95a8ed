import { button, dialogPanel, dimmer, FULL_SCREEN, footerY, paragraph, prefab } from '@/ui/kit';
import { posterArt } from '@/ui/posters/poster.layout';
import { bindingOf } from '@/ui/view/bindingOf';

const HEIGHT = 740;

const layout = prefab(
  'PromoterDialog',
  FULL_SCREEN,
  // The layer's veil lies beneath the settings, from which this opens.
  dimmer('outside', 0.5),
  dialogPanel(
    'panel',
    { h: HEIGHT, title: 'word_promoter', footer: true, close: 'closeBtn' },
    posterArt('Picture', { art: 'promoter', tone: 'blue', panelHeight: HEIGHT }),
    paragraph('Pitch', { text: 'promoter_pitch', y: -136, h: 110 }),
    button('shareBtn', { text: 'promoter_share', glyph: 'share', y: footerY(HEIGHT), w: 300 }),
  ),
);

export class RelatedPromoterDialog extends bindingOf(layout) {}
