/*
 * Tests the HTTP client against a scripted server and a clock moved by hand: the single callback,
 * repeats, the time limit, aborting, query texts and logging. A test scripts a reply, sends, lets
 * promises run with `settle`, and advances the clock to fire timers. Server and client are new for
 * each test, but the requests in flight are shared by all clients, so one left open could block an
 * equal one in a later test. The last test uses a real local server and the fetch transport.
 */
import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { settle, testClock } from '@/engine/testing/stage';
import { ScriptedHttp } from '../testing/ScriptedHttp';
import { hearConsole } from '../testing/spies';
import { transports } from '../transports';
import { HttpRequest } from './HttpRequest';
import { HttpEvent } from './HttpReturn';
import { fetchTransport } from './httpTransport';

/**
 * Only reads, so the client sends it again after a refusal or a long silence.
 */
const PATH = '/user/backpack/userEquip';
/**
 * Makes a change that must not happen twice, so it is sent once.
 */
const CHANGE = '/friend/addFriend';
const FRIEND = { userId: 1 };
/**
 * Fails without any answer, unlike a reply with an error status.
 */
const refuse = () => Promise.reject(new Error('Connection refused'));
let server: ScriptedHttp;
let http: HttpRequest;

beforeEach(() => {
  server = new ScriptedHttp();
  transports.http = server.transport;
  http = Object.assign(new HttpRequest(), { server: 'http://api.test' });
});

// A JSON object with status 200 is a success even with code 7, and fields of the wrong shape are
// dropped, here `diceEquip` and `message`. A body that cannot be read counts as no network, a 500
// hands on the server's message, and the 404 does not.
test.each([
  [200, '{"code":7}', { isSucc: true, res: { code: 7 } }],
  [
    200,
    '{"code":200,"message":{},"data":{"diceEquip":[],"chessEquip":5}}',
    { isSucc: true, res: { code: 200, data: { chessEquip: 5 } } },
  ],
  [200, '{"code":200,"data":[]}', { isSucc: true, res: { code: 200 } }],
  [200, 'null', { isSucc: false, err: HttpEvent.NO_NETWORK }],
  [200, '<html>', { isSucc: false, err: HttpEvent.NO_NETWORK }],
  [500, '{"code":500,"message":"M"}', { isSucc: false, err: 'M' }],
  [500, '{"code":500}', { isSucc: false }],
  [500, '', { isSucc: false, err: HttpEvent.NO_NETWORK }],
  [404, '{"message":"M"}', { isSucc: false, err: HttpEvent.UNKNOWN_ERROR }],
])('status %i with %j ends in one callback', async (status, body, outcome) => {
  server.respond(PATH, () => ({ status, body }));
  const callback = vi.fn();
  http.post(PATH, callback);
  await settle();
  // Goes up to the time limit, where a timer left running would add a second callback.
  testClock.advance(http.timeout);
  expect(callback.mock.calls).toEqual([[outcome]]);
});

test('a lost connection and the time limit are told apart, and a late reply is ignored', async () => {
  server.respond(CHANGE, refuse);
  expect((await http.postAsync(CHANGE, FRIEND)).err).toBe(HttpEvent.NO_NETWORK);

  const held = server.hold(CHANGE);
  const callback = vi.fn();
  http.post(CHANGE, callback, FRIEND);
  // The client's default limit. The reply released next comes too late and must not call back
  // again.
  testClock.advance(10_000);
  held[0]?.();
  await settle();
  expect(callback.mock.calls).toEqual([[{ isSucc: false, err: HttpEvent.TIMEOUT }]]);
});

/** Lets the time pass, and gives how often each has been sent by then. */
async function sentAfter(ms: number): Promise<number[]> {
  // The first settling lets a refusal arrive and set the timer of its repeat before the clock
  // moves; the second lets the repeat be answered.
  await settle();
  testClock.advance(ms);
  await settle();
  return [server.sentTo(PATH).length, server.sentTo(CHANGE).length];
}

// The last column is the wait before the repeat: 500 ms after a refusal, 3000 ms of silence.
test.each([
  ['refuses', refuse, 500],
  ['swallows', () => new Promise<never>(() => {}), 3000],
])('what the line %s is sent again if it only reads', async (_, lose, patience) => {
  for (const path of [PATH, CHANGE]) server.respond(path, lose);
  const callback = vi.fn();
  http.post(PATH, callback);
  http.post(CHANGE, () => {}, FRIEND);
  // One millisecond early, nothing has been repeated yet.
  expect(await sentAfter(patience - 1)).toEqual([1, 1]);
  server.reply(PATH, {});
  expect(await sentAfter(1)).toEqual([2, 1]);
  expect(callback.mock.calls).toEqual([[{ isSucc: true, res: { code: 200, data: {} } }]]);
  // The whole time limit passes without a third sending, and whatever is still unanswered ends.
  expect(await sentAfter(http.timeout)).toEqual([2, 1]);
});

