/*
 * Draws one line of the season's leaderboard and answers its tap. The list hands a row to
 * updateInfo, which keeps it and writes it into the nodes of the prefab; a later tap reads the
 * kept row to learn whose card to open. The column offsets are exported so that the headings above
 * the list can use the same ones.
 */
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import type { LeaderboardEntry } from '@/net/api/ranked';
import { COLORS, Facing, label, picture, plate, prefab, tappable, use } from '@/ui/kit';
import { itemOf } from '@/ui/lists/virtual-list/itemOf';
import { isLegend, numberOf } from '@/ui/ranks/ladder';
import { NEVER_PLAYED, showEmblem } from '../../look/emblem';
import { isOwn, showMedal } from '../boards';
import { placeColumn } from '../parts';

export const ROW = { w: 600, h: 108 };
export const COLUMN = { place: -250, dan: -152, name: 44, points: 238 };
export const NAME_WIDTH = 268;
/** A Legend's points stand above the emblem's middle, and a sub-rank below it. */
export const NUMBER_Y = { legend: 30, dan: -20 };
/**
 * Stands in for an entry without a rank: the emblem is that of NEVER_PLAYED, the emblem's number
 * stays blank and the points read 0.
 */
const NO_RANK = { rankCode: NEVER_PLAYED, subRank: 0, currentPoints: 0 };

export const layout = prefab(
  'RMRankItem',
  { ...ROW, with: [...tappable({ zoomScale: 0.98 }), use(Facing, { turns: 'children' })] },
  plate('Plate', ROW),
  plate('selfBg', { ...ROW, color: COLORS.cream, active: false }),
  placeColumn(COLUMN.place),
  picture('danSpr', { x: COLUMN.dan, size: 100 }),
  label('danTxt', { x: COLUMN.dan, y: NUMBER_Y.dan, w: 84, size: 24, outline: 'night' }),
  label('nickTxt', { x: COLUMN.name, w: NAME_WIDTH, align: 'left', overflow: 'clamp', color: COLORS.ink }),
  label('pointTxt', { x: COLUMN.points, w: 100, size: 32, color: COLORS.ink }),
);

export interface LadderRow {
  data: LeaderboardEntry;
}

/** One player of the ranked leaderboard. A tap opens their card. */
export class RMRankItem extends itemOf(layout) {
  itemData?: LadderRow;

  override start(): void {
    this.node.on('click', this.onClickDan, this);
  }

  /**
   * A node can be given another row later, so both outcomes of each choice are written, the blank
   * text and the usual height included.
   */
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
    // Without a row Number(undefined) gives NaN, which is falsy just as 0 is, so such a tap opens
    // nothing.
    const viewedUserId = Number(this.itemData?.data.userId);
    if (viewedUserId) veltro.gui.open(UIID.PlayerInfoNew, { viewedUserId });
  }
}
