import { Apps } from '@/model/Apps';
import { RelatedRaceHostRoomList } from './lists.layout';

/** The tournaments that the player has created. */
export class RaceHostRoomList extends RelatedRaceHostRoomList {
  protected readonly pages = Apps.raceRoomListProxy.created;
}
