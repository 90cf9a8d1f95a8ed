import type { PrefabTable } from '@/engine';

export default {
  'ui/listings/hall/ShopQuickPage': async () => (await import('./ShopQuickPage')).ShopQuickPage,
} satisfies PrefabTable;
