import { ModelLocator } from '@/model/ModelLocator';
import type { MoveChessNotifyResp } from '@/model/wire/ludo';
import { StrategyBase } from '../../board/Strategy';
import { gridKey } from '../../rules/chessMap';
import { isGoldRush } from '../entrance';
import type { MoveRequest } from '../LudoRoom';
import { MoveActions } from '../MoveActions';
import { getSelfSeatNoOnServer } from '../seating';
import type { ChessboardViewReflex } from './ChessboardViewReflex';
import { keyOfLeg, type Leg, legOf, predictedLegs } from './moveRecords';

/** Merges the board's predictions and the server's reports into one stream, in which each move comes once. */
export class MoveFeed {
  readonly actions = new MoveActions();
  /** Predicted legs that wait for the one before them to end. */
  private forwards: Leg[] = [];

  constructor(private readonly board: ChessboardViewReflex) {}

  /** A piece has come to rest where only a prediction put it. */
  get isAstray(): boolean {
    return this.actions.unconfirmed.some((pid) => !this.board.camps.pieceOf(pid)?.travelling);
  }

  /** Begins the player's move as its request leaves. `chessMap` stays as the server last confirmed it. */
  forwardMoveChess({ choosedChessId, choosedNum }: MoveRequest): void {
    const { playerView, choice, strategy } = this.board;
    if (!playerView?.throwing.diceList.includes(choosedNum) || !ModelLocator.chessMap[choosedChessId]) return;
    choice.forgetMoves();
    const move = strategy.stepForwards(choosedChessId, choosedNum);
    StrategyBase.DumpMoveResult(move);
    this.forwards = predictedLegs(move, getSelfSeatNoOnServer(), !isGoldRush());
    // What the server told before the tap cannot be this move.
    for (const leg of this.forwards) this.actions.forget(keyOfLeg(leg));
    this.nextForward();
  }

  nextForward(): void {
    const leg = this.forwards.shift();
    if (leg && !this.drawOnce(leg, true)) this.nextForward();
  }

  moveChess(record: MoveChessNotifyResp): void {
    const leg = legOf(record);
    this.board.choice.clickBtnCloseChoose();
    ModelLocator.chessMap[leg.pid] = gridKey(leg.to.camp, leg.to.gid);
    this.drawOnce(leg, false);
  }

  /** For a board that is drawn anew: a prediction kept beyond that would swallow a move that nobody has seen. */
  reset(): void {
    this.actions.clear();
    this.forwards = [];
  }

  private drawOnce(leg: Leg, predicted: boolean): boolean {
    if (!this.actions.add(keyOfLeg(leg), predicted)) return false;
    this.board.motion.showPieceMoveAnim(leg);
    this.actions.inspect();
    return true;
  }
}
