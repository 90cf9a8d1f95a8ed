/*
 * Buys, draws and plays against an in-process server and checks the balances, messages and lists
 * that follow. A purchase takes two steps, an order and then the acknowledgement of its receipt,
 * and many rules are tested by what happens between the two. Each test has a server of its own, so
 * only the helpers are shared. Time stands still until a test, or a helper that plays a match,
 * moves the clock.
 */
import { describe, expect, test } from 'vitest';
import { CollectType, PayChannel } from '@/model/EnumLocator';
import { PROPS } from '@/model/tables/shipped';
import { MsgId } from '@/model/wire/ludo';
import { gold, item } from '../core/rewards';
import { DAY, HOUR } from '../core/time';
import { home } from '../features/hall/home';
import { QUICK_WIN } from '../testing/plans';
import { playUntil, sitDown } from '../testing/playing';
import { type TestPlayer, testServer } from '../testing/TestPlayer';

/**
 * Goes through `call`, so a refused order throws; the tests match on that message.
 */
const order = (player: TestPlayer, productId: string, channel = PayChannel.Google) =>
  player.call('/order/createOrder', { productId, payChannel: String(channel) });

/**
 * Goes through `ask`, so a refusal comes back as a code. The trade number may be of any type, to
 * let malformed receipts through.
 */
const acknowledge = (player: TestPlayer, tradeNo: unknown) =>
  player.ask('/googlepay/orderAcknowledge', { payReceiptStr: JSON.stringify({ tradeNo }) }).code;

/**
 * Undefined, not an empty list, when no level pack is offered.
 */
const levelPacks = (player: TestPlayer) =>
  player
    .call('/pay/listSpecialPacksV2', { selectLevelPacks: true })
    .levelSpecPacks?.specProducts?.map(({ productId }) => productId);

const buy = (player: TestPlayer, productId: string) => acknowledge(player, order(player, productId).tradeNo);

test("a receipt pays its own player's store order, once, even after a cancel", () => {
  const { join } = testServer();
  const [ana, ben] = [join('ana', { diamond: 0 }), join('ben')];
  const { tradeNo } = order(ana, '7');
  const web = order(ana, '7', PayChannel.PaymentMax);
  // Cancelled before any receipt is sent, so the 200 further down shows that a cancelled order can
  // still be paid.
  ana.call('/googlepay/cancelGoogleOrder', { tradeNo: String(tradeNo) });
  // Converting this object to a string throws a TypeError, because its `toString` is no function.
  // The server has to answer 404 without attempting that.
  expect(acknowledge(ana, { toString: 1 })).toBe(404);
  // Another player's order, an order of the web channel, and a name that every plain object
  // inherits, which a careless lookup would find.
  expect([acknowledge(ben, tradeNo), acknowledge(ana, web.tradeNo), acknowledge(ana, 'constructor')]).toEqual([
    404, 404, 404,
  ]);
  // The repeated receipt is also answered with success, but the single message and the 100
  // diamonds show that it pays nothing more.
  expect([acknowledge(ana, tradeNo), acknowledge(ana, tradeNo)]).toEqual([200, 200]);
  expect([ana.account.diamond, ana.received(MsgId.RewardReceivedMsgNotify).length]).toEqual([100, 1]);
});

test('goods that were paid for while the line was down are announced once it is back, and only then', () => {
  const ana = testServer().join();
  const reconnect = () => {
    ana.disconnect();
    ana.connect();
    return ana.received(MsgId.RewardReceivedMsgNotify).length;
  };
  ana.disconnect();
  buy(ana, '7');
  buy(ana, '1');
  // The inbox is never emptied here, so the second 2 means that the second reconnection announced
  // nothing new.
  expect([reconnect(), reconnect()]).toEqual([2, 2]);
});

test('the web page delivers when it is posted, not when it is looked at', () => {
  const { join, server } = testServer();
  const ana = join('ana', { coin: 0 });
  const { pathname, search } = new URL(order(ana, '1', PayChannel.PaymentMax).mwebUrl ?? '');
  const balanceAfter = (method: string) => {
    // The headers are empty, so the page has to find the order from its address alone, without the
    // player's token.
    server.serve({ method, url: pathname + search, headers: {} }, () => {});
    return ana.account.coin;
  };
  // The three requests run in this order on one account: looking pays nothing, the first post pays
  // 10,000, and the second adds nothing.
  expect(['GET', 'POST', 'POST'].map(balanceAfter)).toEqual([0, 10_000, 10_000]);
});

