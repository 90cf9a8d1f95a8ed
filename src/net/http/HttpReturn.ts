import { parseJson, parseRecord } from '@/model/wire/json';
import { isApiPath, readEnvelope } from '../api/Api';
import type { HttpAnswer } from './httpTransport';

/** The failure texts. Some screens toast them as they are. */
export enum HttpEvent {
  NO_NETWORK = 'The network is unstable, please try again later.',
  UNKNOWN_ERROR = 'http_request_unknown_error',
  TIMEOUT = 'http_request_timout',
}

/** How a request ended. `isSucc` tells only that a body arrived; the envelope's `code` tells the rest. */
export type HttpReturn<Body> =
  { isSucc: true; res: Body; err?: undefined } | { isSucc: false; res?: undefined; err?: string };

export type BodyKind = 'json' | 'arraybuffer';

const STATUS_OK = 200;
const STATUS_SERVER_ERROR = 500;

export const failure = (err: string | undefined): HttpReturn<never> => ({ isSucc: false, err });

const textOf = (body: HttpAnswer['body']) => (typeof body === 'string' ? body : new TextDecoder().decode(body));
export const bytesOf = (body: HttpAnswer['body']) => (typeof body === 'string' ? new TextEncoder().encode(body) : body);

export function outcomeOf({ status, body }: HttpAnswer, kind: BodyKind, path: string): HttpReturn<unknown> {
  if (status === STATUS_SERVER_ERROR) return serverError(textOf(body));
  if (status !== STATUS_OK) return failure(HttpEvent.UNKNOWN_ERROR);
  if (kind === 'arraybuffer') return { isSucc: true, res: bytesOf(body) };
  const json = parseJson(textOf(body));
  const res = isApiPath(path) ? readEnvelope(path, json) : json;
  // What is no reply at all is most often the sign-in page of a public network.
  return res === undefined ? failure(HttpEvent.NO_NETWORK) : { isSucc: true, res };
}

function serverError(text: string): HttpReturn<never> {
  const record = parseRecord(text);
  if (!record) return failure(HttpEvent.NO_NETWORK);
  return failure(typeof record.message === 'string' ? record.message : undefined);
}
