import { report } from '@/engine/report';
import { LANGUAGES } from '@/framework/language/languages';
import {
  ApiCode,
  type ApiEnvelope,
  type ApiPath,
  callTo,
  isApiPath,
  type ReplyOf,
  type RequestOf,
} from '@/net/api/Api';
import type { Account, Accounts } from './Accounts';
import { type Checked, checkBody, type Shape } from './checks';
import { Failure, Refusal, refuse, worded } from './Refusal';
import { Signal } from './Signal';

export interface HttpRequest {
  method: string;
  /** The path and the query. */
  url: string;
  /** Names in lower case. */
  headers: Record<string, string | undefined>;
  body?: string;
}

export interface HttpResponse {
  status: number;
  body: string | Uint8Array;
  /** Left out, a text is JSON. */
  type?: string;
}

export interface Visit<Body> {
  body: Body;
  headers: HttpRequest['headers'];
}

export interface Call<Body> extends Visit<Body> {
  account: Account;
}

/** A shape may name only fields that the path's request has. */
type Within<P extends ApiPath, S> = S &
  (string extends keyof S ? unknown : Record<Exclude<keyof S, keyof RequestOf<P>>, never>);

export const jsonResponse = (envelope: ApiEnvelope, status = 200): HttpResponse => ({
  status,
  body: JSON.stringify(envelope),
});

const envelopeExtras = new WeakMap<object, object>();

/** For the rare reply that has fields beside `code` and `data`. */
export function withEnvelope<Data extends object>(data: Data, extras: object): Data {
  envelopeExtras.set(data, extras);
  return data;
}

export const languageOf = (headers: HttpRequest['headers']) =>
  LANGUAGES.find((code) => code === headers['x-language']) ?? 'en';

export const pathOf = (url: string) => (url.split('?')[0] ?? '').replace(/\/{2,}/g, '/');

function parametersOf({ method, url, body }: HttpRequest): unknown {
  if (method === 'GET') return Object.fromEntries(new URLSearchParams(url.split('?')[1]));
  try {
    return body ? JSON.parse(body) : {};
  } catch {
    return undefined;
  }
}

/** The JSON API, apart from any transport. A handler returns the reply's data, or calls `refuse`. */
export class Router {
  readonly asked = new Signal<[path: string, parameters: unknown, userId: string | undefined]>();
  /** Tells where the API can be reached, such as "http://127.0.0.1:8106", once it listens. */
  readonly located = new Signal<[origin: string]>();
  /** Served as they are to a GET of their path. A function makes its file when it is asked for. */
  readonly files = new Map<string, string | Uint8Array | (() => Uint8Array)>();
  /** Web pages for people, by path: each gives its HTML. */
  readonly pages = new Map<string, (method: string, query: URLSearchParams) => string>();
  private readonly routes = new Map<string, (visit: Visit<unknown>) => unknown>();

  constructor(private readonly accounts: Accounts) {}

  /** A path for signed-in players. */
  route<P extends ApiPath, S extends Shape>(
    path: P,
    shape: Within<P, S>,
    handle: (call: Call<Checked<S>>) => ReplyOf<P>,
  ): void {
    this.add(path, ({ body, headers }) => {
      const account =
        this.callerOf(headers) ?? refuse('Your sign-in has expired. Please sign in again.', ApiCode.InvalidToken);
      account.language = languageOf(headers);
      return handle({ account, headers, body: checkBody<S>(shape, body) });
    });
  }

  /** A path that needs no token. */
  openRoute<P extends ApiPath, S extends Shape>(
    path: P,
    shape: Within<P, S>,
    handle: (visit: Visit<Checked<S>>) => ReplyOf<P>,
  ): void {
    this.add(path, ({ body, headers }) => handle({ headers, body: checkBody<S>(shape, body) }));
  }

  /** Tells listeners of a request, and gives its path. */
  announce(request: HttpRequest): string {
    const path = pathOf(request.url);
    this.asked.emit(path, parametersOf(request), this.callerOf(request.headers)?.userId);
    return path;
  }

  answer(request: HttpRequest): HttpResponse {
    const path = pathOf(request.url);
    const file = request.method === 'GET' ? this.files.get(path) : undefined;
    if (file !== undefined) return { status: 200, body: typeof file === 'function' ? file() : file };
    const page = this.pages.get(path)?.(request.method, new URLSearchParams(request.url.split('?')[1]));
    if (page !== undefined) return { status: 200, body: page, type: 'text/html; charset=utf-8' };
    const isAsked = isApiPath(path) && request.method === callTo(path).method;
    const handle = isAsked ? this.routes.get(path) : undefined;
    if (!handle) return jsonResponse({ code: Failure.NotFound, message: 'There is no such path.' }, 404);
    try {
      const data = handle({ body: parametersOf(request), headers: request.headers });
      return jsonResponse({ code: ApiCode.Success, data, ...envelopeExtras.get(Object(data)) });
    } catch (error) {
      if (error instanceof Refusal)
        return jsonResponse({ code: error.code, message: error.wordedIn(languageOf(request.headers)) });
      report('exception', error);
      const message = worded('Something went wrong on the server.', languageOf(request.headers));
      return jsonResponse({ code: Failure.Fault, message }, 500);
    }
  }

  private add(path: string, handle: (visit: Visit<unknown>) => unknown): void {
    if (this.routes.has(path)) throw new Error(`${path} has two handlers`);
    this.routes.set(path, handle);
  }

  private callerOf(headers: HttpRequest['headers']): Account | undefined {
    return this.accounts.holderOf(headers['x-token'] ?? '');
  }
}
