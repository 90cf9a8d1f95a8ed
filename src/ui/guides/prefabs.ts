import type { PrefabTable } from '@/engine';

export default {
  'ui/listings/guide/GuideView': async () => (await import('./GuideViewReflex')).GuideViewReflex,
  'ui/listings/guide/GuideViewBlock': async () => (await import('./GuideViewBlockReflex')).GuideViewBlockReflex,
} satisfies PrefabTable;
