import { LanguageData } from '@/framework/language/LanguageData';
import { captioned, say } from '@/framework/language/say';
import { BaseProxy } from '@/framework/mvc/BaseProxy';
import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { Money } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { Routing } from '@/net/api/Routing';
import { askQuietly, stamped, succeeds } from '@/net/http/ask';
import { ProtoUtil } from '@/net/ProtoUtil';
import { whileSignedIn } from '@/net/proxies/forgetAccount';
import { tellFailure } from '@/net/tellFailure';
import type { RoomLinkReceiver } from '@/platform/bridge/receivers';
import { VoiceManager } from '@/platform/VoiceManager';
import { tips } from '@/ui/dialogs/tips';
import { untilThere } from '@/ui/hall/rest';
import { isAtBoard, OR_THE_HALL } from '@/ui/match/backToHall';
import { enterRoom } from '@/ui/match/enterRoom';
import { joinRoom } from '@/ui/match/seatRequests';
import { ResManager } from '@/ui/res/ResManager';
import { isKnownEntrance } from './entrances';
import type { RoomViewParams } from './prefabs';

const { getLangByID } = LanguageData;

/** What rooms need outside their screen: the way in, the invitation link, and the purchase of voice chat. */
export class PageProxy extends BaseProxy implements RoomLinkReceiver {
  /** The one way into a room, once its seat is taken. What lies over it goes first, be it a match or another room. */
  openRoom(params: RoomViewParams): void {
    const { gui } = veltro;
    const isElsewhere = gui.has(UIID.RoomView) && ModelLocator.roomId !== params.roomId;
    if (isAtBoard()) ResManager.Ins.clear();
    else ResManager.Ins.clearPopUp();
    if (isElsewhere) gui.remove(UIID.RoomView);
    if (gui.has(UIID.RoomView)) return;
    ModelLocator.roomId = params.roomId;
    gui.open(UIID.RoomView, params, OR_THE_HALL);
  }

  /** Resolves once the order has left. The server takes the price and pushes the new voice state. */
  async unlockVoice(price: number | undefined, kind: Money): Promise<void> {
    if (typeof price !== 'number' || Number.isNaN(price)) throw `The price ${price} is not a number`;
    await confirmVoicePrice(price, kind);
    if (!Monetary.Ins.consumptionVerification(price, kind)) {
      veltro.gui.toast('tips_insufficient_Diamond', true);
      throw `Not enough ${Money[kind]}`;
    }
    VoiceManager.Ins.isMuted = false;
    const { userId, battleId, roomId } = ModelLocator;
    void ProtoUtil.send(MsgId.UnlockIm, { userId, battleId, gRoomId: roomId });
  }

  /** Offers the room of an invitation link. No stake is checked on this road. */
  async interRoom(roomId: string): Promise<void> {
    const wasAtBoard = isAtBoard();
    // The tap was outside the game, where the reads on the player's return fail in silence.
    const look = askQuietly(Routing.apis.RoomInfo, stamped({ roomId }), (reply) => tellFailure(reply?.message));
    const room = await whileSignedIn(look).catch(() => undefined);
    if (!room || !isKnownEntrance(room.entranceId)) return;
    await whileSignedIn(untilThere());
    // A match that has begun meanwhile goes on.
    if (isAtBoard() && !wasAtBoard) return;
    // The question itself closes with its answer.
    const join = () => succeeds(enterRoom(veltro.gui.root, joinRoom(roomId), { entranceId: room.entranceId }));
    veltro.gui.open(UIID.GeneralDialog, {
      title: getLangByID('label_enter_game'),
      content: joinQuestion(roomId, room.entranceId),
      okWord: getLangByID('btn_join2'),
      cancelWord: getLangByID('btn_cancel'),
      needCancel: true,
      okFunc: join,
    });
  }
}

function joinQuestion(roomId: string, entranceId: string): string {
  const question = say('general_dialog_words4', roomId);
  const { entranceFee } = entranceOf(entranceId);
  if (!entranceFee) return question;
  return `${question}\n${captioned('vip_entry_fee', say('room_stake', Utils.Tool.indent(entranceFee)))}`;
}

function confirmVoicePrice(price: number, kind: Money): Promise<void> {
  return new Promise((resolve, reject) => {
    const prompt = {
      title: getLangByID('activate_voice'),
      content: getLangByID('do_you_want_consume'),
      value: String(price),
      type: kind,
      okWord: getLangByID('btn_ok'),
      cancelWord: getLangByID('btn_cancel'),
      needCancel: true,
      okFunc: () => resolve(),
      cancelFunc: () => reject('cancelFunc'),
    };
    veltro.gui.open(UIID.PaymentDialog, prompt, tips.getPopCommonEffect());
  });
}
