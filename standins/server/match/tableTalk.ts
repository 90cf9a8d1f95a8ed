/*
 * Carries the social side of a match: chat, voice status and gifts between seats, plus the robots'
 * own remarks and presents. Client messages arrive through the table handlers and are checked
 * before they are relayed, and typing or unlocking a voice may cost currency first. Robots act on
 * the same paths, through `say` and the gifts feature, after a random roll and a delay. Voice
 * state, free messages and the last gift live on the seats, so every handler reads and changes the
 * seat itself.
 */
import { HOST_PHRASES, LONGEST_MESSAGE, PHRASES } from '@/game/match/chat/phrases';
import { MoveEvent } from '@/game/rules/LudoDefine';
import { campOfPieceId } from '@/game/rules/LudoHelper';
import type { MoveInfo } from '@/game/rules/MoveResult';
import { GameMatchingType, VoiceStatus } from '@/model/EnumLocator';
import { type GameRoomChatNotifyResp, type GameRoomChatReq, MsgId } from '@/model/wire/ludo';
import type { Account } from '../core/Accounts';
import { diamonds, gold } from '../core/rewards';
import type { Server } from '../core/Server';
import { failure } from '../core/Sockets';
import { SECOND } from '../core/time';
import { talkativeness } from '../features/chat/talkativeness';
import { gifts } from '../features/gifts';
import { firstVoiceOf, voicePriceOf } from '../shop/privileges';
import type { Match } from './Match';
import { matches } from './matches';
import { CONFIG } from './pace';
import type { Seat } from './Seat';

/**
 * Counting starts at 1 so that 0, which stands in for a missing message type, is never a member.
 */
export enum Talk {
  Text = 1,
  Phrase,
  Emoji,
}

type Line = [kind: Talk, content: string];

const [ROSE, TOMATO] = ['100001', '100002'];

/**
 * `satisfies` checks that each entry is a list of kind and content pairs while keeping the exact
 * keys, so a misspelt `LINES.triumph` fails to compile.
 */
const LINES = {
  greeting: [
    [Talk.Text, 'Good luck!'],
    [Talk.Text, 'Hi 👋'],
  ],
  triumph: [
    [Talk.Phrase, 'emoji_words_22'],
    [Talk.Emoji, 'emj-proud'],
    [Talk.Emoji, 'emj-happy'],
  ],
  dismay: [
    [Talk.Phrase, 'emoji_words_24'],
    [Talk.Phrase, 'emoji_words_26'],
    [Talk.Emoji, 'emj-cry'],
    [Talk.Emoji, 'emj-angry'],
  ],
} satisfies Record<string, Line[]>;

/** How often a robot reacts to something, and how often it does so with a gift. */
const CHATTINESS = 0.3;
/**
 * Rolled separately from the remark: a captured robot does both in about 0.3 × 0.12 = 3.6% of
 * cases.
 */
const GENEROSITY = 0.12;
const REACTION_MS = SECOND;
const GREETING_MS = 5 * SECOND;

/**
 * Phrases must be on one of the two lists, whatever their length. Other kinds must exist in
 * `Talk`, whose numeric members can be looked up by value: 3 passes, 0 and 4 do not.
 */
function isSayable(kind: number, content: string): boolean {
  if (kind === Talk.Phrase) return PHRASES.includes(content) || HOST_PHRASES.includes(content);
  return kind in Talk && content !== '' && content.length <= LONGEST_MESSAGE;
}

/** A chat message as the others receive it, or nothing for one that is malformed. The sender's details are the server's. */
export function chatNoticeOf(sender: Account, request: GameRoomChatReq): GameRoomChatNotifyResp | undefined {
  const { roomId, battleId, messageType = 0, payLoad } = request;
  // A missing payload decodes to an empty text, which is refused for every kind except a listed
  // phrase. The decoded text serves only for this check; the original bytes are what is passed on.
  if (!isSayable(messageType, new TextDecoder().decode(payLoad))) return undefined;
  const { userId, nickname, avatar, equipment } = sender;
  const from = { fromUserId: userId, fromUserName: nickname, fromUserAvatar: avatar };
  return {
    roomId,
    battleId,
    messageType,
    payLoad,
    ...from,
    fromFrameId: equipment.frame,
    fromPresetAvatar: equipment.avatar,
  };
}

/**
 * The two fields that a match's seat and a room's member have in common, so one notice serves both
 * screens.
 */
type Speaker = Pick<Seat, 'sitNo' | 'voice'>;

/** Everyone is in the channel as soon as one may speak, so that muting does not take a phone out of it. */
export function voiceNoticeOf({ sitNo, voice }: Speaker, company: readonly Speaker[]) {
  return { sitNo, imStatus: voice, hasUseIm: company.some((speaker) => speaker.voice !== VoiceStatus.LOCK) };
}

