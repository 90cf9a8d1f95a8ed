/*
 * Turns the server's list of movable pieces into lit pieces, and a tap on one of them into a move
 * request. `canChooseDiceList` is the state behind it: the server's notice fills it, taps are
 * tested against it, and `forgetMoves` empties it when the turn changes or a predicted move
 * begins. A piece with one move is sent off at once, while one with several opens a bubble of
 * dice.
 */
import { clock, Layout, type Node, stopTweens, type Vec2 } from '@/engine';
import { ModelLocator } from '@/model/ModelLocator';
import { Exceptionals } from '@/model/tables/Exceptionals';
import type { MoveableChessListNotifyResp, MoveItem, PlayerRoundStatusNotifyResp } from '@/model/wire/ludo';
import { addView } from '@/ui/view/addView';
import { bobPointer } from '../../board/motions';
import { nodeAt } from '../../board/nodeAt';
import { tappedPiece } from '../../board/pieces';
import { isTournament } from '../entrance';
import { buzz, LudoRoom } from '../LudoRoom';
import { getServerSeatIdByClientSeatId, NO_SEAT, OWN_SEAT } from '../seating';
import { DiceViewReflex } from '../seats/DiceViewReflex';
import { runningTutorial } from '../tutorial';
import type { ChessboardViewReflex } from './ChessboardViewReflex';
import type { ChessPiece } from './ChessPiece';

/** A choice made later would reach the server after its time-out. */
const LAST_CALL_SECONDS = 0.5;
const ARROW_RAISE = { piece: 50, die: 40 };
const DIE_SCALE = 0.85;
/** Above this height the bubble would reach the seats, which lie over it and would take its taps. */
const HEADROOM = 200;

function wantsAdvice(): boolean {
  // A tutorial or a tournament rules advice out whatever the level. Otherwise either a low level
  // or a listed entrance is enough.
  if (runningTutorial() || isTournament()) return false;
  const isBeginner = ModelLocator.user.level <= Exceptionals.RECOMMEND_CHESS_LEVEL;
  return isBeginner || Exceptionals.RECOMMEND_CHESS_ENTRANCE.includes(Number(ModelLocator.entranceId));
}

function pointAt(arrow: Node, { x, y }: Vec2, raise: number): void {
  arrow.active = true;
  arrow.worldPosition = { x, y: y + raise };
  // The bob is given the arrow's local `y`, which is right only once the world position has been
  // set.
  bobPointer(arrow, arrow.y);
}

/** Lets the player pick a piece and, where it matters, a die. */
export class PieceChoice {
  /** What each piece may do. The first piece and its first move are the server's advice. */
  readonly canChooseDiceList = new Map<number, readonly MoveItem[]>();
  /**
   * Minus infinity lets the very first tap pass the interval check.
   */
  private lastTouchTime = Number.NEGATIVE_INFINITY;

  constructor(private readonly board: ChessboardViewReflex) {}

  serverMoveableChessListNotify({ moveableChess = [] }: MoveableChessListNotifyResp): void {
    const { camps, recommendedArrow } = this.board;
    // The lights and moves of the former list are cleared first, so that only pieces in the new
    // one stay lit and choosable.
    camps.resetPieces();
    this.forgetMoves();
    this.hideArrows();
    for (const { chessId = 0, moveItem = [] } of moveableChess) {
      this.canChooseDiceList.set(chessId, moveItem);
      const piece = camps.pieceOf(chessId);
      // Someone who is not a player sees the pieces light up but cannot press them.
      if (piece) piece.interactable = ModelLocator.isPlayer;
      else console.error(`The movable piece ${chessId} is not on the board`);
      piece?.playLight();
    }
    camps.sortGridPieceCat([...this.canChooseDiceList.keys()]);
    const { advised } = this;
    if (advised && wantsAdvice()) pointAt(recommendedArrow, advised.worldPosition, ARROW_RAISE.piece);
  }

  onTouchBoard(world: Vec2): void {
    const now = clock.uptime();
    if (this.board.chooseMc.active || now - this.lastTouchTime < Exceptionals.TOUCH_BOARD_INTERVAL) return;
    // Only movable pieces are tested, so one that cannot move never takes a tap meant for its
    // neighbour.
    const movable = this.board.camps.pieces.filter(({ pid }) => this.canChooseDiceList.has(pid));
    const piece = tappedPiece(movable, this.board.node.toLocal(world));
    if (!piece) return;
    // Set only on a hit: a tap that misses does not start the interval, and the player can try
    // again at once.
    this.lastTouchTime = now;
    this.clickBtnChooseDiceNum(piece);
  }

  /** A guide's overlay keeps taps from the board, and presses the piece's button in their place. */
  onPiecePressed(node: Node): void {
    const piece = this.board.camps.pieces.find((candidate) => candidate.node === node);
    // Outside a tutorial `onTouchBoard` deals with the same tap, so this path stays shut.
    if (piece && runningTutorial() && !this.board.chooseMc.active) this.clickBtnChooseDiceNum(piece);
  }

