/*
 * Imports the social page's class only when its prefab is asked for.
 */
import type { PrefabTable } from '@/engine';

export default {
  'ui/listings/hall/pages/FriendsPage': async () => (await import('./FriendsPageReflex')).FriendsPageReflex,
} satisfies PrefabTable;
