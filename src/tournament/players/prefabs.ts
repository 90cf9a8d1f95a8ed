/*
 * Loads the players' pop-up on demand by its prefab path, and declares that it opens without
 * parameters.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/race/main/RacePlayeListView': async () => (await import('./RacePlayerListView')).RacePlayerListView,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.RacePlayerListView]: undefined;
  }
}
