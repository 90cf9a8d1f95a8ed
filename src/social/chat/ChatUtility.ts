import { clock, type TimerId } from '@/engine/clock';
import { EventMessage } from '@/framework/events/EventMessage';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import {
  type ChatMsg,
  ChatType,
  OFFICIAL_CHANNEL_ID,
  PUBLIC_CHANNEL_ID,
  pairChannelId,
  WireMsgType,
} from '@/model/records/chatRecords';
import { PromptRed } from '@/model/redDots/PromptRed';
import { MsgId } from '@/model/wire/ludo';
import type { ChatStorePort } from '@/net/netPorts';
import { ProtoUtil } from '@/net/ProtoUtil';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { ChatPartners } from './ChatPartners';
import { ChatKey, eraseChat, NONE, readConversations, readHostChannels, readUsers, writePacked } from './chatStorage';
import {
  byTime,
  type ChannelRecord,
  type ChatChannelData,
  type ChatKinds,
  type ChatParty,
  type ChatRoomInfo,
  KEPT_CONVERSATIONS,
  KEPT_MESSAGES,
  OFFICIAL_USER_ID,
  privateRecord,
  publicRecord,
  unseenOf,
  worthKeeping,
} from './conversations';

const SAVE_EVERY_MS = 10_000;
const REFRESH_EVERY_MS = 5000;
const BUBBLE_COOLDOWN_MS = 180_000;
const KEPT_HOST_CHANNELS = 30;
const RECENT_HALL_MESSAGES = 10;
const EVERYONE = '-1';

const red = PromptRed.Ins;
const signedInId = () => Number(ModelLocator.userId);
const unreadOf = (records: (ChannelRecord | undefined)[]) => records.reduce((sum, one) => sum + (one?.RedNum ?? 0), 0);

type Posting = [channelId: string, chatType: ChatType, content: string, senderId: number, receiverId: number];

/** Nothing is filed on sending: the server pushes the message back. */
function post([conversationId, chatType, text, senderId, receiverId]: Posting, messageType: number, event: string) {
  const content = new TextEncoder().encode(text);
  const message = { conversationId, chatType, senderId, receiverId, content, messageType };
  // What was typed returns to its box if it is lost.
  if (messageType === WireMsgType.Text || messageType === WireMsgType.Emoji) void ProtoUtil.send(MsgId.Chat, message);
  else void ProtoUtil.sendSurely(MsgId.Chat, message);
  if (chatType === ChatType.PublicChat) FirebaseAnalysis.analytics(event);
}

/**
 * The chat store: every channel of this run, and the conversations that the device keeps for its last user.
 * The public channel is never kept; the server sends its recent messages after every socket login.
 */
export class ChatUtility extends ChatPartners implements ChatStorePort {
  private static instance?: ChatUtility;

  static get Instance(): ChatUtility {
    ChatUtility.instance ??= new ChatUtility();
    return ChatUtility.instance;
  }

  static SendChatReqString(
    channelId: string,
    chatType: ChatType,
    text: string,
    senderId: number,
    receiverId: number,
    messageType: WireMsgType,
  ): void {
    post([channelId, chatType, text, senderId, receiverId], messageType, 'chat_msg');
  }

  /** A tournament's play number travels as `battleId` too. */
  static SendChatReqInvite(
    channelId: string,
    chatType: ChatType,
    battleId: string,
    senderId: number,
    receiverId: number,
    messageType = WireMsgType.RoomInvite,
  ): void {
    const content = JSON.stringify({ battleId });
    post([channelId, chatType, content, senderId, receiverId], messageType, 'chat_msg_invte_public');
  }

  static CheckSendOfflineMessage(): void {
    ChatUtility.Instance.CheckSendOfflineMessage();
  }

  static deepClone<T>(value: T): T {
    return structuredClone(value);
  }

