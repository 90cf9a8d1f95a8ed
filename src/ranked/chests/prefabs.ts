/*
 * Maps the chest screen's path to a lazy import of its class, and types it as taking no
 * parameters.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/rankMatch/RankMatchChest': async () => (await import('./RankMatchChest')).RankMatchChest,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.RankMatchChest]: undefined;
  }
}
