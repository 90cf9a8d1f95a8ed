import { Label } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { veltro } from '@/framework/veltro';
import { mirror } from '@/ui/kit';
import { itemOf } from '@/ui/lists/virtual-list/itemOf';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import { countryRow } from './CountryItem.layout';

/** One row of the country picker. */
export class CountryItem extends itemOf(countryRow) {
  override start(): void {
    this.languageLayout(veltro.language.current);
  }

  /** The list sets `selected` after every render, and the row follows it. */
  override lateUpdate(): void {
    this.selectBg.active = this.selected;
    this.check.active = this.selected;
  }

  updateInfo(key: string, code: string): void {
    this.countryLab.getOrAddComponent(Label).string = LanguageData.getLangByID(key);
    // A reused row must not wear its former flag while the new one loads.
    this.iconSpr.spriteFrame = ResCtrl.Ins.getCountryFlag(code);
    if (!this.iconSpr.spriteFrame) void showWhenLoaded(this.iconSpr, ResCtrl.Ins.getCountryFlagAsync(code));
  }

  languageLayout(language: string): void {
    mirror(language, this.iconSpr, this.countryLab, this.check);
  }
}
