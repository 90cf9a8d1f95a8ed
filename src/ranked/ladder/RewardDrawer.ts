/*
 * Fills and folds the panel of season rewards on the ladder screen. `fill` builds the rows and
 * works out where they must stand for the player's own dan to show in the folded panel; `toggle`
 * then moves them between that place and zero. Both go by the same fold flag, so rewards that
 * arrive late land in the state the panel already has.
 */
import { instantiate, stopTweens, tween } from '@/engine';
import { LanguageData } from '@/framework/language/LanguageData';
import { BRONZE, LEGEND } from '@/ui/ranks/ladder';
import type { RewardRecord } from '@/ui/rewards/RewardType';
import { addView } from '@/ui/view/addView';
import { PANEL_HEIGHT, type RelatedRankMatchStage } from './RankMatchStage.layout';
import { REWARD_ROW, RMStageRewardItemReflex } from './RMStageRewardItemReflex';

const SECONDS = 0.2;
const MIDDLE_DAN = (BRONZE + LEGEND) / 2;

/** The season's rewards at the foot of the ladder: folded it shows the player's own dan, unfolded all six. */
export class RewardDrawer {
  /** From Legend down. */
  readonly itemList: RMStageRewardItemReflex[] = [];
  opendRewardPanel = false;
  /** Where the rows stand while it is folded. */
  curPosY = 0;

  constructor(private readonly view: RelatedRankMatchStage) {}

  fill(rewards: Record<number, readonly RewardRecord[]>, curDan: number): void {
    const { container, triangle } = this.view;
    container.destroyAllChildren();
    this.itemList.length = 0;
    for (let dan = LEGEND; dan >= BRONZE; dan--) {
      this.itemList.push(addView(container, RMStageRewardItemReflex, { curDan, dan, rewards: rewards[dan] }));
      if (dan > BRONZE) container.addChild(Object.assign(instantiate(triangle), { active: true }));
    }
    // The offset counts steps of one row and one triangle from the middle of the ladder: with six
    // dans, Legend gives -2.5 steps and Bronze 2.5. A player below Bronze is treated as Bronze.
    this.curPosY = (MIDDLE_DAN - Math.max(curDan, BRONZE)) * (REWARD_ROW.h + triangle.h);
    container.y = this.opendRewardPanel ? 0 : this.curPosY;
    this.highlight(this.opendRewardPanel);
  }

  toggle(): void {
    const { rewardPanel, container, btnArrow } = this.view;
    const unfolding = !this.opendRewardPanel;
    this.opendRewardPanel = unfolding;
    // A second tap may come within the 0.2 seconds; the earlier tweens would otherwise go on
    // pulling the same nodes, and end with their own highlight.
    for (const moving of [rewardPanel, container]) stopTweens(moving);
    this.highlight(false);
    this.showCaption();
    btnArrow.scale_y = unfolding ? -1 : 1;
    tween(rewardPanel)
      .to(SECONDS, { h: unfolding ? PANEL_HEIGHT.unfolded : PANEL_HEIGHT.folded })
      .call(() => this.highlight(unfolding))
      .start();
    tween(container)
      .to(SECONDS, { y: unfolding ? 0 : this.curPosY })
      .start();
  }

  showCaption(): void {
    this.view.allRewardTxt.string = LanguageData.getLangByID(this.opendRewardPanel ? 'translate_47' : 'translate_46');
  }

  private highlight(on: boolean): void {
    for (const row of this.itemList) row.updateState(on);
  }
}
