import { column, dialog } from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';
import { benefits, providerButton, WAY_IN } from './signIn.layout';

const GAP = 14;
/** The height that one provider takes in the panel. */
export const PROVIDER_ROW = WAY_IN.h + GAP;

const layout = dialog(
  'AccountDialogView',
  {
    // The layer's veil lies beneath the settings, from which this opens.
    veil: 0.5,
    h: 612,
    title: 'word_login',
    close: 'closeBtn',
  },
  benefits({ h: 156, pin: { top: 86 } }),
  column(
    'loginMc',
    { w: WAY_IN.w, gap: GAP, pin: { bottom: 52 } },
    providerButton('facebook'),
    providerButton('google'),
    providerButton('apple'),
  ),
);

export class RelatedAccountDialogView extends popUpOf(layout)<undefined> {}
