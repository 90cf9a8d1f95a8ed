/*
 * Plays whole purchases against a scripted phone and a signed-in session, from the order to the
 * coins in the wallet. The tests emit the host's events by hand and move time on with `run`, so
 * the order of these calls is the scenario. A `createOrder` event leads to a trade number, which
 * the success event must bring back; delivery then shows as a higher balance and, in the Google
 * tests, as a `handlePurchase` message. The account starts with 100 coins and the gold pack adds
 * 10,000, so 10_100 stands for exactly one delivery.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GoodsType, Money, PayChannel, PlayerPosition } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { UIID } from '@/model/UIID';
import type { ApiPath } from '@/net/api/Api';
import { netConfig } from '@/net/netConfig';
import { transports } from '@/net/transports';
import { tracker } from '@/platform/analytics/TDAnalyticsMgr';
import { PayProcessState } from '@/platform/bridge/protocol';
import { StartablePhone } from '@/platform/testing/ScriptedPhone';
import { startSignedIn } from '@/startup/testing/launchClient';
import {
  findNode,
  findNodes,
  openScreen,
  openScreens,
  run,
  runUntil,
  tapOn,
  textOf,
  toasts,
} from '@/ui/testing/startUi';
import { PaymentProxy } from './PaymentProxy';

/**
 * In orders and price queries the gold pack goes by the table id 1.
 */
const [GOLD_PACK, RANK_PACK] = ['ae.mallcoin.10000', 'ae.mall.sparrow'];

/**
 * The spy on `http` is set after the sign-in, so `asked` and `sentTo` don't count the requests
 * that the sign-in itself made.
 */
async function start(channel = 'google') {
  const phone = new StartablePhone();
  const session = await startSignedIn({ phone, account: { coin: 100 } });
  ModelLocator.appChannel = channel;
  const asked = vi.spyOn(transports, 'http');
  // Gives the parsed bodies of the requests whose address ends with the path, in the order they
  // were sent. Requests that got no answer count as well, which the tests on retries rely on.
  const sentTo = (path: ApiPath) =>
    asked.mock.calls.flatMap(([{ url, body = '' }]) => (url.endsWith(path) ? [JSON.parse(body)] : []));

  // The pause after the event lets screens open or close before the test looks at them.
  async function report(payProcessState: number, resultCode?: number): Promise<void> {
    phone.emit('PayProcessState', { payProcessState, resultCode });
    await run(0.3);
  }

  /** The store offers the product and shows its sheet. Gives the order's number. */
  async function reachSheet(product = GOLD_PACK): Promise<string> {
    // The order is fetched after this event, so time has to pass before the sheet is reported. A
    // test may come here several times, hence the last `GoogleBuy` message is the one that counts.
    phone.emit('createOrder', product);
    await run(0.1);
    await report(PayProcessState.Started);
    return (phone.sent('GoogleBuy').at(-1) as { trade: string }).trade;
  }

  // Calling it again with the same number is how a test replays a receipt.
  async function raiseReceipt(tradeNo: string): Promise<void> {
    phone.emit('GoogleBuy_SUCCESS', { tradeNo, purchaseToken: 'proof-of-payment' });
    await run(0.5);
  }

  return { ...session, phone, asked, sentTo, report, reachSheet, raiseReceipt };
}

// Takes the spy off `transports.http`, so that the next `start` wraps the real function and counts
// from zero.
afterEach(() => {
  StartablePhone.remove();
  vi.restoreAllMocks();
});

