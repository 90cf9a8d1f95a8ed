/*
 * Checks buying, earning, building and giving fragments, and the versions and red dots of the
 * lists, through requests to a test server. The tests join players, some with chosen props and
 * money, send requests, and read the accounts or the answers. Days pass by moving the test clock,
 * which also sets off the robots' delayed gifts. `ask` gives the code and message of a request
 * that may be refused, while `call` gives the data of one that should succeed.
 */
import { describe, expect, it } from 'vitest';
import { CollectType } from '@/model/EnumLocator';
import { MsgId } from '@/model/wire/ludo';
import { BASIC_DIE, JUNGLE, LION, LION_PIECE, RUBY, WOOD, WOOD_PIECE } from '@/rewards/collection/collection.fixture';
import { item, vipDays } from '../../core/rewards';
import { DAY, MINUTE, SECOND } from '../../core/time';
import { type TestPlayer, testServer } from '../../testing/TestPlayer';

const BUY = '/user/backpack/buyFragment';
const UNLOCK = '/user/backpack/synthesis';
const SEND = '/user/backpack/sendFragment';
const RECORDS = '/user/backpack/propRecord';
const VIDEO = '/task/adNotify';

const diceOf = (player: TestPlayer) => player.call('/user/backpack/listHonor', { propClass: CollectType.Dice });
/**
 * A deep copy, since the live account's props change with later requests.
 */
const holdings = ({ account: { coin, diamond, props } }: TestPlayer) => structuredClone({ coin, diamond, props });

describe('fragments', () => {
  it('are bought at the table’s price, and build their item once', () => {
    // The purse holds just the price of both purchases, so it ends at zero.
    const ana = testServer().join('ana', { diamond: 60, coin: 20_000 });
    ana.call(BUY, { propId: JUNGLE, buyNum: 2 });
    ana.call(BUY, { propId: WOOD, buyNum: 6 });
    expect(ana.last(MsgId.PropChangeNotify)).toEqual({ propId: WOOD_PIECE, propNum: 6 });
    const { userHonor, fragment } = ana.call(UNLOCK, { propId: WOOD });
    // The two fragments for `JUNGLE` do not show here, because the answer lists only the class of
    // the item just built.
    expect([userHonor.map(({ propId }) => propId), fragment]).toEqual([[BASIC_DIE, WOOD], {}]);
    expect(ana.ask(UNLOCK, { propId: WOOD }).message).toBe('You already own this item.');
    // Building used up all six: the count stays in the props as 0, though the list leaves it out.
    expect(holdings(ana)).toEqual({ coin: 0, diamond: 0, props: { 108002: 2, [WOOD_PIECE]: 0, [WOOD]: 1 } });
    const { dicePoints, diceCollectionPoint } = ana.call('/index/redPoint');
    expect([dicePoints, diceCollectionPoint?.remainTimes]).toEqual([[], 0]);
  });

  it('are neither taken nor given by a request that is refused', () => {
    const { join, controls } = testServer();
    const [owned, ownedPiece, bare] = [103011, 107008, 103012];
    const ana = join('ana', { diamond: 1000, props: { [WOOD_PIECE]: 2, [owned]: 1, [ownedPiece]: 1, [bare]: 1 } });
    const [friend, stranger] = [join('bo'), join('cy')];
    controls.makeFriends(ana.userId, friend.userId);
    const before = holdings(ana);
    // `WOOD` takes six fragments and Ana has two, so buying five is one too many. Gifts name the
    // item, not its fragment, and `bare` is owned but has no fragment to give.
    const refused = [
      ...[0, -1, 1.5, 5, 'all', null].map((buyNum) => [BUY, { propId: WOOD, buyNum }] as const),
      ...[owned, RUBY, LION, WOOD_PIECE, JUNGLE, 1].map((propId) => [BUY, { propId, buyNum: 1 }] as const),
      ...[WOOD, owned, RUBY, 1].map((propId) => [UNLOCK, { propId }] as const),
      ...[WOOD, RUBY, undefined].map((propId) => [VIDEO, { adClass: 4, propId }] as const),
      ...[ana, stranger].map(({ userId }) => [SEND, { propId: owned, receiveUserId: userId }] as const),
      ...[WOOD, bare, ownedPiece].map((propId) => [SEND, { propId, receiveUserId: friend.userId }] as const),
    ];
    for (const [path, body] of refused) expect(ana.ask(path, body).code, JSON.stringify([path, body])).not.toBe(200);
    expect([holdings(ana), friend.account.props]).toEqual([before, {}]);
  });

  it('come from five videos a day', () => {
    const { join, clock } = testServer();
    const ana = join();
    const watch = () => ana.ask(VIDEO, { adClass: 4, propId: LION });
    // The sixth video is refused and adds nothing.
    for (let video = 0; video < 6; video++) watch();
    expect(ana.account.props[LION_PIECE]).toBe(5);
    clock.advance(DAY);
    expect(watch().code).toBe(200);
  });
});

