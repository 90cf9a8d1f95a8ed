/*
 * Maps a prefab path to a loader that imports the page class on demand, and types the screen's
 * opening parameter.
 */
import type { PrefabTable } from '@/engine';
import type { GoodsType } from '@/model/EnumLocator';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/hall/ShopQuickPage': async () => (await import('./ShopQuickPage')).ShopQuickPage,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.ShopQuick]: GoodsType;
  }
}
