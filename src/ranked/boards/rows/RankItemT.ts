import { Apps } from '@/model/Apps';
import { PlayerInfoSource } from '@/model/records/PlayerInfoSource';
import type { LeaderboardEntry } from '@/net/api/ranked';
import { itemOf } from '@/ui/lists/virtual-list/itemOf';
import { showTier, tierOf } from '../tiers';
import { drawRow, placeOf, UNRANKED } from './drawRow';
import { globalRow, REWARD_ROOM } from './rows.layout';

const CELL_SCALE = { ownBar: 1, list: 0.8 };

/** A row of a board's global list, or the own bar beneath it. It also shows what its place earns. */
export class RankItemT extends itemOf(globalRow) {
  leaderboardId = '';
  rank = UNRANKED;
  isSelf = false;

  /** Counts the drawings, so that an earlier one can tell that the row has gone to another player. */
  private drawings = 0;

  updateInfo(leaderboardId: string, entry: LeaderboardEntry | undefined, isSelf: boolean): Promise<void> {
    this.leaderboardId = leaderboardId;
    this.isSelf = isSelf;
    this.rank = placeOf(entry);
    void this.getRewards(leaderboardId, entry);
    return drawRow(this, entry, isSelf, PlayerInfoSource.Leadboard);
  }

  async getRewards(leaderboardId: string, entry: LeaderboardEntry | undefined): Promise<void> {
    const drawing = ++this.drawings;
    this.rewardContent.destroyAllChildren();
    const configs = await Apps.rankProxy.getRankConfigs().catch((failure) => console.warn(failure));
    if (!this.isValid || drawing !== this.drawings) return;
    const config = configs?.[leaderboardId];
    const tier = config && entry && tierOf(leaderboardId, config, entry);
    if (tier) showTier(this.rewardContent, tier, this.isSelf ? CELL_SCALE.ownBar : CELL_SCALE.list, REWARD_ROOM);
  }
}
