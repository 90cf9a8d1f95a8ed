/*
 * Maps the level pack screen's path to a loader that imports it on demand, and declares that it
 * takes no parameters.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/shop/giftGrade/ShopGiftGrade': async () => (await import('./ShopGiftGrade')).ShopGiftGrade,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.ShopGiftGrade]: undefined;
  }
}
