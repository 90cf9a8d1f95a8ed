import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import { showCurrency } from '../look/showing';
import { join } from './join';
import { RelatedRaceJoinTip } from './joining.layout';

const pickedRoom = () => Apps.raceRoomListProxy.CurSearchRoomData;

/** Confirms the fee of the room that was picked from a search. */
export class RaceJoinTip extends RelatedRaceJoinTip {
  override initUI(): void {
    const room = pickedRoom();
    if (!room) {
      veltro.gui.remove(UIID.RaceJoinTip);
      return;
    }
    showCurrency(room.entryAmountType, this.goldImg, this.diaImg);
    this.numTxt.string = Utils.Tool.indent(room.entryAmount);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, {
      joinBtn: () => join({ popUp: UIID.RaceJoinTip, room: pickedRoom(), idsFrom: 'record' }),
    });
  }
}
