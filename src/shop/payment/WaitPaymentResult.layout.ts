/*
 * Lays out a dimmed notice that shows a spinner, a swaying bank card and a waiting text with
 * running dots. The two attached components reach their nodes by name through `link`, so renaming
 * a node means renaming its link too.
 */
import { Label } from '@/engine';
import { DotsTextAni } from '@/ui/buttons/DotsTextAni';
import { COLORS, dimmer, fullScreen, kitPicture, label, link, notice, picture, use } from '@/ui/kit';
import { LoadingIndicator } from '@/ui/notify/LoadingIndicator';
import { bindingOf } from '@/ui/view/bindingOf';

const layout = fullScreen(
  'WaitPaymentResult',
  dimmer('Dimmer', 0.6),
  notice(
    'container',
    { w: 520, h: 300 },
    picture('spinner', {
      src: kitPicture('spinner'),
      y: 44,
      size: 150,
      color: COLORS.gold,
      with: [use(LoadingIndicator, { loading: link('spinner') })],
    }),
    picture('Card', { src: 'ui/gui/shop/texture/bank-card', y: 44, size: 80, motion: 'sway' }),
    label('waitTxt', {
      y: -86,
      w: 480,
      size: 32,
      with: [use(DotsTextAni, { txt: link('waitTxt', Label), dotTotalCount: 6 })],
    }),
  ),
);

/**
 * It opens without parameters, hence `undefined`.
 */
export class RelatedWaitPaymentResult extends bindingOf(layout)<undefined> {}
