/*
 * Opens the two quit dialogs in the gallery with sample parameters and callbacks that do nothing.
 */
import type { Stories } from '@tools/gallery/story';
import { UIID } from '@/model/UIID';
import { RewardType } from '@/ui/rewards/RewardType';

export default {
  // `lost` is left out, so the text starts at 0 and turns to 2400 once the dialog asks the game.
  goldRush: (stage) => stage.open(UIID.LudoGiveupDialog, { game: { getGiveUpLostCoin: () => 2400 } }),
  newcomer: (stage) =>
    stage.open(UIID.LudoQuitNewPlayer, {
      rewards: [{ rewardType: RewardType.Dice, subId: 103001, reward: 1 }],
      continueFunc() {},
      quitFunc() {},
    }),
} satisfies Stories;
