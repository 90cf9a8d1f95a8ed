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

/**
 * The stores' receipts, each as the host gave it. One that gets no answer is kept with its player, also across a restart,
 * and sent again with growing pauses. The server delivers an order once, however often it hears of it.
 */
export class Receipts {
  private next?: TimerId;
  private pause = PAUSE_MS.first;

  /** One that is on its way already is settled by its first answer. */
  async send(receipt: string, store: PayChannel): Promise<void> {
    const [path, proof] = requestOf(receipt, store);
    if (isAsking(path, proof)) return;
    const isRepeat = receipt in this.unanswered;
    this.keep({ ...this.unanswered, [receipt]: store });
    if (!ModelLocator.userId) return;
    const answer = isRepeat ? askQuietly(path, proof, toldIfRefused(isOpen)) : ask(path, proof, isOpen);
    const outcome = await whileSignedIn(
      answer.then(
        () => 'taken',
        (open) => (open ? 'open' : 'refused'),
      ),
    );
    if (outcome === 'open') return this.sendLater();
    const { [receipt]: _settled, ...others } = this.unanswered;
    this.keep(others);
    this.pause = PAUSE_MS.first;
    // The store raises a purchase until it is finished, so only one that the server has taken is.
    if (outcome === 'taken' && store === PayChannel.Google) General.googleHandlePurchase();
    if (outcome === 'refused') console.warn('The server did not take a store receipt');
  }

  sendAgain(): void {
    clock.clear(this.next);
    for (const [receipt, store] of Object.entries(this.unanswered)) void this.send(receipt, store);
  }

  private sendLater(): void {
    clock.clear(this.next);
    this.next = clock.setTimeout(() => this.sendAgain(), this.pause);
    this.pause = Math.min(this.pause * 2, PAUSE_MS.longest);
  }

  /** A sign-in can end while the store asks for the money. What comes then belongs to the player who has just left. */
  private get entry(): string {
    return `receipts_${ModelLocator.userId || veltro.storage.get(StorageKey.LastUserId)}`;
  }

  private get unanswered(): Record<string, PayChannel> {
    return veltro.storage.getJson(this.entry, {});
  }

  private keep(receipts: Record<string, PayChannel>): void {
    veltro.storage.set(this.entry, Object.keys(receipts).length > 0 ? receipts : undefined);
  }
}
