/** The client's mirror of the referee's board. It follows what it is told and decides nothing. */
import { type CampIndex, type GameMode, type Grid, SpecialGridIndex, type TeamIndex } from '../../rules/LudoDefine';
import { campOfPieceId, makeGrid, pieceIdsOf, waitingGridOf } from '../../rules/LudoHelper';
import { Cell, CellTable } from '../Cell';
import type { BoardData, CampData, PlayerData } from '../channel/EventDefine';

/** A piece of the mirror. */
export class LudoPiece {
  readonly camp: CampIndex;
  readonly nestGridId: number;
  /**
   * Has to name the cell that lists the piece, because LudoBoard.place looks here for the cell to
   * leave.
   */
  grid: Grid;

  constructor(
    readonly pid: number,
    public team: TeamIndex,
    gameMode: GameMode,
  ) {
    // The waitingGrid getter reads camp and nestGridId, so both are set before it is used.
    this.camp = campOfPieceId(pid);
    this.nestGridId = waitingGridOf(pid, gameMode);
    this.grid = this.waitingGrid;
  }

  get waitingGrid(): Grid {
    return makeGrid(this.camp, this.nestGridId);
  }

  reset(): void {
    this.grid = this.waitingGrid;
  }
}

/** A cell of the mirror. */
export class LudoGrid extends Cell<LudoPiece> {
  /**
   * Empties the cell's list only. The pieces go on naming this cell until they are reset or
   * placed.
   */
  reset(): void {
    this.pieces = [];
  }

  /**
   * Sets both sides of the link, the cell's list and the piece's grid, but does not take the piece
   * off its old cell; place does that first.
   */
  enterPiece(piece: LudoPiece): void {
    this.addPiece(piece);
    piece.grid = makeGrid(this.camp, this.gid);
  }
}

/** A camp of the mirror. */
export class LudoCamp {
  readonly camp: CampIndex;
  readonly pieces: readonly LudoPiece[];
  team: TeamIndex;
  obstacle = false;

  constructor({ camp, team }: CampData, gameMode: GameMode) {
    this.camp = camp;
    this.team = team;
    this.pieces = pieceIdsOf(camp).map((pid) => new LudoPiece(pid, team, gameMode));
  }

  pieceOf(pid: number): LudoPiece | undefined {
    return this.pieces.find((piece) => piece.pid === pid);
  }

  /**
   * Searches by the piece's home cell, not by where it stands now.
   */
  nestPieceOf(nestGridId: number): LudoPiece | undefined {
    return this.pieces.find((piece) => piece.nestGridId === nestGridId);
  }

  reset(): void {
    this.obstacle = false;
    for (const piece of this.pieces) piece.reset();
  }
}

/** A player of the mirror. */
export class LudoPlayer {
  readonly camp: CampIndex;
  readonly team: TeamIndex;
  roomOwner = false;
  diceList: readonly number[] = [];
  throws = 0;
  compoundBet = 0;
  compoundCoin = 0;
  compoundFund = 0;
  compoundTempRate = 0;
  compoundBrokenCount = 0;

  constructor(readonly info: PlayerData) {
    this.camp = info.camp;
    this.team = info.team;
    this.sync(info);
  }

  throwable(): boolean {
    return this.throws > 0;
  }

  movable(): boolean {
    return this.diceList.length > 0;
  }

  /**
   * A negative count takes throws away, but never below zero: 1 throw and a count of -3 leave 0.
   */
  addThrows(count = 1): void {
    this.throws = Math.max(this.throws + count, 0);
  }

  /**
   * Makes a new array instead of pushing, since the current one may be the very list that came
   * with a notification.
   */
  addDice(value: number): void {
    this.diceList = [...this.diceList, value];
  }

  /**
   * Spends one die, not all of that value: 6, 6, 3 without a 6 leaves 6, 3. For a value that is
   * not there, indexOf gives -1 and the list keeps all its dice.
   */
  removeDice(value: number): void {
    const spent = this.diceList.indexOf(value);
    this.diceList = this.diceList.filter((_, index) => index !== spent);
  }

