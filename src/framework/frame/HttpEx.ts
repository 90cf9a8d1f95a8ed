/*
 * Sends requests through the inherited `request` and passes on the reply's data only when its code
 * is 0. Any other code becomes a `Refusal`, so callers can tell it from a request that failed on
 * the way. The callback methods and the promise methods share that step and differ in how they
 * report the outcome, while `loadJson` takes its value as it comes. The class is bound to its
 * token as the module loads.
 */
import { clock } from '@/engine';
import { LevelLogger } from '../log/LevelLogger';
import { HttpBase, HttpMethod, type HttpParams, millisecondsSince } from './HttpBase';
import { Injectable, token } from './IOCContainer';

type Callback = (error: Error | null, data: unknown) => void;

const SUCCESS = 0;

/** A reply that arrived and said no. */
class Refusal extends Error {}

/** `Frame.http`: calls that unwrap a {code, message, data} reply, and `loadJson`. */
export class HttpEx extends HttpBase {
  get(path: string, params?: HttpParams, callback?: Callback, timeout?: number): void {
    tell(callback, this.unwrap(HttpMethod.GET, path, params, timeout));
  }

  post(path: string, params?: HttpParams, callback?: Callback, timeout?: number): void {
    tell(callback, this.unwrap(HttpMethod.POST, path, params, timeout));
  }

  /** The reply's data, or null. */
  getAsync(path: string, params?: HttpParams, timeout?: number): Promise<unknown> {
    return this.unwrap(HttpMethod.GET, path, params, timeout).catch((error) => {
      // A refusal gives null without a log line here, whereas `postAsync` logs both kinds of
      // failure.
      if (!(error instanceof Refusal)) LevelLogger.error(`HttpEx getAsync request failed: ${error}`);
      return null;
    });
  }

  /** The reply's data, or null. */
  postAsync(path: string, params?: HttpParams, timeout?: number): Promise<unknown> {
    return this.unwrap(HttpMethod.POST, path, params, timeout).catch((error) => {
      const why = error instanceof Refusal ? `error. ${error.message}` : `request failed: ${error}`;
      LevelLogger.error(`HttpEx postAsync ${why}`);
      return null;
    });
  }

  /** The JSON value at a full address, or null. Never rejects. */
  async loadJson(url: string, timeout?: number): Promise<unknown> {
    if (!url) {
      LevelLogger.error('[HttpBase:loadJson] 资源URL不能为空');
      return null;
    }
    const began = clock.uptime();
    LevelLogger.info(`[HttpBase:loadJson] 开始加载远程JSON: ${url}`);
    const json = await this.fetchJson(url, timeout);
    if (json !== null) LevelLogger.info(`[HttpBase:loadJson] 加载成功，耗时: ${millisecondsSince(began)}ms`);
    return json;
  }

  private async unwrap(method: HttpMethod, path: string, params?: HttpParams, timeout?: number): Promise<unknown> {
    // `Object()` turns a null reply into an empty object, which then ends as a refusal with code
    // undefined and not as a TypeError from the destructuring.
    const { code, message, data } = Object(await this.request(method, path, params, this.headers, timeout));
    if (code !== SUCCESS) throw new Refusal(`code: ${code} message: ${message}`);
    return data;
  }
}

function tell(callback: Callback | undefined, outcome: Promise<unknown>): void {
  // Both handlers go into one `then`, so an error thrown by the callback on success does not call
  // it a second time with that error.
  outcome.then(
    (data) => callback?.(null, data),
    (error) => callback?.(error, null),
  );
}

export const IHttp = token<HttpEx>('IHttp');
Injectable(IHttp)(HttpEx);
