/*
 * Fills a chooser row from its language, ticks it if that language is in force, and announces a
 * new pick by notification.
 */
import { Toggle } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import { type LanguageChoice, RelatedLanguageItem } from './LanguageItem.layout';

/** One language in the chooser. */
export class LanguageItemReflex extends RelatedLanguageItem {
  override initUI(config: LanguageChoice): void {
    this.languageTxt.string = config.languageStr;
    this.getComponent(Toggle)?.setCheckedQuietly(config.language === veltro.language.current);
  }

  override initEvent(on: boolean): void {
    this.wire(on, this.node, 'toggle', this.onToggleHandler);
  }

  private onToggleHandler(toggle: Toggle): void {
    // The row that loses its tick toggles too, and must not report its language as the pick.
    if (toggle.isChecked) Apps.facade.sendNotification(Notices.Ludo.APP_LUDO_LANGUAGE, this.params.language);
  }
}