test('of a read that was sent twice the first answer counts, and both must be lost before it fails', async () => {
  const callback = vi.fn();
  const held = server.hold(PATH);
  http.post(PATH, callback);
  await sentAfter(3000);
  // After 3000 ms two sendings are held. The first released answers with 5, and the 6 comes too
  // late.
  for (const [index, chessEquip] of [5, 6].entries()) held[index]?.({ chessEquip });
  await settle();
  server.respond(PATH, refuse);
  http.post(PATH, callback);
  // The first sending is refused at once and its repeat 500 ms later; only then does the read
  // fail.
  await sentAfter(500);
  expect(callback.mock.calls.map(([{ res, err }]) => res?.data.chessEquip ?? err)).toEqual([5, HttpEvent.NO_NETWORK]);
});

test('the twin of a request in flight is refused, but may be sent from its callback', async () => {
  server.reply(PATH, {});
  const [twin, again] = [vi.fn(), vi.fn()];
  // The address is freed before the callback runs, so the same request can go out again from
  // inside it. The twin below is posted while the first is in flight and is dropped, which leaves
  // two requests in all.
  http.post(PATH, () => http.post(PATH, again));
  http.post(PATH, twin);
  await settle();
  expect([twin.mock.calls.length, again.mock.calls.length, server.requests.length]).toEqual([0, 1, 2]);
});

test('an aborted request never calls back, nor is sent again; one with parameters cannot be aborted', async () => {
  const [aborted, kept] = [vi.fn(), vi.fn()];
  http.post(PATH, aborted);
  http.post(CHANGE, kept, FRIEND);
  http.abort(PATH);
  // Finds nothing, because the entry's key also holds the parameters and `abort` looks up the bare
  // address.
  http.abort(CHANGE);
  await settle();
  testClock.advance(http.timeout);
  expect([aborted.mock.calls.length, kept.mock.calls.length, server.requests.length]).toEqual([0, 1, 2]);
});

// An undefined value is left out, a nested object is flattened to its own fields, a list uses its
// indexes as names, and an empty object still adds the question mark. A whole address is
// recognised in capitals too.
test.each([
  ['/a', { roomId: 'a&b', time: 5, gone: undefined }, 'http://api.test/a?roomId=a%26b&time=5'],
  ['/a?v=1', { at: { x: 1, y: true }, list: ['p'] }, 'http://api.test/a?v=1&x=1&y=true&0=p'],
  ['/a', {}, 'http://api.test/a?'],
  ['HTTP://other.test/b', undefined, 'HTTP://other.test/b'],
])('GET %s with %j', async (path, params, url) => {
  await http.getAsyncByArraybuffer(path, params);
  expect(server.requests[0]?.url).toBe(url);
});

test('headers and parameters reach the server, never the console', async () => {
  const logged = hearConsole();
  http.addHeader('X-Token', 'secret-token');
  http.addHeader('X-APP-KEY', 'secret-key');
  // The second equals the first, so the warning about a twin is logged and checked as well.
  for (const _ of ['first', 'twin']) http.post('/user/profile/fcmTokenReport', () => {}, { fcmToken: 'secret-push' });
  await settle();
  expect(server.requests[0]?.headers).toEqual({ 'X-Token': 'secret-token', 'X-APP-KEY': 'secret-key' });
  // Shows that the console was really heard; otherwise the next check would pass on an empty log.
  expect(logged()).toContain('X-Token');
  expect(logged()).not.toContain('secret');
});

test('a download over real HTTP reports its progress and has no time limit', async () => {
  // Port 0 lets the system choose a free one, which is read back below.
  const real = createServer((_, response) => response.end(Buffer.alloc(200_000, 7))).listen(0, '127.0.0.1');
  onTestFinished(() => void real.close());
  await once(real, 'listening');
  transports.http = fetchTransport;
  http.server = `http://127.0.0.1:${(real.address() as AddressInfo).port}`;
  const progress = vi.fn();
  const size = new Promise((resolve) =>
    http.download('/pack', 'arraybuffer', ({ res }) => resolve(res?.length), progress),
  );
  // Six times the default limit, which would end a timed request before its data came.
  testClock.advance(60_000);
  expect(await size).toBe(200_000);
  expect(progress).toHaveBeenLastCalledWith(200_000, 200_000);
});
