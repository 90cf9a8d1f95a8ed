/*
 * Maps two prefab paths to their view classes, each imported only when asked for, and declares
 * that the lobby opens without parameters.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/room/VIPView': async () => (await import('./VIPView')).VIPView,
  'ui/listings/room/VIPViewListItem': async () => (await import('./VIPViewListItem')).VIPViewListItem,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.VIP]: undefined;
  }
}
