import { type PrefabTable, registerPrefabs } from '@/engine';

/** Enters each room's table of prefabs in the bundles. A screen's code is fetched when it first opens. */
export function registerAllPrefabs(): void {
  const tables = import.meta.glob<PrefabTable>('/src/*/prefabs.ts', { eager: true, import: 'default' });
  for (const table of Object.values(tables)) registerPrefabs(table);
}
