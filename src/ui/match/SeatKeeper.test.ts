/** What a lost answer about a search or a seat leads to, in front of a scripted server. */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import type { ApiPath } from '@/net/api/Api';
import type { UserRoomInfo } from '@/net/api/match';
import { forgetAccount } from '@/net/proxies/forgetAccount';
import { type Scripted, startScripted } from '@/startup/testing/scriptedClient';
import { usePlainScreens } from '@/ui/testing/plainScreens';
import { openScreens, run, toasts } from '@/ui/testing/startUi';
import { joinAnyRoom, joinRoom, type Take } from './seatRequests';

/**
 * Both what a join grants and the room part of WAITING and PLAYING, so a seat that is found by
 * asking equals one that was granted.
 */
const ROOM = { roomId: '42', entranceId: '30001' };
/**
 * Without a `roomId` the player counts as having left whichever room is asked about.
 */
const NOWHERE: UserRoomInfo = { gameStatus: 0 };
const WAITING: UserRoomInfo = { ...ROOM, gameStatus: -1, playNo: '1' };
const PLAYING: UserRoomInfo = { ...ROOM, gameStatus: 1, playNo: '8' };
const SEARCH = { userId: '7', gameId: '20', entranceId: '10001', gameType: 0, matchType: 0 };
/**
 * Differs from SEARCH in its entrance alone, which is enough to tell in the sent requests whose
 * search went out.
 */
const OTHER_SEARCH = { ...SEARCH, entranceId: '10002' };
const GRANTED = { status: 200, body: JSON.stringify({ code: 200, data: true }) };
const UNSTABLE = [expect.stringContaining('unstable')];
const RECONNECTING = ['Unstable network, reconnecting...'];

let http: Scripted['http'];

/** What a promise has come to so far. */
function follow<T>(promise: Promise<T>): { end?: unknown } {
  // `end` is missing while the promise is pending, but present and undefined once it has resolved
  // to nothing. `toStrictEqual` can tell these two apart, `toEqual` cannot.
  const followed: { end?: unknown } = {};
  promise.then(
    (value) => Object.assign(followed, { end: value }),
    () => Object.assign(followed, { end: 'rejected' }),
  );
  return followed;
}

const sent = (path: ApiPath) => http.sentTo(path).length;

/** The first requests get no answer at all, the later ones do. */
function hang(path: ApiPath, times: number): void {
  // A request counts itself: with `times` at 2, the third one sees 3 > 2 and is granted.
  http.respond(path, () => (sent(path) > times ? GRANTED : new Promise(() => {})));
}

beforeEach(async () => {
  ({ http } = await startScripted());
  usePlainScreens(UIID.Ludo, UIID.RoomView, UIID.Hall);
  // The defaults are a player without a seat and a server that grants searches and cancels. A test
  // overrides only what it is about.
  http.reply('/seat/userRoomInfo', NOWHERE).reply('/game/match').reply('/game/cancelMatch', true);
  http.reply('/game/room/leave');
});

afterEach(() => veltro.http.abortAll());

describe('leaving a room', () => {
  it('is repeated while the request still hangs, before a match can begin', async () => {
    // The player still sits in room 42 and no match runs, so asking for their place never settles
    // the leave. Only an answer to the request can.
    http.reply('/seat/userRoomInfo', WAITING);
    hang('/game/room/leave', 2);
    const left = follow(Apps.seatKeeper.leaveRoom('42'));
    await run(9);
    // `leaveRoom` has no patience limit of its own, unlike `leaveMatch`, so the long wait brings
    // no toast.
    expect([left.end, sent('/game/room/leave'), toasts()]).toEqual([true, 3, []]);
  });

  it.each([
    ['ends when the seat is gone', NOWHERE, []],
    ['leads into the match that has begun', PLAYING, ['Ludo']],
  ])('%s, though no answer came', async (_, place, screens) => {
    // NOWHERE names no room, so the seat is gone. PLAYING still names room 42, but
    // `returnIfPlaying` opens the match and settles the leave as well. Neither needs a second
    // request.
    http.reply('/seat/userRoomInfo', place).drop('/game/room/leave');
    const left = follow(Apps.seatKeeper.leaveRoom('42'));
    await run(1);
    expect([left.end, openScreens(), sent('/game/room/leave')]).toEqual([true, screens, 1]);
  });
});

