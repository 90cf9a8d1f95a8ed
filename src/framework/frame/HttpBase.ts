/*
 * Sends HTTP requests through `fetch` with a time limit and turns each way of failing into an
 * `HttpFailure`. `request` builds the address and body with `withParams`, hands them to `send` and
 * parses the reply; `fetchJson` skips the base address and the parameters and answers null where
 * `request` would reject. Timers and durations use the engine's `clock`, so tests can drive them.
 * `init` is needed only for a base address or another default limit.
 */
import { clock } from '@/engine';
import { asLogText, LevelLogger } from '../log/LevelLogger';

export enum HttpMethod {
  GET = 'GET',
  POST = 'POST',
  DELETE = 'DELETE',
}

export type HttpParams = string | FormData | Record<string, unknown> | null;

interface Outgoing {
  url: string;
  method: HttpMethod;
  headers: Record<string, string>;
  /** Milliseconds; 0 is no limit. */
  timeout: number;
  body?: string | FormData;
}

const DEFAULT_TIMEOUT_MS = 6000;
const NOT_MODIFIED = 304;
const TIMED_OUT = 408;
const JSON_TYPE = 'application/json';

/** What a failed request rejects with. */
export class HttpFailure extends Error {
  constructor(
    readonly status: number,
    message: string,
  ) {
    super(message);
  }

  override toString(): string {
    return JSON.stringify({ status: this.status, message: this.message });
  }
}

function queryString(params: object): string {
  return Object.entries(params)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => [name, typeof value === 'string' ? value : JSON.stringify(value)])
    .map((pair) => pair.map(encodeURIComponent).join('='))
    .join('&');
}

function withParams(request: Outgoing, params?: HttpParams): Outgoing {
  if (!params) return request;
  // GET and DELETE carry their parameters in the address, and only a POST gets a body.
  if (request.method !== HttpMethod.POST) {
    const query = typeof params === 'string' ? params : queryString(params);
    return { ...request, url: `${request.url}${request.url.includes('?') ? '&' : '?'}${query}` };
  }
  if (typeof params === 'string' || params instanceof FormData) return { ...request, body: params };
  // A prefix test, so a type with a charset behind it still counts as JSON. The header must be
  // spelled exactly `Content-Type`.
  const asJson = request.headers['Content-Type']?.startsWith(JSON_TYPE);
  return { ...request, body: asJson ? JSON.stringify(params) : queryString(params) };
}

async function send({ url, method, headers, timeout, body }: Outgoing): Promise<string> {
  const failure = (status: number, what: string) => new HttpFailure(status, `${what}. Method: ${method}, URL: ${url}`);
  const limit = new AbortController();
  const timer = timeout > 0 ? clock.setTimeout(() => limit.abort(), timeout) : undefined;
  try {
    const reply = await fetch(url, { method, headers, body, signal: limit.signal });
    // `fetch` resolves for error statuses too, so they are turned into failures here. 304 is let
    // through although `ok` is false for it.
    if (!reply.ok && reply.status !== NOT_MODIFIED) throw failure(reply.status, 'request failed');
    // The `await` keeps the reading of the body inside the `try`: without it the timer would be
    // cleared as soon as the headers arrived, and a broken body would miss the `catch`.
    return await reply.text();
  } catch (error) {
    // The failure thrown above for a bad status lands here as well and must keep its own status.
    if (error instanceof HttpFailure) throw error;
    // Asked before the error's name, because an abort by the timer would otherwise be reported
    // with status 0 as the user's.
    if (limit.signal.aborted) throw failure(TIMED_OUT, 'request timeout');
    const aborted = error instanceof Error && error.name === 'AbortError';
    throw failure(0, aborted ? 'request was aborted by user' : 'request onerror');
  } finally {
    clock.clear(timer);
  }
}

export const millisecondsSince = (uptime: number) => (clock.uptime() - uptime).toFixed(2);

/** The transport of the Frame layer's HTTP client. The game's API has its own client, `veltro.http`. */
export class HttpBase {
  protected readonly headers: Record<string, string> = {};
  protected defaultTimeout = DEFAULT_TIMEOUT_MS;
  private baseUrl = '';

  init(url: string, timeout?: number): void {
    this.baseUrl = url;
    // 0 falls back to 6000 as well, so a request without a limit needs a `timeout` of 0 in its own
    // call.
    this.defaultTimeout = timeout || DEFAULT_TIMEOUT_MS;
  }

  addHeader(name: string, value: string): void {
    this.setHeader(name, value);
  }

  setHeader(name: string, value: string): void {
    this.headers[name] = value;
  }

  /** Resolves with the reply's JSON value, or its text when it is none. Rejects with an `HttpFailure`. */
  async request(
    method: HttpMethod,
    path: string,
    params?: HttpParams,
    headers: Record<string, string> = {},
    timeout = this.defaultTimeout,
  ): Promise<unknown> {
    // The caller's headers come last, so they can replace the form type, which in turn decides how
    // `withParams` encodes a POST.
    const allHeaders = { 'Content-Type': 'application/x-www-form-urlencoded', ...headers };
    const request = withParams({ url: `${this.baseUrl}/${path}`, method, headers: allHeaders, timeout }, params);
    const began = clock.uptime();
    LevelLogger.info(`<<--------  request start. ${method} ${request.url} -------->>`);
    LevelLogger.info(`请求参数: ${request.body ? JSON.stringify(request.body) : '无参数'}`);
    // Kept apart from the parsing below, so that a failed request rejects while a reply that is
    // not JSON still resolves as text.
    const text = await send(request).catch((failure) => {
      LevelLogger.error(`request error. Error Message: ${failure}`);
      throw failure;
    });
    try {
      return JSON.parse(text);
    } catch (error) {
      LevelLogger.error(`request Method: ${method}, URL: ${request.url}. JSON parse error: ${error}`);
      return text;
    } finally {
      LevelLogger.info(`<<--------  request end. cost ${millisecondsSince(began)}ms  -------->>`);
    }
  }

  /** The JSON value at a full address, or null. Never rejects. */
  async fetchJson(url: string, timeout = this.defaultTimeout): Promise<unknown> {
    const headers = { Accept: JSON_TYPE, 'Content-Type': JSON_TYPE };
    try {
      const text = await send({ url, method: HttpMethod.GET, headers, timeout });
      // An empty reply, such as one with status 204, gives null without being logged as a parse
      // error.
      return text ? JSON.parse(text) : null;
    } catch (error) {
      // `send` rejects with an `HttpFailure`, so any other error came from `JSON.parse`.
      const what = error instanceof HttpFailure ? '请求失败' : 'JSON解析失败';
      LevelLogger.error(`[HttpBase:fetchJson] ${what}: ${asLogText(error)}`);
      return null;
    }
  }
}
