/*
 * Imports the dialog's class only when its prefab is asked for, and declares that the screen takes
 * no parameters.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/friends/FriendMoreDialog': async () => (await import('./FriendMoreDialog')).FriendMoreDialog,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.DialogFriendMore]: undefined;
  }
}