it('an answer counts that comes after the patience has run out', async () => {
  http.reply('/seat/userRoomInfo', WAITING);
  const answers = http.hold('/game/room/leave');
  const left = follow(Apps.seatKeeper.leaveRoom('42'));
  await run(5);
  // Only the first request is answered, and the place still says WAITING, so the result can come
  // from this late answer alone.
  answers[0]?.();
  await run(3);
  expect(left.end).toBe(true);
});

it('a match that the player quits is left, however often that takes, but they do not wait for it', async () => {
  http.reply('/seat/userRoomInfo', PLAYING);
  hang('/game/room/leave', 2);
  const left = follow(Apps.seatKeeper.leaveMatch('42'));
  await run(3.2);
  // The strict comparison proves that `leaveMatch` has already resolved, with nothing, while its
  // request still hangs.
  expect(left).toStrictEqual({ end: undefined });
  expect(toasts()).toEqual(RECONNECTING);
  // The leave itself goes on behind the player's back until the third request is granted. PLAYING
  // does not open the board here, because `leaveMatch` lets no running match settle it.
  await run(6);
  expect([sent('/game/room/leave'), openScreens()]).toEqual([3, []]);
});

describe('a search whose answer is lost', () => {
  // One loss with PLAYING ends in the match, so nothing is repeated. One loss with NOWHERE cancels
  // what may still run and posts again, 2 in all. With two losses the repeat fails too, and since
  // a search is repeated only once, it tells the player and rejects.
  it.each([
    ['leads into the match that it has found', 1, PLAYING, { end: true, searches: 1, screens: ['Ludo'], words: [] }],
    ['is repeated once, without a word', 1, NOWHERE, { end: true, searches: 2, screens: [], words: [] }],
    ['ends if it is lost again', 2, NOWHERE, { end: 'rejected', searches: 2, screens: [], words: UNSTABLE }],
  ])('%s', async (_, losses, place, outcome) => {
    http.reply('/seat/userRoomInfo', place);
    http.respond('/game/match', () => (sent('/game/match') > losses ? GRANTED : Promise.reject()));
    const search = follow(Apps.seatKeeper.search(SEARCH));
    await run(0.5);
    const { end } = search;
    expect({ end, searches: sent('/game/match'), screens: openScreens(), words: toasts() }).toEqual(outcome);
  });

  it('holds the next one back until the server has been heard', async () => {
    // With the place unknown too, the first search cannot finish its turn, and everything begun
    // later is chained behind it.
    http.drop('/game/match').drop('/seat/userRoomInfo');
    follow(Apps.seatKeeper.search(SEARCH));
    await run(0.1);
    const next = follow(Apps.seatKeeper.search(OTHER_SEARCH));
    await run(5);
    expect([next.end, sent('/game/match')]).toEqual([undefined, 1]);
    // The first search is no longer the latest by now, so it is cancelled instead of repeated, and
    // then the second gets its turn.
    http.reply('/game/match').reply('/seat/userRoomInfo', NOWHERE);
    await run(8);
    expect([next.end, http.sentTo('/game/match').at(-1)]).toEqual([true, OTHER_SEARCH]);
  });
});

it('a cancel is repeated until it is heard, also one that has overtaken its search', async () => {
  http.drop('/game/cancelMatch');
  await Apps.seatKeeper.search(SEARCH);
  const cancel = follow(Apps.seatKeeper.cancelSearch(SEARCH));
  await run(0.1);
  http.reply('/game/cancelMatch', true);
  await run(1);
  // The dropped cancel and its repeat make 2.
  expect([cancel.end, sent('/game/cancelMatch')]).toEqual([{ code: 200, data: true }, 2]);

  const held = http.hold('/game/match');
  const late = follow(Apps.seatKeeper.search(SEARCH));
  // The search must be posted before it is cancelled. Otherwise `cancelSearch` would answer at
  // once, without asking the server.
  await run(0.1);
  await Apps.seatKeeper.cancelSearch(SEARCH);
  // The search is granted after its cancel was heard, so it may be running on the server. `post`
  // therefore cancels once more, the fourth in this test, and the search ends with false.
  held[0]?.();
  await run(0.3);
  expect([late.end, sent('/game/cancelMatch')]).toEqual([false, 4]);
});

