/*
 * Turns tournament rooms into list rows and a search result, with one shared way of drawing them.
 * The list hands a row its room and the tab's status; a `RoomCard` made on first use writes the
 * room's facts and runs its countdown. A tap reads the room back from that card, leaves it in the
 * room list proxy and opens the next screen, or asks for the finished tournament to be shown.
 */
import { Component, setSubject } from '@/engine';
import { LanguageLabel } from '@/framework/language/LanguageLabel';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { RaceRoomStatus, type TournamentRoomInfo } from '@/net/api/tournament';
import { VirtualListItem } from '@/ui/lists/virtual-list/VirtualListItem';
import { partOf } from '@/ui/nodes/partOf';
import { RoomCard } from './RoomCard';
import { roomRow } from './roomRow.layout';

const { Recruiting, Running, Completed } = RaceRoomStatus;

/** A row is drawn for its tab's status: a recruiting room can be joined, and a completed one viewed. */
export abstract class RoomListRow extends VirtualListItem {
  private card: RoomCard | undefined;
  /**
   * The status of the tab, not one read from the room itself. It decides both whether the button
   * shows and what a tap does.
   */
  private status: RaceRoomStatus = Recruiting;

  override onLoad(): void {
    super.onLoad();
    partOf(this.node, 'GreenBtn').on('click', this.onClickButton, this);
  }

  updateInfo(room: TournamentRoomInfo, status: RaceRoomStatus): void {
    this.status = status;
    // Kept when the row is given another room, so that one row has one countdown, which `show`
    // starts afresh.
    this.card ??= new RoomCard(this);
    this.card.show(room);
    // Set both ways each time, because the row may have shown a room of another status before.
    partOf(this.node, 'GreenBtn').active = status !== Running;
  }

  private onClickButton(): void {
    const room = this.card?.data;
    // Nothing to open before the first `updateInfo`.
    if (!room) return;
    // Stored before the detail screen is opened, since that screen gets no parameters here.
    Apps.raceRoomListProxy.CurRoomDataDetaile = room;
    if (this.status !== Completed) veltro.gui.open(UIID.RaceRoomDetaile);
    else Apps.facade.sendNotification(Notices.Race.APP_RACE_OPEN_COMPLETE_ROOM, String(room.tournamentPlayNo));
  }
}

export class RaceRoomItem extends RoomListRow {
  static readonly layout = roomRow('RaceRoomItem', { win: 'translate_429', button: 'translate_427' });
}

export class RaceHostRoomItem extends RoomListRow {
  static readonly layout = roomRow('RaceHostRoomItem', { win: 'translate_436', button: 'translate_433' });

  override updateInfo(room: TournamentRoomInfo, status: RaceRoomStatus): void {
    super.updateInfo(room, status);
    const caption = partOf(this.node, 'GreenTxt').getOrAddComponent(LanguageLabel);
    // Chosen anew on each update; the caption given in the layout only fits a recruiting room.
    caption.dataID = status === Recruiting ? 'translate_433' : 'translate_434';
  }
}

export class RaceJoinRoomItem extends RoomListRow {
  static readonly layout = roomRow('RaceJoinRoomItem', { win: 'translate_444', button: 'translate_442' });
}

/** The room that a search found. */
export class RaceRoomSearchItem extends Component {
  static readonly layout = roomRow('RaceRoomSearchItem', {
    win: 'translate_429',
    button: 'translate_427',
    buttonName: 'JoinBtn',
  });

  private card: RoomCard | undefined;

  override onLoad(): void {
    partOf(this.node, 'JoinBtn').on('click', this.onClickJoin, this);
  }

  updateInfo(room: TournamentRoomInfo): void {
    setSubject(this.node, room.tournamentRoomId);
    this.card ??= new RoomCard(this);
    this.card.show(room);
  }

  private onClickJoin(): void {
    // The room travels through the proxy, so it is put there before the search closes and the next
    // pop-up opens.
    Apps.raceRoomListProxy.CurSearchRoomData = this.card?.data;
    veltro.gui.remove(UIID.RaceRoomSearch);
    veltro.gui.open(UIID.RaceJoinTip);
  }
}
