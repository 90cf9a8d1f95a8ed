import { type Grid, MoveEvent, SpecialGridIndex } from '@/game/rules/LudoDefine';
import { isNestGrid } from '@/game/rules/LudoHelper';
import type { MoveInfo } from '@/game/rules/MoveResult';
import type { ChessMoveType } from '@/net/proto/ludo';
import { type Board, endOf, startOf } from './Board';
import { PACE } from './pace';

/** One animation of a move. Piece, start and end must be those that the client predicts, or it draws them twice. */
export interface Leg {
  type: ChessMoveType;
  pid: number;
  from: Grid;
  to: Grid;
  ms: number;
}

function moverLegs(move: MoveInfo): Leg[] {
  const { pid, path, events } = move;
  const [from, to] = [startOf(move), endOf(move)];
  if (isNestGrid(from.gid)) return [{ type: 'EXIT_NEST', pid, from, to, ms: PACE.nestExit }];
  const stepMs = to.gid === SpecialGridIndex.Final ? PACE.leapStep : PACE.step;
  const walk: Leg = { type: 'NORMAL', pid, from, to, ms: Math.max(move.diceNum, 2) * stepMs + PACE.landing };
  const rides = events.includes(MoveEvent.EnterTeleport1) || events.includes(MoveEvent.EnterTeleport2);
  const arrow = rides ? path.at(-2) : undefined;
  if (!arrow) return [walk];
  return [
    { ...walk, to: arrow },
    { type: 'TELEPORT', pid, from: arrow, to, ms: PACE.teleport },
  ];
}

export function legsOf(move: MoveInfo, board: Board): Leg[] {
  const victim = move.killPid;
  if (!victim) return moverLegs(move);
  // The victim flies from where the mover ends, even when it stood at an arrow's entry.
  const flight: Leg = {
    type: 'BE_HITTED',
    pid: victim,
    from: endOf(move),
    to: board.waitingCellOf(victim),
    ms: PACE.capture,
  };
  return [...moverLegs(move), flight];
}
