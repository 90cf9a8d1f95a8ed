/**
 * Requests about the player's seat, which have to reach the server whatever the line does. None outlives a sign-out.
 * Who repeats what: "What a bad line has lost" in ARCHITECTURE.md.
 */
import { clock } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { ApiCode, type ApiEnvelope, type ApiPath, type ReplyOf, type RequestOf } from '@/net/api/Api';
import type { UserRoomInfo } from '@/net/api/match';
import { Routing } from '@/net/api/Routing';
import { answerIn, askQuietly, send, stamped } from '@/net/http/ask';
import { whileSignedIn } from '@/net/proxies/forgetAccount';
import { RECONNECTING, tellFailure } from '@/net/tellFailure';

/** The match of a full room begins, and is paid for, after ten seconds. A request that hangs must not take them all. */
export const PATIENCE_MS = 3000;
const FIRST_PAUSE_MS = 500;
const LONGEST_PAUSE_MS = 2000;

/** Tries until there is something to give, ever more seldom. */
export async function persist<T>(attempt: (failures: number) => Promise<T | undefined>): Promise<T> {
  for (let failures = 0; ; failures++) {
    const found = await whileSignedIn(attempt(failures));
    if (found !== undefined) return found;
    await whileSignedIn(clock.wait(Math.min(FIRST_PAUSE_MS * 2 ** failures, LONGEST_PAUSE_MS)));
  }
}

/** Where the server has the player seated, as soon as it says so. */
export function findPlace(): Promise<UserRoomInfo> {
  const { appId, gameId } = ModelLocator;
  return persist((failures) => {
    if (failures === 1) tellFailure(RECONNECTING);
    return askQuietly(Routing.apis.RoomRounds, { appId, gameId }).then(
      (place) => place ?? {},
      () => undefined,
    );
  });
}

/**
 * Repeats a request until the server has answered it, or the player's place shows that nothing is left to ask for. An answer
 * counts whenever it comes. A copy that arrives after the end may have seated the player again.
 */
export function insist<P extends ApiPath>(
  path: P,
  body: RequestOf<P>,
  isSettledBy: (place: UserRoomInfo) => boolean,
): Promise<ApiEnvelope<ReplyOf<P>> | undefined> {
  return new Promise((resolve) => {
    let isOver = false;
    let words = RECONNECTING;
    const end = (answer?: ApiEnvelope<ReplyOf<P>>) => {
      isOver = true;
      resolve(answer);
    };
    const attempt = async (failures: number) => {
      // Only the stamp tells a repeat from the twin of a request that still hangs, which would wait for that one.
      const request: RequestOf<P> = failures > 0 ? stamped(body) : body;
      const asked = veltro.http.asked.ask(path + JSON.stringify(request), false, () => send(path, request));
      const reply = answerIn(await whileSignedIn(asked)) as ApiEnvelope<ReplyOf<P>> | undefined;
      veltro.http.asked.noteNews();
      if (isOver) void Apps.seatKeeper.rightSeat();
      else if (reply?.code === undefined) words = reply?.message || RECONNECTING;
      else end(reply);
    };
    void persist(async (failures) => {
      // Asked before each repeat: what was to leave a room would give up its match once that has begun.
      if (!isOver && failures > 0 && isSettledBy(await findPlace())) end();
      if (!isOver && failures === 1) tellFailure(words);
      if (!isOver) await Promise.race([attempt(failures), clock.wait(PATIENCE_MS)]);
      return isOver || undefined;
    });
  });
}

/**
 * `insist` for whoever needs only what is granted. Gives nothing where the player's place has settled the matter. Rejects
 * with the code of a refusal, of which the player has been told.
 */
export async function obtain<P extends ApiPath>(
  path: P,
  body: RequestOf<P>,
  isSettledBy: (place: UserRoomInfo) => boolean,
): Promise<ReplyOf<P> | undefined> {
  const reply = await insist(path, body, isSettledBy);
  if (!reply || reply.code === ApiCode.Success) return reply?.data ?? undefined;
  tellFailure(reply.message);
  throw reply.code;
}
