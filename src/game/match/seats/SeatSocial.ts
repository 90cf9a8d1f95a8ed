import { Sprite } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { VoiceStatus } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import type { SeatInfo } from '@/model/records/modelRecords';
import { UIID } from '@/model/UIID';
import type { PlayerImStatusNotifyResp } from '@/model/wire/ludo';
import { VoiceManager } from '@/platform/VoiceManager';
import { GiftPlayingReflex } from '@/social/friends/gifts/GiftPlayingReflex';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { showWhenLoaded } from '@/ui/rewards/showProp';
import { componentAt } from '../../board/nodeAt';
import type { ChatRecord } from '../chat/messages';
import { PlayerChatReflex } from '../chat/PlayerChatReflex';
import { hasVoice, isGoldRush, NO_VOICE } from '../entrance';
import { Lamp } from '../Lamp';
import { getPlayerInfoByUserId, getServerSeatIdByClientSeatId, OWN_SEAT } from '../seating';
import { runningTutorial } from '../tutorial';
import type { PlayerViewReflex } from './PlayerViewReflex';
import type { Seat } from './Seat';

/** Tells the gift menu that it was opened from a seat. */
const FROM_SEAT = 2;
const GIFT_MENU_GAP = 30;

type GiftId = number | string;

/** Gifts, voice and speech bubbles at the seats. */
export class SeatSocial {
  /** Whether the local player is to be in the match's voice channel. */
  private ins = false;
  /** As the match goes, the model may tell of another one already, or of no player. */
  private readonly hadVoice = hasVoice();

  constructor(private readonly view: PlayerViewReflex) {}

  render(seat: Seat, { curGift, imStatus }: SeatInfo): void {
    this.__updateGiftIcon({ cs: seat.clientSeat, id: curGift });
    this.__updateVoiceStatus({ cs: seat.clientSeat, status: imStatus });
    if (isGoldRush()) seat.part('gift-btn').active = false;
  }

  /** The menu opens toward the middle of the screen, and its arrow points back at the seat. */
  __giftClickHandler(seat: Seat): void {
    const info = ModelLocator.seatInfoList[seat.clientSeat];
    if (!info) return;
    const pitch = seat.node.worldPosition;
    const upward = this.view.game.node.toLocal(pitch).y < 0 ? 1 : -1;
    veltro.gui.open(UIID.GiftPopUp, {
      gameInfo: { mine: getServerSeatIdByClientSeatId(OWN_SEAT), seat: info.sitNo, info, pitch },
      targetInfo: { userId: info.userId },
      targetWorldPos: seat.part('gift-btn').worldPosition,
      fromId: FROM_SEAT,
      offset: { x: 0, y: GIFT_MENU_GAP * upward },
      dir: { x: 0, y: -upward },
    });
  }

  __playingGift({ fromSeat, targetSeat, id }: { fromSeat: number; targetSeat: number; id: GiftId }): void {
    const [giver, receiver] = [this.view.seatOf(fromSeat), this.view.seatOf(targetSeat)];
    void this.view.effectMc.addReflex(GiftPlayingReflex, {
      id,
      from: giver.node.worldPosition,
      target: receiver.node.worldPosition,
      fcs: giver.clientSeat,
      tcs: receiver.clientSeat,
    });
  }

  __updateGiftIcon({ cs, id }: { cs: number; id: GiftId }): void {
    const button = this.view.seats[cs]?.part('gift-btn');
    if (!button) return;
    button.active = !runningTutorial();
    void showWhenLoaded(componentAt(button, 'gift-icon', Sprite), ResCtrl.Ins.getGiftIconAsync(id));
  }

  /** The player's own state shows on the match screen's microphone button, the others' at their seats. */
  __updateVoiceStatus({ status, cs }: { status: VoiceStatus; cs: number }): void {
    const mark = this.view.seatAt(cs).part('voice-btn');
    mark.active = hasVoice() && cs !== OWN_SEAT;
    if (!mark.active) {
      Apps.facade.sendNotification(Notices.Ludo.APP_LUDO_VOICE_STATUS, hasVoice() ? status : NO_VOICE);
      return;
    }
    const lamp = componentAt(mark, 'voice-tog', Lamp);
    lamp.node.active = status !== VoiceStatus.LOCK;
    lamp.isChecked = status === VoiceStatus.OPEN;
  }

  __voiceChat({ sitNo, imStatus = VoiceStatus.LOCK, hasUseIm = false }: PlayerImStatusNotifyResp): void {
    this.ins = hasUseIm;
    this.__voiceUsing();
    this.__updateVoiceStatus({ status: imStatus, cs: this.view.seatOf(sitNo).clientSeat });
  }

  __voiceUsing(): void {
    if (this.ins) VoiceManager.Ins.joinRoom(ModelLocator.voiceToken ?? '', ModelLocator.voiceChannel ?? '');
    else VoiceManager.Ins.leaveRoom();
  }

  leaveVoice(): void {
    if (this.hadVoice) VoiceManager.Ins.end();
  }

  /** A sender without a seat has no bubble. */
  serverChatNotify(message: ChatRecord): void {
    const sender = getPlayerInfoByUserId(message.fromUserId);
    if (sender) componentAt(this.view.seatOf(sender.sitNo).node, 'PlayerChat', PlayerChatReflex).showMessage(message);
  }
}
