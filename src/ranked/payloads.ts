/** What the notices and events of this part of the game carry. */
import type { LeaderboardResult } from '@/model/records/popupMessages';

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    APP_Rank_ResultNotify: LeaderboardResult;

    APP_RankMatch_Test: undefined;
    APP_RankMatch_StartMatching: undefined;
    APP_RankMatch_CancelMatching: undefined;
    APP_RankMatch_OpenRankMatchChest: undefined;
    APP_RankMatch_RefreshInfo: undefined;
  }
}

declare module '@/framework/events/EventMessage' {
  interface EventPayloads {
    /** The hall's ranked page has its data, and can start a search. */
    RankPageReady: [];
  }
}
