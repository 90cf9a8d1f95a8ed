/** The ways to a conversation. */
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import type { VirtualViewListItemType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { ChatType, type ConversationParams } from '@/model/records/chatRecords';
import { UIID } from '@/model/UIID';
import { clearTheWay, showFriendsPage } from '@/ui/hall/wayfinding';
import { isSeated } from '@/ui/match/backToHall';
import { PageSwitch } from '../friends/page/pageSwitches';
import type { MessageItemData } from './ChatProxy';
import { ChatUtility } from './ChatUtility';

/** The conversation that a message belongs to. One that names no receiver was meant for this player. */
export function conversationOf(message: Pick<MessageItemData, 'sender' | 'receiver' | 'chatType'>): ConversationParams {
  return {
    sender: { userId: Number(message.sender.userId) },
    receiver: { userId: Number(message.receiver?.userId ?? ModelLocator.userId) },
    chatType: message.chatType,
  };
}

/** Makes a conversation the one that the next chat room shows. */
export function chooseConversation({ chatType, sender, receiver }: ConversationParams): void {
  const chat = ChatUtility.Instance;
  const ChatChannelID = chat.GetChatChannelID(chatType, sender, receiver);
  chat.ChatRoomInfo = { ChatChannelID, ChatType: chatType, Sender: sender, Receiver: receiver };
}

export function showConversation(params: ConversationParams): void {
  Apps.facade.sendNotification(Notices.Friends.APP_FRIENDS_PAGE_CHATPAGE, { pageId: PageSwitch.Conversation, params });
}

export function showMessageList(listType: VirtualViewListItemType): void {
  Apps.facade.sendNotification(Notices.Friends.APP_FRIENDS_PAGE_CHATPAGE, {
    pageId: PageSwitch.MessageList,
    params: { listType },
  });
}

/** Only a conversation that was opened from the hosts' message list has a button back to it. */
export enum ChatSource {
  MessageList = 1,
  Elsewhere = 2,
}

export interface ChatRoomPopUpParams {
  source: ChatSource;
}

/** Shows a conversation over whatever is open, which stays beneath. */
export function openChatPopUp(conversation: ConversationParams, source = ChatSource.Elsewhere): void {
  chooseConversation(conversation);
  veltro.gui.open(UIID.ChatRoomPopUp, { source });
}

/** An online match has no time for one, and nothing leads past the prompt of an update. */
const NO_PLACE = [UIID.Ludo, UIID.UpdateDialog];

export const canOpenConversation = () => !NO_PLACE.some((id) => veltro.gui.has(id));

/** Shows a conversation from anywhere: on the hall's social page, or above the seat that the player holds. */
export function openConversation(conversation: ConversationParams): void {
  if (isSeated()) {
    openChatPopUp(conversation);
  } else if (Apps.facade.hasMediator('FriendsPageMediator')) {
    clearTheWay();
    showConversation(conversation);
  } else {
    showFriendsPage({ pageSub: conversation.chatType === ChatType.PrivateChat ? 1 : 2, params: conversation });
  }
}
