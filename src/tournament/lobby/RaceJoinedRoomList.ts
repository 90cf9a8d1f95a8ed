import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import { RaceRoomStatus } from '@/net/api/tournament';
import { RelatedRaceJoinedRoomList } from './lists.layout';
import { type RoomTab, roomTab } from './RoomListScreen';

/** The tournaments that the player has played in. */
export class RaceJoinedRoomList extends RelatedRaceJoinedRoomList {
  protected readonly id = UIID.RaceJoinedRoomList;
  private readonly lobby = Apps.raceRoomListProxy;

  protected tabs(): [RoomTab, ...RoomTab[]] {
    const { lobby } = this;
    return [
      roomTab(RaceRoomStatus.Running, this.runningBtn, this.runningOn, () => lobby.RoomJoinedListRunning),
      roomTab(RaceRoomStatus.Completed, this.completedBtn, this.completedOn, () => lobby.RoomJoinedListCompleted),
    ];
  }

  protected firstPage(status: RaceRoomStatus) {
    return this.lobby.tournamentQueryJoined(status);
  }

  protected nextPage(status: RaceRoomStatus) {
    return this.lobby.getNewPageTournamentQueryRoomJoined(status);
  }
}
