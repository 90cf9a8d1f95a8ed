/** Moves as the server words them, and the same foreseen from the rules. */
import type { ChessMoveType, MoveChessNotifyResp } from '@/net/proto/ludo';
import { type Grid, LAST_TRACK_GRID, MoveEvent, SpecialGridIndex } from '../../rules/LudoDefine';
import { campOfPieceId, isNestGrid, makeGrid, nestOfPiece, nextCamp } from '../../rules/LudoHelper';
import { isPossible, type MoveInfo } from '../../rules/MoveResult';
import type { MoveKey } from '../MoveActions';
import { campOfColor, getServerColor } from '../seating';

/** One animation of one piece. A whole move is up to three: a walk, an arrow, a capture. */
export interface Leg {
  type: ChessMoveType;
  /** Whose move it is; for a capture, the capturer's. */
  sitNo: number;
  pid: number;
  from: Grid;
  to: Grid;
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
  if (!isPossible(move)) return [];
  const { pid, path, events, killPid } = move;
  const [from, to] = [makeGrid(move.startCamp, move.startGrid), makeGrid(move.endCamp, move.endGrid)];
  const rides = events.includes(MoveEvent.EnterTeleport1) || events.includes(MoveEvent.EnterTeleport2);
  const arrow = rides ? path.at(-2) : undefined;

  const legs: Leg[] = [{ type: isNestGrid(from.gid) ? 'EXIT_NEST' : 'NORMAL', sitNo, pid, from, to: arrow ?? to }];
  if (arrow) legs.push({ type: 'TELEPORT', sitNo, pid, from: arrow, to });
  if (withCapture && events.includes(MoveEvent.EatPiece)) {
    const nest = makeGrid(campOfPieceId(killPid), nestOfPiece(killPid));
    legs.push({ type: 'BE_HITTED', sitNo, pid: killPid, from: to, to: nest });
  }
  return legs;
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
