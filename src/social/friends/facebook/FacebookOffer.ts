import type { Button } from '@/engine';
import { veltro } from '@/framework/veltro';
import { GameEvent } from '@/model/GameEvent';
import { bindAccount } from '@/platform/bindAccount';
import { NativeUtils } from '@/platform/NativeUtils';
import { awaitSignIn } from '@/platform/withoutHost';
import { BaseReflection } from '@/ui/view/BaseReflection';

/** A view that offers to connect the player's account with Facebook. */
export abstract class FacebookOffer extends BaseReflection {
  declare readonly facebookBtn: Button;

  /** Other screens hear the host's answer too, and only the one that asked may act on it. */
  private hasAsked = false;

  /** The account is bound, and the player is still the same. */
  protected abstract onConnected(): void;

  override initEvent(on: boolean): void {
    this.wireTap(on, this.facebookBtn, this.signIn);
    this.wireEvents(on, {
      [GameEvent.LoginApp_Facebook]: this.onSignedIn,
      [GameEvent.LoginAppBindSuccess]: this.onBound,
    });
  }

  private signIn(): void {
    this.hasAsked = true;
    awaitSignIn(NativeUtils.General.loginFacebook);
  }

  private onSignedIn(success: boolean): void {
    if (!this.hasAsked) return;
    this.hasAsked = false;
    if (success) bindAccount('FACEBOOK');
    else veltro.gui.waitClose();
  }

  private onBound(): void {
    veltro.gui.toast('Bind Success');
    this.onConnected();
  }
}
