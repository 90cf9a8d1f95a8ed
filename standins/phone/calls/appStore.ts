/*
 * Sells the shipped products through a sheet. For Google, `queryAvailableProducts` asks for an
 * order, `GoogleBuy` brings its trade number and asks the person to pay, and `handlePurchase`
 * closes the sale. Between payment and `handlePurchase` the receipt lies in the phone's memory,
 * from where it can be delivered again. Apple's path is shorter and stores nothing.
 */
import { PayChannel } from '@/model/EnumLocator';
import { PRODUCTS } from '@/model/tables/shipped';
import { PayProcessState, type StorePrices } from '@/platform/bridge/protocol';
import type { Calls, Handset } from '../Handset';

const REFUSALS = {
  cancel: { step: PayProcessState.Closed, reasonCode: 1, debugMessage: 'The buyer cancelled' },
  fail: { step: PayProcessState.Failed, reasonCode: 6, debugMessage: 'The payment was declined' },
};

const NO_SUCH_PRODUCT = 4;
const UNFINISHED = 'unfinished-purchase';
const MICROS = 1_000_000;

/**
 * Undefined for a product that the table does not list, which callers take as not for sale.
 */
const dollarsOf = (product: string) => Object.values(PRODUCTS).find((row) => row.product === product)?.price;

function pricesOf(products: Record<string, string>): StorePrices {
  // Products without a price are left out of the answer. One at 4.99 dollars gets 4990000 micros,
  // rounded because the multiplication may leave a fraction and micros are whole.
  const prices = Object.entries(products).flatMap(([id, product]) => {
    const dollars = dollarsOf(product);
    return dollars
      ? [[id, { amountMicros: Math.round(dollars * MICROS), currencyCode: 'USD', price: `$${dollars}` }]]
      : [];
  });
  return Object.fromEntries(prices);
}

/** Billing. A purchase stays unfinished, also across a restart, until the client says that the server has taken it. */
export function appStore(phone: Handset): Calls {
  const { memory, surface } = phone;
  const reach = (payProcessState: PayProcessState, more = {}) =>
    phone.emit('PayProcessState', { payProcessState, ...more });

  async function askToPay(product: string) {
    const { choice } = await surface.ask({
      title: `Pay $${dollarsOf(product)}`,
      text: `${product}\nNo money changes hands.`,
      choices: { complete: 'Buy', fail: 'Decline the card', cancel: 'Cancel' },
    });
    return choice;
  }

  async function sell(product: string, tradeNo: string): Promise<void> {
    reach(PayProcessState.Started);
    const choice = await askToPay(product);
    if (choice !== 'complete') {
      // `step` is for the payment state alone, and the rest goes with the cancelled order. A
      // cancel thus sends `cancelOrder` with reason 1, then Closed with result 1.
      const { step, ...reason } = REFUSALS[choice];
      phone.emit('cancelOrder', { tradeNo, ...reason });
      reach(step, { resultCode: reason.reasonCode });
      return;
    }
    const receipt = JSON.stringify({ tradeNo, productId: product, simulated: true });
    // Stored before the success is told, so that a client which stops before `handlePurchase` can
    // still get the receipt after a restart. There is one slot: a later purchase replaces the
    // receipt in it.
    memory.setItem(UNFINISHED, receipt);
    reach(PayProcessState.Paid);
    phone.emit('GoogleBuy_SUCCESS', receipt);
  }

  // Delivers the waiting receipt again without removing it, and tells whether there was one.
  function raiseUnfinished(): boolean {
    const receipt = memory.getItem(UNFINISHED);
    if (receipt) phone.emit('GoogleBuy_SUCCESS', receipt);
    return receipt !== null;
  }

  return {
    queryProductInfo: (json) => phone.emit('queryProductInfoCallback', pricesOf(JSON.parse(json))),
    queryPurchases: raiseUnfinished,
    queryAvailableProducts(product) {
      // A waiting receipt comes before a new order: it is delivered once more, the slot is
      // emptied, and the client hears UnfinishedOrder instead of `createOrder`. The next attempt
      // can then go through.
      if (raiseUnfinished()) {
        // Its last chance: a server that has lost the order must not bar this phone from the shop for good.
        memory.removeItem(UNFINISHED);
        reach(PayProcessState.UnfinishedOrder);
      } else if (dollarsOf(product)) phone.emit('createOrder', product);
      else reach(PayProcessState.Failed, { resultCode: NO_SUCH_PRODUCT });
    },
    GoogleBuy(json) {
      const { pid, trade } = JSON.parse(json);
      return sell(pid, trade);
    },
    handlePurchase() {
      memory.removeItem(UNFINISHED);
      reach(PayProcessState.Finished);
    },
    async AppleBuy(json) {
      const { pid, trade: tradeNo } = JSON.parse(json);
      // Both refusals count as Closed here, with no `cancelOrder` and no reason code.
      const paid = (await askToPay(pid)) === 'complete';
      const purchase = {
        payType: PayChannel.Apple,
        tradeNo,
        transactionId: `simulated-${tradeNo}`,
        receipt: 'simulated',
      };
      reach(paid ? PayProcessState.Paid : PayProcessState.Closed);
      if (paid) phone.emit('AppleBuy_SUCCESS', purchase);
    },
  };
}
