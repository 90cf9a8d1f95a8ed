import { gridKey, gridOfPiece, predictMove } from '@/game/rules/chessMap';
import {
  type CampIndex,
  GameMode,
  type Grid,
  LAST_TRACK_GRID,
  MoveEvent,
  SpecialGridIndex,
} from '@/game/rules/LudoDefine';
import { campOfPieceId, isNestGrid, isSafeArea, makeGrid, pieceIdsOf, waitingGridOf } from '@/game/rules/LudoHelper';
import { endOf } from '@/game/rules/legs';
import { isPossible, type MoveInfo, ONLINE_WALKERS } from '@/game/rules/MoveResult';

const { Start, Final } = SpecialGridIndex;
const CELLS_PER_CAMP = LAST_TRACK_GRID + 1;
const LAP = 4 * CELLS_PER_CAMP;

const WORTH_OF_EVENT: Record<MoveEvent, number> = {
  [MoveEvent.EnterFinal]: 1000,
  [MoveEvent.EatPiece]: 400,
  [MoveEvent.EnterTeleport2]: 200,
  [MoveEvent.EnterTeleport1]: 100,
};
const WORTH = { leavingNest: 150, homeStretch: 80, safety: 30 };

/** How far a piece on this cell has come: 0 in the nest, 1 on its start cell. */
function distanceOf(pid: number, { camp, gid }: Grid): number {
  if (isNestGrid(gid)) return 0;
  if (gid < 0) return LAP - 1 - gid;
  return 1 + (((camp - campOfPieceId(pid)) * CELLS_PER_CAMP + gid - Start + LAP) % LAP);
}

/** How a robot, and the recommendation to a player, judge a move. Other things equal, the leading piece runs. */
function worthOf(move: MoveInfo): number {
  return (
    move.events.reduce((sum, event) => sum + WORTH_OF_EVENT[event], 0) +
    (isNestGrid(move.startGrid) ? WORTH.leavingNest : 0) +
    (move.startGrid >= 0 && move.endGrid < 0 ? WORTH.homeStretch : 0) +
    (isSafeArea(move.endGrid) ? WORTH.safety : 0) +
    distanceOf(move.pid, endOf(move))
  );
}

/** Where the pieces stand, in the very form from which the client predicts its own moves. */
export class Board {
  readonly chessMap: Record<string, string> = {};
  /** The camps whose home stretch is barred until they capture. */
  readonly obstacles = new Set<CampIndex>();

  constructor(
    private readonly mode: GameMode,
    camps: readonly CampIndex[],
  ) {
    const isRace = mode === GameMode.Blitz || mode === GameMode.Magic;
    for (const camp of camps) {
      for (const [index, pid] of pieceIdsOf(camp).entries()) {
        this.place(pid, isRace && index === 0 ? makeGrid(camp, Start) : this.waitingCellOf(pid));
      }
      if (isRace) this.obstacles.add(camp);
    }
  }

  /** One camp's piece ids, or all. */
  pieces(camp?: CampIndex): number[] {
    const all = Object.keys(this.chessMap).map(Number);
    return all.filter((pid) => camp === undefined || campOfPieceId(pid) === camp);
  }

  cellOf(pid: number): Grid {
    return gridOfPiece(this.chessMap, pid);
  }

  waitingCellOf(pid: number): Grid {
    return makeGrid(campOfPieceId(pid), waitingGridOf(pid, this.mode));
  }

  place(pid: number, { camp, gid }: Grid): void {
    this.chessMap[pid] = gridKey(camp, gid);
  }

  /** Gold Rush replaces each piece that comes home. */
  addPiece(camp: CampIndex): void {
    this.place(Math.max(...this.pieces(camp)) + 1, makeGrid(camp, Start));
  }

  /** Takes a camp's pieces off the track. True when any moved. */
  withdraw(camp: CampIndex): boolean {
    const before = JSON.stringify(this.chessMap);
    for (const pid of this.pieces(camp)) if (this.cellOf(pid).gid !== Final) this.place(pid, this.waitingCellOf(pid));
    return JSON.stringify(this.chessMap) !== before;
  }

  moveOf(pid: number, die: number): MoveInfo | undefined {
    const walker = ONLINE_WALKERS[this.mode];
    const move = predictMove(walker, this.chessMap, pid, die, (camp) => this.obstacles.has(camp));
    return isPossible(move) ? move : undefined;
  }

  /** Every legal move, the best first. */
  movesOf(camp: CampIndex, dice: readonly number[]): MoveInfo[] {
    return this.pieces(camp)
      .flatMap((pid) => [...new Set(dice)].flatMap((die) => this.moveOf(pid, die) ?? []))
      .sort((a, b) => worthOf(b) - worthOf(a));
  }

  arrivals(camp?: CampIndex): number {
    return this.pieces(camp).filter((pid) => this.cellOf(pid).gid === Final).length;
  }

  /** Ranks those who did not finish. */
  progressOf(camp: CampIndex): number {
    return this.pieces(camp).reduce((sum, pid) => sum + distanceOf(pid, this.cellOf(pid)), 0);
  }
}
