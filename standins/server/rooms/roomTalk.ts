/*
 * Passes chat messages and microphone states between the members of a waiting room. Requests from
 * sockets go through `on`, which finds the sender's seat and drops the request if there is none or
 * if the member is in the match. What remains ends in `say` or `setVoice`, which also serve the
 * robots directly and so check neither pace nor price.
 */
import { VoiceStatus } from '@/model/EnumLocator';
import { MsgId, type Requests } from '@/model/wire/ludo';
import type { RequestId } from '@/net/proto/messages';
import { diamonds } from '../core/rewards';
import type { Server } from '../core/Server';
import { failure } from '../core/Sockets';
import { talkativeness } from '../features/chat/talkativeness';
import { chatNoticeOf } from '../match/tableTalk';
import { voicePriceOf } from '../shop/privileges';
import { isInMatch, type Member, type Room } from './Room';
import { rooms } from './rooms';

/** Chat and voice in a room that waits. During its match they are the table's. */
export function roomTalk(server: Server) {
  const { sockets, wallet } = server;
  const { placeOf } = server.use(rooms);
  const pace = server.use(talkativeness);

  /** Hears a message from those who sit in a waiting room. */
  function on<Id extends RequestId>(cmd: Id, handle: (room: Room, member: Member, record: Requests[Id]) => void): void {
    sockets.on(cmd, (account, record) => {
      const place = placeOf(account);
      if (place && !isInMatch(place.member)) handle(place.room, place.member, record);
    });
  }

  function say(room: Room, speaker: Member, messageType: number | undefined, payLoad: Uint8Array | undefined): void {
    const notice = chatNoticeOf(speaker.account, { roomId: room.roomId, battleId: room.playNo, messageType, payLoad });
    const others = room.members.filter((member) => member !== speaker);
    if (notice) room.tell(others, MsgId.GameRoomChatNotify, notice);
  }

  function setVoice(room: Room, member: Member, voice: VoiceStatus): void {
    member.voice = voice;
    room.tellVoice(member);
  }

  on(MsgId.GameRoomChat, (room, member, { messageType, payLoad }) => {
    if (pace.use(member.account)) say(room, member, messageType, payLoad);
  });

  on(MsgId.UnlockIm, (room, member) => {
    const { account, sitNo, voice } = member;
    // The order matters: a voice that is not locked opens without reaching `trySpend`, so a
    // repeated unlock costs nothing. A failed payment leaves `voice` as it was, and just the one
    // who asked hears of it.
    if (voice !== VoiceStatus.LOCK || wallet.trySpend(account, diamonds(voicePriceOf(wallet, account))))
      return setVoice(room, member, VoiceStatus.OPEN);
    const refusal = failure(account, 'Not enough diamonds.', 'NO_DIAMOND');
    room.tell([member], MsgId.PlayerImStatusNotify, { ...refusal, sitNo, imStatus: voice });
  });

  on(MsgId.SwitchImStatus, (room, member, { imStatus }) => {
    // The status comes from the client, so LOCK and unknown values are dropped here. A locked
    // microphone ignores the switch, because it must first go through `UnlockIm`.
    const isSwitch = imStatus === VoiceStatus.OPEN || imStatus === VoiceStatus.CLOSE;
    if (isSwitch && member.voice !== VoiceStatus.LOCK) setVoice(room, member, imStatus);
  });

  return { on, say, setVoice };
}
