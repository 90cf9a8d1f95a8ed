import type { PrefabTable } from '@/engine';

export default {
  'ui/listings/init/ludo/settlement/SettlementDialog': async () =>
    (await import('./dialog/SettlementDialog')).SettlementDialog,
  'ui/listings/init/ludo/settlement/SettlementRacePage': async () =>
    (await import('./race/SettlementRacePage')).SettlementRacePage,
  'ui/listings/settlement/SettlementRankMatch': async () =>
    (await import('./ranked/SettlementRankMatch')).SettlementRankMatch,
} satisfies PrefabTable;
