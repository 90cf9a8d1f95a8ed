/*
 * Models one seat of the match: its pieces, its obstacle flag and its player, linked to the board.
 * A piece moves by leaving its present cell and entering the next; the cell decides on a capture
 * and sends the victim home through the same method. Pieces have no cell until resetPieces first
 * runs, and report their waiting cell until then. The camp also tells whether it still gets turns.
 */
import { type CampIndex, GameMode, RobotType, SpecialGridIndex, type TeamIndex } from '../../rules/LudoDefine';
import { makeGrid, pieceIdsOf, waitingGridOf } from '../../rules/LudoHelper';
import type { CampData } from '../channel/EventDefine';
import { LudoLogger } from '../channel/LudoLogger';
import { arrivalsToFinish } from '../variations';
import type { SBoard } from './SBoard';
import type { SGrid } from './SGrids';
import { SPlayer } from './SPlayer';

/** A piece, as the referee sees it. */
export class SPiece {
  readonly team: TeamIndex;
  readonly ownerCamp: CampIndex;
  readonly nestGridId: number;
  private grid?: SGrid;

  constructor(
    readonly pid: number,
    private readonly owner: SCamp,
  ) {
    this.team = owner.team;
    this.ownerCamp = owner.camp;
    this.nestGridId = waitingGridOf(pid, owner.gameMode);
  }

  campOf(): SCamp {
    return this.owner;
  }

  gridOf(): SGrid | undefined {
    return this.grid;
  }

  /** Its waiting cell. */
  nextGridOf(): SGrid {
    return this.owner.board.gridOf(this.ownerCamp, this.nestGridId);
  }

  isOver(): boolean {
    return this.grid?.gid === SpecialGridIndex.Final;
  }

  /**
   * The old cell lets go first, so that the piece is not listed in two cells. The default killPid
   * of 0 names no victim, as on the way home.
   */
  enterGrid(grid: SGrid, killPid = 0): void {
    LudoLogger.server.debug('棋子进入格子', this.pid, this.grid?.toString(), grid.toString());
    this.grid?.exitPiece(this);
    this.grid = grid;
    grid.enterPiece(this, killPid);
  }

  sendHome(): void {
    this.enterGrid(this.nextGridOf());
  }

  dataOf() {
    const { camp, gid } = this.grid ?? this.nextGridOf();
    return { pid: this.pid, grid: makeGrid(camp, gid) };
  }
}

/** One colour's side of a match: four pieces, an obstacle and whoever plays them. */
export class SCamp {
  readonly gameMode: GameMode;
  /** In ascending id. */
  readonly pieces: readonly SPiece[];
  readonly player: SPlayer;
  /**
   * The walker asks for this flag on a step. A capture by one of this camp's pieces clears it.
   */
  obstacle: boolean;

  constructor(
    readonly board: SBoard,
    readonly camp: CampIndex,
    readonly team: TeamIndex,
    readonly robotType: RobotType,
    readonly nickname: string,
  ) {
    // Must be set before the pieces are made, because they read it from their owner to find their
    // waiting cell.
    this.gameMode = board.gameMode;
    this.obstacle = board.hasObstacle();
    this.pieces = pieceIdsOf(camp).map((pid) => new SPiece(pid, this));
    this.player = new SPlayer(this);
  }

  isRobot(): boolean {
    return this.robotType === RobotType.Robot;
  }

  isPlayer(): boolean {
    return this.robotType === RobotType.Player;
  }

  pieceOf(pid: number): SPiece | undefined {
    return this.pieces.find((piece) => piece.pid === pid);
  }

  pieceBy(nestGridId: number): SPiece | undefined {
    return this.pieces.find((piece) => piece.nestGridId === nestGridId);
  }

  resetPieces(): void {
    for (const piece of this.pieces) piece.sendHome();
  }

  /** A camp that is over gets no more turns. */
  isOver(): boolean {
    // Arrived pieces are sent home in Gold Rush, so the final cell cannot tell who is finished;
    // running out of coins does.
    if (this.gameMode === GameMode.GoldRush) return this.player.isCompoundBroken();
    const arrived = this.pieces.filter((piece) => piece.isOver()).length;
    return arrived >= arrivalsToFinish(this.gameMode);
  }

  dataOf(): CampData {
    return {
      camp: this.camp,
      team: this.team,
      player: this.player.dataOf(),
      obstacle: this.obstacle,
      pieces: Object.fromEntries(this.pieces.map((piece) => [piece.pid, piece.dataOf()])),
    };
  }
}
