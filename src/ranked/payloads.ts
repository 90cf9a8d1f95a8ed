/** What the notices and events of this part of the game carry. */
import type { LeaderboardResult } from '@/model/records/popupMessages';

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    APP_Rank_ResultNotify: LeaderboardResult;
  }
}

declare module '@/framework/events/EventMessage' {
  interface EventPayloads {
    /** The hall's ranked page has its data, and can start a search. */
    RankPageReady: [];
    /** The player wants another game, which the ranked search forbids. */
    RankedSearchHinders: [];
  }
}
