import { clock } from '@/engine/clock';
import { veltro } from '@/framework/veltro';
import { ApiCode, type ApiEnvelope, type ApiPath, callTo, type ReplyOf, type RequestOf } from '../api/Api';
import { Effect } from '../api/common';
import { netPorts } from '../netPorts';
import { noteAccount, whileSignedIn } from '../proxies/forgetAccount';
import { tellFailure } from '../tellFailure';
import type { ParamsOf } from './HttpRequest';
import { HttpEvent, type HttpReturn } from './HttpReturn';

/** The server says nothing of what was asked for. Its refusals have codes of their own. */
const isBreakdown = (code = 0) => code >= 500 && code < 600;

/**
 * Makes the value that a failed request rejects with. `reply` is absent when no server answered, and has no code when it
 * broke down.
 */
export type Failure = (reply: ApiEnvelope | undefined, path: ApiPath) => unknown;

const withMessage: Failure = (reply) => reply?.message;
/** For a caller that must know a refusal from no answer. The player has been told in either case. */
const withRefusal: Failure = (reply) => (reply?.code === undefined ? undefined : (reply.message ?? ''));
export const withCode: Failure = (reply) => reply?.code;
export const withText: Failure = (_, path) => `The request for ${path} failed`;
export const bare: Failure = () => undefined;

const toldIf =
  (mustBeTold: (reply?: ApiEnvelope) => unknown) =>
  (failure: Failure): Failure =>
  (reply, path) => {
    if (mustBeTold(reply)) tellFailure(reply?.message);
    return failure(reply, path);
  };

/** For `askQuietly`, where the caller has its own words for a refusal: the player is still told of a server that is silent or breaks down. */
export const toldIfUnanswered = toldIf((reply) => reply?.code === undefined);

/** Likewise where it has its own words for a server that is silent or breaks down, or needs none: a refusal is told in the server's. */
export const toldIfRefused = toldIf((reply) => reply?.message && reply.code !== undefined);

export function stamped<Body extends object = object>(body?: Body): Body & { time: number } {
  return Object.assign({}, body, { time: clock.now() });
}

/** The stamp tells nothing of what is asked for. */
const keyOf = (path: ApiPath, body?: object) => path + JSON.stringify({ ...body, time: undefined });

/** Whether this very request waits for its answer. */
export const isAsking = <P extends ApiPath>(path: P, body: RequestOf<P>): boolean =>
  veltro.http.asked.has(keyOf(path, body));

/**
 * One request to the API, with the verb of its path. Resolves with the reply's `data` on success. Otherwise it tells the
 * player, in the server's words if it has any, and rejects: with the words of a refusal, or with nothing. A request that is
 * repeated before its answer has come is not sent again, and gets the same answer.
 */
export function ask<P extends ApiPath>(
  path: P,
  body: RequestOf<P>,
  failure = withRefusal,
): Promise<ReplyOf<P> | undefined> {
  const isTold = callTo(path).effect !== Effect.None || !netPorts.account?.catchUp.isSilent;
  return settle(path, body, (reply) => {
    if (isTold) tellFailure(reply?.message);
    return failure(reply, path);
  });
}

/** `ask` for what the player did not ask for or does not wait for, and for a caller that tells of the failure itself. */
export function askQuietly<P extends ApiPath>(
  path: P,
  body: RequestOf<P>,
  failure = withMessage,
): Promise<ReplyOf<P> | undefined> {
  return settle(path, body, (reply) => failure(reply, path));
}

async function settle<P extends ApiPath>(
  path: P,
  body: RequestOf<P>,
  reasonFor: (reply?: ApiEnvelope) => unknown,
): Promise<ReplyOf<P> | undefined> {
  const { effect } = callTo(path);
  const { asked } = veltro.http;
  const key = keyOf(path, body);
  const isSameAccount = noteAccount();
  const pose = () => send(path, body);
  const outcome = await {
    [Effect.None]: () => asked.ask(key, true, pose),
    [Effect.Change]: () => asked.ask(key, false, pose),
    [Effect.Choice]: () => asked.choose(path, key, pose),
    [Effect.Goods]: () => asked.trade(key, pose),
  }[effect]();
  if (effect !== Effect.None) asked.noteChange();
  const reply = answerIn(outcome);
  if (reply?.code === ApiCode.Success) {
    if (effect === Effect.Goods && asked.hasOldAnswers) {
      asked.hasOldAnswers = false;
      void netPorts.account?.catchUp.run();
    }
    return reply.data ?? undefined;
  }
  // The next player is not told what became of it.
  if (!isSameAccount()) throw undefined;
  const reason = reasonFor(reply);
  if (effect === Effect.None && reply?.code === undefined) netPorts.account?.catchUp.soon();
  // It may have been paid or granted all the same, or have been refused because the player was shown what is no longer so.
  if (effect === Effect.Goods) await netPorts.account?.catchUp.run();
  throw reason;
}

/** For the requests that are repeated by their own rules. */
export function send<P extends ApiPath>(path: P, body: RequestOf<P>): Promise<HttpReturn<ApiEnvelope<ReplyOf<P>>>> {
  const params = [body] as ParamsOf<P>;
  const isGet = callTo(path).method === 'GET';
  const sent = isGet ? veltro.http.getAsync(path, ...params) : veltro.http.postAsync(path, ...params);
  return sent as Promise<HttpReturn<ApiEnvelope<ReplyOf<P>>>>;
}

const OWN_WORDS: readonly string[] = Object.values(HttpEvent);

/**
 * What the server answered, if anything. One that breaks down has refused nothing: its words for the player, if any, come
 * without a code.
 */
export function replyIn<Data>({ res, err }: HttpReturn<ApiEnvelope<Data>>): ApiEnvelope<Data> | undefined {
  if (res && !isBreakdown(res.code)) return res;
  const message = res ? res.message : err;
  return message === undefined || OWN_WORDS.includes(message) ? undefined : { message };
}

/** `replyIn` for what only a signed-in player asks. Once the server has ended the sign-in, it refuses all of that alike. */
export function answerIn<Data>(outcome: HttpReturn<ApiEnvelope<Data>>): ApiEnvelope<Data> | undefined {
  const reply = replyIn(outcome);
  if (reply?.code === ApiCode.InvalidToken) netPorts.account?.refused(reply.message ?? '');
  return reply;
}

/** For a request of which only the outcome matters, and only to the player who has asked. */
export function succeeds(request: Promise<unknown>): Promise<boolean> {
  return whileSignedIn(
    request.then(
      () => true,
      () => false,
    ),
  );
}
