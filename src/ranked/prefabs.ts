/*
 * Ties prefab paths to the classes that run them, and screen ids to the parameters with which
 * those screens open. Each loader imports its module only when called, so reading the table loads
 * no screen. The imports at the top are for types alone and load nothing either.
 */
import type { PrefabTable } from '@/engine';
import type { LeaderboardPlaceChange, LeaderboardResult, SeasonResult } from '@/model/records/popupMessages';
import type { UIID } from '@/model/UIID';
import type { GameResultNotifyResp } from '@/model/wire/ludo';
import type { RankViewParams } from './boards/view/RankView.layout';
import type { StageParams } from './ladder/RankMatchStage.layout';

/**
 * `satisfies` checks the entries against PrefabTable and still keeps the exact paths in the
 * table's type. Both notices come from one module, so loading the first has loaded the second.
 */
export default {
  'ui/listings/rank/Rank': async () => (await import('./boards/hub/Rank')).Rank,
  'ui/listings/rank/RankUpdateNotify': async () => (await import('./boards/notices/notices')).RankUpdateNotify,
  'ui/listings/rank/RankResultNotify': async () => (await import('./boards/notices/notices')).RankResultNotify,
  'ui/listings/rankMatch/RankMatchRank': async () => (await import('./boards/season/RankMatchRank')).RankMatchRank,
  'ui/listings/rank/RankView': async () => (await import('./boards/view/RankView')).RankView,
  'ui/listings/rankMatch/RankMatchChest': async () => (await import('./chests/RankMatchChest')).RankMatchChest,
  'ui/listings/rankMatch/RankMatchGuide': async () => (await import('./guide/RankMatchGuide')).RankMatchGuide,
  'ui/listings/rankMatch/RankMatchStage': async () => (await import('./ladder/RankMatchStage')).RankMatchStage,
  'ui/listings/rankMatch/RankMatchSettle': async () => (await import('./legacyResult/RankMatchSettle')).RankMatchSettle,
  'ui/listings/hall/pages/RankMatchPage': async () => (await import('./page/RankMatchPageReflex')).RankMatchPageReflex,
  'ui/listings/rankMatch/SystemRankMatching': async () =>
    (await import('./search/SystemRankMatching')).SystemRankMatching,
  'ui/listings/rankMatch/RankMatchSettleSeason': async () =>
    (await import('./season/RankMatchSettleSeason')).RankMatchSettleSeason,
} satisfies PrefabTable;

/**
 * Merges with the entries that other modules add to the same interface. A key declared twice must
 * have the same type in both places, or the compiler refuses it.
 */
declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.RankUpdateNotify]: LeaderboardPlaceChange;
    [UIID.RankResultNotify]: LeaderboardResult;
    [UIID.RankView]: RankViewParams;
    [UIID.RankMatchStage]: StageParams;
    [UIID.RankMatchSettle]: GameResultNotifyResp;
    /**
     * Wrapped in `data`, unlike the leaderboard's result above, which is the parameter itself.
     */
    [UIID.RankMatchSettleSeason]: { data: SeasonResult };
  }
}
