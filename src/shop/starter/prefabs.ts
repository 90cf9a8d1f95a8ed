/*
 * Maps the starter pop-up's path to its import on demand, and declares that it opens without
 * parameters.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/shop/ShopFirstBuyGiftPopUp': async () => (await import('./ShopFirstBuyGiftPopUp')).ShopFirstBuyGiftPopUp,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.ShopFirstBuyGiftPopUp]: undefined;
  }
}
