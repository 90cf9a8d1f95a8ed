/*
 * Maps the ranked page's prefab path to a loader that imports its class when called.
 */
import type { PrefabTable } from '@/engine';

export default {
  'ui/listings/hall/pages/RankMatchPage': async () => (await import('./RankMatchPageReflex')).RankMatchPageReflex,
} satisfies PrefabTable;
