import { type CampIndex, type Grid, SpecialGridIndex, type TeamIndex } from '../rules/LudoDefine';
import { ALL_GRIDS, indexOfGrid, isNestGrid, isSafeArea } from '../rules/LudoHelper';

export interface TeamPiece {
  readonly pid: number;
  readonly team: TeamIndex;
}

/** A cell and the pieces on it, in order of arrival. The referee and the client's mirror both build on it. */
export class Cell<Piece extends TeamPiece> implements Grid {
  protected pieces: Piece[] = [];

  constructor(
    readonly camp: CampIndex,
    readonly gid: number,
  ) {}

  isNest = () => isNestGrid(this.gid);
  isStart = () => this.gid === SpecialGridIndex.Start;
  isFinal = () => this.gid === SpecialGridIndex.Final;
  isStraightTeleport = () => this.gid === SpecialGridIndex.StraightTeleport;
  isTurnTeleport = () => this.gid === SpecialGridIndex.TurnTeleport;
  isSafe = () => this.gid === SpecialGridIndex.Safe;
  isSafeArea = () => isSafeArea(this.gid);

  get pieceNum(): number {
    return this.pieces.length;
  }

  hasPiece(piece: Piece): boolean {
    return this.pieces.includes(piece);
  }

  /** The piece that the mover would capture here: a lone one of another team, off the safe cells. */
  doesPieceEat(mover: TeamPiece): Piece | undefined {
    const [lone] = this.pieces;
    return !this.isSafeArea() && this.pieceNum === 1 && lone?.team !== mover.team ? lone : undefined;
  }

  exitPiece(piece: Piece): void {
    this.pieces = this.pieces.filter((other) => other !== piece);
  }

  protected addPiece(piece: Piece): void {
    if (!this.hasPiece(piece)) this.pieces.push(piece);
  }
}

/** Something for each of the board's 92 cells, visited camp by camp. */
export class CellTable<T> {
  readonly all: readonly T[];

  constructor(create: (camp: CampIndex, gid: number) => T) {
    this.all = ALL_GRIDS.map(({ camp, gid }) => create(camp, gid));
  }

  gridOf(camp: CampIndex, gid: number): T {
    const cell = this.all[indexOfGrid(camp, gid)];
    if (!cell) throw new RangeError(`The board has no cell ${camp}_${gid}`);
    return cell;
  }
}
