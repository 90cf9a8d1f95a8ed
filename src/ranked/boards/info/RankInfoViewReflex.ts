import { LanguageData } from '@/framework/language/LanguageData';
import { Apps } from '@/model/Apps';
import type { LeaderboardRewardTier } from '@/net/api/ranked';
import { LEGEND } from '@/ui/ranks/ladder';
import { addView } from '@/ui/view/addView';
import { danName, showEmblem } from '../../look/emblem';
import { BOARD_TEXTS, boardOf, isBoardId, LADDER, showBoardPicture } from '../boards';
import { showTier } from '../tiers';
import { type RankInfoItemParams, RelatedRankInfoItem, RelatedRankInfoView, TIER_REWARD_ROOM } from './RankInfo.layout';

const MEDALS = 4;
const DAN_ICON_SCALE = 0.7;
const CELL_SCALE = 0.7;

const rangeOf = ({ rankStart, rankEnd }: LeaderboardRewardTier) =>
  rankStart === rankEnd ? `#${rankStart}` : `#${rankStart}-${rankEnd}`;

/** One tier of a board's rewards: a range of places, or a dan. */
export class RankInfoItemReflex extends RelatedRankInfoItem {
  override initUI({ leaderboardId, config, rewardIndex }: RankInfoItemParams): void {
    const tier = config.rewards[rewardIndex];
    if (!tier) return;
    const ordinal = rewardIndex + 1;
    if (leaderboardId === LADDER) {
      this.textTxt.string = danName(ordinal);
      this.iconSpr.node.scale = DAN_ICON_SCALE;
      void showEmblem(this.iconSpr, ordinal, 'rm-dan-icon');
    } else {
      this.textTxt.string = rangeOf(tier);
      if (ordinal <= MEDALS) void showBoardPicture(this.iconSpr, `rank-rule-top${ordinal}`);
    }
    showTier(this.rewardNode, tier, CELL_SCALE, TIER_REWARD_ROOM);
  }
}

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