  /** Tells the player's own messages. Set at every login. */
  MyUID = 1001;
  privateCheckData = privateRecord();
  publicCheckData = publicRecord();
  /** The channels that hold messages of hosts, in the order of the first such message. */
  crushCheckData: string[] = [];
  /** Every channel's messages of this run, uncut. */
  readonly ChatDatas = new Map<string, ChatMsg[]>();
  CurrentChatChannelID = PUBLIC_CHANNEL_ID;

  private openRoom?: ChatRoomInfo;
  private chatUserId = NONE;
  private lastChatTime = NONE;
  private hasUnsavedChanges = false;
  private timers: TimerId[] = [];
  private bubbleCooldown?: TimerId;

  /** Restores what the device keeps, before any login, and starts saving. */
  Init(): void {
    this.chatUserId = veltro.storage.getNumber(ChatKey.UserId, NONE);
    this.lastChatTime = veltro.storage.getNumber(ChatKey.LastTime, NONE);
    this.chatUsersData = readUsers();
    this.hold(readConversations(), readHostChannels());

    for (const timer of this.timers) clock.clear(timer);
    this.timers = [
      clock.setInterval(() => this.SaveChatData(), SAVE_EVERY_MS),
      clock.setInterval(() => this.reqUserInfo(), REFRESH_EVERY_MS),
    ];
    // A hidden page may be closed or reloaded before the next save.
    veltro.message.off(EventMessage.GAME_HIDE, this.SaveChatData, this);
    veltro.message.on(EventMessage.GAME_HIDE, this.SaveChatData, this);
  }

  /** At every login: adopts the store, or empties it when it is another account's. */
  checkChatUsersDataInit(): void {
    const userId = signedInId();
    this.MyUID = userId;
    if (this.chatUserId === NONE) {
      this.chatUserId = userId;
      veltro.storage.set(ChatKey.UserId, userId);
    } else if (this.chatUserId !== userId) {
      this.clearChatData();
    }
    this.addPartner(userId);
    // Signing out clears every red dot.
    this.recountUnread();
  }

  clearChatData(): void {
    this.chatUserId = signedInId();
    this.lastChatTime = NONE;
    this.chatUsersData = [];
    this.openRoom = undefined;
    this.hold({}, []);
    eraseChat(this.chatUserId);
  }

  // Arriving messages

  CheckSendOfflineMessage(): void {
    if (this.lastChatTime !== NONE)
      void ProtoUtil.send(MsgId.PullOfflineMessages, { clientLatestMessageTimestamp: this.lastChatTime });
    void ProtoUtil.send(MsgId.GetHallRecentMessages, { limit: RECENT_HALL_MESSAGES });
  }

  /** Every message counts as unread, the player's own too; an open room clears the count at once. */
  OnChatMsg(message: ChatMsg): void {
    const { ChatChannelID, ChatType: type } = message;
    const kinds = { haveCrushChat: type === ChatType.CrushChat, havePrivateChat: type === ChatType.PrivateChat };
    const record = this.file(ChatChannelID, [message], kinds);
    record.Data = record.Data.slice(-KEPT_MESSAGES);
    this.lastChatTime = Math.max(this.lastChatTime, message.Time);

    const { facade } = Apps;
    facade.sendNotification(Notices.Hall.APP_HALL_ON_CHAT_MSG, [message]);
    facade.sendNotification(Notices.Hall.APP_HALL_UPDATE_REDPOINT);
    if (type === ChatType.PublicChat || type === ChatType.official)
      facade.sendNotification(Notices.Hall.APP_HALL_CHATMINI, { type: 0, msg: message });
  }

  /** Merges a batch by time and gives the messages that were new. Every reconnection repeats some. */
  OnChatMsgs(channelId: string, batch: ChatMsg[], haveCrushChat = false, havePrivateChat = true): ChatMsg[] {
    const unseen = unseenOf(batch, this.ChatDatas.get(channelId) ?? []);
    this.lastChatTime = Math.max(this.lastChatTime, batch.at(-1)?.Time ?? NONE);
    if (unseen.length === 0) return unseen;
    const record = this.file(channelId, unseen, { haveCrushChat, havePrivateChat });
    record.Data = record.Data.sort(byTime).slice(-KEPT_MESSAGES);
    this.listOf(channelId).sort(byTime);
    return unseen;
  }

