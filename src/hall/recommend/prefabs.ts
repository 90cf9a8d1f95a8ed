/*
 * Pairs the two recommendation pop-ups with loaders that import them on demand, and declares their
 * parameter types. The hall's table holds the same two paths and types, so a change here belongs
 * there too.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { EntranceLvUpParams } from './GuideEntranceLvUp.layout';
import type { PlayRecommendParams } from './GuidePlayRecommend.layout';

export default {
  'ui/listings/guidePlay/GuidePlayRecommend': async () => (await import('./GuidePlayRecommend')).GuidePlayRecommend,
  'ui/listings/guidePlay/GuideEntranceLvUp': async () => (await import('./GuideEntranceLvUp')).GuideEntranceLvUp,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.GuideEntranceLvUp]: EntranceLvUpParams;
    [UIID.GuidePlayRecommend]: PlayRecommendParams;
  }
}
