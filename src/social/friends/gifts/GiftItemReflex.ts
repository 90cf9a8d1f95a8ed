/*
 * Shows one gift in a seat's dialog and sends it to the seat's player on a tap, with the picture
 * and the sending left to shared helpers.
 */
import { veltro } from '@/framework/veltro';
import { GameEvent } from '@/model/GameEvent';
import { showGift } from './giftSheet';
import { RelatedGiftItem } from './giftSheet.layout';
import { give } from './giving';

/**
 * Closing goes out as an event, so the cell needs no reference to its dialog.
 */
const close = () => veltro.message.dispatchEvent(GameEvent.GiftDialogClose);

/** One gift of a seat's dialog. A tap sends it. */
export class GiftItemReflex extends RelatedGiftItem {
  override initUI(): void {
    showGift(this, this.params.item);
  }

  override initEvent(on: boolean): void {
    // After `item` and `info` are taken out, `seats` holds the two seat numbers.
    const { item: gift, info, ...seats } = this.params;
    this.wireTaps(on, { giftItemBtn: () => give({ gift, receiverId: info.userId, seats, close }) });
  }
}