  clickBtnCloseChoose(idlePieces = false): void {
    const { chooseMc, chooseDiceClose, chooseDiceList, camps } = this.board;
    this.hideArrows();
    // The dice are destroyed, not just hidden, because `openBubble` adds a fresh set each time.
    chooseDiceList.destroyAllChildren();
    chooseMc.active = false;
    chooseDiceClose.active = false;
    // By default the pieces stay lit, so that closing the bubble lets the player choose again.
    if (idlePieces) camps.resetPieces();
  }

  hidePieceLightAnim(clientSeat: number): void {
    if (getServerSeatIdByClientSeatId(clientSeat) === NO_SEAT) return;
    for (const piece of this.board.camps.pieces) {
      // The light goes out on the pieces of every camp, but only a call for the player's own seat
      // makes them unpressable.
      piece.stopMovable();
      if (clientSeat === OWN_SEAT) piece.interactable = false;
    }
  }

  /** After a third six, none of that seat's pieces may move. */
  closeBreathingAnimation(clientSeat: number): void {
    const { camps } = this.board;
    for (const piece of camps.pieces.filter(({ camp }) => camp === camps.campOf(clientSeat).camp)) {
      piece.interactable = false;
      piece.playIdle();
    }
  }

  serverPlayerRoundStatusNotify({ sitNo = 0 }: PlayerRoundStatusNotifyResp): void {
    // Camps are compared directly with the server's seat number, so one walk lights the nest of
    // the seat whose turn it is and darkens the rest.
    this.board.camps.walk((camp) => camp.showNestLight(camp.camp === sitNo));
  }

  changePlayerTurn(): void {
    this.forgetMoves();
  }

  forgetMoves(): void {
    this.canChooseDiceList.clear();
  }

  private get advised(): ChessPiece | undefined {
    // Relies on a `Map` keeping its insertion order: if the server lists piece 3 before piece 1,
    // piece 3 is advised.
    const [pid = 0] = this.canChooseDiceList.keys();
    return this.board.camps.pieceOf(pid);
  }

  private clickBtnChooseDiceNum(piece: ChessPiece): void {
    const leftTime = this.board.playerView?.countdown.getLeftTime() ?? 0;
    // An unknown time counts as none, and exactly 0.5 s is already too late. A tutorial is exempt
    // from the limit.
    if (leftTime <= LAST_CALL_SECONDS && !runningTutorial()) return;
    this.hideArrows();
    const moves = this.canChooseDiceList.get(piece.pid) ?? [];
    const [first] = moves;
    if (!first) return;
    buzz();
    if (moves.length > 1) {
      this.openBubble(piece, moves);
      return;
    }
    const { choosedNum = 0, targetArea = 'RED', targetGridIndex = 0 } = first;
    LudoRoom.inst.requestMoveChess(piece.pid, choosedNum, targetArea, targetGridIndex);
    // Puts out the lights only; the list of moves is emptied when the predicted move begins or the
    // turn changes.
    this.board.camps.resetPieces();
  }

  private openBubble(piece: ChessPiece, moves: readonly MoveItem[]): void {
    const { chooseMc, chooseDiceClose, chooseDiceList, chooseDiceArrow } = this.board;
    chooseDiceClose.active = true;
    chooseMc.active = true;
    chooseMc.position = piece.position;
    // The bubble is mirrored for a piece in the right half and turned downwards for a high one: at
    // x 120 and y 250 it gets a horizontal scale of -1 and side -1.
    chooseMc.scale_x = piece.position.x > 0 ? -1 : 1;
    this.hangBubble(piece.position.y > HEADROOM ? -1 : 1);
    const dice = moves.map((info) =>
      addView(chooseDiceList, DiceViewReflex, { type: 'choose', chessId: piece.pid, info }),
    );
    for (const { node } of dice) node.scale = DIE_SCALE;
    // The layout is brought up to date now, because the arrow reads the first die's world position
    // just below.
    chooseDiceList.getOrAddComponent(Layout).updateLayout();
    if (piece === this.advised && dice[0]) pointAt(chooseDiceArrow, dice[0].node.worldPosition, ARROW_RAISE.die);
    runningTutorial()?.showChooseChess();
  }

  /** Over the piece, or with `side` -1 under it. */
  private hangBubble(side: 1 | -1): void {
    const { chooseMc, chooseDiceList } = this.board;
    const tail = nodeAt(chooseMc, 'Tail');
    // The absolute value makes repeated calls harmless: a part at 60 goes to -60 for side -1 and
    // back to 60 for side 1.
    for (const part of [chooseDiceList, tail]) part.y = side * Math.abs(part.y);
    tail.scale_y = side;
  }

  private hideArrows(): void {
    for (const arrow of [this.board.recommendedArrow, this.board.chooseDiceArrow]) {
      stopTweens(arrow);
      arrow.active = false;
    }
  }
}
