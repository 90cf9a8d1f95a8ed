import { clock, type TimerId } from '@/engine/clock';
import { veltro } from '@/framework/veltro';
import { PayChannel, StorageKey } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { ApiCode } from '@/net/api/Api';
import { Routing } from '@/net/api/Routing';
import type { AppleReceipt } from '@/net/api/shop';
import { ask, askQuietly, type Failure, isAsking, stamped, toldIfRefused } from '@/net/http/ask';
import { whileSignedIn } from '@/net/proxies/forgetAccount';
import { NativeUtils } from '@/platform/NativeUtils';

const { AppleBuy, GoogleBuy } = Routing.apis;
const { General } = NativeUtils;

const PAUSE_MS = { first: 2000, longest: 60_000 };

/** Nothing has been decided about the purchase. */
const isOpen: Failure = (reply) => reply?.code === undefined || reply.code === ApiCode.InvalidToken;

function requestOf(receipt: string, store: PayChannel) {
  if (store === PayChannel.Google) return [GoogleBuy, stamped({ payReceiptStr: receipt })] as const;
  const { payType, tradeNo, transactionId, receipt: proof }: AppleReceipt = JSON.parse(receipt);
  return [AppleBuy, { payType, tradeNo, transactionId, receipt: proof }] as const;
}

const entryOf = (player: string) => `receipts_${player}`;

/** The last orders on this phone, each with its player. */
const ORDERS = 'orders';
const KEPT_ORDERS = 50;
const ordersHere = () => veltro.storage.getJson<[tradeNo: string, player: string][]>(ORDERS, []);

const unansweredOf = (player: string): Record<string, PayChannel> => veltro.storage.getJson(entryOf(player), {});

const keep = (player: string, receipts: Record<string, PayChannel>) =>
  veltro.storage.set(entryOf(player), Object.keys(receipts).length > 0 ? receipts : undefined);

/** A sign-in can end while the store asks for the money, and another begin. A receipt bears the number of its order. */
function buyerOf(receipt: string): string {
  const words = new Set(receipt.split(/[^\w-]+/));
  const order = ordersHere().find(([tradeNo]) => words.has(tradeNo));
  return order?.[1] || ModelLocator.userId || veltro.storage.get(StorageKey.LastUserId);
}

/**
 * The stores' receipts, each as the host gave it. One that gets no answer is kept with its player, also across a restart,
 * and sent again with growing pauses. The server delivers an order once, however often it hears of it.
 * Who repeats what: "What a bad line has lost" in ARCHITECTURE.md.
 */
export class Receipts {
  private next?: TimerId;
  private pause = PAUSE_MS.first;

  /** Notes whose order it is. Its receipt may come after a restart, with another player signed in. */
  noteOrder(tradeNo: string): void {
    veltro.storage.set(ORDERS, [...ordersHere(), [tradeNo, ModelLocator.userId]].slice(-KEPT_ORDERS));
  }

  /** One that is on its way already is settled by its first answer. */
  async send(receipt: string, store: PayChannel): Promise<void> {
    const [path, proof] = requestOf(receipt, store);
    if (isAsking(path, proof)) return;
    const buyer = buyerOf(receipt);
    const unanswered = unansweredOf(buyer);
    keep(buyer, { ...unanswered, [receipt]: store });
    if (buyer !== ModelLocator.userId) return;
    const answer = receipt in unanswered ? askQuietly(path, proof, toldIfRefused(isOpen)) : ask(path, proof, isOpen);
    const outcome = await whileSignedIn(
      answer.then(
        () => 'taken',
        (open) => (open ? 'open' : 'refused'),
      ),
    );
    if (outcome === 'open') return this.sendLater();
    const { [receipt]: _settled, ...others } = unansweredOf(buyer);
    keep(buyer, others);
    this.pause = PAUSE_MS.first;
    // The store raises a purchase until it is finished, so only one that the server has taken is.
    if (outcome === 'taken' && store === PayChannel.Google) General.googleHandlePurchase();
    if (outcome === 'refused') console.warn('The server did not take a store receipt');
  }

  sendAgain(): void {
    clock.clear(this.next);
    for (const [receipt, store] of Object.entries(unansweredOf(ModelLocator.userId))) void this.send(receipt, store);
  }

  private sendLater(): void {
    clock.clear(this.next);
    this.next = clock.setTimeout(() => this.sendAgain(), this.pause);
    this.pause = Math.min(this.pause * 2, PAUSE_MS.longest);
  }
}
