import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { popIn } from '@/ui/view/popUpMotion';
import { FacebookGuideMediator } from '../../silentMediators';
import { RelatedFacebookGuide } from './FacebookGuide.layout';

const close = () => veltro.gui.remove(UIID.FacebookGuide);

/** The offer to connect Facebook, as a pop-up of its own. It reads left to right in every language. */
export class FacebookGuide extends RelatedFacebookGuide {
  override initUI(): void {
    this.register(FacebookGuideMediator);
  }

  override initEvent(on: boolean): void {
    super.initEvent(on);
    this.wireTap(on, this.closeBtn, close);
  }

  override uiAniOpen(): void {
    popIn(this);
  }

  protected onConnected(): void {
    close();
  }
}
