/*
 * Maps the home page's prefab path to a loader that imports its class only when called.
 */
import type { PrefabTable } from '@/engine';

export default {
  'ui/listings/hall/pages/HomePage': async () => (await import('./HomePageReflex')).HomePageReflex,
} satisfies PrefabTable;
