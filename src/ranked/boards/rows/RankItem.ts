import type { LeaderboardEntry } from '@/net/api/ranked';
import { itemOf } from '@/ui/lists/virtual-list/itemOf';
import { LADDER } from '../boards';
import { drawRow } from './drawRow';
import { friendRow } from './rows.layout';

const DAN_ICON_SCALE = 0.7;

/** A row of a board's friends list, or the own bar beneath it. */
export class RankItem extends itemOf(friendRow) {
  leaderboardId = '';

  updateInfo(leaderboardId: string, entry: LeaderboardEntry | undefined, isSelf: boolean): Promise<void> {
    this.leaderboardId = leaderboardId;
    this.rewardSpr.node.scale = leaderboardId === LADDER ? DAN_ICON_SCALE : 1;
    return drawRow(this, entry, isSelf);
  }
}
