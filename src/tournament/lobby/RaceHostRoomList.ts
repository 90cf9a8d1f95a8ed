import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import { RaceRoomStatus } from '@/net/api/tournament';
import { RelatedRaceHostRoomList } from './lists.layout';
import type { RoomTab } from './RoomListScreen';

/** The tournaments that the player has created. */
export class RaceHostRoomList extends RelatedRaceHostRoomList {
  protected readonly id = UIID.RaceHostRoomList;
  private readonly lobby = Apps.raceRoomListProxy;

  protected tabs(): [RoomTab, ...RoomTab[]] {
    const { lobby } = this;
    return [
      {
        status: RaceRoomStatus.Recruiting,
        button: this.recruitingBtn,
        mark: this.recruitingOn,
        kept: () => lobby.RoomCreatedListRecruiting,
      },
      {
        status: RaceRoomStatus.Running,
        button: this.runningBtn,
        mark: this.runningOn,
        kept: () => lobby.RoomCreatedListRunning,
      },
      {
        status: RaceRoomStatus.Completed,
        button: this.completedBtn,
        mark: this.completedOn,
        kept: () => lobby.RoomCreatedListCompleted,
      },
    ];
  }

  protected firstPage(status: RaceRoomStatus) {
    return this.lobby.tournamentQueryCreated(status);
  }

  protected nextPage(status: RaceRoomStatus) {
    return this.lobby.getNewPageTournamentQueryRoomCreated(status);
  }
}
