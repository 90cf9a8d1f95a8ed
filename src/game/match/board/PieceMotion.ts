/*
 * Animates one leg of a move and keeps the cells' record of their pieces in step with it.
 * `showPieceMoveAnim` looks up the piece and its cells and picks the animation by the leg's type.
 * Each animation takes its tween from `piece.depart()` and ends by settling the piece in its
 * target cell. Normal moves and teleports then call `goOn`, which lets `MoveFeed` begin the next
 * predicted leg.
 */
import { type Node, OPAQUE, type Tween } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { CompoundEffect, EffectCompound } from '../../board/CompoundEffect';
import { STACK_STEP } from '../../board/motions';
import { LEAP, leapSeconds } from '../../board/pieces';
import { shakeWithDamping } from '../../board/Shaker';
import { getAnimTime } from '../../rules/geometry';
import { nextCamp } from '../../rules/LudoHelper';
import { piecesToWin } from '../../rules/online';
import { isGoldRush } from '../entrance';
import { getClientSeatIdByServerSeatId, getSelfSeatNoOnServer, OWN_SEAT } from '../seating';
import type { ChessboardViewReflex } from './ChessboardViewReflex';
import type { ChessStep } from './ChessGrid';
import type { ChessPiece } from './ChessPiece';
import { cellsBetween, type Leg } from './moveRecords';

/** The server waits for these before it sends what follows. */
const SECONDS = {
  step: 0.17,
  nestExit: 0.3,
  stunned: 0.67,
  warp: 0.17,
  pause: 0.2,
};
const WARPED_SCALE = 0.5;
const STEP_SOUND = 'audios/game/game_pieces_move';

/** A leg with its piece and its cells looked up. */
interface Way {
  leg: Leg;
  piece: ChessPiece;
  start: ChessStep;
  target: ChessStep;
}

const isOwnMove = ({ sitNo }: Leg) => getClientSeatIdByServerSeatId(sitNo) === OWN_SEAT;

/** The animation of each kind of move. A new one on the same piece ends the former, with all that was to follow. */
export class PieceMotion {
  constructor(private readonly board: ChessboardViewReflex) {}

  showPieceMoveAnim(leg: Leg): void {
    const { camps } = this.board;
    const piece = camps.pieceOf(leg.pid);
    if (!piece) return;
    const way = { leg, piece, start: camps.stepAt(leg.from), target: camps.stepAt(leg.to) };
    // True when the leg enters the camp just before the mover's own: if `nextCamp` runs 1, 2, 3,
    // that is a leg from 1 to 2 for seat 3.
    const nearsHome = nextCamp(leg.from.camp) === leg.to.camp && nextCamp(leg.to.camp) === leg.sitNo;
    if (nearsHome && isOwnMove(leg)) this.board.showObstacleTip();

    if (leg.type === 'EXIT_NEST') this.doPieceExitNest(way);
    else if (leg.type === 'BE_HITTED') this.doPieceBeHitted(way);
    else if (leg.type === 'TELEPORT') this.doPieceTeleport(way);
    else this.doPieceNormalMove(way);
  }

  /** For tuning the leap from the console: sends piece 104 home from the player's own home stretch. */
  testForSprint(distance = 6, unit = LEAP.secondsPerCell): void {
    const { camps, effects } = this.board;
    const camp = camps.campOf(OWN_SEAT);
    const piece = camps.pieceOf(104);
    piece
      ?.depart()
      .set({ position: camp.stepOf(-distance).coord })
      .to(unit * (6 - distance), { position: camp.endOf(1).coord }, { easing: 'backIn' })
      .call(() => {
        piece.halt();
        effects.showEnterFinal(piece);
      })
      .start();
  }

  private doPieceNormalMove(way: Way): void {
    const { leg, piece, start, target } = way;
    const path = cellsBetween(leg.from, leg.to).map((cell) => this.board.camps.stepAt(cell));
    const plan = piece.depart();
    // A move that ends on the final cell is one leap, timed by the number of cells; any other goes
    // cell by cell.
    if (target.isFinal) this.leap(plan, way, path.length);
    else for (const cell of path) hop(plan, piece, cell);
    // The cells' records change as the move starts, not when it ends, so a leg that begins
    // meanwhile already finds the piece at its target.
    start.chessExit(piece.pid);
    target.chessEnter(piece.pid, false);
    plan
      .call(() => this.land(way))
      .delay(SECONDS.pause)
      .call(() => {
        // The flashes stay until the pause is over, and the next leg starts only after they are
        // gone.
        for (const cell of path) cell.hideFlash();
        this.goOn(way);
      })
      .start();
  }

  private leap(plan: Tween<Node>, way: Way, cells: number): void {
    const { leg, piece, target } = way;
    // The piece leaves itself out of the count and then adds one, so with two others home it takes
    // slot 3. In Gold Rush arrived pieces are hidden, and each one uses slot 1.
    const arrival = isGoldRush() ? 1 : target.pieceArray.filter((pid) => pid !== piece.pid).length + 1;
    piece.playIdle();
    plan
      .to(leapSeconds(cells), { position: target.slotFor(arrival).coord }, { easing: 'backIn' })
      .call(() => this.arrive(way, arrival));
    if (!isOwnMove(leg)) return;
    Apps.facade.sendNotification(Notices.Event.APP_OTHER_SURPRISED_TRICK_EVENT);
    Apps.facade.sendNotification(Notices.Event.APP_PLAYER_RESET_TOUZI_ANIMATION_EVENT, OWN_SEAT);
  }

