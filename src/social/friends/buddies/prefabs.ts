/*
 * Ties the requests dialog to its prefab path, imported on demand, and declares the parameter it
 * opens with.
 */
import type { PrefabTable } from '@/engine';
import type { FriendInviteType } from '@/model/EnumLocator';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/friends/FriendInviteDialog': async () => (await import('./FriendInviteDialog')).FriendInviteDialog,
} satisfies PrefabTable;

/**
 * Merges into the shared interface and exists for the type checker alone: the screen takes FRIEND
 * or GAME.
 */
declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.DialogFriendInvite]: FriendInviteType.FRIEND | FriendInviteType.GAME;
  }
}
