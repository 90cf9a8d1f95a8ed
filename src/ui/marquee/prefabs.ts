/*
 * Resolves a prefab path to its class, importing it only when asked.
 */
import type { PrefabTable } from '@/engine';

export default {
  'ui/gui/horseRaceLamp/prefab/HorseRaceLamp': async () => (await import('./HorseRaceLamp')).HorseRaceLamp,
} satisfies PrefabTable;
