import { OS } from '@/framework/utils/OS';
import { PROVIDER_ROW, RelatedAccountDialogView } from './AccountDialogView.layout';
import { beginSignIn, type Provider } from './socialSignIn';

/** Offers a guest the social accounts. It only starts the host's sign-in: whoever opened it hears the result. */
export class AccountDialogView extends RelatedAccountDialogView {
  override initUI(): void {
    this.appleBtn.node.active = OS.os.ios;
    if (!OS.os.ios) this.panel.h -= PROVIDER_ROW;
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      facebookBtn: () => this.signIn('facebook'),
      googleBtn: () => this.signIn('google'),
      appleBtn: () => this.signIn('apple'),
    });
  }

  private signIn(provider: Provider): void {
    if (beginSignIn(provider)) this.uiAniClose();
  }
}