  /**
   * Fills in defaults for missing amounts only: a balance of 0 stays 0. Dice and throws are not
   * part of the snapshot and are left alone.
   */
  sync(data: PlayerData): void {
    this.roomOwner = data.roomOwner;
    this.compoundBet = data.compoundBet ?? 100;
    this.compoundCoin = data.compoundCoin ?? 1000;
    this.compoundFund = data.compoundFund ?? 10_000;
    this.compoundTempRate = data.compoundTempRate ?? 1;
    this.compoundBrokenCount = data.compoundBrokenCount ?? 0;
  }

  /**
   * Clears what belongs to a turn; the coins and rates last longer.
   */
  reset(): void {
    this.diceList = [];
    this.throws = 0;
  }
}

/** The mirror: cells, camps and players, the last two in camp order. */
export class LudoBoard extends CellTable<LudoGrid> {
  readonly camps: readonly LudoCamp[];
  readonly players: readonly LudoPlayer[];
  compoundSharedRate = 1;
  compoundPieceMax = 1;
  compoundPieceCount = 0;

  constructor(data: BoardData, gameMode: GameMode) {
    super((camp, gid) => new LudoGrid(camp, gid));
    // Integer keys come out of Object.values in ascending order, which puts camps and players in
    // camp order.
    const camps = Object.values(data.camps);
    this.camps = camps.map((camp) => new LudoCamp(camp, gameMode));
    this.players = camps.map(({ player }) => new LudoPlayer(player));
    // Comes last, because it places the pieces of the camps and updates the players made above.
    this.sync(data);
  }

  get campNum(): number {
    return this.camps.length;
  }

  get roomOwner(): LudoPlayer | undefined {
    return this.players.find((player) => player.roomOwner);
  }

  campOf(camp: CampIndex): LudoCamp | undefined {
    return this.camps.find((other) => other.camp === camp);
  }

  playerOf(camp: CampIndex): LudoPlayer | undefined {
    return this.players.find((player) => player.camp === camp);
  }

  pieceOf(pid: number): LudoPiece | undefined {
    return this.campOf(campOfPieceId(pid))?.pieceOf(pid);
  }

  getEnterFinals(camp: CampIndex): number {
    return this.gridOf(camp, SpecialGridIndex.Final).pieceNum;
  }

  /**
   * Leaving comes first: enterPiece overwrites piece.grid, and with it the only record of the old
   * cell.
   */
  place(piece: LudoPiece, { camp, gid }: Grid): void {
    this.gridOf(piece.grid.camp, piece.grid.gid).exitPiece(piece);
    this.gridOf(camp, gid).enterPiece(piece);
  }

  sync(data: BoardData): void {
    this.compoundSharedRate = data.compoundSharedRate ?? 1;
    this.compoundPieceCount = data.compoundPieceCount;
    this.compoundPieceMax = data.compoundPieceMax;
    // All cells are emptied before the first camp is placed. Clearing them camp by camp would wipe
    // out pieces that an earlier camp had just put down on shared cells.
    for (const grid of this.all) grid.reset();
    for (const camp of this.camps) {
      camp.reset();
      const told = data.camps[camp.camp];
      if (told) this.syncCamp(camp, told);
    }
  }

  private syncCamp(camp: LudoCamp, { team, obstacle, player, pieces }: CampData): void {
    camp.team = team;
    camp.obstacle = obstacle;
    this.playerOf(camp.camp)?.sync(player);
    for (const piece of camp.pieces) {
      piece.team = team;
      // A piece that the snapshot does not mention goes to its waiting cell. Its old cell has just
      // been emptied, so exitPiece has to put up with a piece that is not listed.
      this.place(piece, pieces[piece.pid]?.grid ?? piece.waitingGrid);
    }
  }
}
