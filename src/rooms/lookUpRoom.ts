/** Looking up rooms. When one is not to be had, the player has been told why. */
import { Apps } from '@/model/Apps';
import type { RoomRecord } from '@/net/api/rooms';
import { joinForStake } from '@/ui/match/enterRoom';
import { persist } from '@/ui/match/insist';
import type { Take } from '@/ui/match/seatRequests';
import { isKnownEntrance } from './entrances';

export const lookUpRoom = (roomId: string) => Apps.httpProxy.lookUpRoom(roomId).catch(() => undefined);

/**
 * For a player who sits there: the entry or the match waits for this, so it is asked until the server answers, or nobody
 * `waits` any more.
 */
export const lookUpOwnRoom = (roomId: string, waits: () => boolean): Promise<RoomRecord | null> =>
  persist(async () => {
    if (!waits()) return null;
    return Apps.httpProxy.lookUpRoom(roomId).then(
      (room) => room ?? null,
      (code) => (code === undefined ? undefined : null),
    );
  });

/** For `enterRoom`. Gives nothing for a room that does not exist, or that this version cannot open. */
export async function joinKnownRoom(roomId: string): Promise<Take | undefined> {
  const room = await lookUpRoom(roomId);
  return room && isKnownEntrance(room.entranceId) ? joinForStake(roomId, room.entranceId) : undefined;
}
