import { veltro } from '@/framework/veltro';
import { GameMatchingType } from '@/model/EnumLocator';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { isNewcomerEntrance } from '@/model/player/newcomerTable';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import { UIID } from '@/model/UIID';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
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

  /** The picker has usually closed before the answer. What follows that belongs to the card, which may have gone too. */
  private async send(): Promise<void> {
    const { item: gift, info, gameInfo, fromId } = this.params;
    const startWorldPos = this.node.worldPosition;
    const card = veltro.gui.screenOf(UIID.PlayerInfoNew);
    const isCardOpen = () => veltro.gui.screenOf(UIID.PlayerInfoNew) === card;
    const inMatch = fromId === GiftOrigin.Seat && { seats: gameInfo, onSending: reportMatchGift };
    const accepted = await give({ gift, receiverId: Number(info.userId), close, ...inMatch });
    if (!accepted || fromId !== GiftOrigin.Card) return;
    FirebaseAnalysis.analytics('avatar_sentgift');
    if (!isCardOpen()) return;
    veltro.message.dispatchEvent(GameEvent.GiftSendSucByPlayerInfo, { giftId: gift.id, giftNum: 1, fromId });
    const spineResPath = `${ResCtrl.Ins.giftSpine}/gift-${gift.id}`;
    const effect = { effectType: 0, spineResPath, spineAniName: 'trigger', startWorldPos };
    // The effect takes every tap, so it comes when it has something to show. The cell does not wait for it.
    void ResCtrl.Ins.getSpineAsync(spineResPath).then(() => isCardOpen() && veltro.gui.open(UIID.EffectPopUp, effect));
  }
}

function reportMatchGift(): void {
  const { gameType } = entranceOf(ModelLocator.entranceId);
  if (gameType === GameMatchingType.Crush && ModelLocator.user.isCrush <= 0)
    FirebaseAnalysis.analytics('crush_play_sent_gift');
  if (isNewcomerEntrance()) FirebaseAnalysis.analytics('newPlayer_sent_gift');
}
