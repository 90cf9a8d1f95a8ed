import { named } from './named';

/** Leaderboards. */
export const rankNotices = named('APP_Rank_ResultNotify');
