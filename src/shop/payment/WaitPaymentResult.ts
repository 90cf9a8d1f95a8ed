import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { paysInSandbox } from './orders';
import { RelatedWaitPaymentResult } from './WaitPaymentResult.layout';

const PATIENCE_SECONDS = { sandbox: 3, live: 10 };
const DEGREES_A_SECOND = 220;
const SECONDS_A_DOT = 0.5;
const MOST_DOTS = 6;

/** Covers the screen between a payment and its delivery, which closes it. It gives up waiting by itself. */
export class WaitPaymentResult extends RelatedWaitPaymentResult {
  private dots = 1;

  override initUI(): void {
    const words = LanguageData.getLangByID('translate_536');
    this.waitTxt.string = words;
    this.schedule(() => {
      this.dots = (this.dots % MOST_DOTS) + 1;
      this.waitTxt.string = words + '.'.repeat(this.dots);
    }, SECONDS_A_DOT);
    const patience = paysInSandbox() ? PATIENCE_SECONDS.sandbox : PATIENCE_SECONDS.live;
    this.scheduleOnce(() => veltro.gui.remove(UIID.WaitPaymentResult), patience);
  }

  override update(dt: number): void {
    this.spinner.angle = (this.spinner.angle - DEGREES_A_SECOND * dt) % 360;
  }
}
