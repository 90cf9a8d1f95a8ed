/** A move, cut into the animations that show it. The server reports these, and the client foresees the very same. */
import type { ChessMoveType } from '@/model/wire/ludo';
import { type Grid, MoveEvent } from './LudoDefine';
import { campOfPieceId, isNestGrid, makeGrid, nestOfPiece } from './LudoHelper';
import { isPossible, type MoveInfo } from './MoveResult';

/** One animation of one piece. A whole move is up to three: a walk, an arrow, a capture. */
export interface PieceLeg {
  type: ChessMoveType;
  pid: number;
  from: Grid;
  to: Grid;
}

const startOf = (move: MoveInfo) => makeGrid(move.startCamp, move.startGrid);
export const endOf = (move: MoveInfo) => makeGrid(move.endCamp, move.endGrid);

/** `returnGridOf` gives the cell of its own camp to which a captured piece goes. */
export function legsOf(move: MoveInfo, returnGridOf = nestOfPiece): PieceLeg[] {
  if (!isPossible(move)) return [];
  const { pid, path, events, killPid } = move;
  const [from, to] = [startOf(move), endOf(move)];
  const rides = events.includes(MoveEvent.EnterTeleport1) || events.includes(MoveEvent.EnterTeleport2);
  const arrow = rides ? path.at(-2) : undefined;

  const legs: PieceLeg[] = [{ type: isNestGrid(from.gid) ? 'EXIT_NEST' : 'NORMAL', pid, from, to: arrow ?? to }];
  if (arrow) legs.push({ type: 'TELEPORT', pid, from: arrow, to });
  if (!killPid) return legs;
  // The victim flies from where the mover ends, even when it stood at an arrow's entry.
  const home = makeGrid(campOfPieceId(killPid), returnGridOf(killPid));
  return [...legs, { type: 'BE_HITTED', pid: killPid, from: to, to: home }];
}
