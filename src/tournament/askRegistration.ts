import { ModelLocator } from '@/model/ModelLocator';
import type { UserRoomInfo } from '@/net/api/match';
import { Routing } from '@/net/api/Routing';
import { askQuietly } from '@/net/http/ask';

/** In which tournament the server has the player, if in any. Gives nothing when the server did not say. */
export function askRegistration(): Promise<UserRoomInfo | undefined> {
  const { appId, gameId } = ModelLocator;
  return askQuietly(Routing.apis.RoomRounds, { appId, gameId, force: true }).then(
    (seat) => seat ?? {},
    () => undefined,
  );
}
