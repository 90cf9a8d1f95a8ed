import { clamp } from '@/engine';
import { GameEvent } from '@/model/GameEvent';
import { addView } from '@/ui/view/addView';
import { GiftPopUpItemReflex } from './GiftPopUpItemReflex';
import { GiftOrigin, type GiftPopUpParams } from './giftParams';
import { ARROW, fillWithGifts, placeArrow, wireAutoClose } from './giftSheet';
import { RelatedGiftPopUp } from './giftSheet.layout';

/** How far along an edge the arrow can go before the rounded corner. */
const ARROW_REACH = 214;

/** The gift picker: a bubble at the button that opened it, on a player's card or at a seat. */
export class GiftPopUp extends RelatedGiftPopUp {
  override initUI({ fromId }: GiftPopUpParams): void {
    this.bg.active = fromId === GiftOrigin.Card;
    this.moveToTarget();
  }

  override reload(): Promise<void> {
    const { gameInfo, targetInfo: info, fromId } = this.params;
    return fillWithGifts(this, (item) => addView(this.content, GiftPopUpItemReflex, { gameInfo, info, item, fromId }));
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { closeBgBtn: this.uiAniClose });
    this.wireEvents(on, { [GameEvent.GiftPopUpClose]: this.uiAniClose });
    wireAutoClose(this, on);
  }

  /** The near edge touches the target's height, on the side toward the middle of the screen. */
  private moveToTarget(): void {
    const { targetWorldPos, dir, offset = { x: 0, y: 0 } } = this.params;
    const target = this.zoom.toLocal(targetWorldPos);
    const half = this.giftBg.h / 2;
    this.giftMc.setPosition(offset.x, target.y + (target.y < 0 ? half : -half) + offset.y);
    const along = clamp(target.x - offset.x, -ARROW_REACH, ARROW_REACH);
    if (dir.x !== 0) placeArrow(this.arrowMc, Math.sign(dir.x) * ARROW.side, 0);
    else if (dir.y !== 0) placeArrow(this.arrowMc, along, dir.y > 0 ? ARROW.top : ARROW.bottom);
  }
}
