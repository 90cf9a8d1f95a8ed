/*
 * Maps the season result's prefab path to its class, imported when the entry is called, and types
 * the data needed to open it.
 */
import type { PrefabTable } from '@/engine';
import type { SeasonResult } from '@/model/records/popupMessages';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/rankMatch/RankMatchSettleSeason': async () =>
    (await import('./RankMatchSettleSeason')).RankMatchSettleSeason,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.RankMatchSettleSeason]: { data: SeasonResult };
  }
}
