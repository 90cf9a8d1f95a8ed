import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import type { LeaderboardEntry } from '@/net/api/ranked';
import { itemOf } from '@/ui/lists/virtual-list/itemOf';
import { isLegend, numberOf } from '@/ui/ranks/ladder';
import { NEVER_PLAYED, showEmblem } from '../../look/emblem';
import { isOwn, showMedal } from '../boards';
import { layout, NUMBER_Y } from './RMRankItem.layout';

export interface LadderRow {
  data: LeaderboardEntry;
}

const NO_RANK = { rankCode: NEVER_PLAYED, subRank: 0, currentPoints: 0 };

/** One player of the ranked leaderboard. A tap opens their card. */
export class RMRankItem extends itemOf(layout) {
  itemData?: LadderRow;

  override start(): void {
    this.node.on('click', this.onClickDan, this);
  }

  updateInfo(row: LadderRow): void {
    const { rank, attr, playerRank = NO_RANK } = row.data;
    this.itemData = row;
    this.selfBg.active = isOwn(row.data);
    showMedal(this, rank);
    this.rankTxt.string = String(rank);
    this.danTxt.string = playerRank.rankCode > NEVER_PLAYED ? String(numberOf(playerRank)) : '';
    this.danTxt.node.y = isLegend(playerRank) ? NUMBER_Y.legend : NUMBER_Y.dan;
    this.nickTxt.string = attr?.nickname ?? '';
    this.pointTxt.string = String(playerRank.currentPoints);
    void showEmblem(this.danSpr, playerRank.rankCode);
  }

  onClickDan(): void {
    const viewedUserId = Number(this.itemData?.data.userId);
    if (viewedUserId) veltro.gui.open(UIID.PlayerInfoNew, { viewedUserId });
  }
}
