import { Label } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { itemOf } from '@/ui/lists/virtual-list/itemOf';
import { ItemSelectedType } from '@/ui/lists/virtual-list/listTypes';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import { countryRow } from './CountryItem.layout';

/** One row of the country picker. */
export class CountryItem extends itemOf(countryRow) {
  override selectedMode = ItemSelectedType.TOGGLE;

  override onLoad(): void {
    this.selectedFlag = this.node.child('selectBg');
    super.onLoad();
  }

  updateInfo(key: string, code: string): void {
    this.countryLab.getOrAddComponent(Label).string = LanguageData.getLangByID(key);
    // A reused row must not wear its former flag while the new one loads.
    this.iconSpr.spriteFrame = ResCtrl.Ins.getCountryFlag(code);
    if (!this.iconSpr.spriteFrame) void showWhenLoaded(this.iconSpr, ResCtrl.Ins.getCountryFlagAsync(code));
  }
}
