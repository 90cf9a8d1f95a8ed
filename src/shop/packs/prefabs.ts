import type { PrefabTable } from '@/engine';

export default {
  'ui/listings/shop/giftGrade/ShopGiftGrade': async () => (await import('./ShopGiftGrade')).ShopGiftGrade,
} satisfies PrefabTable;
