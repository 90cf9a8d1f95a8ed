import { Apps } from '@/model/Apps';
import { RaceRoomStatus } from '@/net/api/tournament';
import { RelatedRaceJoinedRoomList } from './lists.layout';
import { type RoomTab, roomTab } from './RoomListScreen';

/** The tournaments that the player has played in. */
export class RaceJoinedRoomList extends RelatedRaceJoinedRoomList {
  protected readonly pages = Apps.raceRoomListProxy.joined;

  protected tabs(): [RoomTab, ...RoomTab[]] {
    return [
      roomTab(RaceRoomStatus.Running, this.runningBtn, this.runningOn),
      roomTab(RaceRoomStatus.Completed, this.completedBtn, this.completedOn),
    ];
  }
}
