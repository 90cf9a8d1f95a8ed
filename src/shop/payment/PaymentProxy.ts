import { LanguageData } from '@/framework/language/LanguageData';
import { BaseProxy } from '@/framework/mvc/BaseProxy';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { PayChannel } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { ProductType } from '@/model/tables/rows';
import { TableUtils } from '@/model/tables/TableUtils';
import { tableOf } from '@/model/tables/tableOf';
import { UIID } from '@/model/UIID';
import type { Id } from '@/net/api/common';
import { Routing } from '@/net/api/Routing';
import type { CreatedOrder } from '@/net/api/shop';
import { askQuietly } from '@/net/http/ask';
import { whileSignedIn } from '@/net/proxies/forgetAccount';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { TABizUtils } from '@/platform/analytics/TABizUtils';
import { GoogleOrderOpeType } from '@/platform/analytics/TADefine';
import { type PayProcessReport, PayProcessState, type StorePrices } from '@/platform/bridge/protocol';
import type { BillingReceiver } from '@/platform/bridge/receivers';
import { NativeUtils } from '@/platform/NativeUtils';
import { isWebAddress } from '@/platform/webAddress';
import { PopupSystem } from '@/ui/queues/PopupSystem';
import { orderFor, payRoadOf } from './orders';
import { Receipts } from './Receipts';

const { apis } = Routing;
const { General } = NativeUtils;

const TABLE_CURRENCY = 'USD';
const MICROS = 1_000_000;
const NO_PRODUCT = -1;
const ORDER_SECONDS = 10;
const CURRENCIES = [ProductType.Gold, ProductType.Diamond];
const PACKS = [ProductType.LevelPack, ProductType.RankPack];

/** A row of the product table, with its id. */
interface PricedRow {
  id: Id;
  price?: number;
}

/**
 * Every purchase with real money, `Apps.paymentProxy`: the order, the store or the web page, and the receipt.
 * The goods never come back this way. The server delivers them over the socket.
 */
export class PaymentProxy extends BaseProxy implements BillingReceiver {
  channel = '';
  isInitShopProductInfo = false;
  shopProductInfo: StorePrices = {};
  /** The product of the last order. */
  curProductCfgId = NO_PRODUCT;
  /** Packs are recommended after one purchase in a run, not after each. */
  hasRecommendProduct = false;
  private readonly receipts = new Receipts();

  /** Asks the store for its local prices, once in a run. Until it answers, prices are the table's dollars. */
  initShopProductInfo(): void {
    if (this.isInitShopProductInfo) return;
    this.isInitShopProductInfo = true;
    const products = Object.entries(tableOf('ShopList')).map(([id, { product }]) => [id, product]);
    if (products.length > 0) General.googleQueryProductInfo(JSON.stringify(Object.fromEntries(products)));
  }

  shopProductInfoUpdate(prices: StorePrices): void {
    this.shopProductInfo = prices;
  }

  getProductPriceStr({ id, price }: PricedRow): string {
    return this.getProductPriceStrById(id, price);
  }

  getProductPriceStrById(id: Id, fallbackPrice: number | string = ''): string {
    const { amount, currency } = this.priceOf(id, fallbackPrice);
    return `${amount} ${currency}`;
  }

  /** The store's price when it has quoted a usable one, else the given dollars. */
  priceOf(id: Id, dollars: number | string = ''): { amount: string; currency: string } {
    const local = this.shopProductInfo[id];
    const amount = Number(local?.amountMicros) / MICROS;
    if (local?.currencyCode && amount > 0) return { amount: amount.toFixed(2), currency: local.currencyCode };
    return { amount: String(dollars), currency: TABLE_CURRENCY };
  }

  getProductCurrencyCode({ id }: PricedRow): string {
    return this.getProductCurrencyCodeById(id);
  }

  getProductCurrencyCodeById(id: Id): string {
    return this.priceOf(id).currency;
  }

  /** What a buy button does: `pay`, and a word to the player on a channel that sells nothing. */
  buy(product: string): void {
    this.pay(product);
    if (payRoadOf(this.channel) === undefined) veltro.gui.toast('purchases_unavailable', true);
  }

  /** Starts buying what the store knows as `product`. The selling screen sets `ModelLocator.curProductView` first. */
  pay(product: string): PayChannel.Apple | undefined {
    this.channel = ModelLocator.appChannel;
    const road = payRoadOf(this.channel);
    if (road === undefined || road === PayChannel.Apple) return road;
    veltro.gui.waitOpen(0, false, ORDER_SECONDS, LanguageData.getLangByID('translate_539'));
    // When the store offers the product, the host answers with "createOrder".
    if (road === PayChannel.Google) General.googleQueryAvailableProducts(product);
    else void this.createOrder(product);
    return undefined;
  }

