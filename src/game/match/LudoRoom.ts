import { clock } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { Money, StorageKey, VoiceStatus } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { type ChooseChessReq, Color, type GameRoomChatReq, MsgId } from '@/model/wire/ludo';
import { ProtoUtil } from '@/net/ProtoUtil';
import { NativeUtils } from '@/platform/NativeUtils';
import { VoiceManager } from '@/platform/VoiceManager';
import { closeToHall } from '@/ui/match/backToHall';
import { runningTutorial } from './tutorial';

const CHOICE_INTERVAL_MS = 300;
const TAP_BUZZ_MS = 10;

export type MoveRequest = Required<ChooseChessReq>;

const sender = () => ({ userId: ModelLocator.userId, battleId: ModelLocator.battleId });

export const buzz = () => NativeUtils.General.mobileVibrator(TAP_BUZZ_MS);

/** Everything that a running match asks of the server. No request waits for an answer. */
export class LudoRoom {
  static readonly inst = new LudoRoom();

  private lastMoveChessTime = 0;
  private forwardMoveChess?: (request: MoveRequest) => void;

  /** Lets the board begin a move before the server has answered. */
  setForwardMoveChess(callback: (request: MoveRequest) => void, owner: object): void {
    this.forwardMoveChess = callback.bind(owner);
  }

  unsetForwardMoveChess(): void {
    this.forwardMoveChess = undefined;
  }

  requestEnterRoom(): void {
    ProtoUtil.send(MsgId.EnterRoom, { ...sender(), gRoomId: ModelLocator.roomId });
  }

  requestMoveChess(choosedChessId: number, choosedNum: number, area: Color, targetGridIndex: number): void {
    const now = clock.now();
    // Either way, so that setting the phone's clock back does not lock the board.
    if (Math.abs(now - this.lastMoveChessTime) < CHOICE_INTERVAL_MS) return;
    this.lastMoveChessTime = now;
    buzz();
    const request = { ...sender(), choosedChessId, choosedNum, targetArea: Color[area], targetGridIndex };
    veltro.log.logNet(request, 'ChooseChess');
    const tutorial = runningTutorial();
    if (tutorial) {
      tutorial.sendChooseChessReq(request);
      return;
    }
    this.forwardMoveChess?.(request);
    ProtoUtil.send(MsgId.ChooseChess, request);
  }

  /** A move picked from the die-choice bubble, which then closes. */
  requestChooseChess(chessId: number, choosedNum: number, area: Color, targetGridIndex: number): void {
    this.requestMoveChess(chessId, choosedNum, area, targetGridIndex);
    Apps.facade.sendNotification(Notices.Event.APP_CLOSE_CHOOSE_EVENT, true);
  }

  requestThrowDice(): void {
    buzz();
    const tutorial = runningTutorial();
    if (tutorial) tutorial.sendThrowDiceReq();
    else ProtoUtil.send(MsgId.ThrowDice, sender());
  }

  requestReThrowDice(): void {
    buzz();
    ProtoUtil.send(MsgId.ReThrowDice, sender());
  }

  requestCancelTrust(): void {
    ProtoUtil.send(MsgId.CancelTrust, sender());
  }

  /** The server passes a message on to the others only, so the sender shows its own. */
  requestSendChatMessage(message: GameRoomChatReq): void {
    Apps.facade.sendNotification(Notices.Game.APP_GAME_CHAT_MESSAGE_RESP, message);
    ProtoUtil.send(MsgId.GameRoomChat, message);
  }

  /** The player is asked to pay first. A refusal needs no word here: they gave it, or have been told. */
  requestUnlockVoice(onUnlocked: () => void): void {
    Apps.pageProxy.unlockVoice(ModelLocator.GameConfig?.imUnlockPrice, Money.Diamond).then(onUnlocked, () => {});
  }

  requestOpenVoice(): void {
    VoiceManager.Ins.switchTo(VoiceStatus.OPEN);
  }

  requestCloseVoice(): void {
    VoiceManager.Ins.switchTo(VoiceStatus.CLOSE);
  }

  /** A bankrupt player will not come back. */
  requestRefuseReplenish(): void {
    ProtoUtil.send(MsgId.RefuseReplenish, { battleId: ModelLocator.battleId, userId: ModelLocator.user.userId });
  }

  requestQuitRoom(): void {
    ProtoUtil.send(MsgId.QuitGame, { battleId: ModelLocator.battleId });
  }

  async requestLeaveRoom(): Promise<void> {
    veltro.storage.set(StorageKey.MatchRecord, '');
    if ((await Apps.seatKeeper.leaveMatch(ModelLocator.roomId)) !== false) closeToHall(UIID.Ludo);
  }
}
