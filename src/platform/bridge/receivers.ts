import type { BaseProxy } from '@/framework/mvc/BaseProxy';
import { Apps } from '@/model/Apps';
import type { SignInResult, StorePrices } from './protocol';

/** What `LoginProxy` hears from the host. */
export interface SignInReceiver {
  facebook(result: SignInResult): unknown;
  apple(result: SignInResult): unknown;
  googleLogin(result: SignInResult): unknown;
}

/** What `PaymentProxy` hears from the host. Each `json` is known to hold a record. */
export interface BillingReceiver {
  createOrder(product: string): unknown;
  googleBuyAcknowledge(receipt: string): unknown;
  appleBuyAcknowledge(json: string): unknown;
  cancelOrder(json: string): unknown;
  payState(json: string): unknown;
  payProcessState(json: string): unknown;
  shopProductInfoUpdate(prices: StorePrices): unknown;
}

/** What `PageProxy` hears from the host. */
export interface RoomLinkReceiver {
  interRoom(roomId: string): unknown;
}

const find = <Receiver>(name: string) => Apps.facade.retrieveProxy<BaseProxy & Receiver>(name);

/** The features' proxies, found by name. An event that comes before start-up has registered them is lost. */
export const receivers = {
  signIn: () => find<SignInReceiver>('LoginProxy'),
  billing: () => find<BillingReceiver>('PaymentProxy'),
  roomLinks: () => find<RoomLinkReceiver>('PageProxy'),
};
