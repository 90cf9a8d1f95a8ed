import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import { RaceRoomStatus } from '@/net/api/tournament';
import { RelatedRaceJoinedRoomList } from './lists.layout';
import type { RoomTab } from './RoomListScreen';

/** The tournaments that the player has played in. */
export class RaceJoinedRoomList extends RelatedRaceJoinedRoomList {
  protected readonly id = UIID.RaceJoinedRoomList;
  private readonly lobby = Apps.raceRoomListProxy;

  protected tabs(): [RoomTab, ...RoomTab[]] {
    const { lobby } = this;
    return [
      {
        status: RaceRoomStatus.Running,
        button: this.runningBtn,
        mark: this.runningOn,
        kept: () => lobby.RoomJoinedListRunning,
      },
      {
        status: RaceRoomStatus.Completed,
        button: this.completedBtn,
        mark: this.completedOn,
        kept: () => lobby.RoomJoinedListCompleted,
      },
    ];
  }

  protected firstPage(status: RaceRoomStatus) {
    return this.lobby.tournamentQueryJoined(status);
  }

  protected nextPage(status: RaceRoomStatus) {
    return this.lobby.getNewPageTournamentQueryRoomJoined(status);
  }
}