  async createOrder(product: string): Promise<void> {
    this.channel = ModelLocator.appChannel;
    const productId = TableUtils.Query.keysResultsSingle('ShopList', [{ product }]);
    this.curProductCfgId = Number(productId ?? NO_PRODUCT);
    if (productId === null) return;
    const order = orderFor(productId, this.channel);
    TABizUtils.googleOrder(GoogleOrderOpeType.CREATE_ORDER, order);
    const created = await whileSignedIn(askQuietly(apis.CreateOrder, order)).catch(() => undefined);
    if (created) this.startPayment(created);
    else freeScreen();
  }

  googleBuyAcknowledge(receipt: string): Promise<void> {
    // The receipt is proof of payment: nobody but the game's server gets to see it.
    TABizUtils.googleOrder(GoogleOrderOpeType.CHECK_DELIVER);
    return this.receipts.send(receipt, PayChannel.Google);
  }

  appleBuyAcknowledge(json: string): Promise<void> {
    return this.receipts.send(json, PayChannel.Apple);
  }

  /** After each login: whatever was paid for, and has not been settled. */
  askAfterPurchases(): void {
    General.googleQueryPurchases();
    this.receipts.sendAgain();
  }

  cancelOrder(json: string): void {
    const cancel: { tradeNo: string; reasonCode: number; debugMessage: string } = JSON.parse(json);
    TABizUtils.googleOrder(GoogleOrderOpeType.CANCEL_ORDER, cancel);
    const reasonCode = `code: ${cancel.reasonCode}|message: ${cancel.debugMessage}`;
    askQuietly(apis.CancelOrder, { tradeNo: cancel.tradeNo, reasonCode }).catch(() =>
      console.warn(`The server did not cancel order ${cancel.tradeNo}`),
    );
  }

  /** The host's raw store state concerns analytics only, which the bridge has told. */
  payState(_json: string): void {}

  payProcessState(json: string): void {
    const { gui } = veltro;
    const report: PayProcessReport = JSON.parse(json);
    const state = report.payProcessState;
    gui.waitClose();
    if (state === PayProcessState.Started) gui.opacityMaskOpen();
    else if (state !== PayProcessState.Underway) gui.opacityMaskClose();

    if (state === PayProcessState.Paid) gui.open(UIID.WaitPaymentResult);
    else if (state === PayProcessState.Finished) void this.recommendPacks();
    else if (state === PayProcessState.UnfinishedOrder) gui.toast('translate_535', true);
    else if (state === PayProcessState.Failed) gui.open(UIID.PaymentPopUp, report);
  }

  private startPayment({ mwebUrl = '', outProductId: pid, tradeNo }: CreatedOrder): void {
    const trade = String(tradeNo);
    const road = payRoadOf(this.channel);
    this.receipts.noteOrder(trade);
    if (road === PayChannel.PaymentMax) openPaymentPage(mwebUrl);
    else if (road === PayChannel.Apple) General.appleBuy(JSON.stringify({ pid, trade }));
    else if (road === PayChannel.Google) {
      General.googleBuy(JSON.stringify({ pid, userId: ModelLocator.user.userId, trade }));
      FirebaseAnalysis.analytics('purchaseStartReq');
    }
  }

  private async recommendPacks(): Promise<void> {
    const bought = TableUtils.Query.recordOf('ShopList', this.curProductCfgId);
    if (!bought || ![...CURRENCIES, ...PACKS].includes(bought.type) || this.hasRecommendProduct) return;
    const request = Apps.httpProxy.listSpecialPacksV2(false, true, true, askQuietly);
    const packs = await whileSignedIn(request).catch(() => undefined);
    if (!packs?.levelSpecPacks?.specProducts?.length) return;
    const { gui } = veltro;
    if (PACKS.includes(bought.type) && gui.has(UIID.ShopGiftDan)) gui.remove(UIID.ShopGiftDan);
    // Queued, so that it covers neither the goods that have just been delivered nor a match.
    if (!gui.has(UIID.ShopGiftGrade)) PopupSystem.Ins.openBetweenMatches(UIID.ShopGiftGrade);
    this.hasRecommendProduct = true;
  }
}

function openPaymentPage(address: string): void {
  if (!isWebAddress(address)) {
    freeScreen();
    return;
  }
  General.openWeb(address);
  veltro.gui.waitClose();
  veltro.gui.open(UIID.WaitPaymentResult);
}

/** How a failed order ends: without a word. */
function freeScreen(): void {
  veltro.gui.waitClose();
  veltro.gui.opacityMaskClose();
}
