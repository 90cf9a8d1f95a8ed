/*
 * Maps the prefab paths of the two notices to loaders and types each screen's parameters as the
 * message it shows. A notice's module is imported when its loader runs, not with this table.
 */
import type { PrefabTable } from '@/engine';
import type { LeaderboardPlaceChange, LeaderboardResult } from '@/model/records/popupMessages';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/rank/RankUpdateNotify': async () => (await import('./RankUpdateNotify')).RankUpdateNotify,
  'ui/listings/rank/RankResultNotify': async () => (await import('./RankResultNotify')).RankResultNotify,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.RankUpdateNotify]: LeaderboardPlaceChange;
    [UIID.RankResultNotify]: LeaderboardResult;
  }
}
