/** What the notices and events of this part of the game carry. */

import type { BuddyVO } from '@/model/records/BuddyVO';
import type { FriendApplyRecord } from '@/model/records/players';
import type { BuddyListItemReflex } from './invitations/BuddyListItemReflex';
import type { FriendListRow } from './list/friendListRows';
import type { SwitchParams } from './page/pageSwitches';
import type { Profile } from './profile/saving';

/**
 * Merging into the framework's own interface ties each notice name to the type of its payload, so
 * sender and receiver are checked against one shape.
 */
declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    APP_FRIENDS_INVITING_MESSAGE_IN: BuddyVO;
    APP_FRIENDS_LIST_UPDATE: boolean;
    /** The tapped row. */
    APP_FRIENDS_LIST_REFUSE_ADD: FriendListRow;
    /** The tapped row. */
    APP_FRIENDS_LIST_AGREE_ADD: FriendListRow;
    APP_FRIENDS_LIST_ADD_REQUEST: FriendApplyRecord[];
    APP_FRIENDS_PAGE_CHATPAGE: { pageId: number; params?: SwitchParams };
    APP_FRIENDS_LIST_VIRTUAL_UPDATE: { id: number; param: { fold: boolean } };
    /**
     * This notice carries nothing, which `undefined` states outright.
     */
    APP_FRIENDS_UPDATE_FRIENDLIST_BYCACHE: undefined;
  }
}

/**
 * Each entry is a tuple of the arguments that listeners receive, so `[]` means a listener gets
 * none, and `CountryRe` hands over one bare string.
 */
declare module '@/framework/events/EventMessage' {
  interface EventPayloads {
    GiftDialogClose: [];
    GiftPopUpClose: [];
    GiftSendSucByPlayerInfo: [data: { giftId: number | string; giftNum: number; fromId: number }];
    BuddyItemRemove: [data: { e: BuddyListItemReflex; index: number }];
    CountryRe: [countryCode: string];
    GenderRe: [gender: number];
    /**
     * The whole saved profile travels here, unlike the two events above, which carry one value
     * each.
     */
    PlayerInfoRe: [renewed: Profile];
  }
}
