/*
 * Ties the guides' view addresses to loaders that import each view on demand, and declares that
 * the tutorial's finishing pop-up takes no parameters.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/guide/GuideView': async () => (await import('./GuideViewReflex')).GuideViewReflex,
  'ui/listings/guide/GuideViewBlock': async () => (await import('./GuideViewBlockReflex')).GuideViewBlockReflex,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.GuideTutorialFinishPopUp]: undefined;
  }
}