test('a level pack is sold once, and the next one takes its place', () => {
  const { join, clock } = testServer();
  const ana = join();
  expect(levelPacks(ana)).toEqual(['3000', '3001', '3002', '3006']);
  buy(ana, '3000');
  // On the day of the purchase, packs that cost as much or less would be hidden, and the list
  // would not show who moved up.
  clock.advance(DAY);
  expect(levelPacks(ana)).toEqual(['3001', '3002', '3006', '3011']);
  expect(() => order(ana, '3000')).toThrow('not on sale');
  expect(ana.call('/index/config').alms?.starterPackTimes).toBe(0);
});

test('what is sold once comes once, also to one who placed several orders before paying', () => {
  const ana = testServer().join('ana', { coin: 0 });
  // Showing the detail starts the discount; without it, ordering 1001 is refused.
  ana.call('/vip/detail');
  // All four orders are placed before the first is paid, while both products are still on sale.
  // Each receipt is then accepted, but only two bring a reward message.
  const orders = ['3001', '3001', '1001', '1001'].map((productId) => order(ana, productId));
  expect(orders.map(({ tradeNo }) => acknowledge(ana, tradeNo))).toEqual([200, 200, 200, 200]);
  expect(ana.received(MsgId.RewardReceivedMsgNotify).map(({ productType }) => productType)).toHaveLength(2);
});

test('after a purchase the starter pack is gone, and for that day whatever costs as much or less', () => {
  const ana = testServer().join();
  buy(ana, '1');
  expect([ana.call('/pay/listSpecialPacks'), ana.call('/index/config').alms?.starterPackTimes]).toEqual([[], 0]);
  // Without the starter pack the four candidates are 3001, 3002, 3006 and 3011. The last two are
  // missing because they cost no more than product 1.
  expect(levelPacks(ana)).toEqual(['3001', '3002']);
  buy(ana, '8');
  expect(levelPacks(ana)).toBeUndefined();
});

test('rank packs are offered up to the dan, once each, and hold the items that the item table promises', () => {
  const ana = testServer().join('ana', { level: 8, rank: { rankCode: 5, subRank: 1, currentPoints: 0 } });
  const dans = () =>
    ana
      .call('/pay/listSpecialPacksV2', { selectRankPacks: true })
      .rankSpecPacks?.specProducts?.map((pack) => pack.rankCode);
  const unseen = () => ana.call('/index/redPoint').rankPackRedPoint?.remainTimes;
  expect([dans(), unseen()]).toEqual([[1, 2, 3, 4, 5], 5]);
  // Acknowledged before the purchases, so the count falls from 5 to 0 although four packs are
  // still offered.
  ana.call('/index/redPointAck', { module: 'rankPack' });
  buy(ana, '4004');
  buy(ana, '3003');
  expect([dans(), unseen()]).toEqual([[1, 2, 3, 4], 0]);
  expect(ana.account.props).toMatchObject({ 102019: 1, 102011: 1, 103015: 1 });
  // 4004 has been bought, and 4005 needs dan 6 while this player has 5.
  for (const productId of ['4004', '4005']) expect(() => order(ana, productId)).toThrow('not on sale');
});

test('the offer to a bankrupt player is neither told nor paid after its day', () => {
  const { join, clock, server } = testServer();
  const ana = join('ana', { coin: 500 });
  const start = () => Number(ana.call('/index/config').bankruptcyInfo?.bankruptcyBenefitsStartSec);
  // Spending the whole balance is what starts the offer, so its start equals the present time.
  server.wallet.spend(ana.account, gold(500));
  expect(start()).toBe(clock.now());
  clock.advance(DAY);
  expect(start()).toBe(0);
  buy(ana, '1');
  // The plain amount of product 1, as in the web page test, with nothing added by the expired
  // offer.
  expect(ana.account.coin).toBe(10_000);
});

