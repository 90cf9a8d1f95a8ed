import { Prefab, type ViewClass } from '@/engine';

/** What a list makes its items from: a prefab, or a class that brings its own layout. */
export type ItemPrefab = Prefab | ViewClass;

/** The pictures of a list's items, so that they load with the screen that holds the list. */
export function assetsOfItem(source: ItemPrefab | null | undefined): string[] {
  if (!source) return [];
  return (source instanceof Prefab ? source : source.layout).assetAddresses;
}
