import { clock, type TimerId } from '@/engine/clock';
import { guard } from '@/engine/report';
import { Logger } from '@/framework/log/Logger';
import { type ApiEnvelope, type ApiPath, callTo, isApiPath, type ReplyOf, type RequestOf } from '../api/Api';
import { Effect } from '../api/common';
import { transports } from '../transports';
import { type BodyKind, failure, HttpEvent, type HttpReturn, outcomeOf } from './HttpReturn';
import type { HttpMethod, ProgressCallback } from './httpTransport';
import { Questions } from './Questions';
import { getParamString } from './queryText';

/** An API path, or a whole address outside the API. */
type Address = ApiPath | `http${string}`;
type BodyOf<P extends Address> = P extends ApiPath ? ApiEnvelope<ReplyOf<P>> : unknown;

/** The parameters of a path, which may be left out only where it takes none. */
export type ParamsOf<P extends Address> = P extends ApiPath
  ? undefined extends RequestOf<P>
    ? [params?: RequestOf<P>]
    : [params: RequestOf<P>]
  : [params?: object];

export type ApiReturn<P extends Address> = HttpReturn<BodyOf<P>>;

interface Order {
  method: HttpMethod;
  path: string;
  params?: unknown;
  kind: BodyKind;
  timed: boolean;
  onProgress?: ProgressCallback;
}

/** The way to cancel each request in flight, by its address and parameters. Shared by every client. */
const inFlight = new Map<string, () => void>();

const effectOf = (path: string) => (isApiPath(path) ? callTo(path).effect : Effect.Goods);

/**
 * A phone loses one request in a hundred. What only reads or sets is sent again after this pause, and a read also after so long
 * a silence. A silent choice may be on its way yet, and would undo a later one when nobody waits for it any more.
 */
const PAUSE_MS = 500;
const SILENCE_MS = 3000;

const withQuery = (address: string, text: string) => `${address}${address.includes('?') ? '&' : '?'}${text}`;

/**
 * The client of the JSON API, `veltro.http`. Every request that it sends ends in exactly one callback. What only reads
 * or sets is sent twice before it fails, and whichever answer comes first counts.
 * Who repeats the rest: "What a bad line has lost" in ARCHITECTURE.md.
 * A reply is narrowed to the shape of its path before anyone sees it.
 * A request equal to one in flight is not sent and never calls back. `ask` gives such a twin the first one's answer.
 */
export class HttpRequest {
  server = 'http://127.0.0.1/';
  /** Milliseconds; 0 for no limit. */
  timeout = 10_000;
  readonly header = new Map<string, string>();
  /** What `ask` has in flight. */
  readonly asked = new Questions();

  addHeader(name: string, value: string): void {
    this.header.set(name, value);
    // Values stay out of the log: the token and the app key travel here.
    Logger.logNet(name, 'HTTP 添加自定义请求头信息');
  }

  get<P extends Address>(path: P, callback: (result: ApiReturn<P>) => void, ...[params]: ParamsOf<P>): void {
    this.send({ method: 'GET', path, params, kind: 'json', timed: true }, callback);
  }

  post<P extends Address>(path: P, callback: (result: ApiReturn<P>) => void, ...[params]: ParamsOf<P>): void {
    this.send({ method: 'POST', path, params, kind: 'json', timed: true }, callback);
  }

  getAsync<P extends Address>(path: P, ...params: ParamsOf<P>): Promise<ApiReturn<P>> {
    return new Promise((resolve) => this.get(path, resolve, ...params));
  }

  postAsync<P extends Address>(path: P, ...params: ParamsOf<P>): Promise<ApiReturn<P>> {
    return new Promise((resolve) => this.post(path, resolve, ...params));
  }

  getByArraybuffer(path: string, callback: (result: HttpReturn<Uint8Array>) => void, params?: object): void {
    this.send({ method: 'GET', path, params, kind: 'arraybuffer', timed: false }, callback);
  }

  getAsyncByArraybuffer(path: string, params?: object): Promise<HttpReturn<Uint8Array>> {
    return new Promise((resolve) => this.getByArraybuffer(path, resolve, params));
  }

  download<Kind extends BodyKind>(
    path: string,
    kind: Kind,
    callback: (result: HttpReturn<Kind extends 'arraybuffer' ? Uint8Array : unknown>) => void,
    onProgress?: ProgressCallback,
    params?: object,
  ): void {
    this.send({ method: 'GET', path, params, kind, timed: false, onProgress }, callback);
  }

  /** Cancels a request that was sent without parameters. Its callback is never called. */
  abort(path: string): void {
    inFlight.get(this.server + path)?.();
  }

  /** Cancels every request in flight, likewise. */
  abortAll(): void {
    for (const cancel of [...inFlight.values()]) cancel();
  }

  getParamString(params: object): string {
    return getParamString(params);
  }

  private send<Body>(order: Order, callback: (result: HttpReturn<Body>) => void): void {
    const { method, path, params } = order;
    if (!path) {
      console.error('An HTTP request needs a path');
      return;
    }
    const address = path.toLowerCase().startsWith('http') ? path : this.server + path;
    const text = params ? (method === 'POST' ? JSON.stringify(params) : getParamString(params)) : undefined;
    const key = text === undefined ? address : withQuery(address, text);
    if (inFlight.has(key)) {
      console.warn(`${address} is already being requested`);
      return;
    }
    const target = method === 'POST' ? { url: address, body: text } : { url: key };
    this.launch(key, order, target, (result) => callback(result as HttpReturn<Body>));
  }

  private launch(
    key: string,
    { method, path, kind, timed, onProgress }: Order,
    target: { url: string; body?: string },
    callback: (result: HttpReturn<unknown>) => void,
  ): void {
    const aborter = new AbortController();
    const call = { method, ...target, headers: Object.fromEntries(this.header), signal: aborter.signal, onProgress };
    let timer: TimerId | undefined;
    let repeat: TimerId | undefined;
    let repeats = effectOf(path) <= Effect.Choice ? 1 : 0;
    let unanswered = 0;
    const end = () => {
      inFlight.delete(key);
      clock.clear(timer);
      clock.clear(repeat);
      aborter.abort();
    };
    const settle = (result: HttpReturn<unknown>) => {
      if (aborter.signal.aborted) return;
      end();
      guard(() => callback(result));
    };
    inFlight.set(key, end);
    if (timed && this.timeout > 0) timer = clock.setPatience(() => settle(failure(HttpEvent.TIMEOUT)), this.timeout);
    const send = () => {
      unanswered++;
      transports.http(call).then(
        (answer) => settle(outcomeOf(answer, kind, path)),
        () => {
          unanswered--;
          if (repeats > 0) repeatIn(PAUSE_MS);
          else if (unanswered === 0) settle(failure(HttpEvent.NO_NETWORK));
        },
      );
    };
    const repeatIn = (ms: number) => {
      clock.clear(repeat);
      if (aborter.signal.aborted) return;
      repeat = clock.setPatience(() => {
        repeats--;
        send();
      }, ms);
    };
    send();
    if (effectOf(path) === Effect.None) repeatIn(SILENCE_MS);
  }
}

declare module '@/framework/veltro' {
  interface Services {
    http: HttpRequest;
  }
}
