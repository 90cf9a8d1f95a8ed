import type { VirtualViewListItemType } from '@/model/EnumLocator';
import type { ConversationParams } from '@/model/records/chatRecords';

/** The `pageId`s with which the social page's own tabs, and the banners, turn it. */
export enum PageSwitch {
  MessageList = 1,
  MoreFriends = 4,
  Conversation = 5,
}

export type SwitchParams = ConversationParams | { listType: VirtualViewListItemType };
