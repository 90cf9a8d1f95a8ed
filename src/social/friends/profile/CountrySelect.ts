/*
 * Fills a virtual list with the countries, starts at the stored one and sends the confirmed one
 * off to be saved. The list's `selectedId` is the only record of the choice: a tap changes it,
 * `offerConfirm` reads it to switch the button, and `confirm` turns it back into a country.
 */
import type { Node } from '@/engine';
import { outlineColor } from '@/ui/kit';
import { VirtualList } from '@/ui/lists/virtual-list/VirtualList';
import { CountryItem } from './CountryItem';
import { RelatedCountrySelect } from './CountrySelect.layout';
import { countryArray, countryRowOf } from './countries';
import { saveCountry, storedCountry } from './saving';

const SCROLL_AFTER_SECONDS = 0.1;

/** Picks the player's country, and saves it by itself. */
export class CountrySelect extends RelatedCountrySelect {
  private get list(): VirtualList {
    return this.scrollView.getOrAddComponent(VirtualList);
  }

  override initUI(): void {
    const { list } = this;
    // This is -1 when the stored code is on no row, and then nothing is selected below.
    const storedRow = countryRowOf(storedCountry());
    list.onItemRender = (row, index) => this.onListRender(row, index);
    list.numItems = countryArray.length;
    list.entrustSelected = false;
    list.onItemClicked = () => this.offerConfirm();
    // Only here: selecting it whenever it is drawn would undo the player's choice as the list scrolls past.
    if (storedRow >= 0) list.selectedId = storedRow;
    // Taps refresh the button later, but its first state has to be set by hand.
    this.offerConfirm();
    // With no stored row, the -1 becomes 0 and the list opens at its top.
    this.scheduleOnce(() => list.scrollTo(Math.max(storedRow, 0)), SCROLL_AFTER_SECONDS);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { sureBtn: this.confirm });
  }

  onListRender(row: Node, index: number): void {
    const country = countryArray[index];
    if (country) row.getComponent(CountryItem)?.updateInfo(country.KeyCode, country.countryCode);
  }

  private offerConfirm(): void {
    const isChosen = this.list.selectedId >= 0;
    this.sureBtn.interactable = isChosen;
    // Without a graphic the colour lands on a throwaway object instead of throwing.
    Object.assign(this.sureLab.graphic ?? {}, { outlineColor: outlineColor(isChosen ? 'green' : 'slate') });
  }

  private confirm(): void {
    // With nothing selected the index finds no country, so the dialog stays open.
    const chosen = countryArray[this.list.selectedId];
    if (!chosen) return;
    // Not awaited: the dialog closes at once, whatever the answer will be.
    void saveCountry(chosen.countryCode);
    this.uiAniClose();
  }
}
