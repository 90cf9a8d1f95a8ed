/*
 * Lays out a country's row and gives it two views, one that stands alone and one that a virtual
 * list reuses for many countries. The list's row hands its highlight to the base class on load,
 * and is refilled through `updateInfo` whenever it comes to stand for another country.
 */
import { Label } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { COLORS, glyph, label, picture, plate, prefab, slab, tappable } from '@/ui/kit';
import { itemOf } from '@/ui/lists/virtual-list/itemOf';
import { ItemSelectedType } from '@/ui/lists/virtual-list/listTypes';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import { bindingOf } from '@/ui/view/bindingOf';
import { ROW_WIDTH } from './picker.layout';

const SIZE = { w: ROW_WIDTH, h: 80 };

const countryRow = prefab(
  'CountryItem',
  { ...SIZE, with: tappable({ zoomScale: 0.98 }) },
  plate('Row', SIZE),
  plate(
    'selectBg',
    { ...SIZE, color: COLORS.cream, active: false },
    slab('check', { tone: 'green', x: 246, w: 50, h: 50, turns: 'self' }, glyph('Tick', 'check', { size: 36, y: 2 })),
  ),
  picture('iconSpr', { x: -238, w: 60, h: 45, turns: 'self' }),
  label('countryLab', { x: 8, w: 400, h: 72, size: 28, align: 'left', color: COLORS.ink, turns: 'self' }),
);

/** The row as a view, for a place outside a list. */
export class RelatedCountryItem extends bindingOf(countryRow) {
  get country() {
    return this.countryLab;
  }

  get icon() {
    return this.iconSpr;
  }

  get selectBtn() {
    return this.node;
  }
}

/** One row of the country picker. */
export class CountryItem extends itemOf(countryRow) {
  /**
   * Selection shows by switching the `selectedFlag` node on and off, tick included.
   */
  override selectedMode = ItemSelectedType.TOGGLE;

  override onLoad(): void {
    // Set before the base class loads, so that the highlight is already known when its own
    // `onLoad` runs.
    this.selectedFlag = this.node.child('selectBg');
    super.onLoad();
  }

  updateInfo(key: string, code: string): void {
    this.countryLab.getOrAddComponent(Label).string = LanguageData.getLangByID(key);
    // A reused row must not wear its former flag while the new one loads.
    this.iconSpr.spriteFrame = ResCtrl.Ins.getCountryFlag(code);
    // A flag that is at hand was set just above, so only a missing one is loaded, without holding
    // up the list.
    if (!this.iconSpr.spriteFrame) void showWhenLoaded(this.iconSpr, ResCtrl.Ins.getCountryFlagAsync(code));
  }
}
