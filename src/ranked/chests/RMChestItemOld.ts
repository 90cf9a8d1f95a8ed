import { type Sprite, stopTweens, tween } from '@/engine';
import { itemOf } from '@/ui/lists/virtual-list/itemOf';
import type { VirtualList } from '@/ui/lists/virtual-list/VirtualList';
import { layout, RISE } from './RMChestItem.layout';

interface SlotRecord {
  select: boolean;
}

/** The chest slot as a row of a virtual list. It shows its selection alone; the picture and the count are its owner's. */
export class RMChestItemOld extends itemOf(layout) {
  data?: SlotRecord;
  scroll?: VirtualList;

  get ChestSpine(): Sprite {
    return this.chestSpr;
  }

  updateInfo(data: SlotRecord, scroll?: VirtualList): void {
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
