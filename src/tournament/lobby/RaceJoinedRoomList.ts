import { Apps } from '@/model/Apps';
import { RelatedRaceJoinedRoomList } from './lists.layout';

/** The tournaments that the player has played in. */
export class RaceJoinedRoomList extends RelatedRaceJoinedRoomList {
  protected readonly pages = Apps.raceRoomListProxy.joined;
}
