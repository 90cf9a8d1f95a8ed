/*
 * Maps the banner's prefab path to its class, imported on demand.
 */
import type { PrefabTable } from '@/engine';

export default {
  'ui/gui/friends/prefab/FriendAddSuc': async () => (await import('./FriendAddSucReflex')).FriendAddSucReflex,
} satisfies PrefabTable;
