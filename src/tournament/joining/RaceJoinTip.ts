import { Utils } from '@/framework/utils/Utils';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { showCurrency } from '../look/showing';
import { join } from './join';
import { RelatedRaceJoinTip } from './joining.layout';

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
