/*
 * Plays the shields, arrows, smoke and flying die that accompany moves on the board. The methods
 * take their nodes from the board view and start the effects without handing back anything to wait
 * for, so the course of a move does not depend on them. Effects loaded by name share one path,
 * which gives up quietly if the effect or the board is gone by the time loading ends.
 */
import { Skeleton, stopTweens, type Vec2 } from '@/engine';
import { Utils } from '@/framework/utils/Utils';
import { ResCtrl } from '@/ui/res/ResCtrl';
import { flashArrow, playCopy } from '../../board/motions';
import { componentAt } from '../../board/nodeAt';
import { type CampIndex, SpecialGridIndex } from '../../rules/LudoDefine';
import { campOfPieceId, isShelter } from '../../rules/LudoHelper';
import { getSelfSeatNoOnServer } from '../seating';
import type { ChessboardViewReflex } from './ChessboardViewReflex';
import type { ChessStep } from './ChessGrid';
import type { ChessPiece } from './ChessPiece';
import type { Leg } from './moveRecords';

const DIE_FLIGHT = { seconds: 0.8, height: 300 };

/** The flourishes that go with moves. One that fails to load, or comes too late, is left out. */
export class BoardEffects {
  constructor(private readonly board: ChessboardViewReflex) {}

  /** Shows only where the piece cannot be captured. */
  showSafeShield(cell: ChessStep, pid: number): void {
    // Either reason is enough: the cell is a shelter, or isOverlap holds there for this piece.
    if (isShelter(cell.index) || cell.isOverlap(pid)) this.shield(cell);
  }

  /** Shields every piece that a camp has on its way. */
  protect(camp: CampIndex): void {
    const { camps } = this.board;
    for (const piece of camps.pieces.filter((other) => other.camp === camp)) {
      const cell = camps.getGridOfPiece(piece.pid);
      // A piece for which the camps know no cell gets no shield.
      if (cell) this.shield(cell);
    }
  }

  showEnterFinal(piece: ChessPiece): void {
    piece.reach();
    void piece.playSmoke();
    playCopy(this.board, this.board.enterFinal, 'audios/game/game_pieces_end');
  }

  showTeleport(leg: Leg): void {
    // The leg's end decides the arrow: the end of the turning teleport gets the bent one, any
    // other the straight one.
    if (leg.to.gid === SpecialGridIndex.TurnTeleportEnd) this.showTurnArrow(leg);
    else this.showStraightArrow(leg);
  }

  playEffectBomb(piece: ChessPiece): void {
    void this.playAt('EffectBomb', piece.worldPosition);
  }

  playEffectHalo(piece: ChessPiece): void {
    void this.playAt('EffectHalo', piece.worldPosition);
  }

  playEffectPsRefresh(world: Vec2): void {
    void this.playAt('EffectPsRefresh', world);
  }

  playMoveEffectForChessPlayer(pid: number, world: Vec2): void {
    this.playMoveEffectForRoundPlayer(campOfPieceId(pid), world);
  }

  /** When the player has earned another throw, a die flies from the spot to their seat. */
  playMoveEffectForRoundPlayer(sitNo: number, world: Vec2): void {
    const { diceRefresh, seat0TouziNode } = this.board;
    // Other seats get nothing at all, neither the die nor the refresh effect.
    if (!seat0TouziNode || sitNo !== getSelfSeatNoOnServer()) return;
    // There is one die node for all flights. A flight under way is stopped before the node is
    // moved, or two would pull at it together.
    stopTweens(diceRefresh);
    diceRefresh.worldPosition = world;
    const { seconds, height } = DIE_FLIGHT;
    // The seat's position is read when the flight starts. The die arrives after 0.8 s and is
    // hidden on landing.
    Utils.Physics.moveAlongParabola(diceRefresh, world, seat0TouziNode.worldPosition, seconds, height, () => {
      diceRefresh.active = false;
    });
    this.playEffectPsRefresh(world);
  }

  private readonly showStraightArrow = (leg: Leg) => this.lightArrow('game-arrow', leg);
  private readonly showTurnArrow = (leg: Leg) => this.lightArrow('game-arrow-turn', leg);

  private lightArrow(kind: string, { pid, from }: Leg): void {
    // The arrow is found by the seat of the camp on whose ground the leg starts, while the camp
    // passed on is the piece's own. The two differ when a piece teleports on another camp's
    // ground.
    const { seat } = this.board.camps.ofColor(from.camp);
    void flashArrow(componentAt(this.board.blitzTag, `${kind}-${seat}/animation`, Skeleton), campOfPieceId(pid));
  }

  private shield(cell: ChessStep): void {
    playCopy(this.board, this.board.safeShield, 'audios/game/game_pieces_protect', cell.coord);
  }

  private async playAt(name: string, world: Vec2): Promise<void> {
    const effect = await ResCtrl.Ins.getEffectObjectAsync(name);
    // The board may have been closed while the effect was loading, and it must not be added to a
    // dead node.
    if (!effect || !this.board.isValid) return;
    this.board.node.addChild(effect);
    effect.worldPosition = world;
  }
}
