/*
 * Ties the prefab paths of the search, the confirmation and the detail to classes imported on
 * demand. None takes parameters: the latter two find their room in the proxy.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/race/roomList/RaceRoomSearch': async () => (await import('./RaceRoomSearch')).RaceRoomSearch,
  'ui/listings/race/roomList/RaceJoinTip': async () => (await import('./RaceJoinTip')).RaceJoinTip,
  'ui/listings/race/roomList/RaceRoomDetaile': async () => (await import('./RaceRoomDetaile')).RaceRoomDetaile,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.RaceRoomSearch]: undefined;
    [UIID.RaceJoinTip]: undefined;
    [UIID.RaceRoomDetaile]: undefined;
  }
}
