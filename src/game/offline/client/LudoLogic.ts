/*
 * Turns the server's notifications into changes of one LudoBoard. The constructor builds the board
 * from a snapshot, and sync overwrites it from a later one; between the two, turns, dice, moves
 * and coins are applied as they arrive. Those methods skip camps or pieces that the board does not
 * know.
 */
import { type CampIndex, GameMode, MoveEvent } from '../../rules/LudoDefine';
import { makeGrid } from '../../rules/LudoHelper';
import { type MoveInfo, ONLINE_WALKERS } from '../../rules/MoveResult';
import type { BoardData, CoinEntry, MoveData, TurnState } from '../channel/EventDefine';
import { LudoBoard, type LudoPiece } from './LudoBoard';

/** Holds the mirror of one match and keeps it in step with the server's notifications. */
export class LudoLogic {
  readonly board: LudoBoard;

  constructor(
    private readonly gameMode: GameMode,
    snapshot: BoardData,
  ) {
    this.board = new LudoBoard(snapshot, gameMode);
  }

  sync(snapshot: BoardData): void {
    this.board.sync(snapshot);
  }

  doesEatPiece(camp: CampIndex, gid: number, piece: LudoPiece): number {
    // 0 stands for no piece eaten.
    return this.board.gridOf(camp, gid).doesPieceEat(piece)?.pid ?? 0;
  }

  /** What a die would do on the mirror. The moves that are shown are always the server's. */
  stepForwards(piece: LudoPiece, diceNum: number): MoveInfo {
    return new ONLINE_WALKERS[this.gameMode](piece.pid, diceNum, piece.grid, {
      doesEatPiece: (_, camp, gid) => this.doesEatPiece(camp, gid, piece),
      hasObstacle: (camp) => this.board.campOf(camp)?.obstacle ?? false,
    }).stepForwards();
  }

  followTurn(turn: CampIndex): void {
    // Clears every player, not just the last one, so no unspent die or throw outlives its turn.
    // The player whose turn it is then gets one throw.
    for (const player of this.board.players) player.reset();
    this.board.playerOf(turn)?.addThrows();
  }

  followDice({ camp, diceList, throws }: TurnState): void {
    const player = this.board.playerOf(camp);
    if (!player) return;
    // The server's totals replace the mirror's, so hearing the same state twice changes nothing.
    player.diceList = diceList;
    player.throws = throws;
  }

  followMove(move: MoveData): void {
    const { board } = this;
    const piece = board.pieceOf(move.pid);
    const victim = board.pieceOf(move.killPid);
    const camp = board.campOf(move.camp);
    if (!piece || !camp) return;
    // In Gold Rush a piece that gets home starts again at once: it is placed on its waiting cell,
    // not on the end cell of the move.
    const startsOver = this.gameMode === GameMode.GoldRush && move.events.includes(MoveEvent.EnterFinal);
    board.place(piece, startsOver ? piece.waitingGrid : makeGrid(move.endCamp, move.endGrid));
    this.followDice(move);
    if (!victim) return;
    board.place(victim, victim.waitingGrid);
    // A capture lifts the obstacle of the camp that made it, not of the victim's.
    camp.obstacle = false;
  }

  followCoins(entries: readonly CoinEntry[]): void {
    for (const { camp, coin, fund, brokens } of entries) {
      const player = this.board.playerOf(camp);
      if (!player) continue;
      player.compoundCoin = coin;
      player.compoundFund = fund;
      player.compoundBrokenCount = brokens;
      // At zero or below the player is broke, and all the camp's pieces go back to their waiting
      // cells.
      if (coin > 0) continue;
      for (const piece of this.board.campOf(camp)?.pieces ?? []) this.board.place(piece, piece.waitingGrid);
    }
  }
}
