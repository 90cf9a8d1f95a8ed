import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import { tellFailure } from '@/net/tellFailure';
import { LANGUAGE_KEY } from '@/net/useLanguage';
import { LanguageItemReflex } from './LanguageItemReflex';
import { RelatedLanguageView } from './LanguageView.layout';
import { LanguageViewMediator } from './LanguageViewMediator';

/** The pop-up in which the player picks the interface language. It stays open after OK, to show the result. */
export class LanguageView extends RelatedLanguageView {
  /** Picked, but not applied until OK. */
  private setLanguage = 'en';

  override initUI(): void {
    const { current, languages, languageWords } = veltro.language;
    this.register(LanguageViewMediator);
    this.setLanguage = current;
    for (const [index, language] of languages.entries()) {
      const languageStr = LanguageData.getLangByID(languageWords[index] ?? language);
      void this.container.addReflex(LanguageItemReflex, { language, languageStr });
    }
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { sureBtn: this.onClickSureBtn, closeBtn: this.onClickCloseBtn });
  }

  updateLanguageChoose(language: string): void {
    console.log(`Select Language: ${language}`);
    this.setLanguage = language;
  }

  private onClickSureBtn(): Promise<unknown> {
    const wanted = this.setLanguage;
    // The pick stands even if it could not be loaded, so that OK tries again.
    return veltro.language.setLanguage(wanted, () =>
      veltro.language.current === wanted ? adopt(wanted) : tellFailure(),
    );
  }

  private onClickCloseBtn(): void {
    this.uiAniClose();
  }
}

function adopt(language: string): void {
  console.log(`change suc to ${language}`);
  Apps.facade.sendNotification(Notices.Event.CHANGE_LANGUAGE);
  veltro.storage.set(LANGUAGE_KEY, language);
  // They have written words of their own in the last one.
  void veltro.gui.reload();
}
