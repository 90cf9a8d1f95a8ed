import type { ChatUserBaseData, InviteMessageData, TourMessageData } from '../wire/ludo';

export enum ChatType {
  PrivateChat = 0,
  PublicChat = 1,
  official = 2,
  CrushChat = 3,
}

/** How the client draws a message. The wire numbers these differently. */
export enum MsgType {
  String = 0,
  ShareHero = 1,
  System = 2,
  Emoji = 3,
  Play = 4,
  RaceInvite = 5,
}

/** The wire's `messageType`. */
export enum WireMsgType {
  Text = 1,
  RoomInvite = 2,
  Emoji = 3,
  Play = 4,
  RaceInvite = 5,
}

export const PUBLIC_CHANNEL_ID = '0';
export const OFFICIAL_CHANNEL_ID = '1';

/** The channel that two players share: the digits of the larger id, then those of the smaller. */
export function pairChannelId(a: number | string, b: number | string): string {
  return Number(a) > Number(b) ? `${a}${b}` : `${b}${a}`;
}

/** One chat message, as the chat store keeps it. */
export interface ChatMsg {
  /** Decimal text: a private channel's id joins two user ids and can outgrow a number. */
  ChatChannelID: string;
  ID: string;
  /** Milliseconds since 1970. */
  Time: number;
  Sender: ChatUserBaseData;
  Receiver?: ChatUserBaseData;
  UID: number;
  /** Only in a private message. */
  ToUID?: number;
  ChatType: ChatType;
  MsgType: MsgType;
  Content?: string;
  /** A room's or a tournament's invitation. */
  Data?: InviteMessageData & TourMessageData;
  FontSize?: number;
  /** Set once the room of an invitation is found to be gone. */
  Param?: { invalid: boolean };
}

export interface ConversationUser {
  userId: number;
  nickname?: string;
  avatar?: string;
  presetAvatar?: number;
  frameId?: number;
  vipType?: number;
  rank?: number;
}

/** Names the conversation that the social page is to open. */
export interface ConversationParams {
  sender: ConversationUser;
  receiver: ConversationUser;
  chatType: ChatType;
}
