/*
 * Lists the preset portraits, marks the worn one and shows it on top. `draw` settles the worn id
 * first through `showWorn`, then builds the rows, whose marks are read from `locally`. A tap on a
 * cell goes to `__usedItem`, and the change comes back as a notice that moves the mark by
 * `markWorn` without a new list.
 */
import { ModelLocator } from '@/model/ModelLocator';
import type { HonorListData } from '@/net/api/backpack';
import { AvatarViewReflex } from '@/ui/avatar/AvatarViewReflex';
import { showRows } from '@/ui/lists/showRows';
import { addView } from '@/ui/view/addView';
import { bindingOf } from '@/ui/view/bindingOf';
import { basicIdOf, listedIdsOf, wornIdOf } from '../entries';
import { wornOnDevice } from '../wornItems';
import { ClassPage, selectOnly } from './ClassPage';
import { type AvatarRow, CollectAvatarItem } from './CollectAvatarItem';
import { classPageLayout } from './classPage.layout';
import { CollectAvatarMediator } from './mediators';

const COLUMNS = 4;
const ACCOUNT_PHOTO = 0;
const PREVIEW_SCALE = 1.2;

const portrait = (locally: number) => ({ userId: '', locally, interactive: false });

/** The page of the preset portraits. Each can be worn, owned or not. */
export class CollectAvatarReflex extends bindingOf(
  classPageLayout('CollectAvatar', CollectAvatarItem, COLUMNS),
  ClassPage,
) {
  private rows: AvatarRow[] = [];

  /**
   * With a Facebook account the way back leads to the account's own photo, id 0, in place of the
   * table's basic portrait.
   */
  protected override get basicChoice(): number {
    return ModelLocator.accountType === 'facebook' ? ACCOUNT_PHOTO : basicIdOf(this.Type);
  }

  override initUI(): Promise<void> {
    this.register(CollectAvatarMediator);
    this.previewMc.scale = PREVIEW_SCALE;
    return super.initUI();
  }

  /**
   * A tap on the portrait already worn sends nothing.
   */
  override __usedItem(id: number): void {
    if (id !== this.locally) super.__usedItem(id);
  }

  protected override draw(record: HonorListData): void {
    const ids = listedIdsOf(this.Type);
    // One that was put on without being owned has no entry in the record to bear the mark.
    const unlisted = ids.find((id) => id === wornOnDevice(this.Type));
    // The first id that is neither null nor undefined wins, so a 0 is kept. With neither source,
    // the item already shown stays.
    this.showWorn(wornIdOf(this.Type, record) ?? unlisted ?? this.locally);
    this.rows = ids.map((id) => ({ config: portrait(id), selected: id === this.locally }));
    const idOf = ({ config }: AvatarRow) => config.locally;
    showRows(this.grid, this.rows, idOf, CollectAvatarItem, (cell, row) => {
      cell.onChosen = (id) => this.__usedItem(id);
      cell.setData(row);
    });
  }

  /**
   * Runs at the end of `showWorn`, so the nickname replaces the name just taken from the table.
   */
  protected override showPreview(id: number): void {
    if (id === ACCOUNT_PHOTO) this.nameTxt.string = ModelLocator.user.nickname;
    this.previewMc.destroyAllChildren();
    addView(this.previewMc, AvatarViewReflex, { ...portrait(id), avatar: ModelLocator.user.avatar });
  }

  protected override markWorn(id: number): number[] {
    return selectOnly(this.rows, ({ config }) => config.locally === id);
  }
}
