/*
 * Ties three prefab paths to loaders that import a view's code when it is first needed, and merges
 * the views' parameter types into `ScreenParams`, so the compiler can check what is passed under
 * each screen id.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { GiftEffectParams } from './EffectPopUp.layout';
import type { GiftFlightParams } from './GiftPlaying.layout';
import type { GiftPopUpParams } from './giftParams';

export default {
  'ui/listings/gift/GiftPopUp': async () => (await import('./GiftPopUp')).GiftPopUp,
  'ui/listings/common/EffectPopUp': async () => (await import('./EffectPopUp')).EffectPopUp,
  'ui/listings/hall/GiftPlaying': async () => (await import('./GiftPlayingReflex')).GiftPlayingReflex,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.GiftPopUp]: GiftPopUpParams;
    [UIID.EffectPopUp]: GiftEffectParams;
    [UIID.GiftPlaying]: GiftFlightParams;
  }
}