test('a double-experience card starts the hours, and another adds to them', () => {
  const { join, clock, controls } = testServer();
  const ana = join();
  controls.grant(ana.userId, item(101003, 2));
  clock.advance(HOUR);
  controls.grant(ana.userId, item(101003, 2));
  // Two hours granted, one used up, two more added: 2 - 1 + 2 = 3.
  expect(ana.last(MsgId.CapitalChangeNotify)?.doubleExpLeftSeconds).toBe(3 * 3600);
});

describe('membership', () => {
  test('is offered in the hall from level 2 on, but not to a member', () => {
    const { join, server, controls } = testServer();
    const ana = join();
    // A list of pop-ups that is set replaces the membership offer, so it has to be cleared for the
    // offer to appear at all.
    server.use(home).homeOf(ana.account).popUps = undefined;
    expect(ana.call('/index/config').vipInfo).toBeUndefined();
    controls.setAccount(ana.userId, { level: 2 });
    // Both come from the same function, and the seconds left agree because the clock stands still
    // between the calls.
    expect(ana.call('/index/config').vipInfo).toEqual(ana.call('/vip/detail'));
    controls.setAccount(ana.userId, { vipUntil: server.now() + DAY });
    expect(ana.call('/index/config').vipInfo).toBeUndefined();
  });

  test('is sold at the discount once, within a day of its first showing; only the first purchase has a gift', () => {
    const { join, clock } = testServer();
    const [ana, ben] = [join('ana', { coin: 0 }), join('ben')];
    expect(() => order(ana, '1001')).toThrow('not on sale');
    // This first showing starts the day of the discount for both players.
    for (const player of [ana, ben]) expect(player.call('/vip/detail').productId).toBe('1001');
    buy(ana, '1001');
    expect(() => order(ana, '1001')).toThrow('not on sale');
    buy(ana, '1000');
    // Two purchases of thirty days each, the second added to the first.
    expect(ana.call('/vip/detail')).toMatchObject({
      leftSeconds: 60 * 86_400,
      productId: '1000',
      firstPurchase: false,
    });
    expect(ana.account).toMatchObject({ coin: 30_000, props: { 102006: 1, 103014: 1, 104105: 1 } });
    // Exactly one day after Ben was shown the discount no seconds are left, so the limit itself is
    // already too late.
    clock.advance(DAY);
    expect(() => order(ben, '1001')).toThrow('not on sale');
  });

  test('brings one reward for each of its days, which add up until they are claimed', () => {
    const { join, clock } = testServer();
    const ana = join();
    const claim = () => ana.ask('/vip/receiveDailyRewards').data?.[0]?.reward;
    const waiting = () => ana.call('/index/redPoint').vipRedPoint?.remainTimes;
    expect([waiting(), claim()]).toEqual([0, undefined]);
    // Days before the membership must not count: a new member starts with one reward waiting, not
    // six.
    clock.advance(5 * DAY);
    buy(ana, '1000');
    expect([waiting(), claim(), claim(), waiting()]).toEqual([1, 3000, undefined, 0]);
    clock.advance(3 * DAY);
    // Renewed while still a member, so the unclaimed days are kept: three days at 3000 make 9000.
    buy(ana, '1000');
    expect([waiting(), claim()]).toEqual([3, 9000]);
    // One tick before the sixty days end. One reward and then three have been claimed, which
    // leaves 60 - 4 = 56.
    clock.advance(57 * DAY - 1);
    expect(waiting()).toBe(56);
  });

  test('makes voice free and experience half as much again', () => {
    // The same planned match is played twice, once without and once with membership, so nothing
    // else can account for the difference in experience.
    const [plain, member] = [0, Number.MAX_SAFE_INTEGER].map((vipUntil) => {
      const { join, clock, controls } = testServer();
      const ana = join('ana', { vipUntil, diamond: 10 });
      controls.planMatch(QUICK_WIN);
      const battleId = sitDown(clock, 10001, ana);
      ana.send(MsgId.UnlockIm, { battleId });
      const voice = { price: ana.last(MsgId.GameConf)?.imUnlockPrice, left: ana.account.diamond };
      playUntil(clock, battleId, [ana]);
      return { voice, exp: ana.last(MsgId.GameResultNotify)?.gamePlayerResult?.[0]?.expAdd ?? 0 };
    });
    expect(plain?.voice).toEqual({ price: 10, left: 0 });
    expect(member).toEqual({ voice: { price: 0, left: 10 }, exp: Math.round(Number(plain?.exp) * 1.5) });
    // With no experience in either match, the comparison above would hold without proving
    // anything.
    expect(plain?.exp).toBeGreaterThan(0);
  });
});

