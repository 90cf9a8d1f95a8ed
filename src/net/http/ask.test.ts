/*
 * Drives `ask` and `askQuietly` against a scripted server to pin down when a repeated request
 * shares an answer, waits for its own or is sent again, and what the player is told of a failure.
 * A test holds a path, and the requests that reach the server queue up in `held`, where it answers
 * them by index, late or out of order as it needs. `settle` lets pending promise work finish
 * between these steps, since a follow-up request goes out only after an earlier answer has been
 * handled.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { veltro } from '@/framework/veltro';
import { ModelLocator } from '@/model/ModelLocator';
import { settle, startUi, testClock, toasts } from '@/ui/testing/startUi';
import { netPorts } from '../netPorts';
import type { ScriptedHttp } from '../testing/ScriptedHttp';
import { scriptedNet } from '../testing/scriptedNet';
import { ask, askQuietly, stamped } from './ask';

/**
 * Expected wherever the server gave no words of its own: `replyIn` drops the client's own failure
 * texts, so a lost connection ends here just as a refusal without a message does.
 */
const UNSTABLE = 'Network connection is unstable. Please check and try again.';
const DRAW = '/lottery/exchangeLuckyBag';
const FRIENDS = '/friend/list';
const draw = () => ask(DRAW, stamped({ drawId: 1, userId: 7 }));

let server: ScriptedHttp;
/**
 * Clearing the mocks forgets their calls but leaves `isSilent` as it is, so a test that raises it
 * has to lower it again.
 */
const catchUp = { isSilent: false, run: vi.fn(async () => {}), soon: vi.fn() };

beforeEach(async () => {
  vi.clearAllMocks();
  await startUi();
  server = scriptedNet().http;
  netPorts.account = { reconnect() {}, refused() {}, catchUp };
});

// The two draws differ only in `time`, which `keyOf` leaves out, so the second finds the first
// under its key and shares its promise. The key is freed once the answer is in, which is why the
// third draw is sent.
test('a repeat is not sent, whatever its stamp, and gets the same answer', async () => {
  const held = server.hold(DRAW);
  const first = draw();
  testClock.advance(1000);
  const repeat = draw();
  await settle();
  held[0]?.([{ rewardType: 1, reward: 50 }]);
  expect(await repeat).toBe(await first);
  expect(held).toHaveLength(1);
  void draw();
  await settle();
  expect(held).toHaveLength(2);
});

test('a read that is repeated after news, or by another player, waits for an answer of its own', async () => {
  const held = server.hold(FRIENDS);
  const read = () => askQuietly(FRIENDS, stamped()).then((reply) => reply?.friends.length);
  const before = read();
  // The first read was asked at an older count of news, so the second may not share its answer. It
  // waits for the first to end before it is sent, hence one held request until then.
  veltro.http.asked.noteNews();
  const after = read();
  await settle();
  expect(held).toHaveLength(1);
  held[0]?.({ friends: [{ userId: 3 }] } as never);
  await settle();
  held[1]?.({ friends: [] } as never);
  expect(await Promise.all([before, after])).toEqual([1, 0]);

  // No news comes between these two reads, so the changed `userId` alone keeps them apart.
  const own = read();
  ModelLocator.userId = 'another';
  const others = read();
  await settle();
  held[2]?.({ friends: [{ userId: 3 }] } as never);
  await settle();
  held[3]?.({ friends: [] } as never);
  expect(await Promise.all([own, others])).toEqual([1, 0]);
});

// The read notes the count of changes when it is sent. The change is answered first and raises
// that count, so the reply with friend 3 is thrown away and the empty second one is returned.
test.each([
  ['a trade', draw],
  ['any other change', () => ask('/friend/remove', { userId: 3 })],
])('a read that %s has overlapped is asked again', async (_, change) => {
  const held = server.hold(FRIENDS);
  server.reply(DRAW, []);
  server.reply('/friend/remove');
  const read = askQuietly(FRIENDS, stamped());
  await change();
  held[0]?.({ friends: [{ userId: 3 }] } as never);
  await settle();
  held[1]?.({ friends: [] } as never);
  expect((await read)?.friends).toEqual([]);
  expect(catchUp.run).not.toHaveBeenCalled();
});

test('everything is read again after a trade if something was read before its answer', async () => {
  const draws = server.hold(DRAW);
  const drawing = draw();
  server.reply(FRIENDS);
  // This read ends while the draw still waits, which marks old answers. The first draw's success
  // runs the catch-up and clears the mark, so the second draw, overlapped by no read, adds no run.
  await askQuietly(FRIENDS, stamped());
  draws[0]?.([]);
  await drawing;
  server.reply(DRAW, []);
  await draw();
  expect(catchUp.run).toHaveBeenCalledOnce();
});

