/*
 * Turns the store's report into the pop-up's text, on opening and again whenever the mediator
 * passes on another report.
 */
import { say } from '@/framework/language/say';
import type { PayProcessReport } from '@/platform/bridge/protocol';
import { RelatedPaymentPopUp } from './PaymentPopUp.layout';
import { PaymentPopUpMediator } from './PaymentPopUpMediator';

/** Tells why the store took no payment. Each of its buttons only closes it. */
export class PaymentPopUp extends RelatedPaymentPopUp {
  override initUI(report: PayProcessReport): void {
    this.register(PaymentPopUpMediator);
    this.updateInfo(report);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { okBtn: this.uiAniClose, cancelBtn: this.uiAniClose });
  }

  updateInfo({ resultCode }: PayProcessReport): void {
    this.titleTxt.string = say('translate_222');
    this.contentTxt.string = explain(resultCode);
  }
}

/**
 * Code 0 has a text of its own. Of the others, -3 gives `payment_unavailable` and 7
 * `payment_failed`. A missing code becomes NaN, which is not below 0, so it reads as failed, with
 * `?` for the code.
 */
function explain(resultCode: number | undefined): string {
  if (resultCode === 0) return say('translate_223');
  return say(Number(resultCode) < 0 ? 'payment_unavailable' : 'payment_failed', resultCode ?? '?');
}
