/*
 * Sets up the posters and some related widgets for the gallery, one story per picture. Stories
 * that need an account sign in first, and the others open their screen directly with made-up
 * parameters.
 */
import type { Stories } from '@tools/gallery/story';
import { PromptRed } from '@/model/redDots/PromptRed';
import { UIID } from '@/model/UIID';
import { column, embed, group } from '@/ui/kit';
import { GuidFirstBuyGiftReflex, GuidRankRewardReflex } from '@/ui/posters/packPages';
import { RewardType } from '@/ui/rewards/RewardType';
import { CurrencyMenu } from '@/ui/widgets/CurrencyMenu';
import { QipaoSign } from '@/ui/widgets/QipaoSign';
import { TipPageReflex } from './TipPageReflex';

/**
 * Shared by the first-buy page and the bubble, so both show the same three kinds of reward.
 */
const reward = [
  { rewardType: RewardType.Gold, subId: 0, reward: 20_000 },
  { rewardType: RewardType.Diamond, subId: 0, reward: 50 },
  { rewardType: RewardType.Dice, subId: 103002, reward: 1 },
];

export default {
  luckySmash: (stage) => stage.open(UIID.PosterShopLucky),
  community: (stage) => stage.open(UIID.JoinUsPopUp),
  exit: (stage) => stage.open(UIID.ExitGame),

  dailyDice(stage) {
    // Id 2003 is the chest of grade 3, and 3 of 3 with status 2 brings up the claim button.
    const rewards = [{ rewardType: RewardType.Chest, subId: 2003, reward: 1 }];
    return stage.open(UIID.DailyMatchPopUp, { taskId: 1, currentValue: 3, targetValue: 3, taskStatus: 2, rewards });
  },

  async events(stage) {
    await stage.signIn();
    // Set before the hub opens, to give the sign-in count something to show.
    PromptRed.Ins.sign = 1;
    await stage.open(UIID.EventPopUp);
  },

  async survey(stage) {
    await stage.signIn();
    await stage.open(UIID.NewExitGame);
    // The reply that fills in the options also switches the gift on; the second row is ticked
    // after that.
    await stage.find('rewardBg');
    await stage.tap('itemBg2');
  },

  async widgets(stage) {
    await stage.signIn();
    stage
      .show(embed('Balances', CurrencyMenu, { y: 560 }))
      .getComponent(CurrencyMenu)
      ?.languageLayout(stage.language);
    const pages = stage.show(column('Pages', { y: 120, gap: 24 }));
    // The carousel checks that the level packs are present, not what they hold, so an empty object
    // is enough for a page.
    await pages.addReflex(TipPageReflex, { data: { levelSpecPacks: {} } });
    await pages.addReflex(GuidRankRewardReflex);
    await pages.addReflex(GuidFirstBuyGiftReflex, { productId: '1', outerProductId: 'starter', reward });
    const bubble = stage
      .show(group('Holder', { y: -340 }, embed('Bubble', QipaoSign)))
      .getComponentInChildren(QipaoSign);
    // The bubble gets its rewards and a position after it has been put on the stage.
    await bubble?.updateInfo(reward, stage.node.worldPosition, stage.node);
  },
} satisfies Stories;
