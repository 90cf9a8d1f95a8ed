import { popIn } from '@/ui/view/popUpMotion';
import { FacebookGuideMediator } from '../../silentMediators';
import { RelatedFacebookGuide } from './FacebookGuide.layout';

/** The offer to connect Facebook, as a pop-up of its own. */
export class FacebookGuide extends RelatedFacebookGuide {
  override initUI(): void {
    this.register(FacebookGuideMediator);
  }

  override uiAniOpen(): void {
    popIn(this);
  }

  protected onConnected(): void {
    this.closeScreen();
  }
}
