/*
 * Draws one collectable item in its grid cell and passes taps on to the page. `setData` keeps the
 * entry and the page in `shown`, which both tap handlers need. The cell puts nothing on by itself:
 * wearing and unlocking go through the page's methods, and the new state arrives with a later
 * drawing.
 */
import { Layout } from '@/engine';
import { say } from '@/framework/language/say';
import { veltro } from '@/framework/veltro';
import type { CollectType } from '@/model/EnumLocator';
import { UIID } from '@/model/UIID';
import type { HonorListData } from '@/net/api/backpack';
import { itemOf } from '@/ui/lists/virtual-list/itemOf';
import { type CollectEntry, isReadyToUnlock, itemRow, tableWords } from '../entries';
import { showItemIn } from '../icon/PropsViewReflex';
import { ExchangeType } from '../itemTerms';
import { collectPicture, fragmentBadge, lookOf } from '../looks';
import { propCell } from './cells.layout';
import { clearNewMark, showNewMark } from './newMark';

const BANNER_INDENT = 20;

/** What a cell asks of its page. */
interface CellPage {
  readonly Type: CollectType;
  /**
   * Read at the moment of a tap, so the dialog gets the page's latest list and not the one this
   * cell was drawn from.
   */
  readonly List: CollectEntry[];
  __usedItem(propId: number): void;
  unlockItem(record: HonorListData): void;
}

/**
 * A locked item with 3 of 10 pieces reads `3/10`; one that needs no pieces has no count to show
 * and just says that it is locked.
 */
function stateOf({ unlock, debris, debrisNeed }: CollectEntry['config']): string {
  if (unlock) return say('word_use');
  return debrisNeed > 0 ? `${debris}/${debrisNeed}` : say('word_locked');
}

/** One item in a class's grid. A tap opens its dialog; its own button puts it on. */
export class CollectPropItem extends itemOf(propCell) {
  private shown?: { entry: CollectEntry; page: CellPage };

  override start(): void {
    this.node.on('click', this.openDialog, this);
    this.useBtn.node.on('click', this.wear, this);
  }

  setData(entry: CollectEntry, page: CellPage): void {
    this.shown = { entry, page };
    const { propId, unlock } = entry.config;
    const { propName, quality } = itemRow(propId);
    const { grade, cellTitle } = lookOf(quality);
    showItemIn(this.iconMc, propId, { lock: !unlock });
    this.qualitySpr.picture = collectPicture(`cell-${grade}`);
    this.titleTxt.string = tableWords(propName);
    this.titleTxt.outlineColor = cellTitle;
    this.badgeSpr.picture = fragmentBadge(grade);
    this.showState(entry);
    showNewMark(this.redPoint, propId);
  }

  /**
   * A worn item shows the tick alone, an owned one its words over the use button, and a locked one
   * its words over the dark well.
   */
  private showState(entry: CollectEntry): void {
    const { config, selected } = entry;
    const locked = !config.unlock;
    const collecting = locked && config.debrisNeed > 0;
    const byAdvertisement = collecting && itemRow(config.propId).subExchangeType === ExchangeType.Advertisement;
    // A locked cell is darkened only until it can be unlocked, so one that is ready stands out.
    this.darkMask.active = locked && !isReadyToUnlock(entry);
    this.checkMark.active = selected;
    this.useBtn.node.active = !locked && !selected;
    this.stateWell.active = locked && !selected;
    this.stateRow.active = !selected;
    // The 0 is needed too, since the same cell may be filled again with an item that has no
    // banner.
    this.stateRow.getOrAddComponent(Layout).paddingLeft = byAdvertisement ? BANNER_INDENT : 0;
    this.lockMark.active = locked;
    this.stateTxt.string = stateOf(config);
    this.badgeSpr.node.active = collecting && !byAdvertisement;
    this.adBanner.active = byAdvertisement;
  }

  /**
   * The row is looked up by id, because a redrawing may have made new entries in another order
   * since this cell was filled.
   */
  private openDialog(): void {
    if (!this.shown) return;
    const { entry, page } = this.shown;
    veltro.gui.open(UIID.CollectPropDialog, {
      type: page.Type,
      list: page.List,
      index: page.List.findIndex(({ config }) => config.propId === entry.config.propId),
      okFunc: (propId) => page.__usedItem(propId),
      unlockFunc: (record) => page.unlockItem(record),
    });
    clearNewMark(this.redPoint, entry.config.propId);
  }

  private wear(): void {
    if (!this.shown) return;
    const { entry, page } = this.shown;
    page.__usedItem(entry.config.propId);
    clearNewMark(this.redPoint, entry.config.propId);
  }
}
