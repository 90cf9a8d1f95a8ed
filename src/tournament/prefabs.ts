/*
 * Maps the prefab paths of the tournament screens to loaders, so that a screen's module is
 * imported when its loader runs and not at startup. Views that share a module come in together:
 * loading one of the three room lists brings the other two, and the search brings the join tip.
 * The keys are plain strings and must keep their exact spelling to be found.
 */
import type { PrefabTable } from '@/engine';

export default {
  'ui/listings/race/roomCreate/RaceRoomCreate': async () => (await import('./create/RaceRoomCreate')).RaceRoomCreate,
  'ui/listings/race/roomList/RaceRoomSearch': async () => (await import('./joining/searching')).RaceRoomSearch,
  'ui/listings/race/roomList/RaceJoinTip': async () => (await import('./joining/searching')).RaceJoinTip,
  'ui/listings/race/roomList/RaceRoomDetaile': async () => (await import('./joining/RaceRoomDetaile')).RaceRoomDetaile,
  'ui/listings/race/roomList/RaceRoomList': async () => (await import('./lobby/roomLists')).RaceRoomList,
  'ui/listings/race/roomList/RaceHostRoomList': async () => (await import('./lobby/roomLists')).RaceHostRoomList,
  'ui/listings/race/roomList/RaceJoinedRoomList': async () => (await import('./lobby/roomLists')).RaceJoinedRoomList,
  'ui/listings/race/main/RacePlayeListView': async () =>
    (await import('./players/RacePlayerListView')).RacePlayerListView,
  'ui/listings/race/main/RaceMain': async () => (await import('./room/RaceMain')).RaceMain,
  'ui/listings/race/main/RaceSharePopView': async () => (await import('./share/RaceSharePopView')).RaceSharePopView,
} satisfies PrefabTable;
