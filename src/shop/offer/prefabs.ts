/*
 * Registers the offer's notice under its prefab path, loaded on demand, and declares that it opens
 * without parameters.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';

export default {
  'ui/listings/hall/shopNoticePopUp': async () => (await import('./shopNoticePopUpReflex')).shopNoticePopUpReflex,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.shopNoticePopUp]: undefined;
  }
}
