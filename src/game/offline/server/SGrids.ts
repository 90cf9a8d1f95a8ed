/*
 * Stores the pieces by cell and carries out moves. stepForwards works out where a die would lead
 * without moving anything: the walker asks the cells about captures and the camp about its
 * obstacle. movePiece repeats that walk and then takes the piece through the path cell by cell,
 * with the capture happening on entry.
 */
import { gridKey } from '../../rules/chessMap';
import type { CampIndex } from '../../rules/LudoDefine';
import { isPossible, type MoveInfo, type Walker } from '../../rules/MoveResult';
import { Cell, CellTable } from '../Cell';
import { LudoLogger } from '../channel/LudoLogger';
import type { SBoard } from './SBoard';
import type { SPiece } from './SCamp';

const log = LudoLogger.server;

/** A cell of the referee's board: entering it is what captures. */
export class SGrid extends Cell<SPiece> {
  /** Only the piece that the walk named can fall, so pieces that are merely passed are safe. */
  enterPiece(piece: SPiece, killPid: number): void {
    // Looked up before the arriving piece joins the cell. With a killPid of 0 and no victim,
    // undefined still differs from 0, so the method stops before the capture.
    const victim = this.doesPieceEat(piece);
    this.addPiece(piece);
    if (victim?.pid !== killPid) return;
    log.info('棋子被踢回大本营', victim.pid, piece.pid);
    victim.sendHome();
    piece.campOf().obstacle = false;
  }

  override toString(): string {
    return gridKey(this.camp, this.gid);
  }
}

/** The referee's cells, and the moves over them by one board's walker. */
export class SGrids extends CellTable<SGrid> {
  constructor(
    private readonly board: SBoard,
    private readonly walker: Walker,
  ) {
    super((camp, gid) => new SGrid(camp, gid));
  }

  gridOfPiece(piece: SPiece): SGrid | undefined {
    return this.all.find((grid) => grid.hasPiece(piece));
  }

  stepForwards(piece: SPiece, diceNum: number): MoveInfo {
    return new this.walker(piece.pid, diceNum, piece.gridOf() ?? piece.nextGridOf(), {
      doesEatPiece: (_, camp, gid) => this.gridOf(camp, gid).doesPieceEat(piece)?.pid ?? 0,
      hasObstacle: () => piece.campOf().obstacle,
    }).stepForwards();
  }

  getMovablePieces(camp: CampIndex, diceNum: number): MoveInfo[] {
    const { pieces } = this.board.campOf(camp);
    return pieces.map((piece) => this.stepForwards(piece, diceNum)).filter(isPossible);
  }

  movePiece(piece: SPiece, diceNum: number): MoveInfo | undefined {
    if (!this.gridOfPiece(piece)) return void log.error('[服务端异常] 棋子不在格子上', piece.pid);
    log.debug(this.board.dataOf());
    const move = this.stepForwards(piece, diceNum);
    if (!isPossible(move)) return void log.error('[服务端异常] 棋子走的是死路', piece.pid);
    // The cells on the path get the same killPid. If the path has three cells and the victim
    // stands on the last, the first two entries capture nothing.
    for (const { camp, gid } of move.path) piece.enterGrid(this.gridOf(camp, gid), move.killPid);
    log.debug(this.board.dataOf());
    return move;
  }
}
