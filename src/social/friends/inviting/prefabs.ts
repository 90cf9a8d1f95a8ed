/*
 * Registers the page under its prefab path, loads its class on demand and declares that it opens
 * without parameters.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/h5FriendInvite/H5FriendInvite': async () => (await import('./H5FriendInvite')).H5FriendInvite,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.H5FriendInvite]: undefined;
  }
}
