/*
 * Shows one class's items as a grid, with the worn one on top. Unlocks and changed piece counts
 * are written to the class's record first, and then `redraw` rebuilds the entries from it. A
 * change of the worn item leaves the list as it is and only moves the marks.
 */
import { Apps } from '@/model/Apps';
import type { PropChangeNotifyResp } from '@/model/wire/ludo';
import type { HonorListData } from '@/net/api/backpack';
import { noteAccount } from '@/net/proxies/forgetAccount';
import { showRows } from '@/ui/lists/showRows';
import { bindingOf } from '@/ui/view/bindingOf';
import { type CollectEntry, entriesOf, wornIdOf } from '../entries';
import { showItemIn } from '../icon/PropsViewReflex';
import { ClassPage, selectOnly } from './ClassPage';
import { CollectPropItem } from './CollectPropItem';
import { classPageLayout } from './classPage.layout';
import { CollectPropMediator } from './mediators';

const COLUMNS = 3;

/** The page of the dice, the tokens, the boards or the frames. */
export class CollectPropReflex extends bindingOf(classPageLayout('CollectProp', CollectPropItem, COLUMNS), ClassPage) {
  private entries: CollectEntry[] = [];
  /**
   * Keeps a redrawing with the same item from building the preview again.
   */
  private previewed?: number;
  private readonly isSameAccount = noteAccount();

  /** Each drawing makes a new list, so that an open dialog's stays in its order. */
  get List(): CollectEntry[] {
    return this.entries;
  }

  override initUI(): Promise<void> {
    this.register(CollectPropMediator);
    return super.initUI();
  }

  /** The record that an unlock was answered with. It is kept also when the page has gone. */
  unlockItem(record: HonorListData): void {
    // An answer that arrives after the account has changed must not land in the next one's
    // records.
    if (!this.isSameAccount()) return;
    Apps.collectsProxy.maps[this.Type] = record;
    this.redraw();
  }

  notifyPropChange({ propId = 0, propNum = 0 }: PropChangeNotifyResp): void {
    const { record } = this;
    if (!record) return;
    // `propNum` is the new total and not a difference: 3 pieces of 107003 and a notice of 5 leave
    // 5.
    record.fragment = { ...record.fragment, [propId]: propNum };
    this.redraw();
  }

  protected override draw(record: HonorListData, keepsOrder: boolean): void {
    this.showWorn(wornIdOf(this.Type, record) ?? this.locally);
    const idOf = ({ config }: CollectEntry) => config.propId;
    const order = keepsOrder ? this.entries.map(idOf) : [];
    const entries = entriesOf(this.Type, record, this.locally);
    // With `order` empty every index is -1, the differences are 0 and the stable sort leaves the
    // order of `entriesOf`. With 103001 drawn before 103000, the indexes 0 and 1 keep them so; an
    // id not listed before gives -1 and comes first.
    this.entries = entries.sort((one, other) => order.indexOf(idOf(one)) - order.indexOf(idOf(other)));
    showRows(this.grid, this.entries, idOf, CollectPropItem, (cell, entry) => cell.setData(entry, this));
  }

  protected override showPreview(propId: number): void {
    if (propId !== this.previewed) showItemIn(this.previewMc, propId, { quality: 0 });
    this.previewed = propId;
  }

  protected override markWorn(propId: number): number[] {
    return selectOnly(this.entries, ({ config }) => config.propId === propId);
  }
}
