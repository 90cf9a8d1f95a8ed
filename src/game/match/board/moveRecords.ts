/** Moves as the server words them, and the same foreseen from the rules. */

import type { MoveChessNotifyResp } from '@/model/wire/ludo';
import { type Grid, LAST_TRACK_GRID, SpecialGridIndex } from '../../rules/LudoDefine';
import { makeGrid, nextCamp } from '../../rules/LudoHelper';
import { legsOf, type PieceLeg } from '../../rules/legs';
import type { MoveInfo } from '../../rules/MoveResult';
import type { MoveKey } from '../MoveActions';
import { campOfColor, getServerColor } from '../seating';

export interface Leg extends PieceLeg {
  /** Whose move it is; for a capture, the capturer's. */
  sitNo: number;
}

export function legOf(record: MoveChessNotifyResp): Leg {
  const { moveType = 'NORMAL', sitNo = 0, chessId = 0, sBoardArea, sGridIndex = 0, boardArea, gridIndex = 0 } = record;
  return {
    type: moveType,
    sitNo,
    pid: chessId,
    from: makeGrid(campOfColor(sBoardArea), sGridIndex),
    to: makeGrid(campOfColor(boardArea), gridIndex),
  };
}

export const keyOfLeg = ({ pid, from, to }: Leg): MoveKey => ({
  pid,
  startCamp: getServerColor(from.camp),
  startGrid: from.gid,
  endCamp: getServerColor(to.camp),
  endGrid: to.gid,
});

/** The legs that the server is expected to report for a move. */
export function predictedLegs(move: MoveInfo, sitNo: number, withCapture: boolean): Leg[] {
  return legsOf(move)
    .filter(({ type }) => withCapture || type !== 'BE_HITTED')
    .map((leg) => ({ ...leg, sitNo }));
}

/** The cells that a walk enters, its last one included. */
export function cellsBetween(from: Grid, to: Grid): Grid[] {
  const cells: Grid[] = [];
  let { camp, gid } = from;
  while (camp !== to.camp) {
    while (gid < LAST_TRACK_GRID) cells.push(makeGrid(camp, ++gid));
    [camp, gid] = [nextCamp(camp), SpecialGridIndex.Zero];
    cells.push(makeGrid(camp, gid));
  }
  if (to.gid >= SpecialGridIndex.Zero) while (gid < to.gid) cells.push(makeGrid(camp, ++gid));
  else for (gid = -Math.abs(gid); gid > to.gid; ) cells.push(makeGrid(camp, --gid));
  return cells;
}
