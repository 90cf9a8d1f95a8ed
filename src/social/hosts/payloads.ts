/** What the notices and events of this part of the game carry. */
import type { AnchorWishlistNotifyResp, MatchMsgNotifyResp } from '@/model/wire/ludo';
import type { CrushMatchingState } from './CrushMatchingState';
import type { CrusherRow } from './CrushProxy';
import type { WaitStage } from './waiting/invitationNews';

/**
 * These entries merge into the interface that the framework module declares, so they serve the
 * type checker and add nothing at run time. A notice has a single body, and undefined marks one
 * that has none.
 */
declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    APP_CRUSH_OPEN: undefined;
    APP_CRUSH_QUERYANCHORLIST: { pageNum: number; pageSize: number };
    APP_CRUSH_INVITE_ANCHOR_PLAY: { anchorUserId: number | string };
    APP_CRUSH_INVITE_ANCHOR_PLAY_CANCEL: undefined;
    APP_CRUSH_MATCHING_SUC_NOTIFY: MatchMsgNotifyResp;
  }
}

declare module '@/framework/events/EventMessage' {
  interface EventPayloads {
    /**
     * An event lists its handler's arguments as a tuple, so an empty tuple means a handler without
     * arguments.
     */
    RespMatchingMsgNotify: [data: MatchMsgNotifyResp];
    CrushUpdateCrushSpouseView: [];
    CrushUpdateCrushAnchorInfo: [data: { crusherVirtualList: CrusherRow[] }];
    CrushAnchorListFailed: [];
    /**
     * Carries the bare state, which whenNoMatchComes compares with the states in which no search
     * runs.
     */
    CrushUpdateReqMatchingState: [state: CrushMatchingState];
    CrushUIUpdateMatchingState: [stage: WaitStage];
    AnchorWishListNotify: [data: AnchorWishlistNotifyResp];
  }
}
