/*
 * Maps one prefab key to a module imported on demand, and types its screen as taking no
 * parameters.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/friends/ChatTest': async () => (await import('./ChatTest')).ChatTest,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.ChatTest]: undefined;
  }
}
