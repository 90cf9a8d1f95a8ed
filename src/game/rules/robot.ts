import { DiceIndex, SpecialGridIndex } from './LudoDefine';
import type { MoveInfo } from './MoveResult';

/** The possible moves of a camp by die value, each list in ascending piece id. Values that move nothing are absent. */
export type MoveList = Readonly<Record<number, readonly MoveInfo[]>>;

/** Every move of a list, in ascending die value. */
export const movesOf = (moveList: MoveList): MoveInfo[] => Object.values(moveList).flat();

/** Any home-stretch cell beats any track cell; within each, further along is better. */
const progressOf = ({ endGrid }: MoveInfo) => (endGrid < 0 ? SpecialGridIndex.Nest4 - endGrid : endGrid);

/** The earliest move with the highest score. */
function bestBy(moves: readonly MoveInfo[], score: (move: MoveInfo) => number): MoveInfo | undefined {
  return moves.reduce<MoveInfo | undefined>(
    (best, move) => (best && score(best) >= score(move) ? best : move),
    undefined,
  );
}

/** A robot brings a piece out if it can, else makes the most happen, else gets as far as it can. */
export function chooseMove(moveList: MoveList): MoveInfo | undefined {
  const moves = movesOf(moveList);
  const eventful = moves.filter((move) => move.events.length > 0);
  return (
    moveList[DiceIndex.Six]?.find((move) => move.endGrid === SpecialGridIndex.Start) ??
    bestBy(eventful, (move) => move.events.length) ??
    bestBy(moves, progressOf)
  );
}
