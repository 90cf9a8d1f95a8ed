/*
 * Ties the prefab paths of the three list screens to loaders that import a screen's module only
 * when called, and declares that these screens are opened without parameters.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/race/roomList/RaceRoomList': async () => (await import('./RaceRoomList')).RaceRoomList,
  'ui/listings/race/roomList/RaceHostRoomList': async () => (await import('./RaceHostRoomList')).RaceHostRoomList,
  'ui/listings/race/roomList/RaceJoinedRoomList': async () => (await import('./RaceJoinedRoomList')).RaceJoinedRoomList,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.RaceRoomList]: undefined;
    [UIID.RaceHostRoomList]: undefined;
    [UIID.RaceJoinedRoomList]: undefined;
  }
}
