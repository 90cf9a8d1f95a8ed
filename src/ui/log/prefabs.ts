/*
 * Maps the prefab's path to a loader, which imports the display's module when called.
 */
import type { PrefabTable } from '@/engine';

export default {
  'ui/gui/prefab/LogDisplay': async () => (await import('./LogDisplay')).LogDisplay,
} satisfies PrefabTable;
