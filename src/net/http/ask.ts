import { clock } from '@/engine/clock';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { ApiCode, type ApiEnvelope, type ApiPath, type ReplyOf, type RequestOf } from '../api/Api';
import { methodOf } from '../api/Routing';
import { ensureFailureIsTold, tellFailure } from '../ensureFailureIsTold';
import { toastIfAny } from '../toastIfAny';
import type { ParamsOf } from './HttpRequest';

/** Makes the value that a failed request rejects with. `reply` is absent when no server answered. */
export type Failure = (reply: ApiEnvelope | undefined, path: ApiPath) => unknown;

export const withMessage: Failure = (reply) => reply?.message;
export const withCode: Failure = (reply) => reply?.code;
export const withText: Failure = (_, path) => `The request for ${path} failed`;
export const bare: Failure = () => undefined;

/** Also shows the server's message, when it sent one. */
export function toasted(failure: Failure): Failure {
  return (reply, path) => {
    toastIfAny(reply?.message);
    return failure(reply, path);
  };
}

/** For what the player has asked for: without a message from the server, it says that the network is unstable. */
export function told(failure: Failure): Failure {
  return (reply, path) => {
    tellFailure(reply?.message);
    return failure(reply, path);
  };
}

/** For a refusal that its caller words, or leaves unsaid. It says that the network is unstable when no server answered. */
export function toldIfUnanswered(failure: Failure): Failure {
  return (reply, path) => {
    if (!reply) ensureFailureIsTold();
    return failure(reply, path);
  };
}

export function stamped<Body extends object = object>(body?: Body): Body & { time: number } {
  return Object.assign({}, body, { time: clock.now() });
}

/**
 * One request to the API, with the verb of its path. Resolves with the reply's `data` on success and rejects
 * otherwise. A twin of a request in flight never settles.
 */
export async function ask<P extends ApiPath>(
  path: P,
  body: RequestOf<P>,
  failure = withMessage,
): Promise<ReplyOf<P> | undefined> {
  const params = [body] as ParamsOf<P>;
  const { res } = await (methodOf(path) === 'GET'
    ? veltro.http.getAsync(path, ...params)
    : veltro.http.postAsync(path, ...params));
  const reply = res as ApiEnvelope<ReplyOf<P>> | undefined;
  if (reply?.code === ApiCode.Success) return reply.data ?? undefined;
  throw failure(reply, path);
}

/** Like `ask`, for a read that several may want at once: a twin, whatever its stamp, gets the first one's answer. */
export function askShared<P extends ApiPath>(
  path: P,
  body: RequestOf<P>,
  failure = withMessage,
): Promise<ReplyOf<P> | undefined> {
  const key = path + JSON.stringify({ ...body, time: undefined });
  const { userId } = ModelLocator;
  const { sharedReads } = veltro.http;
  const first = sharedReads.get(key);
  // Another account's answer is not shared, and until it has come the client would drop this request.
  if (first && first.userId !== userId)
    return Promise.allSettled([first.answer]).then(() => askShared(path, body, failure));
  const answer = first?.answer ?? ask(path, body, failure).finally(() => sharedReads.delete(key));
  sharedReads.set(key, { userId, answer });
  return answer as Promise<ReplyOf<P> | undefined>;
}

/** For a request whose callers act on success only. */
export function onSuccessOnly<T>(request: Promise<T>): Promise<T> {
  return new Promise((resolve) => request.then(resolve, () => {}));
}

/** For a request of which only the outcome matters. */
export function succeeds(request: Promise<unknown>): Promise<boolean> {
  return request.then(
    () => true,
    () => false,
  );
}
