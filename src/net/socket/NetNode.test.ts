/*
 * Checks the game channel's node over a scripted socket and a test clock: heartbeats, warnings of
 * silence, waiting requests, listeners, faulty frames and reconnecting. A test opens the
 * connection, pushes frames or drops the socket, moves the clock and then compares events, frames
 * and attempts. Timers of one test could still fire in the next, so beforeEach lets them run out
 * first.
 */
import fc from 'fast-check';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { GameEvent } from '@/model/GameEvent';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { CatchUp } from '@/startup/account/catchUp';
import { settle, startUi, takeFaults, testClock } from '@/ui/testing/startUi';
import { netChannel } from '../netChannel';
import { netPorts } from '../netPorts';
import { ProtoUtil } from '../ProtoUtil';
import { writeFrame } from '../proto/frame';
import type { ScriptedSocket } from '../testing/ScriptedSocket';
import { scriptedNet } from '../testing/scriptedNet';
import { hearEvents, pretendScreens } from '../testing/spies';
import { transports } from '../transports';
import type { NetNodeGame } from './NetNodeGame';
import { NetNodeState } from './netTypes';

let socket: ScriptedSocket;
let node: NetNodeGame;

/**
 * Moves the clock in half-second steps and settles after each, so that a timer started by a
 * promise or by another timer begins at the right moment. Give it multiples of 0.5.
 */
async function pass(seconds: number): Promise<void> {
  for (let left = seconds; left > 0; left -= 0.5) {
    testClock.advance(500);
    await settle();
  }
}

function connect(): void {
  netChannel.gameConnect();
  socket.accept();
}

beforeEach(async () => {
  // Without an account a close starts no new login attempt. Once the node's own retries are off
  // too, ten seconds are enough for the remaining silence timers, the longest being 10 s, to fire
  // before the new test listens.
  netPorts.account = undefined;
  netChannel.game?.rejectReconnect();
  await pass(10);
  await startUi();
  ({ socket, node } = scriptedNet({ connected: false }));
});

test('a healthy connection beats every 3 s and raises no warning; only the hall hears no all-clear', async () => {
  const heard = hearEvents(GameEvent.GameServerConnected, GameEvent.NetOff, GameEvent.NetOpen, GameEvent.NetOpenPopUp);
  connect();
  await pass(3);
  // The first beat at 3 s has already given the all-clear. From here the hall is open, so the four
  // later beats add no event.
  pretendScreens().shown.add(UIID.Hall);
  await pass(12);
  expect(socket.frames.map(({ cmd, id }) => [cmd, id])).toEqual([1, 2, 3, 4, 5].map((id) => [MsgId.HeartBeat, id]));
  expect(heard).toEqual(['GameServerConnected', 'NetOpen', 'NetOpenPopUp']);
});

test('silence warns at 4 s and 10 s, closes at 60 s, and reconnects 1.5 s later', async () => {
  const heard = hearEvents(GameEvent.NetOff, GameEvent.NetOffPopUp, GameEvent.GameServerDisconnected);
  netPorts.account = { reconnect: () => netChannel.gameConnect(), refused() {}, catchUp: new CatchUp() };
  socket.answersHeartbeats = false;
  connect();
  // The silence timers start with a received message, not with the connection, so one has to
  // arrive first.
  socket.push(MsgId.Login, {});
  const counts = [];
  // The steps stop just before and at each limit: 3.5 and 4 s, 9.5 and 10 s, 59.5 and 60 s.
  for (const seconds of [3.5, 0.5, 5.5, 0.5, 49.5, 0.5]) {
    await pass(seconds);
    counts.push(heard.length);
  }
  expect(counts).toEqual([0, 1, 1, 2, 2, 3]);
  // One second after the close the 1.5 s delay is still running.
  await pass(1);
  expect(socket.attempts).toHaveLength(1);
  await pass(0.5);
  expect(socket.attempts).toHaveLength(2);
});

test('the silence warnings outlive a close', async () => {
  const heard = hearEvents(GameEvent.NetOff, GameEvent.NetOffPopUp);
  connect();
  socket.push(MsgId.Login, {});
  socket.drop();
  await pass(10);
  expect(heard).toEqual(['NetOff', 'NetOffPopUp']);
});

test('only requests that await a reply wait for the connection, the newest 51 of them', () => {
  netChannel.gameConnect();
  ProtoUtil.send(MsgId.ThrowDice, { battleId: '1' });
  // Ids 1 to 53 are waiting, of which the oldest two fall out, so the first frame sent on opening
  // has id 3.
  for (let count = 0; count < 53; count++) ProtoUtil.send(MsgId.HeartBeat, {}, true);
  socket.answersHeartbeats = false;
  socket.accept();
  expect(socket.sent(MsgId.ThrowDice)).toEqual([]);
  expect([socket.frames.length, socket.frames[0]?.id]).toEqual([51, 3]);

  // Answers request 3. The other 50 have no reply yet and are sent again on the next connection,
  // starting with 4.
  socket.push(MsgId.HeartBeat, {}, 3);
  socket.drop();
  socket.frames.length = 0;
  connect();
  expect([socket.frames.length, socket.frames[0]?.id]).toEqual([50, 4]);
});