it('a cancel that the player repeats while it is under way gets its answer, and no word of the line', async () => {
  await Apps.seatKeeper.search(SEARCH);
  const answers = http.hold('/game/cancelMatch');
  const cancels = [1, 2].map(() => follow(Apps.seatKeeper.cancelSearch(SEARCH)));
  await run(1);
  answers[0]?.(true);
  await run(4);
  const heard = { end: { code: 200, data: true } };
  // Both calls are served by a single request, and its answer reaches each of them before the
  // patience runs out.
  expect([cancels, answers.length, toasts()]).toEqual([[heard, heard], 1, []]);
});

it('a cancel that comes only after the next search has begun does not end that', async () => {
  await Apps.seatKeeper.search(SEARCH);
  const late = http.hold('/game/cancelMatch');
  follow(Apps.seatKeeper.cancelSearch(SEARCH));
  await run(1);
  http.reply('/game/cancelMatch', true);
  await run(3);
  await Apps.seatKeeper.search(OTHER_SEARCH);
  // The first cancel, long since repeated and answered, is heard only now, when it could hit the
  // new search.
  late[0]?.(true);
  await run(0.3);
  // OTHER_SEARCH appears twice because it is posted again, as `rightSeat` does for a latest search
  // that is neither over nor cancelled.
  expect(http.sentTo('/game/match')).toEqual([SEARCH, OTHER_SEARCH, OTHER_SEARCH]);
});

it('a search whose match was found on the way back is not begun again by what was late in it', async () => {
  await Apps.seatKeeper.search(SEARCH);
  http.reply('/seat/userRoomInfo', PLAYING);
  await Apps.seatKeeper.resume(false, () => true);
  const late = http.hold('/game/room/leave');
  follow(Apps.seatKeeper.leaveMatch('42'));
  await run(3);
  http.reply('/game/room/leave');
  await run(1);
  http.reply('/seat/userRoomInfo', NOWHERE);
  late[0]?.();
  await run(1);
  // The leave went out twice, once late and once as its repeat. The search stays at 1, as it must
  // count as over once its match was found: an open one would be posted again.
  expect([sent('/game/room/leave'), sent('/game/match')]).toEqual([2, 1]);
});

it('a search whose player wants another match is taken back, and hears of it', async () => {
  const hear = vi.fn();
  await Apps.seatKeeper.search(SEARCH, undefined, hear);
  await Apps.seatKeeper.search({ ...SEARCH, entranceId: '10002' });
  // The earlier search is taken back with its own request, not with that of its successor.
  expect([hear.mock.calls.length, http.sentTo('/game/cancelMatch')]).toEqual([1, [SEARCH]]);
});

