import { dimmer, FULL_SCREEN, prefab } from '@/ui/kit';
import { featurePoster } from '@/ui/posters/poster.layout';
import { popUpOf } from '@/ui/view/bindingOf';

const layout = prefab(
  'JoinUsPopUp',
  FULL_SCREEN,
  dimmer(),
  featurePoster('gotoRankBtn', {
    title: 'translate_93',
    art: 'magic',
    tone: 'blue',
    ribbon: 'translate_94',
    lines: ['translate_53', 'translate_54', 'translate_55'],
    call: 'translate_58',
  }),
);

export class RelatedJoinUsPopUp extends popUpOf(layout) {}
