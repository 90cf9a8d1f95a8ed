/*
 * Registers the egg's screen under its prefab path, and ties its id to the parameters it must be
 * opened with.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { EggParams } from './ShopLuckyBagEffect.layout';

/**
 * The import waits until the screen is first needed.
 */
export default {
  'ui/listings/shop/ShopLuckyBagEffect': async () => (await import('./ShopLuckyBagEffect')).ShopLuckyBagEffect,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.ShopLuckyBagEffect]: EggParams;
  }
}
