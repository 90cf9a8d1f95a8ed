/** Requests about the player's seat, which have to reach the server whatever the line does. None outlives a sign-out. */
import { clock } from '@/engine';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { ApiCode, type ApiEnvelope, type ReplyOf, type RequestOf } from '@/net/api/Api';
import type { UserRoomInfo } from '@/net/api/match';
import { Routing } from '@/net/api/Routing';
import { replyIn, stamped } from '@/net/http/ask';
import { whileSignedIn } from '@/net/proxies/forgetAccount';
import { tellFailure } from '@/net/tellFailure';

/** The match of a full room begins, and is paid for, after ten seconds. A request that hangs must not take them all. */
export const PATIENCE_MS = 3000;
const FIRST_PAUSE_MS = 500;
const LONGEST_PAUSE_MS = 2000;

const { CancelMatch, LevelRoom, RoomRounds } = Routing.apis;
type ExitPath = typeof CancelMatch | typeof LevelRoom;
type SeatPath = ExitPath | typeof RoomRounds;

/** Tries until there is something to give, ever more seldom. */
export async function persist<T>(attempt: (failures: number) => Promise<T | undefined>): Promise<T> {
  for (let failures = 0; ; failures++) {
    const found = await whileSignedIn(attempt(failures));
    if (found !== undefined) return found;
    await whileSignedIn(clock.wait(Math.min(FIRST_PAUSE_MS * 2 ** failures, LONGEST_PAUSE_MS)));
  }
}

async function post<P extends SeatPath>(path: P, body: RequestOf<P>): Promise<ApiEnvelope<ReplyOf<P>> | undefined> {
  const answer = veltro.http.postAsync<SeatPath>(path, body);
  const outcome = await Promise.race([answer, clock.wait(PATIENCE_MS)]);
  veltro.http.asked.noteNews();
  return outcome ? (replyIn(outcome) as ApiEnvelope<ReplyOf<P>> | undefined) : undefined;
}

/** Where the server has the player seated, as soon as it says so. */
export function findPlace(): Promise<UserRoomInfo> {
  const { appId, gameId } = ModelLocator;
  return persist(async (failures) => {
    const reply = await post(RoomRounds, stamped({ appId, gameId }));
    if (reply?.code === ApiCode.Success) return reply.data ?? {};
    if (failures === 0) tellFailure(reply?.message);
    return undefined;
  });
}

/**
 * Repeats a request until the server has answered it, or until the player's place shows that there is nothing left to ask
 * for: then it gives no reply.
 */
export async function insist<P extends ExitPath>(
  path: P,
  body: RequestOf<P>,
  isSettledBy: (place: UserRoomInfo) => boolean,
): Promise<ApiEnvelope<ReplyOf<P>> | undefined> {
  let words: string | undefined;
  const outcome = await persist(async (failures) => {
    // The place may have changed since the last attempt: what was to leave a room would now give up its match.
    if (failures > 0 && isSettledBy(await findPlace())) return {};
    if (failures === 1) tellFailure(words);
    // Only the stamp tells a repeat from the twin of a request that still hangs, which would not be sent.
    const reply = await post(path, failures > 0 ? stamped(body) : body);
    words = reply?.message;
    return reply?.code === undefined ? undefined : { reply };
  });
  return outcome.reply;
}
