/*
 * Maps the shop page's prefab path to a loader that imports its class only when called.
 */
import type { PrefabTable } from '@/engine';

export default {
  'ui/listings/hall/pages/ShopPage': async () => (await import('./ShopPageReflex')).ShopPageReflex,
} satisfies PrefabTable;
