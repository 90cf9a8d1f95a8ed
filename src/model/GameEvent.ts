import type { ProfileChange } from '@/net/api/friends';
import type { AnchorWishlistNotifyResp, MatchMsgNotifyResp, SettleLikeNotifyResp } from '@/net/proto/ludo';
import type { CrushMatchingState } from '@/social/hosts/CrushMatchingState';
import type { CrusherRow } from '@/social/hosts/CrushProxy';
import { named } from './named';

/** The names of the events on the app-wide bus, `veltro.message`. */
export const GameEvent = {
  ...named(
    'GameServerConnected',
    'GameServerDisconnected',
    'LoginSuccess',
    'LoginSuccessWs',
    'LoadingComplete',
    'LoginAppBindSuccess',
    'LoginAppBindFail',
    'LoginAppSuccess',
    'LoginAppFail',
    'LoginApp_Facebook',
    'LoginApp_Google',
    'LoginApp_Apple',
    'GiftDialogClose',
    'GiftPopUpClose',
    'GiftSendSucByPlayerInfo',
    'BuddyItemRemove',
    'CountryRe',
    'GenderRe',
    'PlayerInfoRe',
    'NetOff',
    'NetOffPopUp',
    'NetOpenPopUp',
    'NetOpen',
    'GotVIP',
    'LoadingOk',
    'NewPlayerShowNextReward',
    'PopupSystemFinished',
    'DiceGameResult',
    'GoldRushAlmsUpdate',
    'SettlementNext',
    'SettlementLikeNotify',
    'RankPageReady',
    'RaceRoomPlayerChange',
    'RaceRoomStatusUpdate',
    'RaceRoomBracketInfoUpdate',
    'ReviveProtection',
    'SkipUpdate',
    'RespMatchingMsgNotify',
    'QuitRoom',
    'CrushUpdateCrushSpouseView',
    'CrushUpdateCrushAnchorInfo',
    'CrushUpdateReqMatchingState',
    'CrushUIUpdateMatchingState',
    'ChatMessageListUpdate',
    'ChatMessageCrushListUpdate',
    'AnchorWishListNotify',
  ),
  DailyMatchClose: 'DAILY_MATCH_CLOSE',
} as const;

declare module '@/framework/events/EventMessage' {
  interface EventPayloads {
    GameServerConnected: [];
    GameServerDisconnected: [];
    LoginSuccess: [];
    LoginSuccessWs: [];
    LoadingComplete: [];
    LoginAppBindSuccess: [result: 'suc'];
    LoginAppBindFail: [];
    LoginAppSuccess: [];
    LoginAppFail: [];
    LoginApp_Facebook: [success: boolean];
    LoginApp_Google: [success: boolean];
    LoginApp_Apple: [success: boolean];
    GiftDialogClose: [];
    GiftPopUpClose: [];
    GiftSendSucByPlayerInfo: [data: { giftId: number | string; giftNum: number; fromId: number }];
    /** `e` is the card. */
    BuddyItemRemove: [data: { e: unknown; index: number }];
    CountryRe: [countryCode: string];
    GenderRe: [gender: number];
    PlayerInfoRe: [changedFields: ProfileChange];
    NetOff: [];
    NetOffPopUp: [];
    NetOpenPopUp: [];
    NetOpen: [];
    GotVIP: [];
    LoadingOk: [];
    NewPlayerShowNextReward: [];
    PopupSystemFinished: [];
    DiceGameResult: [];
    GoldRushAlmsUpdate: [data: { receiveTimes: number; totalReceiveTimes?: number }];
    SettlementNext: [];
    SettlementLikeNotify: [data: SettleLikeNotifyResp];
    /** The hall's ranked page has its data, and can start a search. */
    RankPageReady: [];
    RaceRoomPlayerChange: [];
    RaceRoomStatusUpdate: [];
    RaceRoomBracketInfoUpdate: [data: boolean];
    ReviveProtection: [camp: number];
    SkipUpdate: [];
    RespMatchingMsgNotify: [data: MatchMsgNotifyResp];
    QuitRoom: [];
    CrushUpdateCrushSpouseView: [];
    CrushUpdateCrushAnchorInfo: [data: { crusherVirtualList: CrusherRow[] }];
    CrushUpdateReqMatchingState: [state: CrushMatchingState];
    CrushUIUpdateMatchingState: [
      data: { userId: number | string; avatar?: string; presetAvatar?: number; state: 'start' | 'waitingEnd' },
    ];
    ChatMessageListUpdate: [];
    ChatMessageCrushListUpdate: [];
    DAILY_MATCH_CLOSE: [];
    AnchorWishListNotify: [data: AnchorWishlistNotifyResp];
  }
}
