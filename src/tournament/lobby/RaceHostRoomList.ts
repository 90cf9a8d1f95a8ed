import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import { RaceRoomStatus } from '@/net/api/tournament';
import { RelatedRaceHostRoomList } from './lists.layout';
import { type RoomTab, roomTab } from './RoomListScreen';

/** The tournaments that the player has created. */
export class RaceHostRoomList extends RelatedRaceHostRoomList {
  protected readonly id = UIID.RaceHostRoomList;
  private readonly lobby = Apps.raceRoomListProxy;

  protected tabs(): [RoomTab, ...RoomTab[]] {
    const { lobby } = this;
    return [
      roomTab(RaceRoomStatus.Recruiting, this.recruitingBtn, this.recruitingOn, () => lobby.RoomCreatedListRecruiting),
      roomTab(RaceRoomStatus.Running, this.runningBtn, this.runningOn, () => lobby.RoomCreatedListRunning),
      roomTab(RaceRoomStatus.Completed, this.completedBtn, this.completedOn, () => lobby.RoomCreatedListCompleted),
    ];
  }

  protected firstPage(status: RaceRoomStatus) {
    return this.lobby.tournamentQueryCreated(status);
  }

  protected nextPage(status: RaceRoomStatus) {
    return this.lobby.getNewPageTournamentQueryRoomCreated(status);
  }
}
