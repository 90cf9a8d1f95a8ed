/*
 * Names the friends notifications and types what each one carries. `named` makes every constant
 * equal its own key, and the block below merges those keys into the shared `NoticePayloads`
 * interface, so the two lists must agree letter for letter.
 */
import type { FriendApplyRecord } from '@/net/api/friends';
import type { BuddyVO } from '../BuddyVO';
import type { ConversationParams } from '../chatRecords';
import { named } from '../named';

/** Friends. */
export const friendsNotices = named(
  'APP_FRIENDS_INVITING_MESSAGE_IN',
  'APP_FRIENDS_LIST_UPDATE',
  'APP_FRIENDS_LIST_REFUSE_ADD',
  'APP_FRIENDS_LIST_AGREE_ADD',
  'APP_FRIENDS_LIST_ADD_REQUEST',
  'APP_FRIENDS_PAGE_CHATPAGE',
  'APP_FRIENDS_LIST_VIRTUAL_UPDATE',
  'APP_FRIENDS_UPDATE_FRIENDLIST_BYCACHE',
);

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    APP_FRIENDS_INVITING_MESSAGE_IN: BuddyVO;
    APP_FRIENDS_LIST_UPDATE: boolean;
    /** The tapped row. */
    APP_FRIENDS_LIST_REFUSE_ADD: unknown;
    /** The tapped row. */
    APP_FRIENDS_LIST_AGREE_ADD: unknown;
    APP_FRIENDS_LIST_ADD_REQUEST: FriendApplyRecord[];
    /**
     * `params` may be left out, so a receiver has to cope with a page change that names no
     * conversation.
     */
    APP_FRIENDS_PAGE_CHATPAGE: { pageId: number; params?: ConversationParams };
    APP_FRIENDS_LIST_VIRTUAL_UPDATE: { id: number; param: { fold: boolean } };
    APP_FRIENDS_UPDATE_FRIENDLIST_BYCACHE: undefined;
  }
}
