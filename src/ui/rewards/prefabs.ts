/*
 * Maps prefab addresses to functions that import their screen when called, so a screen's code is
 * fetched on demand. The declaration below merges the parameter types into `ScreenParams` by
 * screen id, which lets callers be checked without importing the screens.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { RewardEffectParams, RewardPopUpParams, RewardRecord } from './RewardType';

export default {
  'ui/listings/reward/RewardPopUp': async () => (await import('./RewardPopUp')).RewardPopUp,
  'ui/listings/reward/RewardEffectPopUp': async () => (await import('./RewardEffectPopUp')).RewardEffectPopUp,
  'ui/listings/common/RewardsDialog': async () => (await import('./others/RewardsDialog')).RewardsDialog,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.RewardsDialog]: RewardRecord[] | undefined;
    [UIID.RewardPopUp]: RewardPopUpParams;
    [UIID.RewardEffectPopUp]: RewardEffectParams;
  }
}
