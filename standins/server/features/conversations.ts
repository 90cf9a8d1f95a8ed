import {
  ChatType,
  OFFICIAL_CHANNEL_ID,
  PUBLIC_CHANNEL_ID,
  pairChannelId,
  WireMsgType,
} from '@/model/records/chatRecords';
import { type ChatReq, type ImMessage, MsgId } from '@/model/wire/ludo';
import { chatLength, LONGEST_MESSAGE } from '@/ui/chat/chatMarkup';
import type { Account } from '../core/Accounts';
import type { Server } from '../core/Server';
import { Signal } from '../core/Signal';
import { failure, SUCCESS } from '../core/Sockets';
import { type Card, chatCards } from './chat/chatCards';
import { talkativeness } from './chat/talkativeness';

/** What is said: plain text, words of a given kind, or a card. */
export type Body = string | { messageType: WireMsgType.Text | WireMsgType.Emoji; text: string } | Card;

/** A message as it is saved. */
type Said = Omit<ImMessage, 'content'> & { conversationId: string; sendTime: number; text: string };

const KEPT = { hall: 50, mailbox: 300 };
const OFFICIAL_SENDER = '-11111111';

const wireOf = ({ text, ...message }: Said): ImMessage => ({ ...message, content: new TextEncoder().encode(text) });

/** A host conversation needs a host on one side. */
function mayWrite(sender: Account, receiver: Account, chatType: ChatType): boolean {
  if (chatType === ChatType.CrushChat) return sender !== receiver && Boolean(sender.host || receiver.host);
  return sender !== receiver && chatType === ChatType.PrivateChat;
}

function keep(list: Said[], message: Said, most: number): void {
  list.push(message);
  list.splice(0, list.length - most);
}

/** Text, emoji and cards in the hall and between two players. Each player has a mailbox, from which missed messages come. */
export function conversations(server: Server) {
  const { accounts, sockets } = server;
  const cards = server.use(chatCards);
  const pace = server.use(talkativeness);
  const state = server.store.section('conversations', { lastId: 0, lastTime: 0, hall: [] as Said[] });
  const mailboxOf = accounts.state('mailbox', () => ({ messages: [] as Said[] }));
  /** A player has written to another. A card is answered by whoever it asks. */
  const written = new Signal<[sender: Account, receiver: Account, chatType: ChatType]>();

  /** No two messages share a time, because the client asks for those after the newest that it has. */
  function stamp(conversationId: string, chatType: ChatType, senderId: string, body: Body): Said {
    state.lastTime = Math.max(server.now(), state.lastTime + 1);
    const identity = { messageId: String(++state.lastId), sendTime: state.lastTime };
    const kind = typeof body === 'string' ? { messageType: WireMsgType.Text, text: body } : { text: '', ...body };
    const message: Said = { ...identity, conversationId, chatType, sender: { userId: senderId }, ...kind };
    cards.noteSent(message);
    return message;
  }

  const push = (to: Account[], message: Said) =>
    sockets.push(to, MsgId.ChatNotify, { ...SUCCESS, imMessage: wireOf(message) });

  function deliver(to: Account[], message: Said): void {
    for (const account of to) if (!account.robot) keep(mailboxOf(account).messages, message, KEPT.mailbox);
    push(to, message);
  }

  function sayInHall(sender: Account, body: Body): void {
    const message = stamp(PUBLIC_CHANNEL_ID, ChatType.PublicChat, sender.userId, body);
    keep(state.hall, message, KEPT.hall);
    push(sockets.everyoneOnline(), message);
  }

  /** Gives a hall in which nobody has spoken a past: these lines, oldest first, each said so long ago. */
  function furnishHall(lines: [sender: Account, body: Body, agoMs: number][]): void {
    if (state.hall.length > 0) return;
    for (const [sender, body, agoMs] of lines) {
      const message = stamp(PUBLIC_CHANNEL_ID, ChatType.PublicChat, sender.userId, body);
      state.hall.push({ ...message, sendTime: server.now() - agoMs });
    }
  }

  function sayTo(sender: Account, receiver: Account, body: Body, chatType = ChatType.PrivateChat): void {
    const message = stamp(pairChannelId(sender.userId, receiver.userId), chatType, sender.userId, body);
    deliver([sender, receiver], { ...message, receiver: { userId: receiver.userId } });
  }

  function announceTo(receiver: Account, text: string): void {
    const message = stamp(OFFICIAL_CHANNEL_ID, ChatType.official, OFFICIAL_SENDER, text);
    deliver([receiver], { ...message, receiver: { userId: receiver.userId } });
  }

  function sendMissed(account: Account, since: number): void {
    const missed = mailboxOf(account).messages.filter(({ sendTime }) => sendTime > since);
    const offlineMessage = [...new Set(missed.map(({ conversationId }) => conversationId))].map((conversationId) => ({
      conversationId,
      offlineMessage: missed.filter((message) => message.conversationId === conversationId).map(wireOf),
    }));
    sockets.push(account, MsgId.PullOfflineMessagesNotify, { ...SUCCESS, offlineMessage });
  }

  /** Nothing for what this player may not send. */
  function bodyOf(sender: Account, { content, messageType }: ChatReq): Exclude<Body, string> | undefined {
    const text = new TextDecoder().decode(content);
    if (messageType !== WireMsgType.Text && messageType !== WireMsgType.Emoji)
      return cards.sharedBy(sender, messageType, text);
    return text !== '' && chatLength(text) <= LONGEST_MESSAGE ? { messageType, text } : undefined;
  }

  sockets.on(MsgId.Chat, (account, request) => {
    const { chatType = ChatType.PrivateChat, receiverId } = request;
    const body = pace.use(account) ? bodyOf(account, request) : undefined;
    const receiver = accounts.find(receiverId);
    if (body && chatType === ChatType.PublicChat) {
      sayInHall(account, body);
    } else if (body && receiver && mayWrite(account, receiver, chatType)) {
      sayTo(account, receiver, body, chatType);
      if ('text' in body) written.emit(account, receiver, chatType);
    } else {
      sockets.push(account, MsgId.ChatNotify, failure(account, 'This message could not be sent.'));
    }
  });

  /** Those who have asked for missed messages since they logged in. */
  const caughtUp = new WeakSet<Account>();
  sockets.online.on((account) => caughtUp.delete(account));

  sockets.on(MsgId.PullOfflineMessages, (account, { clientLatestMessageTimestamp = 0 }) => {
    caughtUp.add(account);
    sendMissed(account, clientLatestMessageTimestamp);
  });

  sockets.on(MsgId.GetHallRecentMessages, (account, { limit = 0 }) => {
    // A device that has never seen a message does not ask, and after the hall's it would ask from too late a time.
    if (!caughtUp.has(account) && mailboxOf(account).messages.length > 0) sendMissed(account, 0);
    caughtUp.add(account);
    const messages = limit > 0 ? state.hall.slice(-limit).map(wireOf) : [];
    sockets.push(account, MsgId.GetHallRecentMessagesNotify, { ...SUCCESS, messages });
  });

  return { sayInHall, sayTo, announceTo, furnishHall, written };
}
