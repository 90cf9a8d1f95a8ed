/*
 * Plays friendship, free gold, presence news and robot company through a test server: players
 * join, call routes or send socket messages, and the tests read the answers and what was received.
 * Each test builds its own server, so no friendships carry over, and waits are passed with
 * `clock.advance`. Refusals are read from the code or message that `ask` returns, while `call`
 * gives the data itself.
 */
import { describe, expect, test } from 'vitest';
import { OnlineStatus } from '@/model/records/players';
import { MsgId } from '@/model/wire/ludo';
import { DAY, MINUTE, SECOND } from '../../core/time';
import { sitDown } from '../../testing/playing';
import { type TestPlayer, testServer } from '../../testing/TestPlayer';

const ROBOT = '9000001';

const redPointOf = (player: TestPlayer) => player.call('/index/redPoint').friendPoint?.remainTimes;

describe('friends', () => {
  const namesOf = (player: TestPlayer) => player.call('/friend/list').friends.map(({ nickname }) => nickname);

  test('a request is delivered once, and only its addressee can answer it', () => {
    const { join } = testServer();
    const [ana, bo] = [join('ana'), join('bo')];
    // Ana's view of bo: 3 after asking, 1 once refused, 2 when they are friends.
    const status = () => ana.call('/user/profile/detail', { userId: bo.userId }).userExtraInfo?.friendShipStatus;
    for (const _twice of [1, 2]) ana.call('/friend/addFriend', { userId: bo.userId });
    expect(bo.received(MsgId.AddFriendNotify)).toMatchObject([{ fromUserId: ana.userId, nickname: 'ana' }]);
    expect([bo.call('/friend/listApply').length, status()]).toEqual([1, 3]);
    // Ana is the one who asked, so bo is not in her `askedBy` and her answer finds no open
    // request.
    expect(ana.ask('/friend/updateApply', { fromUserId: bo.userId, status: 1 }).code).not.toBe(200);

    bo.call('/friend/updateApply', { fromUserId: ana.userId, status: 2 });
    expect([bo.call('/friend/listApply'), status()]).toEqual([[], 1]);
    ana.call('/friend/addFriend', { userId: bo.userId });
    bo.call('/friend/updateApply', { fromUserId: ana.userId, status: 1 });
    expect([namesOf(ana), namesOf(bo), status()]).toEqual([['bo'], ['ana'], 2]);
    // Covers two refusals of `request`: ana asking herself, and ana asking bo, who is a friend by
    // now.
    for (const { userId } of [ana, bo]) expect(ana.ask('/friend/addFriend', { userId }).code).not.toBe(200);
  });

  test('a robot accepts after a moment, and the player is told', () => {
    const { join, clock } = testServer();
    const ana = join();
    ana.call('/friend/addFriend', { userId: ROBOT });
    expect(namesOf(ana)).toEqual([]);
    clock.advance(3000);
    expect(namesOf(ana)).toEqual(['Amira']);
    expect(JSON.parse(ana.last(MsgId.PopupMsgNotify)?.content ?? '')).toMatchObject({ toUserId: ROBOT });
  });

  test('two who ask each other are friends, both are told, and nothing is marked any more', () => {
    const { join } = testServer();
    const [ana, bo] = [join('ana'), join('bo')];
    ana.call('/friend/addFriend', { userId: bo.userId });
    expect(redPointOf(bo)).toBe(1);
    // Clears what ana's request brought, so that the count below holds only the update from the
    // acceptance.
    bo.inbox = [];
    bo.call('/friend/addFriend', { userId: ana.userId });
    const newFriendOf = (player: TestPlayer) => JSON.parse(player.last(MsgId.PopupMsgNotify)?.content ?? '').nickname;
    expect([newFriendOf(ana), newFriendOf(bo)]).toEqual(['bo', 'ana']);
    // One piece of news is still unseen, but no request or gift waits, so the lesser of 1 and 0 is
    // shown.
    expect([bo.received(MsgId.RedPointMsgNotify).length, redPointOf(bo)]).toEqual([1, 0]);
  });

  test('a removal ends the friendship on both sides, and nobody is a stranger to themselves', () => {
    const { join, controls } = testServer();
    const [ana, bo] = [join('ana'), join('bo')];
    controls.makeFriends(ana.userId, bo.userId, ROBOT);
    bo.call('/friend/remove', { userId: ana.userId });
    expect([namesOf(ana), namesOf(bo)]).toEqual([['Amira'], []]);
    expect(bo.ask('/friend/remove', { userId: ana.userId }).code).not.toBe(200);
    expect(ana.call('/user/profile/detail', { userId: ana.userId }).userExtraInfo?.friendShipStatus).toBe(0);
  });

  // Each of these must reach the account lookup and get its answer, not some other error.
  // `constructor` is there because a lookup by key on a plain object would find it.
  test.each(['abc', '   ', '1'.repeat(30), '1234567', 'constructor'])('nobody has the typed id "%s"', (userId) => {
    expect(testServer().join().ask('/friend/addFriend', { userId }).message).toBe('There is no such player.');
  });

  test('only strangers are recommended, people first', () => {
    const { join, controls } = testServer();
    const [ana, bo, cy] = [join('ana'), join('bo'), join('cy')];
    controls.makeFriends(ana.userId, ROBOT);
    ana.call('/friend/addFriend', { userId: bo.userId });
    const ids = ana.call('/friend/recommend').map(({ userId }) => userId);
    // Bo has already been asked and so is no stranger, which leaves cy as the one person ahead of
    // the robots.
    expect([ids[0], ids.length > 10]).toEqual([cy.userId, true]);
    for (const userId of [ana.userId, bo.userId, ROBOT]) expect(ids).not.toContain(userId);
  });
});

