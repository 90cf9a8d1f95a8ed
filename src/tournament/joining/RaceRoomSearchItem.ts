/*
 * Shows a found room as a card, and on a tap hands that room to the confirmation through the
 * proxy. The search closes before the confirmation opens.
 */
import { Component } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { UIID } from '@/model/UIID';
import type { TournamentRoomInfo } from '@/net/api/tournament';
import { partOf } from '@/ui/nodes/partOf';
import { RoomCard } from '../rows/RoomCard';
import { roomRow } from '../rows/roomRow.layout';

/** The room that a search found. */
export class RaceRoomSearchItem extends Component {
  static readonly layout = roomRow('RaceRoomSearchItem', {
    win: 'translate_429',
    button: 'translate_427',
    buttonName: 'JoinBtn',
  });

  /**
   * Made by the first `updateInfo` and then reused for later results.
   */
  private card: RoomCard | undefined;

  override onLoad(): void {
    partOf(this.node, 'JoinBtn').on('click', this.onClickJoin, this);
  }

  updateInfo(room: TournamentRoomInfo): void {
    this.card ??= new RoomCard(this);
    this.card.show(room);
  }

  private onClickJoin(): void {
    // Must precede the opening, as the confirmation reads the room when constructed and closes
    // itself if there is none.
    Apps.raceRoomListProxy.CurSearchRoomData = this.card?.data;
    veltro.gui.remove(UIID.RaceRoomSearch);
    veltro.gui.open(UIID.RaceJoinTip);
  }
}