test('each listener gets its own record, once, until it is removed, even if another throws', () => {
  const records: object[] = [];
  const listener = ({ resp }: { resp: object }) => records.push(resp);
  const [first, second] = [{}, {}];
  node.on(MsgId.PropChangeNotify, 'PropChangeNotifyResp', () => {
    throw new Error('faulty');
  });
  // The repeated target is ignored, since callback and target together identify a listener. The
  // first push therefore makes two records, and the second, after one removal, makes one.
  for (const target of [first, first, second])
    node.on(MsgId.PropChangeNotify, 'PropChangeNotifyResp', listener, target);
  connect();
  socket.push(MsgId.PropChangeNotify, { propNum: 1 });
  node.off(MsgId.PropChangeNotify, listener, first);
  socket.push(MsgId.PropChangeNotify, { propNum: 2 });
  expect(records).toEqual([{ propNum: 1 }, { propNum: 1 }, { propNum: 2 }]);
  expect(records[0]).not.toBe(records[1]);
  // The throwing listener comes first and fails at both pushes, yet the others are still called.
  expect(takeFaults()).toHaveLength(2);
});

test('random, truncated, oversized, text and unknown frames cost only themselves', async () => {
  connect();
  const cmd = fc.oneof(fc.constantFrom(...Object.values(MsgId)), fc.integer({ min: -32768, max: 32767 }));
  const framed = fc.record({ cmd, id: fc.integer({ min: -3, max: 3 }), data: fc.uint8Array() }).map(writeFrame);
  // The fixed seed gives the same 1500 frames on every run, so a failure can be repeated.
  for (const frame of fc.sample(fc.oneof(fc.uint8Array(), fc.string(), framed), { numRuns: 1500, seed: 4 })) {
    socket.pushRaw(frame);
  }
  socket.pushRaw(writeFrame({ cmd: MsgId.ChatNotify, id: 0, data: new Uint8Array(200_000).fill(255) }));
  const listener = vi.fn();
  node.on(MsgId.PropChangeNotify, 'PropChangeNotifyResp', listener);
  socket.push(MsgId.PropChangeNotify, { propNum: 5 });
  await pass(3);
  expect(listener.mock.calls).toMatchObject([[{ resp: { propNum: 5 } }]]);
  // One beat after 3 s shows that the heartbeat timer has survived the bad frames too.
  expect([node.state, socket.sent(MsgId.HeartBeat).length]).toEqual([NetNodeState.Working, 1]);
});

test('an address that is refused on the spot ends in a close like any other', async () => {
  transports.socket = () => {
    throw new SyntaxError('Not a socket address');
  };
  netChannel.gameConnect();
  await settle();
  // Only a closed node can connect, so staying in the connecting state would block every later
  // attempt.
  expect(node.state).toBe(NetNodeState.Closed);
});

test('a hook can hold a new connection back, and a unique request is refused while its twin waits', () => {
  // Hides the clock helper of the same name within this test.
  let pass = () => {};
  node.checkHook = (open) => {
    pass = open;
  };
  const ask = () =>
    node.requestUnique(node.makeRequest(() => {}, MsgId.GameConf, 'GameConfReq', 'GameConfResp', {}, true));
  connect();
  // While the hook holds the connection, the first request waits unsent and blocks its twin.
  // Opening sends it once, and its reply makes room for another.
  expect([ask(), ask(), node.state, socket.frames.length]).toEqual([true, false, NetNodeState.Checking, 0]);
  pass();
  expect([node.state, socket.frames.length]).toEqual([NetNodeState.Working, 1]);
  socket.push(MsgId.GameConf, {}, 1);
  expect(ask()).toBe(true);
});

describe("the node's own reconnecting", () => {
  test('automatic attempts are counted down', async () => {
    node.connect({ url: 'ws://a', autoReconnect: 2 });
    for (let round = 0; round < 4; round++) {
      socket.drop();
      await pass(3);
    }
    // The first connection and two automatic ones make 3; the count is then 0 and the last drops
    // start nothing.
    expect([socket.attempts.length, node.isAutoReconnect()]).toEqual([3, false]);
  });

  test.each([true, false])('a manual run tells that it ended with %s', async (succeeds) => {
    const done = vi.fn();
    connect();
    socket.drop();
    // The first of the two tries starts at once and is dropped; the second follows after the
    // reconnect interval. If that drops as well, the run ends with false and opens no further
    // socket.
    node.reconnect(2, done);
    socket.drop();
    await pass(3);
    if (succeeds) socket.accept();
    else socket.drop();
    await pass(6);
    expect([done.mock.calls, socket.attempts.length]).toEqual([[[succeeds]], 3]);
  });

  test('a manual run first ends an attempt that is still under way', async () => {
    const done = vi.fn();
    netChannel.gameConnect();
    // The hanging attempt costs one of the two tries, because the node refuses to connect until it
    // is closed. The other try opens the second socket.
    node.reconnect(2, done);
    await pass(4);
    socket.accept();
    expect([done.mock.calls, socket.attempts.length]).toEqual([[[true]], 2]);
  });
});
