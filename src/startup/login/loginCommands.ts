import { guard } from '@/engine';
import { Command } from '@/framework/mvc/Command';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { BindResult } from '@/model/BindResult';
import { GameEvent } from '@/model/GameEvent';
import { Notices } from '@/model/Notices';
import { backToHall } from '@/ui/match/backToHall';

export enum LoginNativeType {
  Apple = 'LoginApple',
  Facebook = 'LoginFacebook',
  Google = 'LoginGoogle',
}

/** Logs in with the social account that the host has just signed in to. */
export class HttpLoginNativeCmd extends Command<typeof Notices.Login.APP_LOGIN_HTTP_LOGIN_NATIVE> {
  execute(): void {
    guard(() => Apps.loginProxy.enterBy(Apps.loginProxy.loginByAppPublic()));
  }
}

/** Binds that account to the current player. If it has a player of its own, the game goes on as that one. */
export class HttpLoginNativeBindCmd extends Command<typeof Notices.Login.APP_LOGIN_HTTP_LOGIN_NATIVE_BIND> {
  execute(): void {
    veltro.gui.waitOpen();
    guard(() => this.bind().finally(() => veltro.gui.waitClose()));
  }

  private async bind(): Promise<void> {
    const login = Apps.loginProxy;
    const binding = await login.bindThirdAppPublic();
    if (binding === BindResult.Bound) await this.carryOn();
    else if (binding === BindResult.Taken) await this.switchPlayer();
    // A network hiccup, unlike a refusal, leaves the player signed in.
    else if (binding === BindResult.Failed) login.fullLogout();
  }

  private async carryOn(): Promise<void> {
    this.sendNotification(Notices.Home.APP_HOME_AVATAR_UPDATE);
    veltro.message.dispatchEvent(GameEvent.LoginAppBindSuccess, 'suc');
    await Apps.loginProxy.carryOn();
    Apps.loginProxy.loggedCallback();
  }

  private async switchPlayer(): Promise<void> {
    const login = Apps.loginProxy;
    if (!(await login.switchAccount())) return;
    backToHall();
    login.loggedCallback();
  }
}

/** Signs out and returns to the login screen. No notice is bound to it. */
export class LoginOutCmd extends Command {
  execute(): void {
    Apps.loginProxy.fullLogout();
  }
}
