import { COLORS, dimmer, fullScreen, kitPicture, label, notice, picture } from '@/ui/kit';
import { bindingOf } from '@/ui/view/bindingOf';

const layout = fullScreen(
  'WaitPaymentResult',
  dimmer('Dimmer', 0.6),
  notice(
    'container',
    { w: 520, h: 300 },
    picture('spinner', { src: kitPicture('spinner'), y: 44, size: 150, color: COLORS.gold }),
    picture('Card', { src: 'ui/gui/shop/texture/bank-card', y: 44, size: 80, motion: 'sway' }),
    label('waitTxt', { y: -86, w: 480, size: 32 }),
  ),
);

export class RelatedWaitPaymentResult extends bindingOf(layout)<undefined> {}
