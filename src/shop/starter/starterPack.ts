/*
 * Buys the starter pack for both the pop-up and the card. Without a pack or its outerProductId it
 * returns before logging the event.
 */
import { Apps } from '@/model/Apps';
import type { SpecialPack } from '@/net/api/shop';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';

export const STARTER_PACK = '3000';

/** Its order names whichever screen last sold something. */
export function buyStarterPack(pack: SpecialPack | undefined): void {
  if (!pack?.outerProductId) return;
  FirebaseAnalysis.analytics('newplayer_gift_buy');
  Apps.paymentProxy.buy(String(pack.outerProductId));
}