describe('lucky bags', () => {
  const [AD_BAG, GOLD_BAG, DIAMOND_BAG] = [1, 2, 3];
  const bagsOf = (player: TestPlayer) =>
    player.call('/lottery/queryLuckyBag', { drawTypeList: [1] })[0]?.infoList ?? [];
  const pay = (player: TestPlayer, drawId: number) => player.ask('/lottery/exchangeLuckyBag', { drawId, userId: 1 });
  const watch = (player: TestPlayer, drawId: number) => player.ask('/task/adNotify', { adClass: 5, drawId });

  test('draw by the odds that they show', () => {
    // The fixed seed makes the draws repeatable, so the tolerance below cannot fail by chance from
    // run to run.
    const ana = testServer({ seed: 1 }).join('ana', { diamond: 100_000 });
    const odds = bagsOf(ana).map(({ rewardContentList }) => rewardContentList);
    const sums = odds.map((rows) => rows.reduce((sum, row) => sum + Number(row.drawProbability), 0));
    expect(sums).toEqual([100, 100, 100]);
    const drops = Array.from({ length: 1000 }, () => {
      const { rewardType, subId } = pay(ana, DIAMOND_BAG).data?.[0] ?? {};
      // Brings a drop into the numbering of `luckyBagDropType`: an item counts as its quality plus
      // 2, anything else as its reward type.
      return subId ? 2 + Number(PROPS[subId]?.quality) : rewardType;
    });
    for (const { luckyBagDropType, drawProbability } of odds[2] ?? []) {
      // Out of 1000 draws, a count divided by 10 is a percentage; 5 points either way are allowed.
      const percent = drops.filter((drop) => drop === luckyBagDropType).length / 10;
      expect(Math.abs(percent - Number(drawProbability))).toBeLessThan(5);
    }
  });

  test('refuse a wrong draw without taking anything, and fill up again the next day', () => {
    const { join, clock } = testServer();
    const ana = join('ana', { level: 4, diamond: 29 });
    for (let draw = 0; draw < 2; draw++) watch(ana, AD_BAG);
    const wrongRoads = [pay(ana, AD_BAG), watch(ana, DIAMOND_BAG), pay(ana, 9)];
    // The third advertisement still succeeds, so the three refused attempts have used up none of
    // the day's three draws.
    expect([...wrongRoads, watch(ana, AD_BAG)].map(({ code }) => code)).toEqual([404, 404, 404, 200]);
    // Sets the balance again, whatever the draws have brought, so that the diamond bag stays out
    // of reach.
    ana.account.diamond = 29;
    // A deep copy is needed, because the account is a live object and would otherwise be compared
    // with itself.
    const before = structuredClone(ana.account);
    expect([watch(ana, AD_BAG), pay(ana, GOLD_BAG), pay(ana, DIAMOND_BAG)].map(({ code }) => code)).toEqual([
      409, 409, 409,
    ]);
    expect(ana.account).toEqual(before);
    clock.advance(DAY);
    expect(bagsOf(ana).map((bag) => bag.remainDrawNum)).toEqual([3, 5, -1]);
  });
});

test('only an owned item can be worn, which the next match and a new list version show', () => {
  const { join, controls } = testServer();
  const ana = join();
  const version = () => ana.call('/user/backpack/listHonor', { propClass: CollectType.Dice }).version;
  const wearRuby = () => ana.ask('/user/backpack/equipHonor', { propId: 103001 }).code;
  const first = version();
  expect([wearRuby(), version()]).toEqual([409, first]);
  controls.grant(ana.userId, item(103001));
  const owning = version();
  expect([wearRuby(), ana.call('/user/backpack/userEquip').diceEquip]).toEqual([200, 103001]);
  // Receiving the item and wearing it must each change the version, while the refused attempt
  // above left it as it was.
  expect(new Set([first, owning, version()]).size).toBe(3);
});
