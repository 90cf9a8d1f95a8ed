import type { Node } from '@/engine';
import { CAMPS, type CampIndex, type Grid, SpecialGridIndex } from '../../rules/LudoDefine';
import { isNestGrid } from '../../rules/LudoHelper';
import { ChessCamp } from './ChessCamp';
import type { ChessStep } from './ChessGrid';
import { ChessPiece } from './ChessPiece';

/** The drawn board: four camps, their cells and the pieces on them. It knows no rules. */
export class ChessCamps {
  private readonly byColor: readonly ChessCamp[];
  private readonly registry = new Map<number, ChessPiece>();
  private turns = 0;

  constructor(
    nodesOf: (camp: CampIndex) => [camp: Node, obstacle: Node],
    /** Holds the pieces; every coordinate is in its space. */
    readonly layer: Node,
    readonly isEliminated: (camp: CampIndex) => boolean,
  ) {
    this.byColor = CAMPS.map((camp) => new ChessCamp(...nodesOf(camp), camp, this));
  }

  get pieces(): ChessPiece[] {
    return [...this.registry.values()];
  }

  get pieceNum(): number {
    return this.registry.size;
  }

  ofColor(color: CampIndex): ChessCamp {
    const camp = this.byColor[color];
    if (!camp) throw new RangeError(`${color} is not a camp`);
    return camp;
  }

  campOf(clientSeat: number): ChessCamp {
    return this.ofColor((clientSeat + CAMPS.length - this.turns) % CAMPS.length);
  }

  stepAt({ camp, gid }: Grid): ChessStep {
    return this.ofColor(camp).stepOf(gid);
  }

  pieceOf(pid: number): ChessPiece | undefined {
    return this.registry.get(pid);
  }

  createPiece(pid: number, equip: number): ChessPiece {
    const known = this.pieceOf(pid);
    if (known) return known;
    const piece = new ChessPiece(pid, equip, this);
    this.registry.set(pid, piece);
    void piece.init();
    return piece;
  }

  /** In the order of the client seats. */
  walk(visit: (camp: ChessCamp, clientSeat: number) => void): void {
    for (const clientSeat of CAMPS) visit(this.campOf(clientSeat), clientSeat);
  }

  /** Turns the board clockwise by quarters, to bring the player's colour to the bottom. */
  rotate(turns: number): void {
    this.turns = turns;
    this.walk((camp, clientSeat) => {
      camp.rotate(turns);
      camp.seat = clientSeat;
    });
  }

  mapCoord(): void {
    this.walk((camp) => camp.mapCoord());
  }

  showObstacles(visible: boolean): void {
    this.walk((camp) => camp.showObstacle(visible));
  }

  showArrows(visible: boolean): void {
    this.walk((camp) => camp.showArrow(visible));
  }

  /** Nests and final cells are not searched. */
  getGridOfPiece(pid: number): ChessStep | undefined {
    return this.cells.find((step) => !step.isFinal && step.pieceArray.includes(pid));
  }

  resetPieces(): void {
    for (const piece of this.pieces) piece.playIdle();
  }

  /** A wrong prediction may have brought a piece home. */
  resetReaches(): void {
    for (const camp of this.byColor) camp.stepOf(SpecialGridIndex.Final).clearPieceArray();
  }

  /** Empties the track, the home stretches and the nests. */
  resetGrids(): void {
    for (const step of this.places) if (!step.isFinal) step.clearPieceArray();
  }

  reloadGridPieceCat(): void {
    for (const step of this.places) step.renderOneGridPieceCat();
  }

  sortGridPieceCat(movable: readonly number[]): void {
    for (const step of this.cells) step.sortPiecesAndRender(movable);
  }

  private get places(): ChessStep[] {
    return this.byColor.flatMap(({ steps }) => steps);
  }

  /** All but the nests. */
  private get cells(): ChessStep[] {
    return this.places.filter(({ index }) => !isNestGrid(index));
  }
}
