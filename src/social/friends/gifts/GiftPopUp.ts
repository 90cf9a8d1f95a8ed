import { clamp, type Node } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameEvent } from '@/model/GameEvent';
import { addView } from '@/ui/view/addView';
import { RelatedGiftPopUp } from './GiftPopUp.layout';
import { GiftPopUpItemReflex } from './GiftPopUpItemReflex';
import { GiftOrigin, type GiftPopUpParams } from './giftParams';
import { ARROW, mirrorSheet, placeArrow, wireAutoClose } from './giftSheet';

/** How far along an edge the arrow can go before the rounded corner. */
const ARROW_REACH = 214;

/** The gift picker: a bubble at the button that opened it, on a player's card or at a seat. */
export class GiftPopUp extends RelatedGiftPopUp {
  private closing = false;

  get panel(): Node {
    return this.giftMc;
  }

  override async initUI({ gameInfo, targetInfo: info, fromId }: GiftPopUpParams): Promise<void> {
    this.bg.active = fromId === GiftOrigin.Card;
    mirrorSheet(veltro.language.current, this);
    const catalogue = await Apps.httpProxy.giftList().catch(() => undefined);
    if (!catalogue || !this.isValid || this.closing) return;
    for (const item of catalogue) addView(this.content, GiftPopUpItemReflex, { gameInfo, info, item, fromId });
    this.moveToTarget();
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { closeBtn: this.uiAniClose, closeBgBtn: this.uiAniClose });
    this.wireEvents(on, { [GameEvent.GiftPopUpClose]: this.uiAniClose });
    wireAutoClose(this, on);
  }

  override uiAniClose(): void {
    this.closing = true;
    super.uiAniClose();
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
