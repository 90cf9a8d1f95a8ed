/*
 * Brings a piece onto a cell and reports the result through the cell's listeners. A step runner
 * calls enterPiece on one cell after another and waits for each, while the cell picks a hop, a
 * ride along an arrow or, for a move into the goal, a single slide. On the last cell the piece is
 * first taken in, and only then does the move end or the capture go out.
 */
import { tween } from '@/engine';
import { Listener } from '@/framework/events/Listener';
import { veltro } from '@/framework/veltro';
import { played } from '../../board/motions';
import { ARRIVED_SCALE, leapSeconds } from '../../board/pieces';
import { type CampIndex, MoveEvent, SpecialGridIndex } from '../../rules/LudoDefine';
import { isNestGrid } from '../../rules/LudoHelper';
import { NO_GRID } from '../../rules/MoveResult';
import type { MoveData } from '../channel/EventDefine';
import { LudoAgent } from '../client/LudoAgent';
import { BoardItem } from './BoardItem';
import type { LudoPieceItemReflex } from './LudoPieceItemReflex';
import type { PieceStepRunner } from './PieceStepRunner';

/**
 * Here fromPid is the capturer and targetPid the victim, and startCamp with startGid names the
 * cell where they met.
 */
export interface Capture {
  moves: MoveData;
  fromPid: number;
  targetPid: number;
  startCamp: CampIndex;
  startGid: number;
}

type PieceAtCell = [piece: LudoPieceItemReflex, cell: LudoGridItemReflex];

/**
 * Maps the cell at an arrow's end to the event of a move that rode it. Any other gid gives
 * undefined, which matches no event, so the piece hops.
 */
const ARROW_ENDING_ON: Record<number, MoveEvent> = {
  [SpecialGridIndex.StraightTeleportEnd]: MoveEvent.EnterTeleport1,
  [SpecialGridIndex.TurnTeleportEnd]: MoveEvent.EnterTeleport2,
};

const WARP_SECONDS = { out: 0.5, in: 0.17 };
const smooth = { easing: 'smooth' } as const;

/** A cell. It decides how a piece comes onto it, and tells the board what came of that. */
export class LudoGridItemReflex extends BoardItem {
  gid = NO_GRID;

  readonly pieceStepListener = new Listener<PieceAtCell>();
  /** The piece has come to rest here. */
  readonly pieceEnterListener = new Listener<PieceAtCell>();
  readonly pieceEatenListener = new Listener<[Capture]>();
  readonly pieceEnterTeleportListener = new Listener<PieceAtCell>();
  readonly pieceEnterFinalListener = new Listener<PieceAtCell>();

  override reset(): void {
    // The listeners go too, so a cell that is used again needs new subscriptions.
    super.reset();
    this.gid = NO_GRID;
    this.pieceStepListener.clear();
    this.pieceEnterListener.clear();
    this.pieceEatenListener.clear();
    this.pieceEnterTeleportListener.clear();
    this.pieceEnterFinalListener.clear();
  }

  init(camp: CampIndex, gid: number): void {
    this.show(camp);
    this.gid = gid;
    const { skin } = LudoAgent.inst;
    if (isNestGrid(gid)) skin.loadNestSpot(this.sprite, camp);
    else skin.loadGrid(this.sprite, gid, camp);
  }

  /** One step of a walk. Settles when its animation is over. */
  async enterPiece(walk: PieceStepRunner): Promise<void> {
    const { piece, move } = walk;
    veltro.audio.playEffect('audios/game/game_pieces_move');
    if (move.events.includes(MoveEvent.EnterFinal)) return this.arrive(walk);

    // The runner takes a cell off its list before entering it. In a walk of three cells, canMove
    // sees 2, 1 and then 0 cells left, so it is false only on the third.
    const isLast = !piece.canMove;
    const byArrow = isLast && move.events.some((event) => event === ARROW_ENDING_ON[this.gid]);
    await (byArrow ? this.teleport(piece) : this.hop(piece));
    // The cell may have been destroyed while the animation played.
    if (!this.isValid) return;
    this.pieceStepListener.fire(piece, this);
    if (isLast) this.land(piece, move);
  }

  /** Takes a piece that has stopped travelling. */
  receive(piece: LudoPieceItemReflex): void {
    // Both fields change before the event fires, so listeners find the piece standing here and no
    // longer travelling.
    piece.grid = this;
    piece.travelling = false;
    this.pieceEnterListener.fire(piece, this);
  }

  private async hop(piece: LudoPieceItemReflex): Promise<void> {
    // The glide lasts as long as the jump animation, so the piece lands as its jump ends.
    const glide = tween(piece.node).to(piece.getJumpDuration(), { position: this.node.position }, smooth);
    await Promise.all([piece.playJump(), played(glide)]);
  }

  private teleport(piece: LudoPieceItemReflex): Promise<void> {
    // This fires while the piece is still at its former position; enterPiece fires it again after
    // the warp.
    this.pieceStepListener.fire(piece, this);
    this.pieceEnterTeleportListener.fire(piece, this);
    const { position } = this.node;
    return played(
      tween(piece.node)
        .to(WARP_SECONDS.out, { opacity: 0 }, smooth)
        .set({ position })
        .to(WARP_SECONDS.in, { opacity: 255 }, smooth),
    );
  }

  /** After a capture, it is the victim that ends the move. */
  private land(piece: LudoPieceItemReflex, move: MoveData): void {
    // This must come first, because the victim's animation looks at the capturer's travelling
    // flag.
    this.receive(piece);
    if (!move.events.includes(MoveEvent.EatPiece)) piece.moveEndListener.fire(move);
    else
      this.pieceEatenListener.fire({
        moves: move,
        fromPid: move.pid,
        targetPid: move.killPid,
        startCamp: this.camp,
        startGid: this.gid,
      });
  }

  /** A piece bound for the goal slides there in one go. */
  private async arrive(walk: PieceStepRunner): Promise<void> {
    const { piece, move } = walk;
    const { board, isGoldRush } = LudoAgent.inst;
    if (!board) return;
    // Emptying the runner's list also ends its loop after this cell. If this is the first of five
    // cells, dropRest returns 4, and that count sets the length of the slide.
    const seconds = leapSeconds(walk.dropRest());
    const goal = board.gridOf(this.camp, SpecialGridIndex.Final);
    await played(tween(piece.node).to(seconds, { position: goal.node.position }, { easing: 'backIn' }));

    // In Gold Rush the piece ends on the start cell, so the listeners of that cell fire instead of
    // the goal's.
    const cell = isGoldRush ? board.gridOf(this.camp, SpecialGridIndex.Start) : goal;
    if (isGoldRush) await piece.startOver(cell);
    else piece.node.scale = ARRIVED_SCALE;
    if (!this.isValid) return;
    cell.pieceStepListener.fire(piece, cell);
    cell.receive(piece);
    cell.pieceEnterFinalListener.fire(piece, cell);
    piece.moveEndListener.fire(move);
  }
}
