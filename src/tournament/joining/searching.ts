import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { showCurrency } from '../look/showing';
import { RaceRoomSearchItem } from '../rows/listRows';
import { join } from './join';
import { RelatedRaceJoinTip, RelatedRaceRoomSearch } from './joining.layout';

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

/** Confirms the fee of the room that was picked from a search, and joins that one, whatever is picked later. */
export class RaceJoinTip extends RelatedRaceJoinTip {
  private readonly room = Apps.raceRoomListProxy.CurSearchRoomData;

  override initUI(): void {
    const { room } = this;
    if (!room) {
      veltro.gui.removeByNode(this.node);
      return;
    }
    showCurrency(room.entryAmountType, this.goldImg, this.diaImg);
    this.numTxt.string = Utils.Tool.indent(room.entryAmount);
  }

  override initEvent(on: boolean): void {
    const { room } = this;
    if (room) this.wireTaps(on, { joinBtn: () => join(this, room, 'record') });
  }
}
