import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { veltro } from '@/framework/veltro';
import { Notices } from '@/model/Notices';
import type { SettingViewReflex } from './SettingViewReflex';

/** Lays the settings out anew for a language that was chosen above them. */
export class SettingViewMediator extends Mediator<SettingViewReflex> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Event.CHANGE_LANGUAGE]: () => this.view.languageLayout(veltro.language.current),
  };
}