  /** The place of that very object in its channel's list, or -1. */
  GetChatMsgIndex(message: ChatMsg): number {
    return this.ChatDatas.get(message.ChatChannelID)?.indexOf(message) ?? -1;
  }

  /** Also the way to have a message saved that was changed in place. */
  UpdateChatMsg(index: number, message: ChatMsg): void {
    const { ChatChannelID } = message;
    const list = this.listOf(ChatChannelID);
    const replaced = list[index];
    if (!replaced) return;
    list[index] = message;
    if (ChatChannelID === OFFICIAL_CHANNEL_ID) return;
    const isPublic = ChatChannelID === PUBLIC_CHANNEL_ID;
    const record = isPublic ? this.publicCheckData.ChatData : this.privateCheckData.ChatDatas[ChatChannelID];
    if (record) record.Data = record.Data.map((held) => (held === replaced ? message : held));
    this.hasUnsavedChanges ||= !isPublic;
  }

  clearRedPublic(): void {
    this.publicCheckData.ChatData.RedNum = 0;
    red.RedChatPublic = 0;
  }

  clearRedPrivate(channelId: string): void {
    const conversation = this.privateCheckData.ChatDatas[channelId];
    if (!conversation?.RedNum) return;
    const less = (total: number) => Math.max(total - conversation.RedNum, 0);
    red.RedChatMessage = less(red.RedChatMessage);
    if (this.crushCheckData.includes(channelId)) red.RedChatCrushMessage = less(red.RedChatCrushMessage);
    conversation.RedNum = 0;
    this.hasUnsavedChanges = true;
  }

  /** The conversation has been in view since the message came. */
  isRead({ ChatChannelID }: ChatMsg): boolean {
    return this.privateCheckData.ChatDatas[ChatChannelID]?.RedNum === 0;
  }

  // Channels and the open room

  GetChatChannelID(chatType: ChatType, sender: ChatParty, receiver: ChatParty): string {
    if (chatType === ChatType.PublicChat) return PUBLIC_CHANNEL_ID;
    if (chatType === ChatType.official) return OFFICIAL_CHANNEL_ID;
    return this.GetFriendChatChannelID(Number(sender.userId), Number(receiver.userId));
  }

  /** Begins the conversation when there is none. */
  GetFriendChatChannelID(a: number, b: number): string {
    const channelId = pairChannelId(a, b);
    this.listOf(channelId);
    this.conversationOf(channelId, a === signedInId() ? b : a);
    return channelId;
  }

  get ChatRoomInfo(): ChatRoomInfo | undefined {
    return this.openRoom;
  }

  set ChatRoomInfo(room: ChatRoomInfo) {
    this.openRoom = room;
    this.CurrentChatChannelID = room.ChatChannelID;
  }

  /** Whom the open room posts to. */
  GetTargetInfo(): ChatParty {
    const room = this.openRoom;
    const other = [room?.Sender, room?.Receiver].find((party) => party && Number(party.userId) !== signedInId());
    return other ?? { userId: room?.ChatType === ChatType.official ? OFFICIAL_USER_ID : EVERYONE };
  }

  // Saving

  SaveChatData(): void {
    if (this.hasUnsavedChanges) this.hasUnsavedChanges = !this.SavePrivateData();
    // The server sends again what is newer than this, and so what a full device did not take.
    if (this.lastChatTime !== NONE && !this.hasUnsavedChanges) veltro.storage.set(ChatKey.LastTime, this.lastChatTime);
  }

  /** Whether the device took it. */
  SavePrivateData(): boolean {
    const friends = Apps.httpProxy.friends?.friends ?? [];
    if (this.crushCheckData.length > 0) writePacked(ChatKey.Crush, { chatChannelIDs: this.crushCheckData });
    return writePacked(ChatKey.Private, worthKeeping(this.privateCheckData, friends));
  }

