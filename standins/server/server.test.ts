import { spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { get } from 'node:http';
import { tmpdir } from 'node:os';
import { join as joinPath } from 'node:path';
import fc from 'fast-check';
import { describe, expect, onTestFinished, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { ChatType } from '@/model/records/chatRecords';
import { MsgId } from '@/model/wire/ludo';
import { Routing } from '@/net/api/Routing';
import { writeFrame } from '@/net/proto/frame';
import { controlClient } from './controls/controlClient';
import { experience, gold } from './core/rewards';
import { DAY } from './core/time';
import { startStandIn } from './index';
import { sitDown } from './testing/playing';
import { TestPlayer, testServer } from './testing/TestPlayer';

/**
 * Has to be called while a test runs, because the removal of the folder is registered with that
 * test.
 */
function temporaryFolder(): string {
  const folder = mkdtempSync(joinPath(tmpdir(), 'ludo-server-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  return folder;
}

describe('signing in', () => {
  test('a device registers once; its token works until it signs out, for the socket too, and no other is lost', () => {
    const player = new TestPlayer(testServer().server);
    expect(player.call('/index/accountExist')).toBe(false);
    const { userId, token, isRegister } = player.call('/authz/login/guestLogin');
    expect(isRegister).toBe(1);
    // The player object does not take over the token by itself, so this call is still refused. The
    // `Object.assign` below is what signs it in.
    expect(player.ask('/user/profile/capital').code).toBe(10000);

    Object.assign(player, { userId, token }).connect();
    expect(player.call('/authz/login/autoLogin').userId).toBe(userId);
    player.call('/authz/logout');
    // Connecting again sends the old token over the socket as well, hence a second `Login` reply,
    // now with FAIL.
    expect(player.connect().ask('/authz/login/autoLogin').code).toBe(10000);
    expect(player.received(MsgId.Login).map(({ respCode }) => respCode?.errCode)).toEqual(['SUCC', 'FAIL']);

    // Two sign-ins from one device give two tokens for the same account. Signing out with the
    // first must leave the second working.
    const [here, elsewhere] = [player.call('/authz/login/guestLogin'), player.call('/authz/login/guestLogin')];
    expect(here).toMatchObject({ userId, isRegister: 0 });
    Object.assign(player, here).call('/authz/logout');
    expect(Object.assign(player, elsewhere).call('/authz/login/autoLogin').userId).toBe(userId);
  });

  test('a player comes with the name of their social account, unless they have chosen one', () => {
    const player = new TestPlayer(testServer().server);
    const google = { channel: 'google', accessToken: 'simulated-token-Zoë' };
    expect(player.call('/authz/login/loginByApp', google).nickname).toBe('Zoë');
    Object.assign(player, player.call('/authz/login/guestLogin'));
    player.call('/user/profile/renew', { nickname: 'Ana' });
    expect(player.call('/authz/login/bindThirdApp', { channel: 'facebook', unionid: 'ana-1987' }).nickname).toBe('Ana');
  });

  test('a socket that was signed out hears nothing more, and says nothing more as its player', () => {
    const { join } = testServer();
    const [ana, ben] = [join('ana'), join('ben')];
    const write = (from: TestPlayer, to: TestPlayer) =>
      from.send(MsgId.Chat, {
        receiverId: +to.userId,
        chatType: ChatType.PrivateChat,
        messageType: 1,
        content: Uint8Array.of(65),
      });
    ana.call('/authz/logout');
    // Emptied after the sign-out, so that the empty list expected below covers just what arrives
    // from then on.
    ana.inbox = [];
    write(ana, ben);
    write(ben, ana);
    expect([ana.inbox, ben.received(MsgId.ChatNotify).length]).toEqual([[], 1]);
  });

  test('binding keeps the account, and a social identity belongs to one player', () => {
    const { join } = testServer();
    const [ana, ben] = [join('ana', { coin: 7 }), join('ben')];
    const facebook = { channel: 'facebook', unionid: 'fb-1' };
    ana.call('/authz/login/bindThirdApp', facebook);
    expect(ben.ask('/authz/login/bindThirdApp', facebook).code).not.toBe(200);
    // Ben's call leads to Ana's account, since the identity is bound to her: her 7 gold plus 2000
    // for the binding make 2007.
    expect(ben.call('/authz/login/loginByApp', facebook)).toMatchObject({ userId: ana.userId, coin: 2007 });
    ana.call('/authz/delAccount');
    // Deleting the account frees the identity, so the same sign-in now registers a new player.
    expect(ben.call('/authz/login/loginByApp', facebook).isRegister).toBe(1);
  });

  test('the promised reward comes once for each provider, by a sign-in or by a binding', () => {
    const guest = testServer().join();
    const welcomed = { coin: 7000, diamond: 60 };
    // The second sign-in must return the same balance as the first, without another reward.
    for (const _twice of [1, 2]) {
      expect(guest.call('/authz/login/loginByApp', { channel: 'apple', unionid: 'a-1' })).toMatchObject(welcomed);
    }
    const bind = (channel: string) => guest.call('/authz/login/bindThirdApp', { channel, unionid: 'id' }).coin;
    // The guest still holds the token from `join`, so the bindings act on that account and not on
    // the Apple one. From 5000 gold, Google brings it to 7000 and Facebook to 9000, and Google a
    // second time adds nothing.
    expect(['google', 'facebook', 'google'].map(bind)).toEqual([7000, 9000, 9000]);
  });
});

describe('the wallet', () => {
  test('a gift is paid for, and one that cannot be paid changes nothing', () => {
    const { join } = testServer();
    const [ana, ben] = [join('ana', { coin: 50 }), join('ben')];
    const rose = { giftId: '100001', receiverId: ben.userId, giftNum: 1 };
    // A negative number is refused before anything is paid, so the 50 gold are still there for the
    // rose that follows, which takes the balance to exactly 0.
    expect(ana.ask('/gift/sendGift', { ...rose, giftNum: -1 }).code).toBe(400);
    ana.call('/gift/sendGift', rose);
    expect(ana.last(MsgId.CapitalChangeNotify)?.currentCoin).toBe(0);
    expect(ana.ask('/gift/sendGift', rose).message).toBe('Not enough gold.');
    const card = ana.call('/user/profile/getUserInfoCard', { viewedUserId: ben.userId, loadingRegions: [5] });
    const received = card.userGiftInfo?.giftStatsList?.filter(({ totalCount }) => totalCount);
    // The count stays at 1, which shows that the refused second rose was not handed over either.
    expect(received).toEqual([{ giftId: '100001', totalCount: 1 }]);
  });

  test('every level passed pays its rewards once', () => {
    const { join, controls } = testServer();
    const ana = join('ana', { coin: 0 });
    controls.grant(ana.userId, experience(105));
    // The 105 points pass two levels at once: 100 are used up on the way from level 1 to 3, and 5
    // remain. The gold is the sum of what both levels pay.
    expect(ana.call('/user/profile/capital')).toMatchObject({ level: 3, experience: 5, coin: 1250 });
    // One notice covers the whole jump, not one for each level.
    expect(ana.received(MsgId.LevelUpgradeNotify)).toMatchObject([{ oldLevel: 1, currentLevel: 3 }]);
    expect(ana.call('/user/backpack/listProp').props).toHaveProperty('103001.propNum', 1);
  });

  test('relief is for the poor, three times a day', () => {
    const { join, controls, clock } = testServer();
    const ana = join();
    const claimWhenBroke = () => {
      // Relief itself brings gold, so the balance has to be set back to 0 before each claim.
      // Otherwise a refusal could be due to the balance and not to the daily count.
      controls.setAccount(ana.userId, { coin: 0 });
      return ana.ask('/userCapital/receiveAlms').code;
    };
    expect(ana.ask('/userCapital/receiveAlms').code).toBe(409);
    expect([1, 2, 3, 4].map(claimWhenBroke)).toEqual([200, 200, 200, 409]);
    clock.advance(DAY);
    expect(ana.call('/index/config').alms?.almsCoinTimes).toBe(3);
  });
});

describe('the data file', () => {
  test('balances and tokens outlive a restart, and no token is in it', () => {
    const dataDir = temporaryFolder();
    const before = testServer({ dataDir });
    const { userId, token } = before.join('ana', { coin: 1 });
    before.controls.grant(userId, gold(41));
    // The folder is held by one server at a time, so the first must close before the second opens
    // it.
    before.close();
    // This player gets the token alone, without a `userId`: the token is enough to find the
    // account again, with 1 + 41 = 42 gold.
    const returning = Object.assign(new TestPlayer(testServer({ dataDir }).server), { token });
    expect(returning.call('/user/profile/capital').coin).toBe(42);
    expect(readFileSync(joinPath(dataDir, 'server.json'), 'utf8')).not.toContain(token);
  });

  test('a new account, an answer and a push leave only when what they tell is on disk', () => {
    const dataDir = temporaryFolder();
    const { server, join } = testServer({ dataDir });
    const onDisk = () => JSON.parse(readFileSync(joinPath(dataDir, 'server.json'), 'utf8')).accounts.byId;
    const { userId, token } = join('ana', { coin: 0 });
    const seen: unknown[] = [];
    // `look` runs at the moment the answer is handed over and reads the file just then. Were the
    // answer sent before the save, it would see the old state.
    const post = (url: string, headers: Record<string, string>, body: object, look: () => unknown) =>
      server.serve({ method: 'POST', url, headers, body: JSON.stringify(body) }, () => seen.push(look()));

    const players = Object.keys(onDisk()).length;
    post(Routing.apis.GuestLogin, { 'x-device-idfa': 'new' }, {}, () => Object.keys(onDisk()).length - players);
    // Exactly one account more than before was in the file when the answer left. `splice(0)` also
    // empties `seen` for the next part.
    expect(seen.splice(0)).toEqual([1]);

    const watcher = new TestPlayer(server);
    Object.assign(watcher, { userId }).connect();
    // Replaces `push` on this one array, so each message that arrives causes a look at the disk
    // instead of being stored.
    watcher.inbox.push = () => seen.push(onDisk()[userId].coin);
    post('/activityCode/exchange', { 'x-token': token }, { activityCode: 'WELCOME' }, () => onDisk()[userId].coin);
    // At least two looks are needed, one for the answer and one for a push; with fewer, the check
    // below would prove nothing about one of them.
    expect(seen.length).toBeGreaterThan(1);
    expect(new Set(seen)).toEqual(new Set([2000]));
  });

  test('the fee of a match that the restart cut short comes back', () => {
    const dataDir = temporaryFolder();
    const before = testServer({ dataDir });
    const ana = before.join();
    sitDown(before.clock, 10001, ana);
    // The match took a fee of 500 from the 5000 a player starts with. Closing the server now
    // leaves the match unfinished, and the next start pays the 500 back.
    expect(ana.account.coin).toBe(4500);
    before.close();
    expect(testServer({ dataDir }).controls.account(ana.userId).coin).toBe(5000);
  });

  // The first sample is cut off and does not parse; the second is valid JSON, but its `accounts`
  // is a number.
  test.each(['{"accounts":', '{"accounts":5}'])('%s is set aside, not overwritten', (damaged) => {
    const dataDir = temporaryFolder();
    writeFileSync(joinPath(dataDir, 'server.json'), damaged);
    testServer({ dataDir }).close();
    // If no file was set aside, the empty name makes the next line read the folder itself, which
    // throws, so the test still fails.
    const aside = readdirSync(dataDir).find((name) => name.includes('unreadable')) ?? '';
    expect(readFileSync(joinPath(dataDir, aside), 'utf8')).toBe(damaged);
  });
});

test('a data folder is held against another process, until that lets go or dies', () => {
  const dataDir = temporaryFolder();
  const lock = joinPath(dataDir, 'server.lock');
  // The parent process is alive and is not this one, so the lock counts as held.
  writeFileSync(lock, String(process.ppid));
  expect(() => testServer({ dataDir })).toThrow(`in use by another server, process ${process.ppid}`);
  // `spawnSync` returns once its process has ended, so this id belongs to a dead process and the
  // lock may be taken over.
  writeFileSync(lock, String(spawnSync(process.execPath, ['--version']).pid));
  testServer({ dataDir }).close();
  expect(existsSync(lock)).toBe(false);
});

test('of what a player may send without end, only the latest is kept', () => {
  const { join, server, controls } = testServer();
  const [ana, ben] = [join('ana'), join('ben')];
  const report = (reportContent: string) =>
    ana.ask('/user/profile/report', { respondent: ben.userId, reportContent }).code;
  expect([report('x'.repeat(500)), report('x'.repeat(501))]).toEqual([200, 400]);
  expect(ana.ask('/user/profile/feedback', { content: Array(11).fill('x'), stay: false }).code).toBe(400);
  // Measures the stored state and the reports together, as JSON text.
  const sizeOf = () => JSON.stringify([server.store, controls.reports()]).length;
  const sendAll = () => {
    for (let i = 0; i < 600; i++) {
      report('rude');
      ana.call('/user/profile/feedback', { content: ['slow'], stay: false });
      ana.call('/order/createOrder', { productId: '1', payChannel: '2' });
      // Each sign-in issues another token, and the player goes on with the newest, since older
      // ones may be dropped.
      ana.token = String(ana.call('/authz/login/guestLogin').token);
    }
  };
  // The first 600 rounds fill each list up to its limit. After that a new entry has to push out an
  // old one, so 600 more must leave the size unchanged.
  sendAll();
  const size = sizeOf();
  sendAll();
  expect(sizeOf()).toBe(size);
});

describe('bad input', () => {
  test('no body makes any path fail inside', () => {
    const { join } = testServer();
    const fields = [
      'userId',
      'entranceId',
      'roomId',
      'taskId',
      'propId',
      'adClass',
      'currentExp',
      'userIds',
      'channel',
    ];
    // `__proto__` and `constructor` are names that plain objects inherit, so a careless lookup by
    // id would find something under them.
    const values = fc.oneof(fc.jsonValue(), fc.constantFrom('__proto__', 'constructor', 10001, '9000001'));
    const bodies = fc.dictionary(fc.constantFrom(...fields), values);
    for (const path of Object.values(Routing.apis)) {
      // A new player for each path, because a call such as deleting the account ends the session.
      const ana = join();
      // The fixed seed gives the same 20 bodies on each run, so a failure can be repeated.
      // Refusals are fine; only code 500 counts as a failure.
      for (const body of fc.sample(bodies, { numRuns: 20, seed: 1 }))
        expect(ana.ask(path, body).code, path).not.toBe(500);
    }
  });

  test.each(['/friend/addFriend', '/tournament/search', '/seat/join'] as const)(
    '%s takes no object for an id',
    (path) => {
      // Turning this object into a string throws, because its `toString` is not a function. The
      // check has to refuse it by type, before any conversion.
      const id = { toString: 1 };
      expect(testServer().join().ask(path, { userId: id, tournamentRoomId: id, roomId: id }).code).toBe(400);
    },
  );

  test('no frame stops the heartbeat', () => {
    const ana = testServer().join();
    const frames = fc.record({ cmd: fc.constantFrom(...Object.values(MsgId)), id: fc.nat(), data: fc.uint8Array() });
    // Mixes plain text, raw bytes and well-formed frames with random contents. `Login` frames are
    // left out of the last kind.
    const messages = fc.oneof(
      fc.string(),
      fc.uint8Array(),
      frames.filter(({ cmd }) => cmd !== MsgId.Login).map(writeFrame),
    );
    for (const message of fc.sample(messages, { numRuns: 3000, seed: 1 })) ana.sendRaw(message);
    ana.send(MsgId.HeartBeat, {}, 7);
    // The reply carries the negated id of the request, 7 becoming -7. Just the last message is
    // compared, since the random ones may have had replies too.
    expect(ana.inbox.at(-1)).toEqual({ cmd: MsgId.HeartBeat, id: -7, record: {} });
  });
});

test('in process, traffic takes its latency on the clock and fails while the network is down', async () => {
  const { network, clock } = testServer();
  network.latencyMs = 150;
  const call = { method: 'POST', url: 'http://server//support/bizCfg/getTime', headers: {} } as const;
  const events = { open: vi.fn(), message: vi.fn(), error: vi.fn(), close: vi.fn() };
  // The request needs 150 ms to get there, so the server reads its clock at that time; the answer
  // needs another 150 ms, hence the advance by 300.
  const arrival = clock.now() + 150;
  const answer = network.http({ ...call, signal: new AbortController().signal });
  network.socket('ws://server', events);
  // The clock moves only by hand, so it must be advanced before the answer is awaited, or the wait
  // would not end.
  clock.advance(300);
  expect(JSON.parse(String((await answer).body)).data).toBe(arrival);

  network.setReachable(false);
  const failed = network.http({ ...call, signal: new AbortController().signal });
  clock.advance(300);
  await expect(failed).rejects.toThrow();
  // By the end the socket has opened once and closed once.
  expect([events.open, events.close].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
});

describe('on loopback', () => {
  test('it serves browsers, sockets and remote controls', async () => {
    const { apiUrl, socketUrl, close } = await startStandIn({ testControls: true });
    onTestFinished(close);
    const controls = controlClient(apiUrl);
    const { token } = await controls.createAccount('phone', { coin: 9 });
    const headers = { 'X-Token': token, 'Content-Type': 'application/json' };
    const capital = () => fetch(`${apiUrl}//user/profile/capital`, { method: 'POST', headers });

    const preflight = await fetch(apiUrl, {
      method: 'OPTIONS',
      headers: { 'Access-Control-Request-Headers': 'userid' },
    });
    expect(preflight.headers.get('Access-Control-Allow-Headers')).toBe('userid');
    // The cut applies to one call: the first `capital()` fails, and the second gets through.
    await controls.failPath('/user/profile/capital', { network: 'cut', times: 1 });
    await expect(capital()).rejects.toThrow();
    expect(await (await capital()).json()).toMatchObject({ code: 200, data: { coin: 9 } });
    expect((await fetch(`${apiUrl}/nowhere`)).status).toBe(404);

    const socket = new WebSocket(socketUrl);
    await once(socket, 'open');
    socket.send(Uint8Array.of(2, 0, 1, 0, 0, 0));
    // This socket never signed in and is answered all the same. The reply differs only in its
    // third and fourth bytes: 1, 0 becomes 255, 255, which is 1 and -1 as little-endian 16-bit
    // numbers.
    expect([...(await once(socket, 'message'))[0]]).toEqual([2, 0, 255, 255, 0, 0]);
  });

  test("only the game's own web pages are answered, on both ports", async () => {
    const { apiUrl, socketUrl, close } = await startStandIn({ pages: ['http://localhost:5173'] });
    onTestFinished(close);
    async function statuses(origin: string) {
      const [answer] = await once(get(apiUrl, { headers: { origin } }), 'response');
      const socket = new WebSocket(socketUrl, { origin });
      // `once` rejects when the socket emits an error, so a refused connection becomes `false`
      // here and does not end the test.
      const opened = await once(socket, 'open').then(
        () => true,
        () => false,
      );
      return [answer.statusCode, opened];
    }
    for (const origin of ['http://127.0.0.1:4173', 'http://localhost:5173'])
      expect(await statuses(origin), origin).toEqual([404, true]);
    // Each of these comes close to an allowed origin or has none: another port on localhost, a
    // host name that merely begins with the loopback address, and the `null` that browsers send
    // for pages without an origin.
    for (const origin of ['http://localhost:6422', 'https://127.0.0.1.example.com', 'null'])
      expect(await statuses(origin), origin).toEqual([403, false]);
  });

  test('without the setting there are no controls', async () => {
    const { apiUrl, close } = await startStandIn();
    onTestFinished(close);
    // Without `testControls` the control paths are answered like any unknown path.
    await expect(controlClient(apiUrl).createAccount('phone')).rejects.toThrow('no such path');
  });
});
