import type { RaceRoomStatus, TournamentRoomInfo } from '@/net/api/tournament';
import { ask, stamped } from '@/net/http/ask';

type ListPath = `/tournament/query${'Room' | 'Created' | 'Joined'}`;

/** One of the lobby's lists. For each of its statuses it keeps the last page received, and no more. */
export class RoomPages {
  private kept = new Map<RaceRoomStatus, { page: number; rooms: TournamentRoomInfo[] }>();

  constructor(
    private readonly path: ListPath,
    private readonly statuses: readonly RaceRoomStatus[],
  ) {}

  roomsOf(status: RaceRoomStatus): TournamentRoomInfo[] {
    return this.kept.get(status)?.rooms ?? [];
  }

  async query(status: RaceRoomStatus, page = 1): Promise<TournamentRoomInfo[]> {
    // An answer that comes after `clear` lands in the map that was dropped.
    const { kept } = this;
    const reply = await ask(this.path, stamped({ tournamentStatus: status, page }));
    const rooms = reply?.tournamentRoomList ?? [];
    if (this.statuses.includes(status)) kept.set(status, { page, rooms });
    return rooms;
  }

  /** The page after the last one received. */
  queryNext(status: RaceRoomStatus): Promise<TournamentRoomInfo[]> {
    return this.query(status, this.statuses.includes(status) ? (this.kept.get(status)?.page ?? 1) + 1 : 1);
  }

  /** The last page received, as it is now. Once all its rooms have begun, the one before it takes its place. */
  async queryAgain(status: RaceRoomStatus, page = this.kept.get(status)?.page ?? 1): Promise<TournamentRoomInfo[]> {
    const rooms = await this.query(status, page);
    return rooms.length > 0 || page <= 1 ? rooms : this.queryAgain(status, page - 1);
  }

  clear(): void {
    this.kept = new Map();
  }
}
