/** The records of the chat store. */
import {
  type ChatMsg,
  type ChatType,
  type ConversationUser,
  OFFICIAL_CHANNEL_ID,
  PUBLIC_CHANNEL_ID,
} from '@/model/records/chatRecords';

export interface ChannelRecord {
  ChatChannelID: string;
  /** Unread messages. */
  RedNum: number;
  /** The last `KEPT_MESSAGES`, oldest first. */
  Data: ChatMsg[];
}

/** The kinds of message that a conversation has ever held. */
export interface ChatKinds {
  haveCrushChat: boolean;
  havePrivateChat: boolean;
}

/** A conversation with a player, a host or the official account. */
export interface ChatChannelData extends ChannelRecord {
  Param?: ChatKinds;
  /** The partner's user id. */
  ID: number;
}

/** `ChatChannelType` belongs to the stored form and is no `ChatType`. */
export interface PrivateRecord {
  ChatChannelType: 2;
  ChatDatas: Record<string, ChatChannelData>;
}

export interface PublicRecord {
  ChatChannelType: 0;
  ChatData: ChannelRecord;
}

export type ChatParty = Omit<ConversationUser, 'userId'> & { userId: number | string };

/** The conversation that a chat room shows. The public one has no parties. */
export interface ChatRoomInfo {
  ChatChannelID: string;
  ChatType: ChatType;
  Sender?: ChatParty;
  Receiver?: ChatParty;
}

export const KEPT_MESSAGES = 30;
/** Full of long messages they take two thirds of what a browser stores. Anyone can write to a player. */
export const KEPT_CONVERSATIONS = 60;
export const OFFICIAL_USER_ID = '-11111111';

export const privateRecord = (ChatDatas: PrivateRecord['ChatDatas'] = {}): PrivateRecord => ({
  ChatChannelType: 2,
  // Channel ids come from outside, and "constructor" names no conversation.
  ChatDatas: Object.assign(Object.create(null), ChatDatas),
});

export const publicRecord = (): PublicRecord => ({
  ChatChannelType: 0,
  ChatData: { ChatChannelID: PUBLIC_CHANNEL_ID, RedNum: 0, Data: [] },
});

export const byTime = (a: ChatMsg, b: ChatMsg) => a.Time - b.Time;

const newest = ({ Data }: ChatChannelData) => Data.at(-1)?.Time ?? 0;

/** What the device stores. Where there is too much, those silent for the longest go, strangers before friends. */
export function worthKeeping({ ChatDatas }: PrivateRecord, friends: readonly { userId: unknown }[]): PrivateRecord {
  const close = new Set(friends.map(({ userId }) => Number(userId)));
  const rank = ({ ChatChannelID, ID }: ChatChannelData) =>
    Number(ChatChannelID === OFFICIAL_CHANNEL_ID || close.has(ID));
  const byWorth = Object.values(ChatDatas).sort((a, b) => rank(b) - rank(a) || newest(b) - newest(a));
  const kept = new Set(byWorth.slice(0, KEPT_CONVERSATIONS));
  return privateRecord(
    Object.fromEntries(Object.entries(ChatDatas).filter(([, conversation]) => kept.has(conversation))),
  );
}

/** Those of a batch that are neither held nor repeated within it. A message without an id is always new. */
export function unseenOf(batch: readonly ChatMsg[], held: readonly ChatMsg[]): ChatMsg[] {
  const seen = new Set(held.map(({ ID }) => ID));
  return batch.filter(({ ID }) => !ID || (!seen.has(ID) && seen.add(ID)));
}
