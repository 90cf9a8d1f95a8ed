import { Mediator, type NoticeHandlers } from '@/framework/mvc/Mediator';
import { veltro } from '@/framework/veltro';
import { Notices } from '@/model/Notices';
import type { LanguageView } from './LanguageView';

/** Brings the chooser a row's pick, and the change of language that turns it round. */
export class LanguageViewMediator extends Mediator<LanguageView> {
  protected readonly handlers: NoticeHandlers = {
    [Notices.Ludo.APP_LUDO_LANGUAGE]: (language) => this.view.updateLanguageChoose(language),
    [Notices.Event.CHANGE_LANGUAGE]: () => this.view.languageLayout(veltro.language.current),
  };
}