describe('a seat', () => {
  const sit = (take: Take, isWanted = () => true) => follow(Apps.seatKeeper.sit(take, isWanted));

  // Each row makes the seat unwanted in another way: `isWanted` turns false, a search clears the
  // wish, or a newer wish replaces it.
  it.each<[string, () => unknown]>([
    ['has left the lobby', () => veltro.gui.remove(UIID.Hall)],
    ['searches for a match', () => follow(Apps.seatKeeper.search(SEARCH))],
    ['wants another seat', () => sit(async () => ROOM)],
  ])('that is granted late is given up if the player %s meanwhile', async (_, moveOn) => {
    veltro.gui.open(UIID.Hall);
    const answers = http.hold('/seat/join');
    const seat = sit(joinRoom('42'), () => veltro.gui.has(UIID.Hall));
    // The join has to be under way before the player moves on, since an unwanted seat is not even
    // asked for.
    await run(0.1);
    moveOn();
    answers[0]?.(ROOM);
    await run(0.3);
    expect([seat.end, http.sentTo('/game/room/leave')]).toEqual([undefined, [{ roomId: '42' }]]);
  });

  it.each<[string, Take, ApiPath]>([
    ['named', joinRoom('41'), '/seat/join'],
    ['any', joinAnyRoom, '/game/room/random'],
  ])('that takes long gives way to the next, which waits until it can cost that no more: %s', async (_, take, path) => {
    const answers = http.hold(path);
    const first = sit(take);
    await run(1);
    // This serves only later requests. The one already held stays open, and the next seat waits
    // for it to arrive.
    http.reply('/seat/join', ROOM);
    const next = sit(joinRoom('42'));
    await run(4);
    expect(next.end).toBeUndefined();
    // The first join is answered without a room, so there is no seat to give back and the next can
    // be taken.
    answers[0]?.();
    await run(0.1);
    expect([first.end, next.end, http.sentTo('/game/room/leave')]).toEqual([undefined, ROOM, []]);
  });

  it.each<[string, Take, ApiPath]>([
    ['named', joinRoom('42'), '/seat/join'],
    ['any', joinAnyRoom, '/game/room/random'],
  ])('whose answer is lost is found where it was taken, and asked for again where not: %s', async (_, take, path) => {
    // The place shows that the lost join did reach the server, so its room is used without a
    // second request.
    http.drop(path).reply('/seat/userRoomInfo', WAITING);
    const taken = sit(take);
    await run(1);
    expect([taken.end, sent(path)]).toEqual([ROOM, 1]);
    http.reply('/seat/userRoomInfo', NOWHERE);
    const lost = sit(take);
    await run(0.1);
    http.reply(path, ROOM);
    await run(1);
    // One request from the first seat, then the lost one and its repeat, make 3.
    expect([lost.end, sent(path)]).toEqual([ROOM, 3]);
  });

  it('is given up when the line comes back too late for it', async () => {
    http.drop('/seat/join').drop('/seat/userRoomInfo');
    const seat = sit(joinRoom('42'));
    // Long enough to pass LONGEST_WISH_MS, after which the wish is dropped and the player is told.
    await run(11);
    expect([toasts(), seat]).toEqual([UNSTABLE, { end: undefined }]);
    // It now turns out that the join had succeeded. Nobody wants the seat any more, so room 42 is
    // left and no screen opens.
    http.reply('/seat/userRoomInfo', WAITING);
    await run(3);
    expect([openScreens(), sent('/seat/join'), http.sentTo('/game/room/leave')]).toEqual([[], 1, [{ roomId: '42' }]]);
  });
});

describe('whoever goes on before the server has said where they sit', () => {
  // `isStillThere` is false in each row, so only a seat that costs can fetch the player.
  it.each([
    ['is fetched for a match', PLAYING, ['Ludo']],
    ['is fetched for a room', WAITING, ['RoomView']],
    ['is left alone without a seat', NOWHERE, []],
  ])('%s', async (_, place, screens) => {
    http.reply('/seat/userRoomInfo', place);
    void Apps.seatKeeper.resume(false, () => false);
    await run(0.5);
    expect(openScreens()).toEqual(screens);
  });

  it('is not fetched for a match that they have left since', async () => {
    const places = http.hold('/seat/userRoomInfo');
    void Apps.seatKeeper.resume(false, () => false);
    await run(0.1);
    void Apps.seatKeeper.leaveMatch(ROOM.roomId);
    await run(0.1);
    // This place was asked for before the leave began. `askWhereSeated` sees that `known` has
    // changed since, discards PLAYING and asks again, hence 2 questions.
    places[0]?.(PLAYING);
    await run(0.1);
    places[1]?.(NOWHERE);
    await run(0.5);
    expect([openScreens(), places.length]).toEqual([[], 2]);
  });
});

it('nothing of it outlives a sign-out', async () => {
  http.drop('/game/room/leave').reply('/seat/userRoomInfo', WAITING);
  follow(Apps.seatKeeper.leaveRoom('42'));
  await run(0.1);
  forgetAccount();
  ModelLocator.userId = '8';
  await run(5);
  // The leave is not repeated for the new account. The search goes through at once because `known`
  // was reset; otherwise it would wait behind the old leave.
  expect([sent('/game/room/leave'), await Apps.seatKeeper.search(SEARCH)]).toEqual([1, true]);
});