  /** `arrival` counts the camp's pieces that are home, this one included. */
  private arrive({ leg, piece }: Way, arrival: number): void {
    const { effects, hud, node } = this.board;
    effects.showEnterFinal(piece);
    if (isGoldRush())
      void new CompoundEffect(EffectCompound.PieceArrive, piece.node, () => piece.display(false), this).inc();
    if (!isOwnMove(leg)) return;
    // If 4 pieces win, an own arrival of 3 gets the player's effect and the fourth gets
    // `EnterFinal` on the whole board. Gold Rush, where `arrival` is 1, also asks that the count
    // of pieces left stands at 1.
    if (arrival !== piecesToWin(ModelLocator.gameMode))
      effects.playMoveEffectForChessPlayer(piece.pid, piece.worldPosition);
    else if (!isGoldRush() || hud.parseLeftPieceCount() === 1)
      void new CompoundEffect(EffectCompound.EnterFinal, node).inc();
  }

  private doPieceExitNest(way: Way): void {
    const { piece, target } = way;
    piece.playIdle();
    veltro.audio.playEffect(STEP_SOUND);
    piece
      .depart()
      .to(SECONDS.nestExit, { position: target.coord })
      .call(() => this.land(way))
      .start();
  }

  private doPieceBeHitted(way: Way): void {
    const { leg, piece, start, target } = way;
    const { effects, node } = this.board;
    // `depart` comes before the piece is put on its start cell, so a piece hit in mid-move is
    // struck where the leg says it stood.
    const plan = piece.depart();
    piece.translate(start.coord);
    piece.playKill();
    veltro.audio.playEffect(piece.camp === getSelfSeatNoOnServer() ? 'audios/eaten' : 'audios/game/game_pieces_kill');
    shakeWithDamping(node);
    effects.playEffectBomb(piece);
    effects.playMoveEffectForRoundPlayer(leg.sitNo, piece.worldPosition);
    // The piece stays stunned for 0.67 s and then slides for a time that depends on the way back.
    // It is settled without `land`, so no shield is shown.
    plan
      .delay(SECONDS.stunned)
      .call(piece.playIdle)
      .to(getAnimTime(start.coord, target.coord), { position: target.coord })
      .call(() => settle(way))
      .call(piece.playFuhuo)
      .start();
    Apps.facade.sendNotification(Notices.Event.APP_PROMPT_GIVE_DICE_EVENT);
  }

  private doPieceTeleport(way: Way): void {
    const { leg, piece, target } = way;
    const { effects } = this.board;
    // Worked out before the piece enters the cell: with two pieces there it lands two `STACK_STEP`
    // higher, on top of them.
    const landing = { x: target.coord.x, y: target.coord.y + STACK_STEP * target.pieceArray.length };
    piece.playIdle();
    veltro.audio.playEffect('audios/game/game_pieces_transmit');
    effects.showTeleport(leg);
    // The piece vanishes at once, shrinks to half size unseen, jumps to its landing, and then
    // grows and fades in. Each half takes 0.17 s.
    piece
      .depart()
      .set({ opacity: 0 })
      .to(SECONDS.warp, { scale: WARPED_SCALE })
      .set({ position: landing })
      .to(SECONDS.warp, { scale: 1, opacity: OPAQUE })
      .call(() => this.land(way))
      .call(() => effects.playMoveEffectForChessPlayer(piece.pid, piece.worldPosition))
      .delay(SECONDS.pause)
      .call(() => this.goOn(way))
      .start();
  }

  private land(way: Way): void {
    // Settled first, so that `showSafeShield` is given a cell that already holds the piece.
    settle(way);
    this.board.effects.showSafeShield(way.target, way.piece.pid);
  }

  private goOn({ leg }: Way): void {
    this.board.markers.checkRoundEventTriggered(leg.to);
    // Does nothing when no predicted leg is waiting, so legs reported by the server can end here
    // too.
    this.board.moves.nextForward();
  }
}

function hop(plan: Tween<Node>, piece: ChessPiece, cell: ChessStep): void {
  // Adds one cell to the plan at 0.17 s, so a move of five cells hops for 0.85 s. The cell flashes
  // once the piece has reached it.
  plan
    .call(piece.playJump)
    .call(() => veltro.audio.playEffect(STEP_SOUND))
    .to(SECONDS.step, { position: cell.coord })
    .call(() => cell.flash());
}

function settle({ piece, start, target }: Way): void {
  // A normal move has already left its start cell by now; for the other kinds this is where they
  // leave it. Clearing `travelling` matters to `MoveFeed.isAstray`, which looks only for
  // unconfirmed pieces at rest.
  start.chessExit(piece.pid);
  piece.travelling = false;
  target.chessEnter(piece.pid);
}
