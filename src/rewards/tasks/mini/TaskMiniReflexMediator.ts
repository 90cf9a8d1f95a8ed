import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { veltro } from '@/framework/veltro';
import { Notices } from '@/model/Notices';
import type { TaskMiniReflex } from './TaskMiniReflex';

const { Home, Event } = Notices;

/** Keeps the small banner in step with claims made elsewhere, with the packs on sale and with the language. */
export class TaskMiniReflexMediator extends Mediator<TaskMiniReflex> {
  protected readonly handlers: NoticeHandlers = {
    [Home.APP_HOME_SHOPGIFTGRADEBUYSUC]: (onSale) => onSale ?? this.view.removeLevelPackPage(),
    [Home.APP_HOME_SHOPGIFTDANBUYSUC]: () => {},
    [Home.APP_HOME_ONREVEIVETASKREWARD]: ({ taskId }) => this.view.taskPage?.onReceiveTaskRewardNotify(taskId),
    [Event.CHANGE_LANGUAGE]: () => this.view.taskPage?.languageLayout(veltro.language.current),
  };
}