/** Chat, voice and gifts at the table. Senders show their own, so these go to the others only. */
export function tableTalk(server: Server) {
  const { wallet, chance } = server;
  const tables = server.use(matches);
  const presents = server.use(gifts);
  const pace = server.use(talkativeness);

  /** Typing to a host costs gold once the free messages are used up. False if the player cannot pay. */
  function payForTyping(match: Match, seat: Seat): boolean {
    if (match.entrance.gameType !== GameMatchingType.Crush || seat.account.robot) return true;
    // The zero check comes before the decrement, so the count never drops below zero. With two
    // free messages left, two go out and bring it to 0, and the third needs the gold.
    if (seat.freeChats === 0) return wallet.trySpend(seat.account, gold(CONFIG.chatPrice));
    seat.freeChats--;
    return true;
  }

  function say(match: Match, seat: Seat, messageType: number | undefined, payLoad: Uint8Array | undefined): void {
    const notice = chatNoticeOf(seat.account, { roomId: match.roomId, battleId: match.battleId, messageType, payLoad });
    // The notice is built first, so a malformed message costs nothing. Only typed text reaches the
    // payment; phrases and emojis go out free.
    if (notice && (messageType !== Talk.Text || payForTyping(match, seat)))
      match.tellOthers(seat, MsgId.GameRoomChatNotify, notice);
  }

  function setVoice(match: Match, seat: Seat, imStatus: VoiceStatus): void {
    // Must precede the notice, which reads this seat again among `match.seats` to work out whether
    // the channel is in use.
    seat.voice = imStatus;
    match.tellAll(MsgId.PlayerImStatusNotify, voiceNoticeOf(seat, match.seats));
  }

  function remark(match: Match, seat: Seat | undefined, lines: Line[], delay = REACTION_MS): void {
    // The roll is made when the event happens, so a robot that stays silent schedules nothing. An
    // undefined seat or a person's seat ends here too, which lets callers pass any seat.
    if (!seat?.account.robot || !chance.happens(CHATTINESS)) return;
    const [kind, content] = chance.pick(lines);
    // The match may end during the delay, hence the second look at `running`. The text is encoded
    // because `say` takes the bytes that a client would send.
    server.after(delay, () => match.running && say(match, seat, kind, new TextEncoder().encode(content)));
  }

  function offer(match: Match, from: Seat | undefined, to: Seat, giftId: string, delay = REACTION_MS): void {
    if (!from?.account.robot || !chance.happens(GENEROSITY)) return;
    const gift = { sender: from.account, receiver: to.account, giftId, giftNum: 1, battleId: match.battleId };
    server.after(delay, () => match.running && presents.deliver(gift));
  }

  function react(match: Match, mover: Seat, { killPid, events }: MoveInfo): void {
    if (killPid || events.includes(MoveEvent.EnterFinal)) remark(match, mover, LINES.triumph);
    // Without a capture there is no victim, and the two calls below return at once.
    const victim = killPid ? match.seatAt(campOfPieceId(killPid)) : undefined;
    remark(match, victim, LINES.dismay);
    offer(match, victim, mover, TOMATO);
  }

  tables.on(MsgId.GameRoomChat, (match, seat, { messageType, payLoad }) => {
    // Only messages from clients are paced. Robots call `say` directly and are held back by their
    // roll instead.
    if (pace.use(seat.account)) say(match, seat, messageType, payLoad);
  });

  tables.started.on(({ seats }) => {
    for (const seat of seats) seat.voice = firstVoiceOf(wallet, seat.account);
  });

  tables.on(MsgId.UnlockIm, (match, seat) => {
    // A voice that is already unlocked skips the purchase, so a repeated request opens it without
    // a second charge. On failure the reply repeats the seat's unchanged status.
    if (seat.voice !== VoiceStatus.LOCK || wallet.trySpend(seat.account, diamonds(voicePriceOf(wallet, seat.account))))
      setVoice(match, seat, VoiceStatus.OPEN);
    else
      match.tell(seat, MsgId.PlayerImStatusNotify, {
        ...failure(seat.account, 'Not enough diamonds.', 'NO_DIAMOND'),
        sitNo: seat.sitNo,
        imStatus: seat.voice,
      });
  });

  tables.on(MsgId.SwitchImStatus, (match, seat, { imStatus }) => {
    // Only open and close are accepted, and only from an unlocked seat, so this message cannot get
    // round the purchase above.
    const isSwitch = imStatus === VoiceStatus.OPEN || imStatus === VoiceStatus.CLOSE;
    if (isSwitch && seat.voice !== VoiceStatus.LOCK) setVoice(match, seat, imStatus);
  });

  presents.sent.on(({ sender, receiver, giftId, battleId = '' }) => {
    const match = tables.all.get(battleId);
    const [from, to] = [match?.seatOf(sender), match?.seatOf(receiver)];
    // Both players must hold seats in the same running match; any other gift passes without a
    // notice here.
    if (!match?.running || !from || !to) return;
    to.gift = giftId;
    match.tellOthers(from, MsgId.SendGiftNotify, { senderSitNo: from.sitNo, receiverSitNo: to.sitNo, giftId });
  });

  tables.started.on((match) => {
    // The first person at the table receives the welcome gifts. A table of robots alone, or a
    // quiet one, gets no reactions at all.
    const [guest] = match.people;
    if (match.quiet || !guest) return;
    match.moved.on((mover, move) => react(match, mover, move));
    // People's seats are visited too, but `remark` and `offer` pass over them, so the guest never
    // sends a gift to themselves.
    for (const seat of match.seats) {
      remark(match, seat, LINES.greeting, GREETING_MS);
      offer(match, seat, guest, ROSE, GREETING_MS);
    }
  });

  return { say };
}
