/*
 * Draws one portrait in a grid cell and reports a tap on it. `setData` remembers the id that
 * `choose` later hands to `onChosen`, so the callback always speaks of the row drawn last. The
 * portrait widget is kept while its settings stay the same and it has not been removed.
 */
import { AvatarViewReflex } from '@/ui/avatar/AvatarViewReflex';
import { itemOf } from '@/ui/lists/virtual-list/itemOf';
import { ItemSelectedType } from '@/ui/lists/virtual-list/listTypes';
import { addView } from '@/ui/view/addView';
import { avatarCell } from './cells.layout';
import { clearNewMark, showNewMark } from './newMark';

export interface AvatarRow {
  config: { userId: string; locally: number; interactive: boolean; frame?: number };
  selected: boolean;
}

/** One preset portrait in the avatars' grid. */
export class CollectAvatarItem extends itemOf(avatarCell) {
  override selectedMode = ItemSelectedType.TOGGLE;
  onChosen?: (id: number) => void;

  private id = 0;
  private drawn?: { look: string; widget: AvatarViewReflex };

  override start(): void {
    this.chooseBtn.target = this.node;
    this.chooseBtn.node.on('click', this.choose, this);
  }

  setData({ config, selected }: AvatarRow): void {
    this.id = config.locally;
    this.selectedFlag = this.checkMark;
    this.selected = selected;
    showNewMark(this.redPoint, this.id);

    // The joined settings stand for the whole look: portrait 106002 of user 7 without a frame
    // gives `,106002,7,false`, as an undefined part joins as nothing.
    const look = [config.frame, config.locally, config.userId, config.interactive].join();
    // A widget does not outlive its cell's stay in the pool.
    if (look === this.drawn?.look && !this.drawn.widget.removed) return;
    this.avatarMc.destroyAllChildren();
    this.drawn = { look, widget: addView(this.avatarMc, AvatarViewReflex, { ...config }) };
  }

  private choose(): void {
    this.onChosen?.(this.id);
    clearNewMark(this.redPoint, this.id);
  }
}
