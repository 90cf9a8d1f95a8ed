/*
 * Maps the sharing pop-up's prefab path to a loader that imports it on demand, and declares no
 * parameters.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/race/main/RaceSharePopView': async () => (await import('./RaceSharePopView')).RaceSharePopView,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.RaceSharePopView]: undefined;
  }
}