describe('a purchase in the store', () => {
  it('goes from a lack of gold to the goods, which a repeated receipt does not bring again', async () => {
    const { phone, userId, sentTo, report, reachSheet, raiseReceipt } = await start();
    const track = vi.spyOn(tracker(), 'track');
    // `orderFor` counts Room as being at a table and appends the entrance, which gives
    // 'Room-10001' below.
    Object.assign(ModelLocator, { curPlayerPosition: PlayerPosition.Room, entranceId: '10001' });
    // 100 coins don't cover 500. Besides returning false, the check brings up the quick shop,
    // whose first card is tapped next.
    expect(Monetary.Ins.consumptionVerification(500, Money.Gold)).toBe(false);
    await run(0.5);
    await tapOn(findNodes('ShopItemGoods/buyBtn')[0] ?? '');
    // The tap merely asks the store about the product. The order is posted after the host's
    // `createOrder` event, which `reachSheet` emits.
    expect(phone.sent('queryAvailableProducts')).toEqual([GOLD_PACK]);

    const tradeNo = await reachSheet();
    expect(sentTo('/order/createOrder')).toMatchObject([
      { payChannel: '2', productId: '1', userId, sourceLocation: 'Room-10001', sourcePage: 'ShopQuickPage' },
    ]);
    // The store has taken the money but the goods aren't there yet, so the waiting screen covers
    // the shop until the receipt is delivered.
    await report(PayProcessState.Paid);
    expect(openScreens()).toEqual(['ShopQuick', 'WaitPaymentResult']);

    await raiseReceipt(tradeNo);
    expect(openScreens()).toEqual(['ShopQuick', 'RewardPopUp']);
    expect([textOf('RewardPUItem'), Monetary.Ins.coin]).toEqual(['10K', 10_100]);
    // A repeated receipt is still finished with the store, hence two `handlePurchase` messages,
    // but the balance stays at 100 + 10,000.
    await raiseReceipt(tradeNo);
    expect([phone.sent('handlePurchase').length, Monetary.Ins.coin]).toEqual([2, 10_100]);

    // Tracking may tell what kind of step was taken, but the purchase token that `raiseReceipt`
    // sends must not get into it.
    const tracked = JSON.stringify(track.mock.calls);
    expect(tracked).toContain('"googleOrderOpeType":2');
    expect(tracked).not.toContain('proof-of-payment');
  });

  it('leaves a purchase unfinished when the server does not take its receipt', async () => {
    const { phone, raiseReceipt } = await start();
    // No order has this trade number. Without `handlePurchase` the purchase stays open in the
    // store, and the balance keeps its 100 coins.
    await raiseReceipt('forged');
    expect([phone.sent('handlePurchase'), Monetary.Ins.coin]).toEqual([[], 100]);
  });

  it('whose receipt got no answer is delivered once, after the next connection, however often it is raised', async () => {
    const { phone, controls, userId, sentTo, reachSheet, raiseReceipt } = await start();
    const tradeNo = await reachSheet();
    // Just the first acknowledgement is cut off: the player sees one toast and the purchase is not
    // finished.
    controls.failPath('/googlepay/orderAcknowledge', { network: 'cut', times: 1 });
    await raiseReceipt(tradeNo);
    expect([toasts().length, phone.sent('handlePurchase').length]).toEqual([1, 0]);

    // Counted before the socket drops, so that a further `queryPurchases` shows that the client
    // has connected again.
    const asked = phone.sent('queryPurchases').length;
    controls.dropSocket(userId);
    await runUntil(() => phone.sent('queryPurchases').length > asked);
    // The answer takes 1 s and `raiseReceipt` runs 0.5 s, so the second receipt comes while the
    // first is still being acknowledged. It must not post again: one cut request and one answered
    // make two.
    controls.failPath('/googlepay/orderAcknowledge', { delayMs: 1000 });
    for (const _twice of [1, 2]) await raiseReceipt(tradeNo);
    await run(1);
    expect([sentTo('/googlepay/orderAcknowledge').length, phone.sent('handlePurchase').length]).toEqual([2, 1]);
    expect(Monetary.Ins.coin).toBe(10_100);
  });

  it.each([
    ['google', 'GoogleBuy', '/googlepay/orderAcknowledge'],
    ['apple', 'AppleBuy', '/applepay/payment'],
  ] as const)(
    'in the %s store is delivered once, however often its receipt gets no answer',
    async (channel, buy, path) => {
      const { phone, controls, sentTo } = await start(channel);
      phone.emit('createOrder', GOLD_PACK);
      await run(0.5);
      const { trade: tradeNo } = phone.sent(buy).at(-1) as { trade: string };
      // The first post and one retry are both lost, which gives two requests and still 100 coins
      // after 4 s.
      controls.failPath(path, { network: 'cut', times: 2 });
      phone.emit(`${buy}_SUCCESS`, { tradeNo, payType: 1, transactionId: '1', receipt: 'proof-of-payment' });
      await run(4);
      expect([sentTo(path).length, Monetary.Ins.coin]).toEqual([2, 100]);
      // The phone no longer knows of it, as after a restart.
      Apps.loginProxy.logout();
      // The total of three below allows a single further request over both waits of five minutes.
      // No success event is emitted again, so the client must have kept the receipt itself.
      await run(300);
      void Apps.loginProxy.enterBy(Apps.loginProxy.play());
      await run(300);
      expect([sentTo(path).length, Monetary.Ins.coin]).toEqual([3, 10_100]);
    },
  );

  it.each([
    ['google', 'GoogleBuy', 'nobody'],
    ['apple', 'AppleBuy', 'nobody'],
    ['google', 'GoogleBuy', 'another player, after a restart'],
    ['apple', 'AppleBuy', 'another player, after a restart'],
  ] as const)(
    'in the %s store (%s) waits for its player, though %s is signed in as the receipt comes',
    async (...shop) => {
      const [channel, buy, whoIsIn] = shop;
      const { phone } = await start(channel);
      phone.emit('createOrder', GOLD_PACK);
      await run(0.5);
      const { trade: tradeNo } = phone.sent(buy).at(-1) as { trade: string };
      // A function, because the receipt comes at one of two moments: while nobody is signed in, or
      // after the other player has entered.
      const bringReceipt = async () => {
        phone.emit(`${buy}_SUCCESS`, { tradeNo, payType: 1, transactionId: '1', receipt: 'proof' });
        await run(5);
      };
      const { loginProxy } = Apps;
      loginProxy.logout();
      // With nobody signed in the proxy lives on and may remember the order. In the other case a
      // new proxy takes its place, so the order's owner has to be found in what was stored.
      if (whoIsIn === 'nobody') await bringReceipt();
      // Of the last run only the storage is left.
      else Apps.facade.registerProxy(new PaymentProxy());
      void loginProxy.enterBy(loginProxy.loginByApp({ channel: 'facebook', unionid: 'another', accessToken: 'token' }));
      await run(5);
      if (whoIsIn !== 'nobody') await bringReceipt();
      // Read before the owner returns, so these are the words the other player saw: there must be
      // none. The coins are read after the owner is back and must include the pack.
      const words = toasts();
      loginProxy.logout();
      void loginProxy.enterBy(loginProxy.play());
      await run(5);
      expect([words, Monetary.Ins.coin]).toEqual([[], 10_100]);
    },
  );

  it('stays masked while the sheet is up, and is freed by a cancel, with nothing granted', async () => {
    const { phone, sentTo, report, reachSheet } = await start();
    await openScreen(UIID.ShopQuick, GoodsType.Gold);
    const tradeNo = await reachSheet();
    await report(PayProcessState.Underway);
    // The mask lies over the button, so the tap helper refuses because the tap hits something
    // else.
    await expect(tapOn('panel/closeBtn')).rejects.toThrow('hits');
    // The code and the message reach the server joined in one string, 'code: 1|message:
    // Cancelled'. The `Closed` report follows, and then the same button can be tapped.
    phone.emit('cancelOrder', { tradeNo, reasonCode: 1, debugMessage: 'Cancelled' });
    await report(PayProcessState.Closed);
    await tapOn('panel/closeBtn');
    expect(sentTo('/googlepay/cancelGoogleOrder')).toEqual([{ tradeNo, reasonCode: 'code: 1|message: Cancelled' }]);
    expect([openScreens(), Monetary.Ins.coin]).toEqual([[], 100]);
  });

  it('explains each failure of the store', async () => {
    const { report, reachSheet } = await start();
    const explanations = {
      '-1': 'Service is not available, error code = -1',
      0: 'Please check whether your payment went through',
      5: 'Payment Failed, error code = 5',
    };
    // Keys come back as strings, with 0 and 5 ahead of '-1', since whole numbers from zero up are
    // listed first. The order doesn't matter here, as each round starts a new purchase and closes
    // its own dialog.
    for (const [code, words] of Object.entries(explanations)) {
      await reachSheet();
      await report(PayProcessState.Failed, Number(code));
      expect(textOf('contentTxt')).toContain(words);
      await tapOn('okBtn');
    }
    // Unfinished orders are told in a toast and open no dialog.
    await report(PayProcessState.UnfinishedOrder);
    expect([openScreens(), toasts()]).toEqual([[], ['You have unfinished orders']]);
  });

  it('recommends the level packs once in a run, in place of the rank packs, and not after membership', async () => {
    const { controls, report, reachSheet } = await start();
    // Clears the screens after reading them, so that the next purchase shows just what it opened
    // itself.
    const afterBuying = async (product: string) => {
      await reachSheet(product);
      await report(PayProcessState.Finished);
      const shown = openScreens();
      veltro.gui.clear();
      return shown;
    };
    expect(await afterBuying('ae.vip.knight')).toEqual([]);
    // The list fails once, so nothing is recommended. This try must not use up the single
    // recommendation of the run, which comes two lines further on.
    controls.failPath('/pay/listSpecialPacksV2', { code: 409, times: 1 });
    expect(await afterBuying(GOLD_PACK)).toEqual([]);
    // The rank packs are open when the purchase finishes, and the level packs must replace them,
    // not lie on top.
    await openScreen(UIID.ShopGiftDan);
    expect(await afterBuying(RANK_PACK)).toEqual(['ShopGiftGrade']);
    expect(await afterBuying(GOLD_PACK)).toEqual([]);
  });

  it('is not asked of the next player, when its order comes after a sign-out', async () => {
    const { phone, controls } = await start();
    // The order is answered after 2 s, but the player leaves after 0.5 s. By then a guest is
    // signed in, who must not be shown a store sheet for it.
    controls.failPath('/order/createOrder', { code: 200, data: { tradeNo: 'late' }, delayMs: 2000 });
    phone.emit('createOrder', GOLD_PACK);
    await run(0.5);
    Apps.loginProxy.logout();
    void Apps.loginProxy.guestLogin();
    await run(3);
    expect(phone.sent('GoogleBuy')).toEqual([]);
  });

  it('recommends nothing over the login screen', async () => {
    const { controls, report, reachSheet } = await start();
    const data = { levelSpecPacks: { specProducts: [{ productId: 1 }] } };
    // The list arrives 1 s after it is asked for, when the sign-out has already brought up the
    // login screen.
    controls.failPath('/pay/listSpecialPacksV2', { code: 200, data, delayMs: 1000 });
    await reachSheet();
    await report(PayProcessState.Finished);
    Apps.loginProxy.fullLogout();
    await run(2);
    expect(openScreens()).toEqual(['Login']);
  });
});