  SavePublicData(): void {
    writePacked(ChatKey.Public, this.publicCheckData);
  }

  // The hall's bubble

  get CanShowHallChatMini(): boolean {
    return this.bubbleCooldown === undefined;
  }

  enableHallChatCd(): void {
    clock.clear(this.bubbleCooldown);
    this.bubbleCooldown = clock.setTimeout(() => this.disableHallChatCd(), BUBBLE_COOLDOWN_MS);
  }

  disableHallChatCd(): void {
    clock.clear(this.bubbleCooldown);
    this.bubbleCooldown = undefined;
  }

  getHallChatContent(message: ChatMsg): string {
    return Apps.chatProxy.getSingleMsg(message);
  }

  /** Drops everything held for these conversations. */
  private hold(conversations: Record<string, ChatChannelData>, hostChannels: string[]): void {
    this.privateCheckData = privateRecord(conversations);
    this.publicCheckData = publicRecord();
    this.crushCheckData = hostChannels;
    this.hasUnsavedChanges = false;
    this.ChatDatas.clear();
    for (const { ChatChannelID, Data } of Object.values(conversations)) this.ChatDatas.set(ChatChannelID, [...Data]);
    this.recountUnread();
  }

  private recountUnread(): void {
    const conversations = this.privateCheckData.ChatDatas;
    red.RedChatPublic = this.publicCheckData.ChatData.RedNum;
    red.RedChatMessage = unreadOf(Object.values(conversations));
    red.RedChatCrushMessage = unreadOf(this.crushCheckData.map((channelId) => conversations[channelId]));
  }

  /** Appends unread messages to a channel's list and to its record, which the caller cuts. */
  private file(channelId: string, messages: ChatMsg[], kinds: ChatKinds): ChannelRecord {
    const isPublic = channelId === PUBLIC_CHANNEL_ID;
    const record = isPublic ? this.publicCheckData.ChatData : this.markConversation(channelId, messages, kinds);
    this.listOf(channelId).push(...messages);
    record.Data.push(...messages);
    record.RedNum += messages.length;
    red[isPublic ? 'RedChatPublic' : 'RedChatMessage'] += messages.length;
    if (!isPublic && kinds.haveCrushChat) red.RedChatCrushMessage += messages.length;
    return record;
  }

  private markConversation(channelId: string, [first]: ChatMsg[], kinds: ChatKinds): ChatChannelData {
    const partner = first?.UID === signedInId() ? first.Receiver : first?.Sender;
    const conversation = this.conversationOf(channelId, Number(partner?.userId));
    conversation.Param = {
      haveCrushChat: conversation.Param?.haveCrushChat || kinds.haveCrushChat,
      havePrivateChat: conversation.Param?.havePrivateChat || kinds.havePrivateChat,
    };
    if (kinds.haveCrushChat && !this.crushCheckData.includes(channelId))
      this.crushCheckData = [...this.crushCheckData, channelId].slice(-KEPT_HOST_CHANNELS);
    this.hasUnsavedChanges = true;
    // The next save has to choose, and friends come first.
    if (Object.keys(this.privateCheckData.ChatDatas).length > KEPT_CONVERSATIONS)
      Apps.httpProxy.friendsList().catch(console.warn);
    return conversation;
  }

  private conversationOf(ChatChannelID: string, partnerId: number): ChatChannelData {
    const conversations = this.privateCheckData.ChatDatas;
    const Param = { haveCrushChat: false, havePrivateChat: false };
    conversations[ChatChannelID] ??= { ChatChannelID, Param, RedNum: 0, ID: partnerId, Data: [] };
    return conversations[ChatChannelID];
  }

  private listOf(channelId: string): ChatMsg[] {
    const list = this.ChatDatas.get(channelId) ?? [];
    this.ChatDatas.set(channelId, list);
    return list;
  }
}
