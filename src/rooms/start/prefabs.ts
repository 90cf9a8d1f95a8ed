/*
 * Maps three prefab paths to their layouts, each module imported only when its path is asked for.
 */
import type { PrefabTable } from '@/engine';

export default {
  'ui/listings/room/StartView': async () => (await import('./StartView.layout')).RelatedStartView.layout,
  'ui/listings/room/LonRoomView': async () => (await import('./spareViews.layout')).RelatedLonRoomView.layout,
  'ui/listings/room/GameInviteDialog': async () => (await import('./spareViews.layout')).RelatedGameInviteDialog.layout,
} satisfies PrefabTable;
