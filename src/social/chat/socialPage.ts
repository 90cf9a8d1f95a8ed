/** What the chat asks of the social page, which holds its rooms and its list. */
import { Apps } from '@/model/Apps';
import type { VirtualViewListItemType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import type { ConversationParams } from '@/model/records/chatRecords';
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