test('free gold goes to a friend once a day, is marked until seen, and pays once', () => {
  const { join, controls, clock } = testServer();
  const [ana, bo, cy] = [join('ana'), join('bo'), join('cy')];
  const send = (to: TestPlayer) => ana.ask('/friend/sendFreeCoin', { friendUserId: to.userId }).code === 200;
  const canSend = () => ana.call('/friend/list').friends[0]?.canSendFreeCoin;
  controls.makeFriends(ana.userId, bo.userId);
  // In order: free to give, given, no longer free, refused as a second gift, and refused because
  // cy is no friend.
  expect([canSend(), send(bo), canSend(), send(bo), send(cy)]).toEqual([true, true, false, false, false]);
  clock.advance(DAY);
  // Yesterday's gift was not collected, so two wait: the mark shows 2 and the gold is 2 × 100 =
  // 200.
  expect([send(bo), redPointOf(bo), bo.call('/friend/getAvailableFreeCoin')]).toEqual([true, 2, 200]);

  bo.call('/index/redPointAck', { module: 'friend' });
  expect(redPointOf(bo)).toBe(0);
  expect(bo.call('/friend/receiveFreeCoin')).toMatchObject([{ reward: 200 }]);
  // The 200 came on top of 5000, and the second collection added nothing.
  expect([bo.call('/friend/receiveFreeCoin'), bo.account.coin]).toEqual([[], 5200]);
});

test('a subscriber follows a friend into a match, away and back, until the subscription ends', () => {
  const { join, controls, clock } = testServer();
  const [ana, bo, cy] = [join('ana'), join('bo'), join('cy')];
  controls.makeFriends(ana.userId, bo.userId, ROBOT);
  // The first look only records, so subscribing reports nothing by itself. Steps two to five each
  // change one status, and after the sixth bo's disconnect goes unheard.
  const steps = [
    () => ana.send(MsgId.FriendStatusSubscribe, { subscribeStatus: 1 }),
    () => sitDown(clock, 50001, bo, cy),
    () => bo.disconnect(),
    () => bo.connect().call('/game/room/leave'),
    () => controls.setRobotPresence(ROBOT, OnlineStatus.Offline),
    () => ana.send(MsgId.FriendStatusSubscribe, { subscribeStatus: 0 }),
    () => bo.disconnect(),
  ];
  for (const step of steps) {
    step();
    // `friendNews` looks once a second, so each change is seen before the next step is taken.
    clock.advance(SECOND);
  }
  const heard = ana.received(MsgId.FriendStatusNotify).map(({ userId, status }) => `${userId}:${status}`);
  expect(heard).toEqual([`${bo.userId}:2`, `${bo.userId}:3`, `${bo.userId}:1`, `${ROBOT}:3`]);
});

test('robots ask a newcomer for friendship, give gold daily and invite, but leave a test account alone', () => {
  const { join, controls, clock } = testServer();
  // Ana is opened to robot company, while bo joins with the default and is left alone.
  const players = [join('ana', { leftAlone: false }), join('bo')];
  expect(players.map((player) => player.call('/friend/listApply').length)).toEqual([3, 0]);
  expect(players.map(redPointOf)).toEqual([3, 0]);
  for (const { userId } of players) controls.makeFriends(userId, ROBOT);
  clock.advance(60 * MINUTE);
  // The hour holds many rounds of giving, yet the one robot friend gives once a day, so 100 waits.
  expect(players.map((player) => player.call('/friend/getAvailableFreeCoin'))).toEqual([100, 0]);
  expect(players.map((player) => player.last(MsgId.InviteGameNotify)?.inviterUserId)).toEqual([ROBOT, undefined]);
});
