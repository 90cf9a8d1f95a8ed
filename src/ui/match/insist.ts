/** Requests about the player's seat, which have to reach the server whatever the line does. None outlives a sign-out. */
import { clock } from '@/engine';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { ApiCode, type ApiEnvelope, type ApiPath, type ReplyOf, type RequestOf } from '@/net/api/Api';
import type { UserRoomInfo } from '@/net/api/match';
import { Routing } from '@/net/api/Routing';
import { answerIn, send, stamped } from '@/net/http/ask';
import { whileSignedIn } from '@/net/proxies/forgetAccount';
import { tellFailure } from '@/net/tellFailure';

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

/**
 * Sends a request again and again. An answer counts also when the next attempt is already out, as on a slow line. Gives
 * nothing once the matter `isSettled` without one.
 */
async function repeat<P extends ApiPath>(
  path: P,
  body: RequestOf<P>,
  isAnswer: (reply: ApiEnvelope) => boolean,
  isSettled = async () => false,
): Promise<ApiEnvelope<ReplyOf<P>> | undefined> {
  let answer: ApiEnvelope<ReplyOf<P>> | undefined;
  let words: string | undefined;
  const attempt = async (failures: number) => {
    // Only the stamp tells a repeat from the twin of a request that still hangs, which would wait for that one.
    const request: RequestOf<P> = failures > 0 ? stamped(body) : body;
    const outcome = await veltro.http.asked.ask(path + JSON.stringify(request), false, () => send(path, request));
    veltro.http.asked.noteNews();
    const reply = answerIn(outcome) as ApiEnvelope<ReplyOf<P>> | undefined;
    if (reply && isAnswer(reply)) answer = reply;
    else words = reply?.message;
  };
  const outcome = await persist(async (failures) => {
    if (!answer && failures > 0 && (await isSettled())) return {};
    if (!answer && failures === 1) tellFailure(words);
    if (!answer) await Promise.race([attempt(failures), clock.wait(PATIENCE_MS)]);
    return answer && { answer };
  });
  return outcome.answer;
}

/** Where the server has the player seated, as soon as it says so. */
export async function findPlace(): Promise<UserRoomInfo> {
  const { appId, gameId } = ModelLocator;
  const reply = await repeat(
    Routing.apis.RoomRounds,
    stamped({ appId, gameId }),
    ({ code }) => code === ApiCode.Success,
  );
  return reply?.data ?? {};
}

/** Repeats a request until the server has answered it, or the player's place shows that nothing is left to ask for. */
export function insist<P extends ApiPath>(
  path: P,
  body: RequestOf<P>,
  isSettledBy: (place: UserRoomInfo) => boolean,
): Promise<ApiEnvelope<ReplyOf<P>> | undefined> {
  // Asked before each repeat: what was to leave a room would give up its match once that has begun.
  const isSettled = async () => isSettledBy(await findPlace());
  return repeat(path, body, ({ code }) => code !== undefined, isSettled);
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
