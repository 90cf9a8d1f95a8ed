import { expect, test } from 'vitest';
import { CollectType, PayChannel } from '@/model/EnumLocator';
import { MsgId } from '@/model/wire/ludo';
import { item } from '../core/rewards';
import { type TestPlayer, testServer } from '../testing/TestPlayer';

const order = (player: TestPlayer, productId: string, channel = PayChannel.Google) =>
  player.call('/order/createOrder', { productId, payChannel: String(channel) });

const acknowledge = (player: TestPlayer, tradeNo: unknown) =>
  player.ask('/googlepay/orderAcknowledge', { payReceiptStr: JSON.stringify({ tradeNo }) }).code;

test("a receipt pays its own player's store order, once, even after a cancel", () => {
  const { join } = testServer();
  const [ana, ben] = [join('ana', { diamond: 0 }), join('ben')];
  const { tradeNo } = order(ana, '7');
  const web = order(ana, '7', PayChannel.PaymentMax);
  ana.call('/googlepay/cancelGoogleOrder', { tradeNo: String(tradeNo) });
  expect(acknowledge(ana, { toString: 1 })).toBe(404);
  expect([acknowledge(ben, tradeNo), acknowledge(ana, web.tradeNo), acknowledge(ana, 'constructor')]).toEqual([
    404, 404, 404,
  ]);
  expect([acknowledge(ana, tradeNo), acknowledge(ana, tradeNo)]).toEqual([200, 200]);
  expect([ana.account.diamond, ana.received(MsgId.RewardReceivedMsgNotify).length]).toEqual([100, 1]);
});

test('the web page delivers when it is posted, not when it is looked at', () => {
  const { join, server } = testServer();
  const ana = join('ana', { coin: 0 });
  const { pathname, search } = new URL(order(ana, '1', PayChannel.PaymentMax).mwebUrl ?? '');
  const balanceAfter = (method: string) => {
    server.serve({ method, url: pathname + search, headers: {} }, () => {});
    return ana.account.coin;
  };
  expect(['GET', 'POST', 'POST'].map(balanceAfter)).toEqual([0, 10_000, 10_000]);
});

test('a level pack is sold once, and the next one takes its place', () => {
  const ana = testServer().join();
  const listed = () =>
    ana
      .call('/pay/listSpecialPacksV2', { selectLevelPacks: true })
      .levelSpecPacks?.specProducts?.map((pack) => pack.productId);
  expect(listed()).toEqual(['3000', '3001', '3002', '3006']);
  acknowledge(ana, order(ana, '3000').tradeNo);
  expect(listed()).toEqual(['3001', '3002', '3006', '3011']);
  expect(() => order(ana, '3000')).toThrow('not on sale');
  expect(ana.call('/index/config').alms?.starterPackTimes).toBe(0);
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
  expect(new Set([first, owning, version()]).size).toBe(3);
});
