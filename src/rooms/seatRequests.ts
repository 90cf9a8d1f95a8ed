/** The requests on the ways to a seat. Each gives nothing when it fails, and has then told the player why. */
import { Apps } from '@/model/Apps';
import { type GameMatchingType, Money } from '@/model/EnumLocator';
import { Monetary } from '@/model/Monetary';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import type { ApiPath, RequestOf } from '@/net/api/Api';
import { Routing } from '@/net/api/Routing';
import { ask, bare } from '@/net/http/ask';
import { whileSignedIn } from '@/net/proxies/forgetAccount';
import { isKnownEntrance } from './entrances';
import type { RoomViewParams } from './room/prefabs';

const { apis } = Routing;

export const askOrTell = <P extends ApiPath>(path: P, body: RequestOf<P>) =>
  whileSignedIn(ask(path, body, bare)).catch(() => undefined);

export const lookUpRoom = (roomId: string) => Apps.httpProxy.lookUpRoom(roomId).catch(() => undefined);

/** For a player who sits there: the entry or the match waits for this, and one lost request must not keep them out. */
export const lookUpOwnRoom = (roomId: string) =>
  Apps.httpProxy.lookUpRoom(roomId).catch((code) => (code === undefined ? lookUpRoom(roomId) : undefined));

export async function takeSeat(roomId: string): Promise<RoomViewParams | undefined> {
  return Apps.httpProxy.roomSeat(roomId).then(
    (seat) => ({ roomId, entranceId: seat?.entranceId ?? '' }),
    () => undefined,
  );
}

/** Whether the room exists and the player has the gold for it. If gold is short, the top-up opens. */
export async function canJoin(roomId: string): Promise<boolean> {
  const room = await lookUpRoom(roomId);
  if (!room || !isKnownEntrance(room.entranceId)) return false;
  return Monetary.Ins.consumptionVerification(entranceOf(room.entranceId).entranceFee, Money.Gold);
}

/** Creating a room does not seat its owner, so this does both. */
export async function createAndSit(entranceId: string, gameMode: number, gameType: GameMatchingType) {
  const room = await askOrTell(apis.CreateRoom, { entranceId, gameMode, gameType, imGroupId: '' });
  return room && takeSeat(room.roomId);
}
