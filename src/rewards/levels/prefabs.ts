/*
 * Ties the two level reward screens to their prefab paths and declares what each is opened with.
 * The classes are imported when their entry is called, not when the table is read.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { LevelUpgradeNotifyResp } from '@/model/wire/ludo';

export default {
  'ui/listings/levelReward/LevelReward': async () => (await import('./LevelReward')).LevelReward,
  'ui/listings/levelReward/LevelRewardPreview': async () => (await import('./LevelRewardPreview')).LevelRewardPreview,
} satisfies PrefabTable;

declare module '@/model/screenParams' {
  interface ScreenParams {
    /**
     * May be undefined, so the pop-up has to cope with being opened without data.
     */
    [UIID.LevelReward]: (LevelUpgradeNotifyResp & { isLevelUpgrade?: boolean }) | undefined;
    [UIID.LevelRewardPreview]: undefined;
  }
}
