/** Which board and which pieces a match is played with. */

import { setting } from '@/framework/settings';
import { CollectType, GameMatchingType } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { Exceptionals } from '@/model/tables/Exceptionals';
import { PIECE_SKINS_END } from '@/model/tables/itemIds';
import { entranceOf } from '@/model/tables/TableQueriesShowings';
import { TableUtils } from '@/model/tables/TableUtils';
import { FirebaseAnalysis } from '@/platform/analytics/FirebaseAnalysis';
import { BOARDS } from '@/ui/res/ExtensionCtrl';
import { getRankDefaultBoardEquip } from '../../board/defaultBoards';
import { isPublicTable } from '../entrance';
import { getPlayerInfoBySitNo, getPlayerInfoByUserId } from '../seating';

/**
 * As a player's equipment this id counts as no choice, and it is also the fallback.
 */
export const BASIC_BOARD_ID = Exceptionals.DEFAULT_BOARD_EQUIP;

export const defaultSkinOf = (propType: CollectType): number =>
  Number(TableUtils.Query.keysResult('PropsList', [{ propType }, { default: 1 }]));

/**
 * The last wish: a ranked match takes the board of the rank, a public table the skin of its
 * entrance, and others have none.
 */
function boardOfTable(): number | undefined {
  const { gameType, entranceId } = ModelLocator;
  if (gameType === GameMatchingType.Rank) return getRankDefaultBoardEquip();
  return isPublicTable() ? entranceOf(entranceId).skin : undefined;
}

/** The first that is not the basic board: the player's (in a VIP room the owner's), the search's, the table's. */
export function chooseBoard(ownerId?: string): number {
  const { gameType, userId, matchingMode, matchingInfo } = ModelLocator;
  const owner = getPlayerInfoByUserId(gameType === GameMatchingType.VIP ? ownerId : userId);
  const wishes = [
    setting('CUSTOM_BOARD'),
    owner?.equip.chessboardEquip,
    matchingMode && matchingInfo.chessboardEquip,
    boardOfTable(),
  ];
  // Absent wishes become NaN or 0 and fail `id > 0`. An own 104000 is skipped as basic, so a later
  // wish can win.
  const board = wishes.map(Number).find((id) => id > 0 && id !== BASIC_BOARD_ID);
  // A chosen id without a board, such as 104999, gives the basic one at once; the later wishes are
  // not tried.
  return board && BOARDS.includes(board) ? board : BASIC_BOARD_ID;
}

export function pieceSkinOf(sitNo: number): number {
  const basic = defaultSkinOf(CollectType.Token);
  const seat = getPlayerInfoBySitNo(sitNo);
  const equip = seat?.equip.chessEquip ?? 0;
  // The upper bound is exclusive. With a basic skin of 105000, 105017 passes.
  if (equip >= basic && equip < PIECE_SKINS_END) return equip;
  // 0 means nothing equipped and falls back silently; only a positive id outside the range is
  // reported.
  if (equip > 0) {
    FirebaseAnalysis.analytics('error-chess-equip', { userId: seat?.userId, equip });
    console.error(`${equip} is not a piece skin`);
  }
  return basic;
}