// The removal in between becomes the last change, so the repeated friend request counts as
// outdated and is sent after the first: two in all. A trade makes itself the last change before it
// asks, so its repeat shares the first answer: one.
test.each([
  ['a change that another has followed is asked for once more', '/friend/addFriend', { userId: 3 }, 2],
  ['a purchase is not, since it might be paid for twice', DRAW, { drawId: 1, userId: 7, time: 0 }, 1],
] as const)('%s', async (_, path, body, times) => {
  const held = server.hold(path);
  server.reply('/friend/remove');
  for (const _again of [1, 2]) {
    void ask(path, body as never);
    void ask('/friend/remove', { userId: 3 });
  }
  await settle();
  held[0]?.();
  await settle();
  expect(held).toHaveLength(times);
});

// Bea is granted while Ana still waits at the head of the choices, and so stays listed. When Ana
// is granted at last, Bea is sent once more, and Ana's caller receives the reply to that.
test('a choice that was late does not undo the one that has overtaken it', async () => {
  const rename = (nickname: string) => ask('/user/profile/renew', { nickname });
  const held = server.hold('/user/profile/renew');
  const [first] = ['Ana', 'Bea'].map(rename);
  await settle();
  held[1]?.({ nickname: 'Bea' });
  await settle();
  testClock.advance(4000);
  await settle();
  held[0]?.({ nickname: 'Ana' });
  await settle();
  expect(server.sentTo('/user/profile/renew')).toEqual(['Ana', 'Bea', 'Bea'].map((nickname) => ({ nickname })));
  held[2]?.({ nickname: 'Bea' });
  expect(await first).toEqual({ nickname: 'Bea' });
});

// The refused name is marked as not granted, so it is no overtaker: nothing is sent again and Ana
// keeps her own reply.
test('a choice that was granted late does not fail with the refused one that has overtaken it', async () => {
  const held = server.hold('/user/profile/renew');
  const first = ask('/user/profile/renew', { nickname: 'Ana' });
  await settle();
  server.refuse('/user/profile/renew', 409);
  await ask('/user/profile/renew', { nickname: '?' }).catch(() => {});
  held[0]?.({ nickname: 'Ana' });
  expect(await first).toEqual({ nickname: 'Ana' });
});

// Both draws share one request and each handles its failure, yet one toast is expected. A status
// of 500 carries its message on without a code.
test.each([
  ['a refusal', () => server.refuse(DRAW, 409, 'Sold out'), ['Sold out']],
  ['a refusal without words', () => server.refuse(DRAW, 409), [UNSTABLE]],
  ['a breakdown with words', () => server.respond(DRAW, () => ({ status: 500, body: '{"message":"Busy"}' })), ['Busy']],
  ['a lost connection', () => server.drop(DRAW), [UNSTABLE]],
])('%s is told once, and what the player sees is read again before the caller goes on', async (_, fail, words) => {
  fail();
  veltro.gui.toast('Hello');
  const steps: string[] = [];
  catchUp.run.mockImplementation(async () => void steps.push('read'));
  await Promise.all([draw(), draw()].map((asked) => asked.catch(() => steps.push('rejected'))));
  expect(toasts()).toEqual(['Hello', ...words]);
  // An index above 0 means that a catch-up run came before the first rejection.
  expect(steps.indexOf('rejected')).toBeGreaterThan(0);
  await askQuietly(DRAW, { drawId: 2, userId: 7, time: 0 }).catch(() => {});
  expect(toasts()).toEqual(['Hello', ...words]);
});

// Only the lost connection leaves a reply without a code, so `soon` is called once and not for the
// 409.
test('a read that fails is asked again soon, a refusal is not, and while that goes on the player is not told', async () => {
  server.drop('/user/profile/capital');
  await ask('/user/profile/capital', {}).catch(() => {});
  server.refuse('/user/profile/capital', 409, 'No');
  await ask('/user/profile/capital', {}).catch(() => {});
  expect([catchUp.soon.mock.calls.length, toasts()]).toEqual([1, [UNSTABLE, 'No']]);
  catchUp.isSilent = true;
  await ask('/user/profile/capital', {}).catch(() => {});
  expect(toasts()).toEqual([UNSTABLE, 'No']);
  catchUp.isSilent = false;
});
