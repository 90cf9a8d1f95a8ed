import {
  ChatType,
  OFFICIAL_CHANNEL_ID,
  PUBLIC_CHANNEL_ID,
  pairChannelId,
  WireMsgType,
} from '@/model/records/chatRecords';
import { type ImMessage, MsgId } from '@/model/wire/ludo';
import type { Account } from '../core/Accounts';
import type { Server } from '../core/Server';
import { failure, SUCCESS } from '../core/Sockets';

/** A message as it is saved. */
type Said = Omit<ImMessage, 'content'> & { conversationId: string; sendTime: number; text: string };

const KEPT = { hall: 50, mailbox: 300 };
const LONGEST_MESSAGE = 500;
const OFFICIAL_SENDER = '-11111111';
const SAYABLE: (number | undefined)[] = [WireMsgType.Text, WireMsgType.Emoji];

const wireOf = ({ text, ...message }: Said): ImMessage => ({ ...message, content: new TextEncoder().encode(text) });

function keep(list: Said[], message: Said, most: number): void {
  list.push(message);
  list.splice(0, list.length - most);
}

/** Text and emoji in the hall and between two players. Each player has a mailbox, from which missed messages come. */
export function conversations(server: Server) {
  const { accounts, sockets } = server;
  const state = server.store.section('conversations', { lastId: 0, lastTime: 0, hall: [] as Said[] });
  const mailboxOf = accounts.state('mailbox', () => ({ messages: [] as Said[] }));

  /** No two messages share a time, because the client asks for those after the newest that it has. */
  function stamp(
    conversationId: string,
    chatType: ChatType,
    senderId: string,
    text: string,
    messageType: number,
  ): Said {
    state.lastTime = Math.max(server.now(), state.lastTime + 1);
    const identity = { messageId: String(++state.lastId), sendTime: state.lastTime };
    return { ...identity, conversationId, chatType, messageType, sender: { userId: senderId }, text };
  }

  const push = (to: Account[], message: Said) =>
    sockets.push(to, MsgId.ChatNotify, { ...SUCCESS, imMessage: wireOf(message) });

  function deliver(to: Account[], message: Said): void {
    for (const account of to) if (!account.robot) keep(mailboxOf(account).messages, message, KEPT.mailbox);
    push(to, message);
  }

  function sayInHall(sender: Account, text: string, kind = WireMsgType.Text): void {
    const message = stamp(PUBLIC_CHANNEL_ID, ChatType.PublicChat, sender.userId, text, kind);
    keep(state.hall, message, KEPT.hall);
    push(sockets.everyoneOnline(), message);
  }

  function sayTo(
    sender: Account,
    receiver: Account,
    text: string,
    kind = WireMsgType.Text,
    chat = ChatType.PrivateChat,
  ) {
    const message = stamp(pairChannelId(sender.userId, receiver.userId), chat, sender.userId, text, kind);
    deliver([sender, receiver], { ...message, receiver: { userId: receiver.userId } });
  }

  function announceTo(receiver: Account, text: string): void {
    const message = stamp(OFFICIAL_CHANNEL_ID, ChatType.official, OFFICIAL_SENDER, text, WireMsgType.Text);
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

  sockets.on(MsgId.Chat, (account, { chatType = ChatType.PrivateChat, receiverId, content, messageType }) => {
    const text = new TextDecoder().decode(content);
    const isSayable = SAYABLE.includes(messageType) && text.trim() !== '' && text.length <= LONGEST_MESSAGE;
    const isPersonal = chatType === ChatType.PrivateChat || chatType === ChatType.CrushChat;
    const receiver = isPersonal ? accounts.find(receiverId) : undefined;
    if (isSayable && chatType === ChatType.PublicChat) sayInHall(account, text, messageType);
    else if (isSayable && receiver && receiver !== account) sayTo(account, receiver, text, messageType, chatType);
    else sockets.push(account, MsgId.ChatNotify, failure('This message could not be sent.'));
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

  return { sayInHall, sayTo, announceTo };
}
