import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { DotsTextAni } from '@/ui/buttons/DotsTextAni';
import { paysInSandbox } from './orders';
import { RelatedWaitPaymentResult } from './WaitPaymentResult.layout';

const PATIENCE_SECONDS = { sandbox: 3, live: 10 };

/** Covers the screen between a payment and its delivery, which closes it. It gives up waiting by itself. */
export class WaitPaymentResult extends RelatedWaitPaymentResult {
  override initUI(): void {
    this.waitTxt.string = LanguageData.getLangByID('translate_536');
    this.waitTxt.getComponent(DotsTextAni)?.startDotAnimation(this.waitTxt.string);
    const patience = paysInSandbox() ? PATIENCE_SECONDS.sandbox : PATIENCE_SECONDS.live;
    this.scheduleOnce(() => veltro.gui.remove(UIID.WaitPaymentResult), patience);
  }
}
