/** What the notices and events of this part of the game carry. */
import type { BuddyVO } from '@/model/records/BuddyVO';
import type { ChatMsg } from '@/model/records/chatRecords';
import type { FriendApplyRecord } from '@/model/records/players';
import type { AnchorWishlistNotifyResp, MatchMsgNotifyResp } from '@/model/wire/ludo';
import type { BuddyListItemReflex } from './friends/invitations/BuddyListItemReflex';
import type { FriendListRow } from './friends/list/friendListRows';
import type { SwitchParams } from './friends/page/pageSwitches';
import type { Profile } from './friends/profile/saving';
import type { CrushMatchingState } from './hosts/CrushMatchingState';
import type { CrusherRow } from './hosts/CrushProxy';
import type { WaitStage } from './hosts/waiting/invitationNews';

/**
 * Merges these keys into the framework's own interface, so the framework need not import anything
 * from here. It is all types and leaves nothing at run time. A key that is declared again
 * elsewhere must have the very same type, or the program does not compile.
 */
declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    APP_CHAT_NOTIFY: ChatMsg;
    APP_FRIENDS_INVITING_MESSAGE_IN: BuddyVO;
    APP_FRIENDS_LIST_UPDATE: boolean;
    /** The tapped row. */
    APP_FRIENDS_LIST_REFUSE_ADD: FriendListRow;
    /** The tapped row. */
    APP_FRIENDS_LIST_AGREE_ADD: FriendListRow;
    APP_FRIENDS_LIST_ADD_REQUEST: FriendApplyRecord[];
    APP_FRIENDS_PAGE_CHATPAGE: { pageId: number; params?: SwitchParams };
    APP_FRIENDS_LIST_VIRTUAL_UPDATE: { id: number; param: { fold: boolean } };
    APP_CRUSH_QUERYANCHORLIST: { pageNum: number; pageSize: number };
    APP_CRUSH_INVITE_ANCHOR_PLAY: { anchorUserId: number | string };
    APP_CRUSH_MATCHING_SUC_NOTIFY: MatchMsgNotifyResp;
  }
}

declare module '@/framework/events/EventMessage' {
  // Each value is a tuple of the arguments a listener receives, in order, and `[]` means none. The
  // labels inside only name them.
  interface EventPayloads {
    ChatMessageListUpdate: [];
    ChatMessageCrushListUpdate: [];
    GiftDialogClose: [];
    GiftPopUpClose: [];
    /**
     * `giftId` may be a number or a string, so bring both sides to one type before comparing it.
     */
    GiftSendSucByPlayerInfo: [data: { giftId: number | string; giftNum: number; fromId: number }];
    BuddyItemRemove: [data: { e: BuddyListItemReflex; index: number }];
    CountryRe: [countryCode: string];
    GenderRe: [gender: number];
    PlayerInfoRe: [renewed: Profile];
    RespMatchingMsgNotify: [data: MatchMsgNotifyResp];
    CrushUpdateCrushSpouseView: [];
    CrushUpdateCrushAnchorInfo: [data: { crusherVirtualList: CrusherRow[] }];
    CrushAnchorListFailed: [];
    CrushUpdateReqMatchingState: [state: CrushMatchingState];
    CrushUIUpdateMatchingState: [stage: WaitStage];
    /**
     * The message goes out as it came from the wire; HostTaskView passes it through `wishIn`,
     * which fills in what is absent.
     */
    AnchorWishListNotify: [data: AnchorWishlistNotifyResp];
  }
}
