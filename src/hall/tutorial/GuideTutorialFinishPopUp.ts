/*
 * Offers the ways out of the finished tutorial and carries the chosen one through to the hall.
 * Playing as a guest signs in directly, while Facebook and Apple go through the host, whose result
 * returns as an event. Both roads meet in `enter`, which leaves the tutorial match only once the
 * login is confirmed. The terms checkbox enables or disables all three ways together.
 */
import { Toggle } from '@/engine';
import { SilentMediator } from '@/framework/mvc/Mediator';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ExternalLinks } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import { UIID } from '@/model/UIID';
import { NativeUtils } from '@/platform/NativeUtils';
import { awaitSignIn, followLink } from '@/platform/withoutHost';
import { GuideController } from '@/ui/guides/GuideController';
import { leaveTutorialMatch } from '@/ui/guides/leaveTutorialMatch';
import { GuideTutorial } from './GuideTutorial';
import { RelatedGuideTutorialFinishPopUp, TERMS_WIDTH } from './GuideTutorialFinishPopUp.layout';

const { General } = NativeUtils;

/** Hears no notice: the results of a sign-in come as events. */
export class GuideTutorialFinishPopUpMediator extends SilentMediator {}

/** No player reaches it, as nothing starts the tutorial. It ends that, and lets in a guest or a social account. */
export class GuideTutorialFinishPopUp extends RelatedGuideTutorialFinishPopUp {
  override initUI(): void {
    this.register(GuideTutorialFinishPopUpMediator);
    // Only the developer's run may close the pop-up without signing in.
    this.closeBtn.node.active = GuideTutorial.Ins.isTest;
    this.appleBtn.node.active = Utils.OS.os.ios;
    this.fitTerms();
  }

  override initEvent(on: boolean): void {
    this.wire(on, this.agreeTog, 'toggle', this.followAgreement);
    this.wire(on, this.termsAndPrivacy, 'size-changed', this.fitTerms);
    this.wireTaps(on, {
      termsBtn: () => followLink(ExternalLinks.TERMS),
      privacyBtn: () => followLink(ExternalLinks.PRIVACY),
      playBtn: () => this.enter(Apps.loginProxy.play()),
      facebookBtn: () => askHost(General.loginFacebook),
      appleBtn: () => askHost(General.loginApple),
      closeBtn: this.onClose,
    });
    this.wireEvents(on, {
      [GameEvent.LoginApp_Facebook]: this.onSignIn,
      [GameEvent.LoginApp_Apple]: this.onSignIn,
    });
  }

  /** A row of labels cannot wrap. */
  private fitTerms(): void {
    // Shrinks but never enlarges: a row 940 wide gets 470 / 940 = 0.5, while one 400 wide stays at
    // 1.
    this.termsAndPrivacy.scale = Math.min(1, TERMS_WIDTH / this.termsAndPrivacy.w);
  }

  /**
   * Runs only on a toggle, so the first state is the layout's, where the box starts checked. A
   * missing `Toggle` counts as no agreement.
   */
  private followAgreement(): void {
    const agreed = this.agreeTog.getComponent(Toggle)?.isChecked ?? false;
    for (const way of [this.facebookBtn, this.appleBtn, this.playBtn]) way.interactable = agreed;
  }

  /**
   * Success goes on to `enter`, which opens the wait itself; a refusal only closes the wait.
   */
  private async onSignIn(success: boolean): Promise<void> {
    if (success) await this.enter(Apps.loginProxy.loginByAppPublic());
    else veltro.gui.waitClose();
  }

  /** After any failure the pop-up stays, for another try. */
  private async enter(signIn: Promise<boolean>): Promise<void> {
    veltro.gui.waitOpen();
    // The second request is made only if the first one succeeded, since `||` stops at a failed
    // sign-in.
    if (!(await signIn) || !(await Apps.loginProxy.tryLogged())) return veltro.gui.waitClose();
    toHall();
    Apps.loginProxy.loggedCallback();
  }

  private onClose(): void {
    GuideController.Ins.guideTutorialFinish();
    toHall();
  }
}

/**
 * Returns before the host has answered; the outcome reaches `onSignIn` by its event.
 */
function askHost(signIn: () => void): void {
  veltro.gui.remove(UIID.LoginAccount);
  awaitSignIn(signIn);
}

/**
 * The pop-up is removed first, then the match beneath it gives way to the hall.
 */
function toHall(): void {
  veltro.gui.remove(UIID.GuideTutorialFinishPopUp);
  leaveTutorialMatch(UIID.Hall);
}
