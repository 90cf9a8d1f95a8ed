import { column, dialogPanel, FULL_SCREEN, prefab } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';
import { benefits, providerButton, WAY_IN } from './signIn.layout';

const layout = prefab(
  'AccountDialogView',
  FULL_SCREEN,
  dialogPanel(
    'panel',
    { h: 620, title: 'word_login', close: 'closeBtn' },
    benefits({ y: 146 }),
    column(
      'loginMc',
      { y: -108, w: WAY_IN.w, gap: 14 },
      providerButton('facebook'),
      providerButton('google'),
      providerButton('apple'),
    ),
  ),
);

export class RelatedAccountDialogView extends bindingOf(layout)<undefined> {}
