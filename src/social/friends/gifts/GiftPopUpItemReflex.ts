import { veltro } from '@/framework/veltro';
import { GameMatchingType } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { isNewcomerEntrance } from '@/model/player/newcomerTable';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import { UIID } from '@/model/UIID';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { isAtBoard } from '@/ui/match/backToHall';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { GiftOrigin } from './giftParams';
import { showGift } from './giftSheet';
import { type GiftPopUpItemParams, RelatedGiftPopUpItem } from './giftSheet.layout';
import { give } from './giving';

const close = () => veltro.message.dispatchEvent(GameEvent.GiftPopUpClose);

/** One gift of the picker. A tap sends it. */
export class GiftPopUpItemReflex extends RelatedGiftPopUpItem {
  override initUI({ item }: GiftPopUpItemParams): void {
    showGift(this, item);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { giftItemBtn: this.send });
  }

  /** The picker has usually closed before the answer, so what follows it must not need this cell. */
  private async send(): Promise<void> {
    const { item: gift, info, gameInfo, fromId } = this.params;
    const startWorldPos = this.node.worldPosition;
    const wasAtBoard = isAtBoard();
    const inMatch = fromId === GiftOrigin.Seat && { seats: gameInfo, onSending: reportMatchGift };
    const accepted = await give({ gift, receiverId: Number(info.userId), close, ...inMatch });
    if (!accepted || fromId !== GiftOrigin.Card) return;
    const spineResPath = `${ResCtrl.Ins.giftSpine}/gift-${gift.id}`;
    // Nothing may cover the board of a match that has begun meanwhile.
    if (wasAtBoard || !isAtBoard())
      veltro.gui.open(UIID.EffectPopUp, { effectType: 0, spineResPath, spineAniName: 'trigger', startWorldPos });
    veltro.message.dispatchEvent(GameEvent.GiftSendSucByPlayerInfo, { giftId: gift.id, giftNum: 1, fromId });
    FirebaseAnalysis.analytics('avatar_sentgift');
  }
}

function reportMatchGift(): void {
  const { gameType } = entranceOf(ModelLocator.entranceId);
  if (gameType === GameMatchingType.Crush && ModelLocator.user.isCrush <= 0)
    FirebaseAnalysis.analytics('crush_play_sent_gift');
  if (isNewcomerEntrance()) FirebaseAnalysis.analytics('newPlayer_sent_gift');
}
