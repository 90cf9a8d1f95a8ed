/*
 * Ties the creation screen's prefab path to a class imported on demand, and declares it
 * parameterless.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/race/roomCreate/RaceRoomCreate': async () => (await import('./RaceRoomCreate')).RaceRoomCreate,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.RaceRoomCreate]: undefined;
  }
}
