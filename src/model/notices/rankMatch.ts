import { named } from './named';

/** Ranked matches. */
export const rankMatchNotices = named(
  'APP_RankMatch_Test',
  'APP_RankMatch_StartMatching',
  'APP_RankMatch_CancelMatching',
  'APP_RankMatch_OpenRankMatchChest',
  'APP_RankMatch_RefreshInfo',
);
