import type { CommandClass } from '@/framework/mvc/Command';
import { Facade } from '@/framework/mvc/Facade';

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    startupEvent: undefined;
  }
}

/** The app's one MVC hub. */
export class ApplicationFacade extends Facade {
  static readonly STARTUP = 'startupEvent';

  private static instance?: ApplicationFacade;

  static getInstance(): ApplicationFacade {
    ApplicationFacade.instance ??= new ApplicationFacade();
    return ApplicationFacade.instance;
  }

  private started = false;

  /** Runs, once, the command that fills the hub. It knows every feature, so the launch code brings it. */
  startup(command: CommandClass<typeof ApplicationFacade.STARTUP>): void {
    if (this.started) return;
    this.started = true;
    this.registerCommand(ApplicationFacade.STARTUP, command);
    this.sendNotification(ApplicationFacade.STARTUP);
    this.removeCommand(ApplicationFacade.STARTUP);
  }
}
