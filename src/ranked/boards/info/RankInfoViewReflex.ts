import { LanguageData } from '@/framework/language/LanguageData';
import { Apps } from '@/model/Apps';
import { LEGEND } from '@/ui/ranks/ladder';
import { addView } from '@/ui/view/addView';
import { BOARD_TEXTS, boardOf, isBoardId, LADDER } from '../boards';
import { RelatedRankInfoView } from './RankInfo.layout';
import { RankInfoItemReflex } from './RankInfoItemReflex';

/** How a board is scored and what it pays, from the reward tables that the hub has fetched. It asks for nothing. */
export class RankInfoViewReflex extends RelatedRankInfoView {
  cfg = { leaderboardId: '' };

  override initUI(params: { leaderboardId: string }): void {
    const { leaderboardId } = params;
    this.cfg = params;
    const { sections } = BOARD_TEXTS[boardOf(leaderboardId)];
    for (const [index, title] of [this.rankTitle1Txt, this.rankTitle2Txt, this.rankTitle3Txt].entries())
      title.string = LanguageData.getLangByID(`rank_info_title${index + 1}_${sections}`);
    this.infoTips1Txt.string = LanguageData.getLangByID(BOARD_TEXTS.rich.claim);
    this.showConfig(leaderboardId);
  }

  override initEvent(on: boolean): void {
    this.wireTaps(on, { infoCloseBtn: this.onClickInfoCloseBtn, testBtn: () => {} });
  }

  onClickInfoCloseBtn(): void {
    this.node.destroy();
  }

  private showConfig(leaderboardId: string): void {
    const config = Apps.rankProxy.rankConfigs?.[leaderboardId];
    if (!config) return;
    const tiers = leaderboardId === LADDER ? config.rewards.slice(0, LEGEND) : config.rewards;
    for (const rewardIndex of tiers.keys())
      addView(this.content, RankInfoItemReflex, { leaderboardId, config, rewardIndex });
    const { claim, rules } =
      BOARD_TEXTS[isBoardId(config.leaderboardId) ? config.leaderboardId : boardOf(leaderboardId)];
    this.infoTips1Txt.string = LanguageData.getLangByID(claim);
    this.infoTips2Txt.string = LanguageData.getLangByID(rules);
  }
}
