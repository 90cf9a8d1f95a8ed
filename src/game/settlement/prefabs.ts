/*
 * Ties the path of each result screen to a loader that imports its class when called, so listing a
 * screen here does not load its code. The second half exists for the compiler alone: it adds the
 * parameters each screen is opened with to the shared `ScreenParams`.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { GameResultNotifyResp } from '@/model/wire/ludo';

export default {
  'ui/listings/init/ludo/settlement/SettlementDialog': async () =>
    (await import('./dialog/SettlementDialog')).SettlementDialog,
  'ui/listings/init/ludo/settlement/SettlementRacePage': async () =>
    (await import('./race/SettlementRacePage')).SettlementRacePage,
  'ui/listings/settlement/SettlementRankMatch': async () =>
    (await import('./ranked/SettlementRankMatch')).SettlementRankMatch,
  'ui/listings/init/ludo/PanelSettlementDialog': async () =>
    (await import('./panels/PanelSettlementDialogReflex')).PanelSettlementDialogReflex,
  'ui/listings/init/ludo/SettlementVIP2Privacy': async () =>
    (await import('./panels/SettlementVIP2Privacy')).SettlementVIP2Privacy,
  'ui/listings/init/ludo/SettlementGoldRush': async () =>
    (await import('./pages/SettlementGoldRush')).SettlementGoldRush,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.Settlement]: GameResultNotifyResp;
    /**
     * Wrapped in `data`, unlike its neighbours, because that screen's `initUI` destructures it.
     */
    [UIID.SettlementVIP2Privacy]: { data: GameResultNotifyResp };
    [UIID.SettlementDialog]: GameResultNotifyResp;
    [UIID.SettlementGoldRush]: GameResultNotifyResp;
    [UIID.SettlementRankMatch]: GameResultNotifyResp;
    /**
     * May be undefined, as the race page falls back to an empty result.
     */
    [UIID.SettlementRace]: GameResultNotifyResp | undefined;
  }
}
