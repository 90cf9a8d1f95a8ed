/*
 * Fills one reward row from the board's config and the index of a tier. The ladder's rows get a
 * dan's name and emblem, and other boards' rows a range of places; showTier then draws the reward
 * cells for both.
 */
import type { LeaderboardRewardTier } from '@/net/api/ranked';
import { danName, showEmblem } from '../../look/emblem';
import { LADDER, showBoardPicture } from '../boards';
import { showTier } from '../tiers';
import { type RankInfoItemParams, RelatedRankInfoItem, TIER_REWARD_ROOM } from './RankInfo.layout';

const MEDALS = 4;
const DAN_ICON_SCALE = 0.7;
const CELL_SCALE = 0.7;

/**
 * Places 1 to 1 read #1, and places 4 to 10 read #4-10.
 */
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
      // Pictures exist for the first four tiers here; later rows get none.
      if (ordinal <= MEDALS) void showBoardPicture(this.iconSpr, `rank-rule-top${ordinal}`);
    }
    showTier(this.rewardNode, tier, CELL_SCALE, TIER_REWARD_ROOM);
  }
}
