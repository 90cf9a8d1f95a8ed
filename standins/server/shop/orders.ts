/*
 * Keeps the players' orders in the server's store and turns a payment into a delivery. An order is
 * created under a random `tradeNo`, which each way of paying must name again. The Google and Apple
 * routes check owner and channel in `orderOf`, while the payment page checks the channel alone;
 * all of them then end in `settle`, which hands the goods over through `deliver`.
 */
import { randomUUID } from 'node:crypto';
import { PayChannel } from '@/model/EnumLocator';
import { PRODUCTS, rowOf } from '@/model/tables/shipped';
import { parseRecord } from '@/model/wire/json';
import type { Account } from '../core/Accounts';
import { id, integer, text } from '../core/checks';
import { Failure, refuse } from '../core/Refusal';
import type { Server } from '../core/Server';
import { goods } from './goods';
import { PAYMENT_PAGE, paymentPage } from './paymentPage';

/**
 * The limit is for each player, not for the whole store.
 */
const KEPT_ORDERS = 100;

interface Order {
  userId: string;
  productId: string;
  payChannel: PayChannel;
  /**
   * An open order may be cancelled, and either kind may still be delivered; `delivered` is final.
   */
  state: 'open' | 'cancelled' | 'delivered';
}

/**
 * Orders, and the three ways to pay for one. No money moves and no store is asked: a receipt is any JSON record that
 * names its order in `tradeNo`. However often it is paid, an order is delivered once.
 */
export function orders(server: Server): void {
  const { api, accounts } = server;
  const { sells, deliver } = server.use(goods);
  const byTradeNo = server.store.section<Record<string, Order>>('orders', {});

  // An unknown number, another player's order and a wrong channel get the same refusal. `tradeNo`
  // is unknown because it may come out of a parsed receipt.
  function orderOf(account: Account, tradeNo: unknown, payChannel: PayChannel): Order {
    const order = typeof tradeNo === 'string' ? rowOf(byTradeNo, tradeNo) : undefined;
    if (order?.userId === account.userId && order.payChannel === payChannel) return order;
    return refuse('There is no such order.', Failure.NotFound);
  }

  /** Also a cancelled order: a payment that went through after all must not be lost. */
  function settle(order: Order): null {
    const account = accounts.find(order.userId);
    const row = PRODUCTS[order.productId];
    // Paying again is no error: the answer is the same `null`, and nothing is delivered.
    if (order.state === 'delivered' || !account || !row) return null;
    order.state = 'delivered';
    deliver(account, order.productId, row);
    return null;
  }

  api.route('/order/createOrder', { productId: id, payChannel: integer }, ({ account, body, headers }) => {
    const row = rowOf(PRODUCTS, body.productId);
    if (!row || !sells(account, body.productId, row)) return refuse('This product is not on sale.');
    // Random UUIDs are not integer keys, so the object keeps them in order of insertion, oldest
    // first.
    const own = Object.keys(byTradeNo).filter((tradeNo) => byTradeNo[tradeNo]?.userId === account.userId);
    // Makes room for the new order: with 100 kept, 100 + 1 - 100 = 1 is dropped. `Math.max`
    // matters below the limit: with 60 the result is -39, and `slice(0, -39)` would delete 21
    // orders.
    for (const oldest of own.slice(0, Math.max(0, own.length + 1 - KEPT_ORDERS))) delete byTradeNo[oldest];
    const tradeNo = randomUUID();
    byTradeNo[tradeNo] = { ...body, userId: account.userId, state: 'open' };
    const page = `http://${headers.host ?? '127.0.0.1'}${PAYMENT_PAGE}?tradeNo=${tradeNo}`;
    return { tradeNo, outProductId: row.product, mwebUrl: body.payChannel === PayChannel.PaymentMax ? page : '' };
  });

  api.route('/googlepay/orderAcknowledge', { payReceiptStr: text }, ({ account, body }) =>
    settle(orderOf(account, parseRecord(body.payReceiptStr)?.tradeNo, PayChannel.Google)),
  );

  api.route('/applepay/payment', { tradeNo: text, receipt: text }, ({ account, body }) =>
    settle(orderOf(account, body.tradeNo, PayChannel.Apple)),
  );

  api.route('/googlepay/cancelGoogleOrder', { tradeNo: text }, ({ account, body }) => {
    const order = orderOf(account, body.tradeNo, PayChannel.Google);
    // A late cancellation must not reopen a delivered order, which could then be delivered again.
    if (order.state === 'open') order.state = 'cancelled';
    return null;
  });

  api.pages.set(PAYMENT_PAGE, (method, query) => {
    const order = rowOf(byTradeNo, query.get('tradeNo'));
    if (order?.payChannel !== PayChannel.PaymentMax) return paymentPage();
    if (method === 'POST') settle(order);
    // Read after `settle`, so the answer to the payment already shows the order as delivered, and
    // so does a later reload.
    return paymentPage(PRODUCTS[order.productId], order.state === 'delivered');
  });
}
