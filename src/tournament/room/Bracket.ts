/*
 * Paints both rounds of a tournament into the seat nodes of the room's screen. Players and results
 * are read from the shared race proxy at each draw, and just the nodes are kept here. A full
 * redraw first clears the seats and then fills in the groups and the final; the narrower methods
 * leave what they do not reach as it was.
 */
import type { Label, Node } from '@/engine';
import { shortName } from '@/framework/utils/StringUtil';
import { Apps } from '@/model/Apps';
import { GameStatus, TournamentTransferStatusEnum as Status, type TourPlayerData } from '@/model/wire/ludo';
import { avatarOf } from '@/ui/avatar/avatarOf';
import { showAvatar } from '@/ui/avatar/showAvatar';
import { partOf } from '@/ui/nodes/partOf';
import { hasLost } from '../RaceMainProxy';
import type { RelatedRaceMain } from './RaceMain.layout';

const PAIR = 2;
const NAME_LENGTH = 10;

/** One seat of either round. */
class Seat {
  private readonly taken: Node;
  private readonly lost: Node;

  constructor(node: Node) {
    this.taken = partOf(node, 'seatNode');
    this.lost = partOf(node, 'failedNode');
  }

  /** Taken or free, by nobody in particular. */
  mark(taken: boolean): void {
    // Takes the avatar away as well, so that a seat keeps no picture of whoever sat there before.
    showAvatar(this.taken, undefined);
    this.taken.active = taken;
    this.lost.active = false;
  }

  show(player: TourPlayerData, lost: boolean): void {
    this.taken.active = true;
    this.lost.active = lost;
    showAvatar(this.taken, avatarOf(player));
  }
}

/** The room's eight group seats and four final seats. Whoever is not registered is not drawn. */
export class Bracket {
  private readonly room = Apps.raceMainProxy;
  private readonly groupSeats: Seat[];
  private readonly finalSeats: { seat: Seat; name: Label }[];

  constructor(view: RelatedRaceMain) {
    this.groupSeats = ([1, 2, 3, 4, 5, 6, 7, 8] as const).map((number) => new Seat(view[`seatNode${number}`]));
    this.finalSeats = ([1, 2, 3, 4] as const).map((number) => ({
      seat: new Seat(view[`finalSeatNode${number}`]),
      name: view[`finalName${number}Txt`],
    }));
  }

  /** Draws the room as it is now, whatever was drawn before. */
  redraw(): void {
    for (const { seat, name } of this.finalSeats) {
      seat.mark(false);
      name.node.active = false;
    }
    // Nobody is paired yet while recruiting, so the first seats are marked by head count. With 11
    // players all eight are taken, as the index stops at 7.
    this.markTaken(this.room.raceRoomStatus === Status.RECRUITING ? this.room.playerCount : 0);
    this.drawGroups();
    this.drawFinal();
  }

  markTaken(count: number): void {
    for (const [index, seat] of this.groupSeats.entries()) seat.mark(index < count);
  }

  drawGroups(): void {
    if (this.room.raceRoomStatus < Status.READY_TO_START) return;
    for (const [index, seat] of this.groupSeats.entries()) {
      // Neighbouring seats share a group: index 5 gives group 2 and, by the remainder, its entry
      // 1.
      const group = this.room.playerGameData?.tourGroupGameData?.[Math.floor(index / PAIR)];
      if (!group?.tourPlayerGameData?.length) continue;
      const entry = group.tourPlayerGameData[index % PAIR];
      const player = entry && this.room.getPlayerInfo(entry.userId);
      // A group without a status counts as waiting, and nobody in it is shown as beaten.
      const hasBegun = (group.status ?? GameStatus.WAITING) !== GameStatus.WAITING;
      if (player) seat.show(player, hasBegun && hasLost(entry));
      else seat.mark(false);
    }
  }

  drawFinal(): void {
    for (const [index, { seat, name }] of this.finalSeats.entries()) {
      const entry = this.room.playerGameData?.tourFinalsGameData?.tourPlayerGameData?.[index];
      const player = entry?.userId && this.room.getPlayerInfo(entry.userId);
      // Skips without clearing, so a final seat empties only through redraw.
      if (!player) continue;
      seat.show(player, hasLost(entry));
      name.node.active = true;
      name.string = shortName(player.nickName ?? '', NAME_LENGTH);
    }
  }
}
