import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { Notices } from '../Notices';

/** The root mediator. It has no view and lives as long as the hub. */
export class ApplicationMediator extends Mediator<undefined> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Main.APP_MAIN_INIT]: () => console.log('The MVC hub is initialised'),
  };
}
