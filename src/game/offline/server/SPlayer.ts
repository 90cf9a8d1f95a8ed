/*
 * Holds what a player may still do in a turn, as throws left and dice not yet spent, and the
 * player's coins for Gold Rush. turn opens with one throw, throwDice adds to the hand, move spends
 * a die and may earn throws, and next empties the hand. Possible moves are worked out from the
 * board on demand and not kept.
 */
import { Range } from '@/framework/utils/chance';
import { type CampIndex, DiceIndex, SIXES_THAT_FORFEIT } from '../../rules/LudoDefine';
import type { MoveInfo } from '../../rules/MoveResult';
import { chooseMove, type MoveList } from '../../rules/robot';
import type { MoveData, PlayerData, TurnState } from '../channel/EventDefine';
import { LudoLogger } from '../channel/LudoLogger';
import { dice } from './dice';
import type { SCamp } from './SCamp';

const COMPOUND_BET = 1000;

/** 10,000 to 100,000, in steps of 10,000. */
const drawStake = () => 10_000 * Range(1, 10);

export interface Throw {
  type: 'normal' | '6' | '666';
  data: TurnState;
}

/** The dice in a camp's hand, and in Gold Rush its money. */
export class SPlayer {
  readonly camp: CampIndex;
  roomOwner = false;

  readonly compoundBet = COMPOUND_BET;
  compoundCoin = drawStake();
  readonly compoundFund = drawStake();
  /** Won less lost over the match. */
  compoundQuantity = 0;
  compoundTempRate = 1;
  compoundBrokenCount = 0;

  /** Thrown and not yet spent. */
  private diceList: number[] = [];
  private throws = 0;

  constructor(private readonly side: SCamp) {
    this.camp = side.camp;
  }

  throwable(): boolean {
    return this.throws > 0;
  }

  movable(): boolean {
    return Object.keys(this.getAllMoveResult()).length > 0;
  }

  holds(diceNum: number): boolean {
    return this.diceList.includes(diceNum);
  }

  turn(): void {
    this.next();
    this.throws = 1;
  }

  next(): void {
    this.diceList = [];
    this.throws = 0;
    this.clearCompoundRate();
  }

  throwDice(): Throw {
    const value = dice.draw();
    // The throw is used up and a six gives one back: from one throw, a six leaves 1 and a 3 leaves
    // 0. The floor keeps the count from going below zero.
    this.throws = Math.max(this.throws - 1, 0) + (value === DiceIndex.Six ? 1 : 0);
    this.diceList.push(value);
    LudoLogger.server.info('掷骰子', this.camp, value);
    if (value !== DiceIndex.Six) return { type: 'normal', data: this.state(this.getAllMoveResult()) };

    // Counts the run of sixes at the end of the unspent dice. For 3, six, six the last other die
    // is at index 0, giving 3 - 1 - 0 = 2; for six, six it is -1, giving 2 - 1 + 1 = 2.
    const sixesInARow = this.diceList.length - 1 - this.diceList.findLastIndex((die) => die !== DiceIndex.Six);
    if (sixesInARow < SIXES_THAT_FORFEIT) return { type: '6', data: this.state({}) };
    this.throws = 0;
    // Taken before the hand is emptied, so the notification still carries the dice that caused the
    // forfeit.
    const data = this.state({});
    this.diceList = [];
    return { type: '666', data };
  }

  getAllMoveResult(): MoveList {
    const byDie = this.diceList.map((die) => [die, this.side.board.getMovablePieces(this.camp, die)] as const);
    // Equal dice share one key, so six, six, 3 gives at most two entries. Dice without a move are
    // left out, which movable relies on.
    return Object.fromEntries(byDie.filter(([, moves]) => moves.length > 0));
  }

  actMovePieceAuto(): MoveInfo | undefined {
    return chooseMove(this.getAllMoveResult());
  }

  /** What the die would do to the piece; nothing when the piece is not this camp's. */
  actMovePiece(pid: number, diceNum: number): MoveInfo | undefined {
    const piece = this.side.pieceOf(pid);
    return piece && this.side.board.getMoveOfPiece(piece, diceNum);
  }

  move(move: MoveInfo): MoveData {
    const piece = this.side.pieceOf(move.pid);
    if (piece) this.side.board.movePiece(piece, move.diceNum);
    this.throws += move.extraThrows;
    // One die is spent, not its equals: six, six, 3 becomes six, 3 after a six is played. This has
    // to precede the state below, which lists the moves still open.
    const spent = this.diceList.indexOf(move.diceNum);
    this.diceList = this.diceList.filter((_, index) => index !== spent);
    LudoLogger.server.info('移动棋子', move.pid, move.diceNum);
    return { ...move, ...this.state(this.getAllMoveResult()) };
  }

  addCompoundRate(): void {
    this.compoundTempRate *= 2;
  }

  clearCompoundRate(): void {
    this.compoundTempRate = 1;
  }

  /** Nobody pays more than they hold. Returns the change really made. */
  addCompoundCoin(amount: number): number {
    const before = this.compoundCoin;
    // Holding 1500 and charged 2500, a player ends at 0 and the method returns -1500. Reaching
    // zero also sends the player's pieces home.
    this.compoundCoin = Math.max(before + amount, 0);
    if (this.isCompoundBroken()) {
      this.compoundBrokenCount++;
      this.side.resetPieces();
    }
    return this.compoundCoin - before;
  }

  addCompoundQuantity(amount: number): void {
    this.compoundQuantity += amount;
  }

  isCompoundBroken(): boolean {
    return this.compoundCoin <= 0;
  }

  dataOf(): PlayerData {
    const { camp, team, robotType, nickname } = this.side;
    const { roomOwner, compoundBet, compoundCoin, compoundFund, compoundTempRate, compoundBrokenCount } = this;
    const money = { compoundBet, compoundCoin, compoundFund, compoundTempRate, compoundBrokenCount };
    return { camp, team, roomOwner, robotType, nickname, ...money };
  }

  private state(moveList: MoveList): TurnState {
    // The list is copied because throwDice pushes into the original, which would alter a message
    // already handed out.
    return { camp: this.camp, diceList: [...this.diceList], throws: this.throws, moveList };
  }
}
