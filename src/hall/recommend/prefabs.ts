import type { PrefabTable } from '@/engine';

export default {
  'ui/listings/guidePlay/GuidePlayRecommend': async () => (await import('./GuidePlayRecommend')).GuidePlayRecommend,
  'ui/listings/guidePlay/GuideEntranceLvUp': async () => (await import('./GuideEntranceLvUp')).GuideEntranceLvUp,
} satisfies PrefabTable;
