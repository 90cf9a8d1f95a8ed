import { Apps } from '@/model/Apps';
import { RaceRoomStatus } from '@/net/api/tournament';
import { RelatedRaceHostRoomList } from './lists.layout';
import { type RoomTab, roomTab } from './RoomListScreen';

/** The tournaments that the player has created. */
export class RaceHostRoomList extends RelatedRaceHostRoomList {
  protected readonly pages = Apps.raceRoomListProxy.created;

  protected tabs(): [RoomTab, ...RoomTab[]] {
    return [
      roomTab(RaceRoomStatus.Recruiting, this.recruitingBtn, this.recruitingOn),
      roomTab(RaceRoomStatus.Running, this.runningBtn, this.runningOn),
      roomTab(RaceRoomStatus.Completed, this.completedBtn, this.completedOn),
    ];
  }
}
