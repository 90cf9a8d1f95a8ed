import { ApiCode, type ApiPath, type ReplyOf, type RequestOf } from '../api/Api';
import type { HttpAnswer, HttpCall, HttpTransport } from '../http/httpTransport';

type Responder = (body: unknown) => HttpAnswer | Promise<HttpAnswer>;
type Data<P extends ApiPath> =
  unknown extends ReplyOf<P> ? object | string | number | boolean | undefined : ReplyOf<P> | undefined;

export interface SeenRequest extends HttpCall {
  path: string;
  /** A POST's parsed body, or a GET's query. */
  params: unknown;
}

const envelope = (fields: object): HttpAnswer => ({ status: 200, body: JSON.stringify(fields) });

/** An API that says what it is told to. A path with no script answers 404. */
export class ScriptedHttp {
  readonly requests: SeenRequest[] = [];
  private readonly responders = new Map<string, Responder>();

  readonly transport: HttpTransport = async (call) => {
    const url = new URL(call.url);
    const path = url.pathname.replace(/^.*\/\//, '/');
    const query = url.search ? Object.fromEntries(url.searchParams) : undefined;
    const params: unknown = call.body ? JSON.parse(call.body) : query;
    this.requests.push({ ...call, path, params });
    return this.responders.get(path)?.(params) ?? { status: 404, body: '' };
  };

  /** Answers with success and this data, or with what the function makes of the request. */
  reply<P extends ApiPath>(path: P, data?: Data<P> | ((request: RequestOf<P>) => Data<P>)): this {
    const dataFor = (typeof data === 'function' ? data : () => data) as (request: unknown) => unknown;
    return this.respond(path, (body) => envelope({ code: ApiCode.Success, data: dataFor(body) }));
  }

  refuse(path: ApiPath, code: number, message?: string): this {
    return this.respond(path, () => envelope({ code, message }));
  }

  /** Nobody answers, as a gateway tells at once: a read that the line itself has lost would be sent again. */
  drop(path: ApiPath): this {
    return this.respond(path, () => ({ status: 502, body: '' }));
  }

  /** Keeps each request waiting. The list gains, for each, the function that answers it with success. */
  hold<P extends ApiPath>(path: P): ((data?: Data<P>) => void)[] {
    const held: ((data?: Data<P>) => void)[] = [];
    this.respond(
      path,
      () => new Promise((resolve) => held.push((data) => resolve(envelope({ code: ApiCode.Success, data })))),
    );
    return held;
  }

  respond(path: string, responder: Responder): this {
    this.responders.set(path, responder);
    return this;
  }

  /** The parameters of every request to a path, oldest first. */
  sentTo(path: ApiPath): unknown[] {
    return this.requests.filter((request) => request.path === path).map(({ params }) => params);
  }
}
