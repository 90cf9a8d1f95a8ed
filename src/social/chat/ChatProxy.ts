/*
 * Turns the conversations that ChatUtility holds into rows for three lists: the message list, the
 * hosts' conversations inside it, and the same in a pop-up. Each builder reads the store afresh,
 * shows a conversation by its last message, puts any fixed rows on top and keeps the result. The
 * type arrays are read from those kept results, so a list has to be built before its types are
 * asked for.
 */
import { clock } from '@/engine/clock';
import { LanguageData } from '@/framework/language/LanguageData';
import { BaseProxy } from '@/framework/mvc/BaseProxy';
import { VirtualViewListItemType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { type ChatMsg, ChatType, MsgType, OFFICIAL_CHANNEL_ID } from '@/model/records/chatRecords';
import type { ChatUserBaseData } from '@/model/wire/ludo';
import type { AccountKeeper } from '@/net/proxies/forgetAccount';
import { ChatUtility } from './ChatUtility';
import { type ChatChannelData, OFFICIAL_USER_ID } from './conversations';

export enum MessageItemType {
  Private = 0,
  Official = 1,
  /** Leads to the conversations with hosts. */
  CrushMessageOpen = 2,
  /** Leads back from them. */
  CrushMessageClose = 3,
  Crush = 4,
}

/** A conversation as its last message shows it, or one of the fixed rows. */
export interface MessageItemData {
  chatChannelID: string;
  sender: ChatUserBaseData;
  receiver?: ChatUserBaseData;
  content: string;
  redNum: number;
  chatType: ChatType;
  timeLast: number;
  itemType: MessageItemType;
}

export interface MessageRow {
  type: VirtualViewListItemType;
  data: MessageItemData;
}

const { MessageListItem, MessageCrushListItem } = VirtualViewListItemType;
/**
 * Marks fixed rows that stand for no conversation.
 */
const NO_CHANNEL = '-1';

const isPersonal = ({ chatType }: MessageItemData) =>
  chatType === ChatType.PrivateChat || chatType === ChatType.CrushChat;

const rowsOf = (type: VirtualViewListItemType, items: MessageItemData[]) => items.map((data) => ({ type, data }));
const typesOf = (rows: MessageRow[]) => rows.map(({ type }) => type);

/**
 * The time is that of building, and does not affect the order, because fixed rows are placed
 * outside ordered().
 */
function fixedItem(itemType: MessageItemType, chatType: ChatType, chatChannelID = NO_CHANNEL): MessageItemData {
  const parties = { sender: { userId: OFFICIAL_USER_ID }, receiver: { userId: ModelLocator.userId } };
  return { chatChannelID, ...parties, content: '', redNum: 0, chatType, timeLast: clock.now(), itemType };
}

/** The unread as they come, then the rest, newest first. */
function ordered(items: MessageItemData[]): MessageItemData[] {
  // Filtering first makes a new array, so the sort leaves the caller's untouched. An unread item
  // of time 5 with read ones of 7 and 9 gives 5, 9, 7.
  const read = items.filter(({ redNum }) => redNum <= 0).sort((a, b) => b.timeLast - a.timeLast);
  return [...items.filter(({ redNum }) => redNum > 0), ...read];
}

/** Builds the rows of the message lists from the chat store, and keeps the last built of each. */
export class ChatProxy extends BaseProxy implements AccountKeeper {
  MessageVirtualList: MessageRow[] = [];
  /** The hosts' conversations inside the message list. */
  MessageCrushVirtualList: MessageRow[] = [];
  /** The same in their own pop-up, with no way back. */
  CrushMessageVirtualList: MessageRow[] = [];

  /**
   * Empties the type arrays too, since they are derived from these lists.
   */
  forgetAccount(): void {
    this.MessageVirtualList = [];
    this.MessageCrushVirtualList = [];
    this.CrushMessageVirtualList = [];
  }

  getMessageListData(): MessageRow[] {
    const all = Object.values(ChatUtility.Instance.privateCheckData.ChatDatas);
    // A conversation without Param counts as private. One that holds hosts' messages alone is left
    // out here and is reached through the hosts' row.
    const items = all
      .filter(({ ChatChannelID, Param }) => ChatChannelID === OFFICIAL_CHANNEL_ID || (Param?.havePrivateChat ?? true))
      .flatMap((conversation) => this.itemOf(conversation, MessageItemType.Private));
    // Without any official message a fixed row takes its place, so the list always begins with
    // one.
    const official =
      items.findLast((item) => item.chatChannelID === OFFICIAL_CHANNEL_ID || item.chatType === ChatType.official) ??
      fixedItem(MessageItemType.Official, ChatType.official, OFFICIAL_CHANNEL_ID);
    const toHosts = fixedItem(MessageItemType.CrushMessageOpen, ChatType.CrushChat);
    // Sums over all conversations, as those with hosts alone are missing from items. RedNum is not
    // split by kind: a mixed conversation with 2 unread adds 2 here and shows 2 in its own row.
    for (const { Param, RedNum } of all) if (Param?.haveCrushChat) toHosts.redNum += RedNum;
    // The last message of a mixed conversation may be a host's, so the kind is set to match this
    // list. The copy keeps the built item unchanged.
    const personal = items
      .filter((item) => item !== official && isPersonal(item))
      .map((item) => ({ ...item, chatType: ChatType.PrivateChat }));
    this.MessageVirtualList = rowsOf(MessageListItem, [official, toHosts, ...ordered(personal)]);
    return this.MessageVirtualList;
  }

  getMessageCrushListData2(): MessageRow[] {
    const back = fixedItem(MessageItemType.CrushMessageClose, ChatType.CrushChat);
    this.MessageCrushVirtualList = rowsOf(MessageCrushListItem, [back, ...this.hostItems()]);
    return this.MessageCrushVirtualList;
  }

  getCrushMessageListData(): MessageRow[] {
    this.CrushMessageVirtualList = rowsOf(MessageCrushListItem, this.hostItems());
    return this.CrushMessageVirtualList;
  }

  /**
   * Matches the last built list index by index; empty until getMessageListData has run.
   */
  getMessageListVirtualTypeArray(): VirtualViewListItemType[] {
    return typesOf(this.MessageVirtualList);
  }

  getMessageCrushListVirtualTypeArray(): VirtualViewListItemType[] {
    return typesOf(this.MessageCrushVirtualList);
  }

  getCrushMessageListVirtualTypeArray(): VirtualViewListItemType[] {
    return typesOf(this.CrushMessageVirtualList);
  }

  /** False for an invitation, which has no words of its own. */
  singleMsgIsContent(message: ChatMsg): boolean {
    return message.MsgType !== MsgType.ShareHero && message.MsgType !== MsgType.RaceInvite;
  }

  getSingleMsg(message: ChatMsg): string {
    // Missing text becomes an empty string, and an invitation gets a translated phrase instead of
    // its raw content.
    return this.singleMsgIsContent(message) ? (message.Content ?? '') : LanguageData.getLangByID('translate_132');
  }

  private hostItems(): MessageItemData[] {
    const { crushCheckData, privateCheckData } = ChatUtility.Instance;
    // A listed channel may have no conversation in the store; itemOf then gives nothing and the
    // row is skipped.
    const items = crushCheckData
      .flatMap((channelId) => this.itemOf(privateCheckData.ChatDatas[channelId], MessageItemType.Crush))
      .filter(isPersonal);
    return ordered(items.map((item) => ({ ...item, chatType: ChatType.CrushChat })));
  }

  /** None for a conversation without a message. */
  private itemOf(conversation: ChatChannelData | undefined, itemType: MessageItemType): MessageItemData[] {
    // The store appends single messages and sorts batches by time, so the end of Data serves as
    // the latest. The result is an array of none or one, which flatMap flattens away.
    const last = conversation?.Data.at(-1);
    if (!conversation || !last) return [];
    const { Sender: sender, Receiver: receiver, ChatType: chatType, Time: timeLast } = last;
    const { ChatChannelID: chatChannelID, RedNum: redNum } = conversation;
    const content = this.getSingleMsg(last);
    return [{ chatChannelID, sender, receiver, content, redNum, chatType, timeLast, itemType }];
  }
}
