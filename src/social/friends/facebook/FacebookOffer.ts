import type { Button } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { BindResult } from '@/model/BindResult';
import { GameEvent } from '@/model/GameEvent';
import { Notices } from '@/model/Notices';
import { tellFailure } from '@/net/tellFailure';
import { NativeUtils } from '@/platform/NativeUtils';
import { awaitSignIn } from '@/platform/withoutHost';
import { backToHall } from '@/ui/match/backToHall';
import { waitFor } from '@/ui/notify/waitFor';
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
    this.wireEvents(on, { [GameEvent.LoginApp_Facebook]: this.onSignedIn });
  }

  private signIn(): void {
    this.hasAsked = true;
    awaitSignIn(NativeUtils.General.loginFacebook);
  }

  private onSignedIn(success: boolean): void {
    if (!this.hasAsked) return;
    this.hasAsked = false;
    if (success) this.bind().catch(() => tellFailure());
    else veltro.gui.waitClose();
  }

  /** A binding that no server answered leaves everything as it was. */
  private async bind(): Promise<void> {
    const login = Apps.loginProxy;
    const result = await waitFor(login.bindFacebookWithNative());
    if (result === BindResult.Bound) {
      Apps.facade.sendNotification(Notices.Home.APP_HOME_AVATAR_UPDATE);
      login.loggedCallback();
      if (this.isValid) this.onConnected();
    } else if (result === BindResult.Taken) {
      backToHall();
      login.loggedCallback();
    } else if (result === BindResult.Failed) {
      login.fullLogout();
    }
  }
}
