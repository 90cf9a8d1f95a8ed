import { Apps } from '@/model/Apps';
import { RelatedRaceRoomSearch } from './joining.layout';
import { RaceRoomSearchItem } from './RaceRoomSearchItem';

/** Finds a tournament by its code, which is the only way to a private one. */
export class RaceRoomSearch extends RelatedRaceRoomSearch {
  override initEvent(on: boolean): void {
    this.wireTaps(on, { searchBtn: this.search });
  }

  private async search(): Promise<void> {
    const rooms = await Apps.raceRoomListProxy.tournamentSearch(Number(this.inputIpt.string)).catch(() => undefined);
    if (!this.isValid) return;
    const room = rooms?.[0];
    this.searchArea.active = room !== undefined;
    if (room) this.raceRoomSearchItem.getComponent(RaceRoomSearchItem)?.updateInfo(room);
  }
}
