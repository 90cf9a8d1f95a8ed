import type { BaseProxy } from '@/framework/mvc/BaseProxy';
import { Command, type CommandClass } from '@/framework/mvc/Command';
import type { NoticeName } from '@/framework/mvc/Notification';
import type { ApplicationFacade } from '@/model/ApplicationFacade';
import { ApplicationMediator } from '@/model/ApplicationMediator';
import { GameStatusProxy } from '@/model/GameStatusProxy';
import { Notices } from '@/model/Notices';
import { HttpProxy } from '@/net/proxies/HttpProxy';
import { RedProxy } from '@/net/proxies/RedProxy';
import { CollectsProxy } from '@/rewards/collection/CollectsProxy';
import { DiceGameProxy } from '@/rewards/dice/DiceGameProxy';
import { PassesHttpProxy } from '@/rewards/pass/PassesHttpProxy';
import { PaymentProxy } from '@/shop/payment/PaymentProxy';
import { LoginProxy } from '../login/LoginProxy';
import { HttpLoginNativeBindCmd, HttpLoginNativeCmd } from '../login/loginCommands';

/** Every feature's lasting service, in the order of registration. `Apps` has a getter for each. */
export const PROXIES: readonly (new () => BaseProxy)[] = [
  LoginProxy,
  HttpProxy,
  RedProxy,
  PaymentProxy,
  PassesHttpProxy,
  CollectsProxy,
  GameStatusProxy,
  DiceGameProxy,
];

/** Bound before any screen opens, so a notice's command always runs before its mediators. */
const COMMANDS: { readonly [N in NoticeName]?: CommandClass<N> } = {
  [Notices.Login.APP_LOGIN_HTTP_LOGIN_NATIVE]: HttpLoginNativeCmd,
  [Notices.Login.APP_LOGIN_HTTP_LOGIN_NATIVE_BIND]: HttpLoginNativeBindCmd,
};

/** Fills the MVC hub, once. */
export class ApplicationStartupCommand extends Command<typeof ApplicationFacade.STARTUP> {
  execute(): void {
    for (const Service of PROXIES) this.facade.registerProxy(new Service());
    for (const name of Object.keys(COMMANDS) as NoticeName[]) this.bind(name);
    this.facade.registerMediator(new ApplicationMediator(undefined));
  }

  private bind<N extends NoticeName>(name: N): void {
    const command = COMMANDS[name];
    if (command) this.facade.registerCommand(name, command);
  }
}
