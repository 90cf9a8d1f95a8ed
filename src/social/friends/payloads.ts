/** What the notices and events of this part of the game carry. */

import type { VirtualViewListItemType } from '@/model/EnumLocator';
import type { BuddyVO } from '@/model/records/BuddyVO';
import type { ConversationParams } from '@/model/records/chatRecords';
import type { FriendApplyRecord } from '@/model/records/players';
import type { ProfileChange } from '@/net/api/friends';

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    APP_FRIENDS_INVITING_MESSAGE_IN: BuddyVO;
    APP_FRIENDS_LIST_UPDATE: boolean;
    /** The tapped row. */
    APP_FRIENDS_LIST_REFUSE_ADD: unknown;
    /** The tapped row. */
    APP_FRIENDS_LIST_AGREE_ADD: unknown;
    APP_FRIENDS_LIST_ADD_REQUEST: FriendApplyRecord[];
    APP_FRIENDS_PAGE_CHATPAGE: { pageId: number; params?: ConversationParams | { listType: VirtualViewListItemType } };
    APP_FRIENDS_LIST_VIRTUAL_UPDATE: { id: number; param: { fold: boolean } };
    APP_FRIENDS_UPDATE_FRIENDLIST_BYCACHE: undefined;
  }
}

declare module '@/framework/events/EventMessage' {
  interface EventPayloads {
    GiftDialogClose: [];
    GiftPopUpClose: [];
    GiftSendSucByPlayerInfo: [data: { giftId: number | string; giftNum: number; fromId: number }];
    /** `e` is the card. */
    BuddyItemRemove: [data: { e: unknown; index: number }];
    CountryRe: [countryCode: string];
    GenderRe: [gender: number];
    PlayerInfoRe: [changedFields: ProfileChange];
  }
}
