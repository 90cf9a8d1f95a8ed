/*
 * Maps prefab paths to view classes, importing each module when its entry is called.
 */
import type { PrefabTable } from '@/engine';

export default {
  'ui/listings/friends/MessageList': async () => (await import('./MessageListReflex')).MessageListReflex,
  'ui/listings/friends/items/MessageListItem2': async () => (await import('./MessageListItem2')).MessageListItem2,
} satisfies PrefabTable;
