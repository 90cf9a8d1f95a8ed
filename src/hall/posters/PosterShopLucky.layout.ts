/*
 * Fills the shared feature poster with the lucky bag art and texts; the main button is named
 * goBtn.
 */
import { featurePoster } from '@/ui/posters/poster.layout';
import { popUpOf } from '@/ui/view/bindingOf';

const layout = featurePoster('PosterShopLucky', 'goBtn', {
  title: 'translate_493',
  art: 'lucky',
  tone: 'violet',
  ribbon: 'translate_494',
  lines: ['translate_53', 'translate_495', 'translate_496'],
  call: 'translate_497',
});

export class RelatedPosterShopLucky extends popUpOf(layout) {}
