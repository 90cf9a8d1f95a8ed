import type { PrefabTable } from '@/engine';

export default {
  'ui/listings/reward/RewardPopUp': async () => (await import('./RewardPopUp')).RewardPopUp,
  'ui/listings/reward/RewardEffectPopUp': async () => (await import('./RewardEffectPopUp')).RewardEffectPopUp,
  'ui/listings/common/RewardsDialog': async () => (await import('./others/RewardsDialog')).RewardsDialog,
} satisfies PrefabTable;
