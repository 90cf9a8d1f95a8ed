/*
 * Sets up the reward screens and cells for the gallery, each story bringing its screen to a state
 * worth looking at. Some open a registered screen by id; others add a view straight to the stage.
 * Stories with motion either stop it midway or wait until it is over.
 */
import type { Stories } from '@tools/gallery/story';
import { stopTweens } from '@/engine';
import { Monetary } from '@/model/Monetary';
import { UIID } from '@/model/UIID';
import { row } from '../kit';
import { BaseReflection } from '../view/BaseReflection';
import { RewardItemReflex } from './others/RewardItemReflex';
import { RewardPopUp1 } from './others/RewardPopUp1';
import { PrizeTitle, RewardGameItemReflex } from './RewardGameItemReflex';
import { DICE_SKIN, diamonds, gold, ONE_OF_EACH } from './rewards.fixture';

export default {
  three(stage) {
    Object.assign(Monetary.Ins, { coin: 5000, diamond: 300 });
    return stage.open(UIID.RewardPopUp, { rewards: [gold(1000), diamonds(50), DICE_SKIN] });
  },
  many: (stage) => stage.open(UIID.RewardPopUp, { rewards: ONE_OF_EACH }),
  async flyIn(stage) {
    await stage.signIn({ coin: 5000, diamond: 300 });
    await stage.open(UIID.Hall);
    const flyIn = await stage.open(UIID.RewardEffectPopUp, { goldNum: 1000, diamondNum: 50 });
    const view = flyIn?.getComponent(BaseReflection);
    // Both are needed: stopping the tweens freezes what is already flying, and clearing the
    // callbacks keeps later steps from starting.
    const holdInMidFlight = () => {
      for (const node of flyIn?.walk() ?? []) stopTweens(node);
      view?.unscheduleAllCallbacks();
    };
    view?.scheduleOnce(holdInMidFlight, 0.85);
  },
  // Positions 6 and 7 add the hours card and a frame, which makes five records and so the grid.
  dialog: (stage) => stage.open(UIID.RewardsDialog, [gold(25000), diamonds(50), DICE_SKIN, ...ONE_OF_EACH.slice(6, 8)]),
  // Skips the middle of the list to get six rewards, three full rows of two.
  async pages(stage) {
    const popUp = await stage.node.addReflex(RewardPopUp1, {
      rewards: ONE_OF_EACH.slice(0, 3).concat(ONE_OF_EACH.slice(6, 9)),
    });
    // The story is ready once the reveal has ended, not when the pop-up is added.
    await stage.until(() => popUp?.canTouch);
  },
  async items(stage) {
    const [prizes, plain] = [stage.show(row('Prizes', { y: 150 })), stage.show(row('Plain', { y: -150 }))];
    // Dividing by the rank gives 3000, 1500 and 1000. Awaiting each cell keeps them in order.
    for (const rank of [1, 2, 3])
      await prizes.addReflex(RewardGameItemReflex, { type: PrizeTitle.RankBadge, rank, reward: gold(3000 / rank) });
    await prizes.addReflex(RewardGameItemReflex, { type: PrizeTitle.Text, reward: diamonds(5) });
    for (const record of ONE_OF_EACH.slice(0, 3)) await plain.addReflex(RewardItemReflex, record);
  },
} satisfies Stories;
