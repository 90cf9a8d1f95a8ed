/*
 * Handles the answers and notices about the login, the room and the match. Most handlers pass the
 * message on as one or more notices; some first change the shared model, so that a listener finds
 * it up to date. The login alone waits for something, and it decides whether the connection counts
 * as usable.
 */
import { guard } from '@/engine/report';
import { veltro } from '@/framework/veltro';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import type {
  EnterRoomResp,
  GameRoomChatNotifyResp,
  KickedOutRoomNotifyResp,
  LoginResp,
  RematchActionNotifyResp,
  SendGiftNotifyResp,
} from '@/model/wire/ludo';
import { netChannel } from '../netChannel';
import { netPorts } from '../netPorts';
import { NetNodeState } from '../socket/netTypes';
import { notify } from './notify';

const { Game, Hall, Login, Player, Room } = Notices;
const TEXT_MESSAGE = 1;

/** Whatever the answer, the line works by now, unless the server has ended the sign-in: "FAIL" may say so. */
export async function onLogin({ respCode }: LoginResp): Promise<void> {
  if (respCode?.errCode === 'FAIL') {
    await netPorts.account?.refused();
    // Both are read after the wait, because the refusal may have signed the player out or the line
    // may have dropped meanwhile. Returning here leaves the connection flag as it was.
    if (!ModelLocator.isSignedIn || netChannel.game?.state !== NetNodeState.Working) return;
  }
  // A listener's fault must not leave the player behind the "reconnecting" banner.
  guard(() => {
    veltro.message.dispatchEvent(GameEvent.LoginSuccessWs);
    notify(Login.APP_LOGIN_RESP);
    notify(Hall.APP_HALL_LOGIN_RESP);
    notify(Game.APP_GAME_RECONNECT);
    netPorts.chat?.CheckSendOfflineMessage();
  });
  ModelLocator.setIsConnectedServer(true);
}

export function onEnterRoom(message: EnterRoomResp): void {
  notify(Room.APP_ROOM_ENTER_ROOM_RESP, message);
  notify(Game.APP_GAME_ENTER_ROOM_RESP, message);
  notify(Game.APP_GAME_RESP_ENTER_ROOM, message);
}

export function onRoomChat(message: GameRoomChatNotifyResp): void {
  const { chatHistory, chatRecordNum } = ModelLocator;
  if (message.messageType === TEXT_MESSAGE) {
    chatHistory.push(message);
    // Cuts the oldest from the front: 51 texts with a limit of 50 lose one. Below the limit the
    // count is negative, and `splice` then removes nothing.
    chatHistory.splice(0, chatHistory.length - chatRecordNum);
  }
  notify(Game.APP_GAME_CHAT_MESSAGE_RESP, message);
}

/**
 * A missing seat is read as seat 0.
 */
export function onGift({ senderSitNo = 0, receiverSitNo = 0, giftId = '' }: SendGiftNotifyResp): void {
  notify(Player.APP_PLAYER_PLAY_GIFT, { fromSeat: senderSitNo, targetSeat: receiverSitNo, id: giftId });
}

export function onKickedOut(message: KickedOutRoomNotifyResp): void {
  notify(Room.APP_ROOM_KICKEDOUTROOM, message);
  notify(Room.APP_ROOM_UPDATE_LIST);
}

export function onRematch(message: RematchActionNotifyResp): void {
  // Stored before the notice, so that listeners can already read it from the model.
  ModelLocator.rematchNotify = message;
  notify(Game.APP_GAME_REMATCH_NOTIFY_RESP, message);
}
