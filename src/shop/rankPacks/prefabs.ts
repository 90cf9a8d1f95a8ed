/*
 * Maps the rank pack screen's path to its import on demand, and declares that it opens without
 * parameters.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/shop/giftDan/ShopGiftDan': async () => (await import('./ShopGiftDan')).ShopGiftDan,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.ShopGiftDan]: undefined;
  }
}
