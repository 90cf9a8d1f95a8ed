import type { PrefabTable } from '@/engine';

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
