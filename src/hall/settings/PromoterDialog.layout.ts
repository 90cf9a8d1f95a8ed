/*
 * Describes the promoter dialog as a poster with a pitch and a share button, and derives from it
 * the base class that PromoterDialog extends.
 */
import { button, dialog, footerY, paragraph } from '@/ui/kit';
import { posterArt } from '@/ui/posters/poster.layout';
import { bindingOf } from '@/ui/view/bindingOf';

/**
 * Feeds the dialog, the poster panel and the footer position, so that the three change together.
 */
const HEIGHT = 740;

const layout = dialog(
  'PromoterDialog',
  { veil: 'stacked', h: HEIGHT, title: 'word_promoter', footer: true, close: 'closeBtn' },
  posterArt('Picture', { art: 'promoter', tone: 'blue', panelHeight: HEIGHT }),
  paragraph('Pitch', { text: 'promoter_pitch', y: -136, h: 110 }),
  button('shareBtn', { text: 'promoter_share', glyph: 'share', y: footerY(HEIGHT), w: 300 }),
);

export class RelatedPromoterDialog extends bindingOf(layout) {}
