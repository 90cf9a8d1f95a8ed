/*
 * Describes a chest slot once and drives it in two ways. RMChestItemReflex is built from params,
 * keeps its selection in them and reports taps to its owner. RMChestItemOld is handed a record
 * with each update and keeps only the latest one. In both, a selected slot shows its gold rim and
 * stands RISE.y higher than the others.
 */
import { type Sprite, stopTweens, tween } from '@/engine';
import { COLORS, group, kitPicture, label, picture, prefab, skeleton, slab, tapArea } from '@/ui/kit';
import { itemOf } from '@/ui/lists/virtual-list/itemOf';
import type { VirtualList } from '@/ui/lists/virtual-list/VirtualList';
import { bindingOf } from '@/ui/view/bindingOf';
import { showChest } from '../look/emblem';
import type { HeldChest } from './ChestShelf';

/** How far a selected slot rises, and in how many seconds. */
export const RISE = { y: 10, seconds: 0.2 };
const SLOT = { w: 140, h: 156 };

export interface ChestSlotParams {
  chestDataList: readonly HeldChest[];
  /** The grade, less one. */
  index: number;
  /**
   * Not only the starting state: updateSelect writes to it, and the tap handler and
   * lockSelectChest read it later.
   */
  select: boolean;
  ui: { updateSelectItemFromItem(index: number, select: boolean): void };
}

export const layout = prefab(
  'RMChestItem',
  SLOT,
  tapArea(
    'selectBtn',
    SLOT,
    group(
      'container',
      {},
      slab('bgSpr', { ...SLOT, tone: 'blue' }),
      picture('select', {
        src: kitPicture('rim-32'),
        fit: 'stretch',
        w: SLOT.w + 8,
        h: SLOT.h + 8,
        color: COLORS.gold,
        active: false,
      }),
      picture('chestSpr', { y: 20, size: 112 }),
      skeleton('chestSpine', { active: false }),
      label('numTxt', { y: -44, w: 120, size: 30, outline: 'night' }),
    ),
  ),
);

export class RelatedRMChestItem extends bindingOf(layout)<ChestSlotParams> {}

/** One grade on the chests' strip: its picture, and how many of it the player has. */
export class RMChestItemReflex extends RelatedRMChestItem {
  get cfg(): ChestSlotParams {
    return this.params;
  }

  override initUI({ index, select }: ChestSlotParams): void {
    // A slot built as selected starts at its full height, so the tween begun by updateSelect has
    // no distance to cover. The slot with index 0 is left at the layout's height and, if selected,
    // is seen to rise from 0 to 10.
    if (index > 0) this.container.y = select ? RISE.y : 0;
    this.updateSelect(select);
    this.updateInfo();
    void showChest(this.chestSpr, index + 1);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      // A tap on the selected slot does nothing. On another, the slot only tells its owner and
      // does not mark itself.
      selectBtn: () => this.cfg.select || this.cfg.ui.updateSelectItemFromItem(this.cfg.index, true),
    });
  }

  updateInfo(): void {
    this.numTxt.string = `x${this.cfg.chestDataList.length}`;
  }

  updateSelect(select: boolean): void {
    this.cfg.select = select;
    this.select.active = select;
    // A quick change of selection would otherwise leave two tweens pulling y to different heights.
    stopTweens(this.container);
    tween(this.container)
      .to(RISE.seconds, { y: select ? RISE.y : 0 })
      .start();
  }

  /**
   * Greys the slot unless it is the selected one. It reads the selection at the moment of the
   * call, so a later updateSelect does not change the grey.
   */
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

interface SlotRecord {
  select: boolean;
}

/** The chest slot as a row of a virtual list. It shows its selection alone; the picture and the count are its owner's. */
export class RMChestItemOld extends itemOf(layout) {
  data?: SlotRecord;
  scroll?: VirtualList;

  /**
   * Returns the still picture chestSpr, not the skeleton that the layout calls chestSpine.
   */
  get ChestSpine(): Sprite {
    return this.chestSpr;
  }

  updateInfo(data: SlotRecord, scroll?: VirtualList): void {
    // The slot jumps to its height here, while updateSelect glides to it over RISE.seconds. In
    // both, keep has already stopped any earlier glide.
    this.container.y = this.keep(data, scroll);
  }

  updateSelect(data: SlotRecord, scroll?: VirtualList): void {
    const y = this.keep(data, scroll);
    tween(this.container).to(RISE.seconds, { y }).start();
  }

  /** Gives the height that the slot belongs at. */
  private keep(data: SlotRecord, scroll: VirtualList | undefined): number {
    this.data = data;
    this.scroll = scroll;
    this.select.active = data.select;
    stopTweens(this.container);
    return data.select ? RISE.y : 0;
  }
}
