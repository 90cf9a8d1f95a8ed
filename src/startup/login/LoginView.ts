/*
 * Runs the login screen. "Play" goes straight to the login proxy, while a social button only
 * starts the host's sign-in; its result comes back later as an event, and a success is passed on
 * as a notification that leads to the login request. The checkbox for the terms locks and unlocks
 * these ways in together. Whenever the column of buttons or the agreement changes its size, the
 * logo is fitted again into the height that is left.
 */
import { Toggle } from '@/engine';
import { SilentMediator } from '@/framework/mvc/Mediator';
import { OS } from '@/framework/utils/OS';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ExternalLinks } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { followLink } from '@/platform/withoutHost';
import { contactCustomerService, repairUpdate } from '../loading/support';
import { LOGO_HEIGHT } from '../loading/title.layout';
import { milestone } from '../milestone';
import { AGREEMENT_WIDTH, RelatedLoginView } from './LoginView.layout';
import { beginSignIn } from './socialSignIn';

export class LoginViewMediator extends SilentMediator {}

/** Where a player without a token comes in: as a guest or with a social account, once the terms are agreed to. */
export class LoginView extends RelatedLoginView {
  override initUI(): void {
    this.register(LoginViewMediator);
    veltro.gui.waitClose();
    this.appleBtn.node.active = OS.os.ios;
    // The checkbox has a state before anyone taps it, so the buttons are matched to it at once.
    this.followAgreement();
    this.fit();
  }

  override initEvent(on: boolean): void {
    this.wire(on, this.agreeTog, 'toggle', this.followAgreement);
    this.wire(on, this.agreement, 'size-changed', this.fit);
    this.wire(on, this.ways, 'transform-changed', this.fit);
    this.wire(on, this.ways, 'size-changed', this.fit);
    this.wireTaps(on, {
      playBtn: () => Apps.loginProxy.enterBy(Apps.loginProxy.play()),
      facebookBtn: () => beginSignIn('facebook'),
      googleBtn: () => beginSignIn('google'),
      appleBtn: () => beginSignIn('apple'),
      termsBtn: () => followLink(ExternalLinks.TERMS),
      privacyBtn: () => followLink(ExternalLinks.PRIVACY),
      customerBtn: contactCustomerService,
      fixBtn: repairUpdate,
    });
    this.wireEvents(on, {
      [GameEvent.LoginApp_Facebook]: (success) => this.onSignIn(success, 'REQUEST_LOGIN_FACEBOOK'),
      [GameEvent.LoginApp_Google]: (success) => this.onSignIn(success, 'REQUEST_LOGIN_GOOGLE'),
      [GameEvent.LoginApp_Apple]: (success) => this.onSignIn(success),
      [GameEvent.LoadingOk]: () => {
        ModelLocator.hasLoadOk = true;
      },
    });
  }

  /** The agreement is a row of labels, which cannot wrap; the logo gets whatever height the buttons leave. */
  private fit(): void {
    // A row 840 wide is scaled to 0.8; one of 672 or less keeps its size.
    this.agreement.scale = Math.min(1, AGREEMENT_WIDTH / this.agreement.w);
    // Measured from the screen's middle. With a height of 1280 and the column's top at 84, the
    // room is 640 - 84 = 556, the logo's centre lies at (1280 - 556) / 2 = 362, halfway between 84
    // and 640, and its scale is 556 / 560.
    const room = this.node.h / 2 - (this.ways.y + this.ways.h);
    this.logo.y = (this.node.h - room) / 2;
    this.logo.scale = Math.min(1, room / LOGO_HEIGHT);
  }

  private followAgreement(): void {
    // Without a `Toggle` the terms count as refused, and the buttons stay locked.
    const agreed = this.agreeTog.getComponent(Toggle)?.isChecked ?? false;
    for (const way of ['facebook', 'google', 'apple', 'play'] as const) {
      this[`${way}Btn`].interactable = agreed;
      this[`${way}Off`].active = !agreed;
    }
  }

  private onSignIn(success: boolean, step?: 'REQUEST_LOGIN_FACEBOOK' | 'REQUEST_LOGIN_GOOGLE'): void {
    // Nothing more follows a failed sign-in, so the waiting sign has to go here.
    if (!success) {
      veltro.gui.waitClose();
      return;
    }
    // Apple's sign-in comes without a step, and so reports no milestone.
    if (step) milestone(step, step);
    Apps.facade.sendNotification(Notices.Login.APP_LOGIN_HTTP_LOGIN_NATIVE);
  }
}
