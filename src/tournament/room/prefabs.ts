/*
 * Maps the room's prefab path to a loader that imports the screen on demand, and declares that it
 * takes no parameters.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/race/main/RaceMain': async () => (await import('./RaceMain')).RaceMain,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.RaceMain]: undefined;
  }
}
