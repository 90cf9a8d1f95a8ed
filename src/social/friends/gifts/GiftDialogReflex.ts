import type { Vec2 } from '@/engine';
import { veltro } from '@/framework/veltro';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { addView } from '@/ui/view/addView';
import type { GiftSeats } from './giftParams';
import { ARROW, fillWithGifts, placeArrow, showGift, wireAutoClose } from './giftSheet';
import { RelatedGiftDialog, RelatedGiftItem } from './giftSheet.layout';
import { give } from './giving';

const ARROW_X = { left: -180, right: 188 };
/** How far the bubble reaches past the seat's column, and the gaps above a lower seat and below an upper one. */
const BESIDE_SEAT = { overhang: 40, above: 80, below: 12 };

const close = () => veltro.message.dispatchEvent(GameEvent.GiftDialogClose);

/** One gift of a seat's dialog. A tap sends it. */
export class GiftItemReflex extends RelatedGiftItem {
  override initUI(): void {
    showGift(this, this.params.item);
  }

  override initEvent(on: boolean): void {
    const { item: gift, info, ...seats } = this.params;
    this.wireTaps(on, { giftItemBtn: () => give({ gift, receiverId: info.userId, seats, close }) });
  }
}

/** A list of gifts for one seat, as a view on the match screen. It stands on the seat's inner side. */
export class GiftDialogReflex extends RelatedGiftDialog {
  override initUI({ pitch }: GiftSeats): void {
    this.moveBeside(this.node.toLocal(pitch));
  }

  override reload(): Promise<void> {
    const { mine, seat, info } = this.params;
    return fillWithGifts(this, (item) => addView(this.content, GiftItemReflex, { mine, seat, info, item }));
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { closeBtn: this.close, closeBgBtn: this.close });
    this.wireEvents(on, { [GameEvent.GiftDialogClose]: this.close });
    wireAutoClose(this, on);
  }

  private moveBeside({ x, y }: Vec2): void {
    const [onLeft, isLow] = [x < 0, y < 0];
    const across = this.giftBg.w / 2 - BESIDE_SEAT.overhang;
    const half = this.giftBg.h / 2;
    this.giftMc.setPosition(
      x + (onLeft ? across : -across),
      y + (isLow ? half + BESIDE_SEAT.above : -half - BESIDE_SEAT.below),
    );
    placeArrow(this.arrowMc, onLeft ? ARROW_X.left : ARROW_X.right, isLow ? ARROW.bottom : ARROW.top);
  }

  private close(): void {
    ModelLocator.GiftDialogOn = false;
    this.node.destroy();
  }
}