it('a list’s version rises with every change, also one that is undone, and with nothing else', () => {
  const { join, controls } = testServer();
  const ana = join('ana', { props: { [RUBY]: 1 } });
  const versions = [diceOf(ana).version];
  // This fragment belongs to another class, so the version of the dice stays.
  controls.grant(ana.userId, item(LION_PIECE));
  versions.push(diceOf(ana).version);
  // Wearing another die and then the first again restores the list, yet counts as a change: the
  // next listing is one version higher, not two.
  for (const propId of [RUBY, BASIC_DIE]) ana.call('/user/backpack/equipHonor', { propId });
  versions.push(diceOf(ana).version);
  controls.grant(ana.userId, item(WOOD_PIECE));
  expect([...versions, diceOf(ana).version]).toEqual([1, 1, 2, 3]);
});

it('a board that is never listed lights no dot', () => {
  const { join, controls } = testServer();
  const ana = join();
  controls.grant(ana.userId, vipDays(1));
  const { chessboardPoints, dicePoints } = ana.call('/index/redPoint');
  // The VIP day brings prop 104101 and lights one dot among the dice, but none for the board.
  expect([ana.account.props[104101], chessboardPoints, dicePoints?.length]).toEqual([1, [], 1]);
});

describe('a gift', () => {
  it('moves one fragment, four times a day, and is listed for both, newest first', () => {
    const { join, controls, clock } = testServer();
    const [ana, bo] = [join('ana', { props: { [WOOD]: 1, [WOOD_PIECE]: 99 } }), join('bo')];
    controls.makeFriends(ana.userId, bo.userId);
    for (let day = 0; day < 13; day++) {
      for (let gift = 0; gift < 5; gift++) ana.ask(SEND, { propId: WOOD, receiveUserId: bo.userId });
      clock.advance(DAY);
    }
    // Four of the five daily attempts pass: 13 days make 52, which leaves 47 of 99.
    expect([ana.account.props[WOOD_PIECE], bo.account.props[WOOD_PIECE]]).toEqual([47, 52]);
    // Type 1 is what was received; records below id 40 start at 39.
    expect(bo.call(RECORDS, { type: 1, limit: 2, latestId: 40 })).toMatchObject(
      [39, 38].map((id) => ({ id, friendNickname: 'ana', propId: WOOD_PIECE })),
    );
    const counts = [1, 2].map((type) => ana.call(RECORDS, { type, limit: 1000 }).length);
    // Ana received nothing, and a page holds at most 50 of the 52 that she sent.
    expect(counts).toEqual([0, 50]);
  });

  it('comes from a new robot friend soon, and then once a day, for an item that the player owns', () => {
    const { join, server, clock } = testServer();
    const ana = join('ana', { leftAlone: false, props: { [WOOD]: 1 } });
    const robot = server.accounts.all().findLast((account) => account.robot);
    ana.call('/friend/addFriend', { userId: robot?.userId });
    clock.advance(10 * SECOND);
    expect(ana.account.props[WOOD_PIECE]).toBe(1);
    clock.advance(3 * MINUTE);
    // The minute visits in between bring no second gift that day.
    expect(ana.account.props[WOOD_PIECE]).toBe(1);
    ana.disconnect();
    clock.advance(DAY);
    // Coming online on the next day brings the second.
    expect(ana.connect().call(RECORDS, { type: 1, limit: 9 })).toHaveLength(2);
  });
});
