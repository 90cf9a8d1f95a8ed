import type { JsonRecord } from '../json';
import { named } from '../named';

/** Leaderboards. */
export const rankNotices = named('APP_Rank_ResultNotify');

declare module '@/framework/mvc/Notification' {
  interface NoticePayloads {
    /** A finished leaderboard's result, as the server wrote it. */
    APP_Rank_ResultNotify: JsonRecord;
  }
}
