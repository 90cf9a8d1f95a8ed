/*
 * Draws a grade's slot and reports taps to the owner, which decides on the selection and passes it
 * back through updateSelect. The parameters hold the state that taps and greying read.
 */
import { stopTweens, tween } from '@/engine';
import { showChest } from '../look/emblem';
import { type ChestSlotParams, RelatedRMChestItem, RISE } from './RMChestItem.layout';

/** One grade on the chests' strip: its picture, and how many of it the player has. */
export class RMChestItemReflex extends RelatedRMChestItem {
  get cfg(): ChestSlotParams {
    return this.params;
  }

  override initUI({ index, select }: ChestSlotParams): void {
    // Placing the slot first leaves the tween below no distance to cover. Slot 0 is skipped, so
    // when selected it visibly rises from 0 to 10.
    if (index > 0) this.container.y = select ? RISE.y : 0;
    this.updateSelect(select);
    this.updateInfo();
    void showChest(this.chestSpr, index + 1);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      selectBtn: () => this.cfg.select || this.cfg.ui.updateSelectItemFromItem(this.cfg.index, true),
    });
  }

  updateInfo(): void {
    this.numTxt.string = `x${this.cfg.chestDataList.length}`;
  }

  updateSelect(select: boolean): void {
    this.cfg.select = select;
    this.select.active = select;
    // Without this, an unfinished move would fight the new one over y.
    stopTweens(this.container);
    tween(this.container)
      .to(RISE.seconds, { y: select ? RISE.y : 0 })
      .start();
  }

  lockSelectChest(): void {
    this.showGrey(!this.cfg.select);
  }

  unlockSelectChest(): void {
    this.showGrey(false);
  }

  private showGrey(grey: boolean): void {
    this.bgSpr.grey = grey;
    this.chestSpr.grey = grey;
  }
}