describe('the other roads', () => {
  it.each([
    { channel: 'wap', environment: 'production', patience: 10 },
    { channel: 'google', environment: 'debug', patience: 3 },
  ])(
    '$channel in $environment opens the web page and waits $patience s',
    async ({ channel, environment, patience }) => {
      const { phone, sentTo } = await start(channel);
      // Debug counts as a sandbox, so even the google channel pays on the web page, with 3 s of
      // patience instead of 10. The wap channel takes that road in production too.
      netConfig.environment = environment;
      Apps.paymentProxy.pay(GOLD_PACK);
      await run(0.8);
      expect(sentTo('/order/createOrder')).toMatchObject([{ payChannel: '3', sourceLocation: 'HallHome' }]);
      expect(phone.sent('openWeb')).toEqual([expect.stringMatching(/^http:.*tradeNo=/)]);
      expect(textOf('waitTxt')).toBe('Processing payment..');
      // For 10 s of patience this stops at 0.8 + 9 = 9.8 s, with the screen still there; the next
      // 0.5 s pass the limit. For 3 s it is 2.8 and then 3.3.
      await run(patience - 1);
      expect(openScreens()).toEqual(['WaitPaymentResult']);
      await run(0.5);
      expect(openScreens()).toEqual([]);
    },
  );

  // The first reply succeeds but carries an address that is no web page, the second refuses the
  // order. Neither may open a page or leave a waiting screen or a mask behind.
  it.each([
    { code: 200, data: { mwebUrl: 'javascript:alert(1)', tradeNo: 1 } },
    { code: 409, message: 'Not on sale' },
  ])('frees the screen without a word when the order is answered with %j', async (reply) => {
    const { phone, asked } = await start('wap');
    await openScreen(UIID.ShopQuick, GoodsType.Gold);
    // Set once the shop is open, because this single answer goes to the next request, whatever its
    // path.
    asked.mockResolvedValueOnce({ status: 200, body: JSON.stringify(reply) });
    await tapOn('ShopItemGoods/buyBtn');
    await tapOn(findNode('panel/closeBtn'));
    expect([phone.sent('openWeb'), openScreens(), toasts()]).toEqual([[], [], []]);
  });

  it('posts no order for an unknown product, and says so when the wait ends', async () => {
    const { sentTo } = await start('wap');
    Apps.paymentProxy.pay('ae.nothing');
    // Just past the 10 s that the waiting screen lasts outside a sandbox.
    await run(10.3);
    expect(sentTo('/order/createOrder')).toEqual([]);
    expect(toasts()).toEqual(['Failed to obtain product information, please try again']);
  });

  it('on a channel that sells nothing answers the button with a word, and orders nothing', async () => {
    // This channel has no entry in `STORE_CHANNELS`, so `payRoadOf` gives undefined and the tap
    // ends in a toast.
    const { sentTo } = await start('default');
    await openScreen(UIID.ShopQuick, GoodsType.Gold);
    await tapOn(findNodes('ShopItemGoods/buyBtn')[0] ?? '');
    expect([toasts(), sentTo('/order/createOrder')]).toEqual([['Purchases are not available in this version.'], []]);
  });

  it('on the apple channel waits for the host to ask for the order', async () => {
    const { phone, sentTo } = await start('apple');
    // On this channel `pay` names the road but posts nothing. The order follows the host's
    // `createOrder` event.
    expect(Apps.paymentProxy.pay(GOLD_PACK)).toBe(PayChannel.Apple);
    expect(sentTo('/order/createOrder')).toEqual([]);
    phone.emit('createOrder', GOLD_PACK);
    await run(0.1);
    const { trade } = phone.sent('AppleBuy')[0] as { trade: string };
    phone.emit('AppleBuy_SUCCESS', { payType: 1, tradeNo: trade, transactionId: '7', receipt: 'signed' });
    await run(0.3);
    expect(Monetary.Ins.coin).toBe(10_100);
  });
});

