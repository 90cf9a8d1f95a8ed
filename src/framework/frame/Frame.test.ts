/*
 * Exercises the Frame layer from its container and command hub to events, sockets, HTTP and random
 * numbers. Most tests build their own objects, while those that go through `Frame` share its
 * static container and facade. Network globals are replaced by stubs, and time moves only through
 * `testClock`, so the timeout test needs no real waiting.
 */
import { afterEach, describe, expect, test, vi } from 'vitest';
import { testClock } from '@/engine/testing/stage';
import { BaseProxy } from '../mvc/BaseProxy';
import { Command } from '../mvc/Command';
import { RandomManager } from '../random/RandomManager';
import { IRandomMgr } from '../random/RandomMgr';
import { EventMgr } from './EventMgr';
import { Frame } from './Frame';
import { HttpMethod } from './HttpBase';
import { HttpEx } from './HttpEx';
import { IOCContainer, token } from './IOCContainer';
import { InitAllCommands, InitAllProxies, RegisterCommand, RegisterProxy } from './registries';
import { WSBase } from './WSBase';

// Puts the real `WebSocket` and `fetch` back, so that a stub does not reach the next test.
afterEach(() => vi.unstubAllGlobals());

test('a token keeps its first binding and its one instance', () => {
  const container = new IOCContainer();
  const key = token<object>('IStore');
  container.bind(key, Map);
  container.bind(key, Set);
  const first = container.resolve(key);
  // Unlike the second `bind`, this one with false replaces the binding. The instance already made
  // is still handed out until `removeInstance`, and only then does `Set` show.
  container.bind(key, Set, false);
  expect(first).toBeInstanceOf(Map);
  expect(container.resolve(key)).toBe(first);
  container.removeInstance(key);
  expect(container.resolve(key)).toBeInstanceOf(Set);
});

test('registered commands and proxies reach the second hub when it is filled, not before', () => {
  const execute = vi.fn();
  RegisterCommand('APP_MAIN_INIT')(
    class extends Command<'APP_MAIN_INIT'> {
      execute = execute;
    },
  );
  RegisterProxy('Bank')(BaseProxy);
  const reached = () => {
    Frame.facade.sendNotification('APP_MAIN_INIT');
    return [execute.mock.calls.length, Frame.facade.retrieveProxy('Bank') !== null];
  };
  // Registering alone changes nothing: the command has not run and the proxy is not found until
  // the two `InitAll` calls.
  expect(reached()).toEqual([0, false]);
  InitAllCommands();
  InitAllProxies();
  expect(reached()).toEqual([1, true]);
});

test('the event manager runs newest first, survives a throw and applies changes after the dispatch', () => {
  const events = new EventMgr();
  const heard: string[] = [];
  const oldest = () => heard.push('oldest');
  const late = () => heard.push('late');
  events.on('roll', oldest);
  events.on('roll', () => heard.push('gone'), { isValid: false });
  events.once('roll', () => {
    events.off('roll', oldest);
    events.on('roll', late);
  });
  events.once('roll', () => {
    heard.push('throws');
    throw new Error('stays registered');
  });
  events.emit('roll');
  events.emit('roll');
  // In the first round 'throws' is newest, the next listener queues its changes, the invalid
  // target is skipped, and 'oldest' still runs although it was just taken off. After that `late`
  // is appended behind the listener that threw, so the second round hears 'late' and then
  // 'throws'.
  expect(heard).toEqual(['throws', 'oldest', 'late', 'throws']);
});

test('a socket that was dropped can be connected again', () => {
  const sockets: Partial<WebSocket>[] = [];
  vi.stubGlobal(
    'WebSocket',
    class {
      constructor() {
        sockets.push(this);
      }
    },
  );
  class Reconnecting extends WSBase {
    onWsConnected() {}
    onWsReceived() {}
    onWsError() {}
    onWsDisconnected() {
      this.connectWS('ws://game');
    }
  }
  const connection = new Reconnecting();
  connection.connectWS('ws://game');
  connection.connectWS('ws://game');
  // The stub has no connection to lose, so the drop is played by calling the handler with the two
  // fields of an abnormal close.
  sockets[0]?.onclose?.call(sockets[0] as WebSocket, { code: 1006, wasClean: false } as CloseEvent);
  // The expected two are the first socket and the one opened from `onWsDisconnected`; the repeated
  // call before the drop should add none.
  expect(sockets).toHaveLength(2);
});

describe('the HTTP client', () => {
  function answer(body: string | null, status = 200) {
    const server = vi.fn(async (_url: string, _init: RequestInit) => new Response(body, { status }));
    vi.stubGlobal('fetch', server);
    return server;
  }

  test('gives up on a silent server after 6 s, though nobody initialized it', async () => {
    let signal: AbortSignal | undefined;
    vi.stubGlobal('fetch', (_: string, init: { signal: AbortSignal }) => {
      signal = init.signal;
      // Settles only through its abort signal, as a server that does not answer would.
      return new Promise((_, reject) => signal?.addEventListener('abort', reject));
    });
    const json = Frame.http.loadJson('https://host/version.json');
    testClock.advance(5999);
    expect(signal?.aborted).toBe(false);
    // Starts at 5999 ms with a limit of 1 ms, so the next step brings both requests to their
    // limits at once. Its timer is already set by then, because `request` runs as far as `fetch`
    // without awaiting anything.
    const request = Frame.http.request(HttpMethod.GET, 'list', null, {}, 1);
    testClock.advance(1);
    await expect(request).rejects.toMatchObject({ status: 408 });
    expect(await json).toBeNull();
  });

  test('puts parameters into the address of a GET and the body of a POST', async () => {
    const server = answer('{"code":0,"data":7}');
    const http = new HttpEx();
    http.init('https://host');
    // The path already has a `?`, so the parameters follow an `&`. The undefined `c` is left out,
    // and the result is the `data` of the reply, not the whole object.
    expect(await http.getAsync('list?k=1', { a: 'x y', b: 2, c: undefined })).toBe(7);
    // Switches the POST body from form encoding to JSON.
    http.setHeader('Content-Type', 'application/json');
    await http.postAsync('save', { a: 1 });
    expect(server.mock.calls.map(([url, { body }]) => [url, body])).toEqual([
      ['https://host/list?k=1&a=x%20y&b=2', undefined],
      ['https://host/save', '{"a":1}'],
    ]);
  });

  // One reply for each way to fail: an empty body, text that is not JSON, and an error status
  // whose body would have been fine. `Response` accepts no body with 204, hence the null.
  test.each([
    [null, 204],
    ['<html>', 200],
    ['{"code":0,"data":7}', 500],
  ])('the reply %s with status %i gives null', async (body, status) => {
    answer(body, status);
    expect([await Frame.http.loadJson('https://host/a.json'), await Frame.http.getAsync('a')]).toEqual([null, null]);
  });
});

test('seeded sequences repeat', () => {
  const short = Frame.ioc.resolve(IRandomMgr);
  short.setSeed('abc');
  // The exact fraction fixes both the generator and the way a text seed becomes its state, so a
  // change to either fails here.
  expect(short.random()).toBe(209_371 / 233_280);

  const random = new RandomManager();
  const [first, second] = [1, 2].map(() => {
    random.setSeed('ludo');
    return random.getRandomBySumList(5, 100);
  });
  expect(first).toEqual(second);
  expect(first?.reduce((sum, part) => sum + part)).toBe(100);
  // Drawing three from three must give each once. The order is left to chance, so the result is
  // sorted before comparing.
  expect(random.getRandomByObjectList([1, 2, 3], 3).sort()).toEqual([1, 2, 3]);
});
