/** Messages and rooms for the chat's stories and tests. */
import { clock, type Node } from '@/engine';
import { type ChatMsg, ChatType, MsgType, PUBLIC_CHANNEL_ID } from '@/model/records/chatRecords';
import type { ChatUserInfo } from '@/net/api/chat';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { ChatUtility } from './ChatUtility';

/** Three of the stand-in's robots. */
export const [AMIRA, OMAR, PRIYA] = [9000001, 9000002, 9000003];
export const MINUTE = 60_000;

/**
 * Shared by all callers and never reset, so two lines made in the same run cannot have the same
 * ID.
 */
let lastId = 0;

/**
 * The partner stands as the sender and the player as the receiver; the player must be signed in by
 * then, since MyUID goes into the call.
 */
export function channelWith(partnerId: number, chatType = ChatType.PrivateChat): string {
  const chat = ChatUtility.Instance;
  return chat.GetChatChannelID(chatType, { userId: partnerId }, { userId: chat.MyUID });
}

/** A line of the public channel, unless `more` says otherwise. */
export function line(UID: number, Content: string, more: Partial<ChatMsg> = {}): ChatMsg {
  // The spreads below run from general to special: `more` comes last and can replace the channel,
  // the time or even the ID.
  const place = { ChatChannelID: PUBLIC_CHANNEL_ID, ChatType: ChatType.PublicChat };
  const identity = { ID: `sample-${++lastId}`, Time: clock.now(), UID, Sender: { userId: String(UID) } };
  return { ...place, ...identity, MsgType: MsgType.String, Content, ...more };
}

/** What makes a line one of a conversation with this partner. */
export function between(partnerId: number, chatType = ChatType.PrivateChat): Partial<ChatMsg> {
  // The player is the receiver even when the result is spread into a line of the player's own.
  // Such a line still lands in the right conversation, because the channel ID is given outright.
  const Receiver = { userId: String(ChatUtility.Instance.MyUID) };
  return { ChatChannelID: channelWith(partnerId, chatType), ChatType: chatType, Receiver };
}

/**
 * Each further id becomes one seat entry; with none the list is empty. Spread this after
 * `between`, which leaves the message type alone.
 */
export function roomInvitation(roomId: string, entranceId: string, ...seated: number[]): Partial<ChatMsg> {
  const inviteSeatData = seated.map((userId) => ({ userId }));
  return { MsgType: MsgType.ShareHero, Data: { roomId, entranceId, inviteSeatData } };
}

export function tournamentInvitation(tourRoomId: string, tournamentId = '1'): Partial<ChatMsg> {
  return { MsgType: MsgType.RaceInvite, Data: { tourRoomId, tournamentId, playerNum: 3, playerLimit: 8 } };
}

/**
 * Feeds the store one message at a time, in the order given. A test that wants a banner sends the
 * notice itself.
 */
export function arrive(...messages: ChatMsg[]): void {
  for (const message of messages) ChatUtility.Instance.OnChatMsg(message);
}

/** Gives the store a partner's record. */
export function know(userId: number, nickname: string, more: Partial<ChatUserInfo> = {}): void {
  // The picture follows from the id and repeats after twenty: 9000001 gives 106001, 9000002 gives
  // 106002, and 9000021 gives 106001 again.
  const looks = { avatar: '', presetAvatar: 106001 + ((userId - 1) % 20), frameId: 102000 };
  ChatUtility.Instance.chatUsersDataInitUpdate([{ userId, nickname, ...looks, onlineStatus: 1, rank: 2, ...more }]);
}

/** Makes a conversation the store's open one, as a room's opener does. */
export function choose(chatType: ChatType, partnerId = -1): void {
  const chat = ChatUtility.Instance;
  // The default of -1 stands for no partner, as in the public channel, and then the record names
  // no sender or receiver.
  const parties = partnerId > 0 ? { Sender: { userId: partnerId }, Receiver: { userId: chat.MyUID } } : {};
  chat.ChatRoomInfo = { ChatChannelID: channelWith(partnerId, chatType), ChatType: chatType, ...parties };
}

/**
 * The conversation is chosen before the room is loaded, since the loading call is not told which
 * one to show. A room that fails to load throws, so a scene cannot pass for an empty one.
 */
export async function placeRoom(parent: Node, chatType = ChatType.PublicChat, partnerId?: number): Promise<Node> {
  choose(chatType, partnerId);
  const room = await ResCtrl.Ins.getChatRoomObjectAsync();
  if (!room) throw new Error('The chat room did not load');
  parent.addChild(room);
  return room;
}