it('asks the store for its prices once, and shows them with their decimals', async () => {
  const { phone } = await start();
  const payment = Apps.paymentProxy;
  // Read anew at each check, as a later answer from the store changes the prices.
  const prices = () => [
    payment.getProductPriceStr({ id: 1000, price: 9.99 }),
    payment.getProductPriceStrById(1000, 9.99),
  ];
  // The second call must not ask again, which the list with a single query below confirms.
  payment.initShopProductInfo();
  payment.initShopProductInfo();
  expect(phone.sent('queryProductInfo')).toMatchObject([{ 1: GOLD_PACK, 1000: 'ae.vip.knight' }]);
  expect(prices()).toEqual(['9.99 USD', '9.99 USD']);
  // Amounts come in millionths: 36,700,000 / 1,000,000 = 36.70, written with two decimals and the
  // currency after it.
  phone.emit('queryProductInfoCallback', {
    1000: { amountMicros: '36700000', currencyCode: 'AED', price: 'AED 36.70' },
  });
  expect(prices()).toEqual(['36.70 AED', '36.70 AED']);
  // An amount that isn't a number drops the quote along with its currency. The price falls back to
  // the table's 9.99 USD and not to the earlier 36.70 AED.
  phone.emit('queryProductInfoCallback', { 1000: { amountMicros: 'dear', currencyCode: 'EUR' } });
  expect(prices()).toEqual(['9.99 USD', '9.99 USD']);
});
