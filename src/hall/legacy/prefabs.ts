/*
 * Maps a prefab path to a loader that imports its view only when called.
 */
import type { PrefabTable } from '@/engine';

export default {
  'ui/listings/init/hall/HallView': async () => (await import('./HallView')).HallView,
} satisfies PrefabTable;
