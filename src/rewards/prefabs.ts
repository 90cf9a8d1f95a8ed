/*
 * Ties the reward screens to the rest of the program in two ways. At run time, the table gives a
 * prefab's address a loader that imports its module and picks the class out of it. At compile
 * time, the merged `ScreenParams` fixes what a caller must pass when it opens a screen by its
 * `UIID`. The plain imports are all `import type`, so reading this table loads no screen.
 */
import type { PrefabTable } from '@/engine';
import type { UIID } from '@/model/UIID';
import type { LevelUpgradeNotifyResp } from '@/model/wire/ludo';
import type { GoldRushAlms, SignInfo } from '@/net/api/rewards';
import type { RewardRecord } from '@/ui/rewards/RewardType';
import type { CollectDialogParams } from './collection/dialog/CollectPropDialog.layout';
import type { SendGiftParams } from './collection/gifts/SendGift.layout';

/**
 * Each `import()` runs only when its loader is called, so a screen's code stays unloaded until
 * then. The keys are plain strings: `satisfies` checks the table's shape but cannot tell whether
 * an address matches a real prefab, so a renamed prefab needs its key changed by hand.
 */
export default {
  'ui/listings/watchAd/WatchAdView': async () => (await import('./adBox/WatchAdView')).WatchAdView,
  'ui/listings/hall/pages/CollectPage': async () =>
    (await import('./collection/page/CollectPageReflex')).CollectPageReflex,
  'ui/listings/collectibles/CollectPropDialog': async () =>
    (await import('./collection/dialog/CollectPropDialog')).CollectPropDialog,
  'ui/listings/collectibles/CollectNewProp': async () =>
    (await import('./collection/newItem/CollectNewProp')).CollectNewProp,
  'ui/listings/collectibles/SendGift': async () => (await import('./collection/gifts/SendGift')).SendGift,
  'ui/listings/collectibles/SendGiftRecord': async () =>
    (await import('./collection/gifts/SendGiftRecord')).SendGiftRecord,
  'ui/listings/collectibles/PreviewAni': async () => (await import('./collection/preview/PreviewAni')).PreviewAni,
  'ui/listings/collectibles/PreviewAvatar': async () =>
    (await import('./collection/preview/PreviewAvatar')).PreviewAvatar,
  'ui/listings/diceGame/DiceGameView': async () => (await import('./dice/DiceGameView')).DiceGameView,
  'ui/listings/diceGame/DiceGameRuleView': async () => (await import('./dice/DiceGameRuleView')).DiceGameRuleView,
  'ui/listings/diceGame/DiceGameResultView': async () => (await import('./dice/DiceGameResultView')).DiceGameResultView,
  'diceGame/diceGame': async () => (await import('./dice/scene/DiceManager')).DiceManager,
  'ui/listings/levelReward/LevelReward': async () => (await import('./levels/LevelReward')).LevelReward,
  'ui/listings/levelReward/LevelRewardPreview': async () =>
    (await import('./levels/LevelRewardPreview')).LevelRewardPreview,
  'ui/listings/onLineReward/OnLineReward': async () => (await import('./onlineChest/OnLineReward')).OnLineReward,
  'ui/listings/alms/AlmsPopUp': async () => (await import('./relief/AlmsPopUp')).AlmsPopUp,
  'ui/listings/alms/AlmsGoldRushPopUp': async () => (await import('./relief/AlmsGoldRushPopUp')).AlmsGoldRushPopUp,
  'ui/listings/sign/SignPopUp': async () => (await import('./signIn/SignPopUp')).SignPopUp,
  'ui/listings/task/TaskView': async () => (await import('./tasks/TaskView')).TaskView,
  'ui/listings/task/TaskProgressNotify': async () =>
    (await import('./tasks/TaskProgressNotifyReflex')).TaskProgressNotifyReflex,
} satisfies PrefabTable;

/**
 * Declaration merging adds these keys to the shared interface.
 */
declare module '@/model/screenParams' {
  interface ScreenParams {
    [UIID.CollectPropDialog]: CollectDialogParams;
    /** A queue: each opening takes the first. */
    [UIID.CollectNewProp]: RewardRecord[];
    [UIID.SendGift]: SendGiftParams;
    /**
     * May be opened without a record, and `isLevelUpgrade` may be absent even when there is one,
     * so its reader has to handle both.
     */
    [UIID.LevelReward]: (LevelUpgradeNotifyResp & { isLevelUpgrade?: boolean }) | undefined;
    /**
     * Partial because the dialog fills the gaps itself: without `totalReceiveTimes` it counts with
     * 3, and without `receiveTimes` it shows none left, "0/3".
     */
    [UIID.AlmsGoldRushPopup]: Partial<GoldRushAlms> | undefined;
    [UIID.SignPopUp]: SignInfo | undefined;
  }
}
