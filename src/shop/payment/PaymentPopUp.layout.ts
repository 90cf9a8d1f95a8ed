/*
 * Lays out the pop-up for a payment that failed, with a picture, a text and two answers, and binds
 * it to the store's report as its parameters.
 */
import type { PayProcessReport } from '@/platform/bridge/protocol';
import { ANSWER, button, dialog, footerY, paragraph, picture, row } from '@/ui/kit';
import { popUpOf } from '@/ui/view/bindingOf';

/**
 * `footerY` takes this too, so the answers move with the dialog's height.
 */
const HEIGHT = 640;

const layout = dialog(
  'PaymentPopUp',
  { h: HEIGHT, caption: 'titleTxt', tone: 'red', close: 'closeBtn', footer: true },
  picture('Card', { src: 'ui/gui/shop/texture/payment-failed', y: 146, motion: 'sway' }),
  paragraph('contentTxt', { y: -50, w: 560, h: 190 }),
  row(
    'answers',
    { y: footerY(HEIGHT), gap: ANSWER.gap, turns: 'self' },
    button('cancelBtn', { w: ANSWER.w, tone: 'blue', text: 'translate_225' }),
    button('okBtn', { w: ANSWER.w, text: 'translate_224' }),
  ),
);

export class RelatedPaymentPopUp extends popUpOf(layout)<PayProcessReport> {}
