/*
 * Fills the shared feature poster with the Magic art and texts; the main button is named
 * gotoRankBtn.
 */
import { featurePoster } from '@/ui/posters/poster.layout';
import { popUpOf } from '@/ui/view/bindingOf';

const layout = featurePoster('JoinUsPopUp', 'gotoRankBtn', {
  title: 'translate_93',
  art: 'magic',
  tone: 'blue',
  ribbon: 'translate_94',
  lines: ['translate_53', 'translate_54', 'translate_55'],
  call: 'translate_58',
});

export class RelatedJoinUsPopUp extends popUpOf(layout) {}
