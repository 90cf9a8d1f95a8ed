/** The ways to a seat. Each gives nothing when it fails, and has then told the player why. */
import { Apps } from '@/model/Apps';
import { type GameMatchingType, Money } from '@/model/EnumLocator';
import { Monetary } from '@/model/Monetary';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import type { RoomRecord } from '@/net/api/rooms';
import { persist } from '@/ui/match/insist';
import { createRoom, joinAnyRoom, joinRoom, type Take } from '@/ui/match/seatRequests';
import { whileOnScreen } from '@/ui/match/whileHere';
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

const sitDown = (take: Take, isWanted: () => boolean) => Apps.seatKeeper.sit(take, isWanted).catch(() => undefined);

export const takeSeat = (roomId: string, isWanted: () => boolean) => sitDown(joinRoom(roomId), isWanted);

/** The server picks the room. */
export const takeAnySeat = (isWanted: () => boolean) => sitDown(joinAnyRoom, isWanted);

/** Whether the room exists and the player has the gold for it. If gold is short, the top-up opens. */
export async function canJoin(roomId: string): Promise<boolean> {
  const room = await lookUpRoom(roomId);
  if (!room || !isKnownEntrance(room.entranceId)) return false;
  return Monetary.Ins.consumptionVerification(entranceOf(room.entranceId).entranceFee, Money.Gold);
}

/** An owner who has closed the dialog by then gives the room up. */
export const createAndSit = (entranceId: string, gameMode: number, gameType: GameMatchingType) =>
  sitDown(createRoom(entranceId, gameMode, gameType), whileOnScreen());
