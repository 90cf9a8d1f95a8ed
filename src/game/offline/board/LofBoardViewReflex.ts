/*
 * Draws an offline match from the events on the `LudoChannel.ui` channel and turns taps on the
 * board into clicks on pieces. A throw gives the seat its dice and move list and lights the pieces
 * that may go; a move sends a piece along its path, and the cells and pieces report entries,
 * captures and stops back through the listeners set up in `build`. The seats in `playersView` hold
 * the move lists, and `items` holds the drawn cells and pieces. `playersView` has to be set before
 * `initUI`, which builds the board.
 */
import { clock, Sprite, screen, type Touch, tween, type Vec2 } from '@/engine';
import { say } from '@/framework/language/say';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { CompoundEffect, EffectCompound } from '../../board/CompoundEffect';
import { LudoBoardTipReflex } from '../../board/LudoBoardTipReflex';
import { BASIC_BOARD } from '../../board/LudoSkin';
import { playCopy } from '../../board/motions';
import { tappedPiece } from '../../board/pieces';
import { shakeWithDamping } from '../../board/Shaker';
import { RotationOfCamp } from '../../rules/geometry';
import { CampIndex, SpecialGridIndex } from '../../rules/LudoDefine';
import { isShelter, ofCamp, pieceIdsOf, prevCamp } from '../../rules/LudoHelper';
import { movesOf } from '../../rules/robot';
import { type CoinEntry, type MatchEvents, type MoveData, type TurnState, UIEvent } from '../channel/EventDefine';
import { LudoChannel } from '../channel/LudoChannel';
import { LudoAgent } from '../client/LudoAgent';
import type { LofPlayerViewReflex } from '../seats/LofPlayerViewReflex';
import { arrivalsToFinish } from '../variations';
import { BoardItems } from './BoardItems';
import { RelatedLofBoardView } from './LofBoardView.layout';
import { LofChooseDiceList } from './LofChooseDiceList';
import type { Capture, LudoGridItemReflex } from './LudoGridItemReflex';
import type { LudoPieceItemReflex } from './LudoPieceItemReflex';
import { standingsOf } from './standings';

const TAP_INTERVAL_MS = 500;
const FADE_IN_SECONDS = 0.75;
const ROLL_SECONDS = 0.25;
const COIN_FLIGHT_DELAY = 0.5;
const BETS_FROM_TOP = 110;

/** The board of an offline match. It follows the referee's news, whatever is still moving when that comes. */
export class LofBoardViewReflex extends RelatedLofBoardView {
  /** Set by the room before the board starts. */
  declare playersView: LofPlayerViewReflex;
  declare items: BoardItems;

  /** How many tips it has shown. */
  _tipCount = 0;

  private tip: LudoBoardTipReflex | null = null;
  private readonly arrivals = new Map<CampIndex, number>();
  private lastTime = Number.NEGATIVE_INFINITY;

  private get chooser(): LofChooseDiceList {
    return this.chooseDice.getOrAddComponent(LofChooseDiceList);
  }

  override initUI(): void {
    LudoAgent.inst.board = this;
    this.items = new BoardItems(this.node);
    this.tip = this.boardTip.addReflexSync(LudoBoardTipReflex);
    this.compound.active = LudoAgent.inst.isGoldRush;
    this.compoundBets.y = screen.size.height / 2 - BETS_FROM_TOP;
    this.build();
  }

  /**
   * The same list serves for connecting and disconnecting, with `on` telling which, so an event
   * added here is covered both ways.
   */
  override initEvent(on: boolean): void {
    const { ui } = LudoChannel;
    this.wire(on, this.node, 'touch-end', this.onTouchBoard);
    this.wire(on, ui, UIEvent.PlayerTurn, this.handleNextTurn);
    this.wire(on, ui, UIEvent.ThrowDice, this.handleThrowDice);
    this.wire(on, ui, UIEvent.MovePiece, this.handleMovePieceResp);
    this.wire(on, ui, UIEvent.GameOver, this.handleGameOver);
    this.wire(on, ui, UIEvent.CompoundCoin, this.handleCompoundCoinChanged);
    this.wire(on, ui, UIEvent.CompoundTempRate, this.handleCompoundTempRateChanged);
    this.wire(on, ui, UIEvent.CompoundSharedRate, this.handleCompoundSharedRateChanged);
    this.wire(on, ui, UIEvent.CompoundPieceCount, this.handleCompoundPieceCountChanged);
    this.wire(on, ui, UIEvent.BuildBoard, this.build);
    this.wire(on, ui, UIEvent.ShowBoardTip, this.onShowBoardTip);
  }

  gridOf(camp: CampIndex, gid: number): LudoGridItemReflex {
    return this.items.cells.gridOf(camp, gid);
  }

  pieceOf(pid: number): LudoPieceItemReflex {
    return this.items.pieceOf(pid);
  }

  private build(): void {
    const { impl, skin, gameMode, ownerCamp = CampIndex.Red } = LudoAgent.inst;
    // With no match to mirror there is nothing to draw; the `BuildBoard` event runs this again
    // later.
    if (!impl) return;
    const config = skin.config ?? BASIC_BOARD;
    // The board turns invisible before anything is placed, so that the items aren't seen jumping
    // to their new places.
    this.node.opacity = 0;
    tween(this.node).to(FADE_IN_SECONDS, { opacity: 255 }).start();

    skin.loadBoardBg(this.boardBg.getOrAddComponent(Sprite));
    skin.loadCentre(this.centreSpr);
    this.boardBg.setPosition(config.center[0] + config.bg[0], config.center[1] + config.bg[1]);
    this.items.build(config, gameMode, impl.board);
    this.listenToItems();
    // Pieces may already stand on shelters when the board is built, and no entry event tells of
    // those.
    for (const cell of this.items.occupied) this.showSafeShield(cell);

    this.playersView.reset();
    // The turn comes after the items are built, because building sets angles that the turn has to
    // correct.
    this.rotate(ofCamp(RotationOfCamp, ownerCamp));
    for (const { info } of impl.board.players) this.playersView.init(info);
    this.handleCompoundSharedRateChanged({ rate: impl.board.compoundSharedRate });
    this.handleCompoundPieceCountChanged();
  }

  /**
   * Cells and pieces know nothing of the seats or of each other's effects; they report here, and
   * this view brings them together.
   */
  private listenToItems(): void {
    for (const cell of this.items.cells.all) {
      cell.pieceEnterListener.on(this.onPieceEnterGrid, this);
      cell.pieceEatenListener.on(this.onPieceEatenAtGrid, this);
      cell.pieceEnterTeleportListener.on(this.onPieceEnterTeleport, this);
      cell.pieceEnterFinalListener.on(this.showEnterFinal, this);
    }
    for (const piece of this.items.pieces) {
      piece.clickListener.on(this.onPieceClicked, this);
      piece.moveEndListener.on(this.onPieceMoveEnd, this);
    }
  }

  private rotate(angle: number): void {
    // The board turns before the stacks are laid out, since those are placed in screen directions.
    this.node.angle = angle;
    this.items.counterRotate(angle);
    this.items.refreshCats();
    this.playersView.rotate(angle);
  }

  private onShowBoardTip(at: Vec2): void {
    this.tip?.show(at);
    this._tipCount++;
  }

  private onTouchBoard(touch: Touch): void {
    touch.stopPropagation();
    // After an accepted tap at 1000 ms, one at 1500 ms is still ignored and one at 1501 ms counts.
    // The initial negative infinity lets the first tap through.
    if (this.chooser.isShown || clock.uptime() - this.lastTime <= TAP_INTERVAL_MS) return;
    // The point is taken into the board's own coordinates, which allows for the board's rotation.
    const piece = this.movablePieceAt(this.node.toLocal(touch.location));
    if (!piece) return;
    // Only a tap that finds a movable piece starts the interval, so a miss doesn't block a quick
    // second try.
    this.lastTime = clock.uptime();
    piece.onTouchPiece();
  }

  private movablePieceAt(point: Vec2): LudoPieceItemReflex | undefined {
    const seat = this.playersView.seatWithMoves();
    if (!seat) return undefined;
    // Only pieces that can move take part in the search, so one that can't move doesn't catch a
    // tap meant for a neighbour.
    const movable = pieceIdsOf(seat.camp).filter((pid) => seat.isMovablePiece(pid));
    return tappedPiece(movable.map(this.items.pieceOf), point);
  }

  private onPieceClicked(piece: LudoPieceItemReflex): void {
    this.playersView.playerOf(piece.camp).clickPiece(piece);
  }

  private handleNextTurn({ turn }: MatchEvents['PlayerTurn']): void {
    this.chooser.reset();
    this.idlePieces();
    this.playersView.turn(turn);
  }

  private handleThrowDice({ camp, diceList, throws, moveList }: TurnState): void {
    const seat = this.playersView.playerOf(camp);
    this.chooser.reset();
    seat.startDraw();
    // The dice roll for a quarter of a second before the result shows, and no piece lights up
    // until then.
    this.scheduleOnce(() => {
      void seat.endDraw(diceList, throws);
      // A throw that allows no move leaves the pieces idle and the seat's move list as it was.
      if (movesOf(moveList).length === 0) return;
      seat.syncMoveList(moveList);
      this.lightingMovablePieces();
    }, ROLL_SECONDS);
  }

  private handleMovePieceResp(move: MoveData): void {
    const seat = this.playersView.playerOf(move.camp);
    this.idlePieces();
    this.chooser.reset();
    // The seat gets its new move list before the piece sets off, so that whatever lights up when
    // it stops goes by the new moves.
    seat.syncMoveList(move.moveList);
    seat.endCD();
    seat.removeDice(move.diceNum);
    // The path names cells by camp and number; the piece needs the drawn cells themselves.
    this.pieceOf(move.pid).move(
      move,
      move.path.map(({ camp, gid }) => this.gridOf(camp, gid)),
    );
  }

  private onPieceMoveEnd({ camp, extraThrows }: MoveData): void {
    // With extra throws the seat gets to throw again, and no pieces light up. With none, the
    // remaining dice may still allow a move, so the movable pieces do.
    if (extraThrows > 0) this.playersView.playerOf(camp).grantThrows(extraThrows);
    else this.lightingMovablePieces();
    // A travelling piece is left out of the stacks, so its cell has to be laid out once it has
    // stopped.
    this.items.refreshCats();
  }

  private idlePieces(): void {
    // A piece on its way keeps its movement animation.
    for (const piece of this.items.pieces) if (!piece.travelling) piece.playIdle();
  }

  /** Goes by the seats' latest move lists: the one that came with a move may be stale by the time the piece stops. */
  private lightingMovablePieces(): void {
    this.idlePieces();
    const seat = this.playersView.seatWithMoves();
    for (const piece of this.items.pieces) if (seat?.isMovablePiece(piece.pid) && !piece.travelling) piece.playLight();
    this.items.refreshCats();
  }

  private onPieceEnterGrid(_piece: LudoPieceItemReflex, cell: LudoGridItemReflex): void {
    this.items.layOut(cell);
    this.showSafeShield(cell);
  }

  private showSafeShield({ gid, node }: LudoGridItemReflex): void {
    if (isShelter(gid)) playCopy(this, this.safeShield, 'audios/enter-safe', node.position);
  }

  private onPieceEatenAtGrid({ moves, fromPid, targetPid }: Capture): void {
    const [capturer, victim] = [this.pieceOf(fromPid), this.pieceOf(targetPid)];
    // The victim goes back to its own nest cell, whatever camp's cell it was captured on.
    victim.eaten(capturer, moves, this.gridOf(victim.camp, victim.nestGridId));
    void this.items.obstacleOf(capturer.camp).disappear();
    shakeWithDamping(this.node);
  }

  private onPieceEnterTeleport(piece: LudoPieceItemReflex, { camp, gid }: LudoGridItemReflex): void {
    // The end of a turning arrow lies in the camp after the one where the arrow starts, so an
    // arrival in camp 2 plays the arrow of camp 1.
    if (gid === SpecialGridIndex.TurnTeleportEnd) this.items.turnTeleportOf(prevCamp(camp)).showTeleport();
    else this.items.straightTeleportOf(camp).showTeleport(piece.camp);
  }

  private showEnterFinal(piece: LudoPieceItemReflex): void {
    const { gameMode, isGoldRush } = LudoAgent.inst;
    // Gold Rush leaves out the animation and the smoke, but the arrival is still counted below.
    if (!isGoldRush) {
      playCopy(this, this.enterFinal, 'audios/enter-final');
      void piece.playSmoke();
    }
    const arrivals = (this.arrivals.get(piece.camp) ?? 0) + 1;
    this.arrivals.set(piece.camp, arrivals);
    // If the mode asks for two arrivals, a camp's second one plays the effect, and so would any
    // after it.
    if (arrivals >= arrivalsToFinish(gameMode)) void new CompoundEffect(EffectCompound.EnterFinal, this.node).inc();
  }

  private handleGameOver(result: MatchEvents['GameOver']): void {
    const { impl } = LudoAgent.inst;
    if (!impl) return;
    const { players, compoundSharedRate } = impl.board;
    const infos = players.map(({ info }) => info);
    veltro.gui.open(UIID.LofSettle, standingsOf(result, infos, compoundSharedRate));
  }

  private handleCompoundCoinChanged(entries: readonly CoinEntry[]): void {
    // The changes are worked out before the seats are updated, as they need the old amounts: from
    // 500 to 300 is a loss of 200.
    const changes = entries.map(({ camp, coin }) => [camp, coin - this.playersView.playerOf(camp).coin] as const);
    const losers = changes.filter(([, change]) => change < 0);
    // The coins fly to a single camp, the last one listed with a gain. If nobody gained, it is Red
    // with a gain of 0.
    const [gainer, gain] = changes.findLast(([, change]) => change > 0) ?? [CampIndex.Red, 0];
    for (const entry of entries) {
      this.playersView.playerOf(entry.camp).syncCompoundCoin(entry);
      // A camp left with no coins has its pieces put back in the nest at once.
      if (entry.coin <= 0) this.sendCampHome(entry.camp);
    }
    this.scheduleOnce(() => this.playersView.flyCoin(losers, gainer, gain), COIN_FLIGHT_DELAY);
  }

  private sendCampHome(camp: CampIndex): void {
    for (const piece of this.items.pieces) if (piece.camp === camp) piece.grid = this.gridOf(camp, piece.nestGridId);
    this.items.refreshCats();
  }

  private async handleCompoundTempRateChanged(entry: MatchEvents['CompoundTempRate']): Promise<void> {
    this.playersView.playerOf(entry.camp).syncCompoundTempRate(entry);
    // A rate of 1 multiplies nothing, so the seat is updated but no effect plays.
    if (entry.rate <= 1) return;
    const effect = new CompoundEffect(EffectCompound.Manification, this.compound);
    await effect.inc();
    // The rate is written once the effect has been awaited.
    effect.setManificationRate(entry.rate);
  }

  private handleCompoundSharedRateChanged({ rate }: MatchEvents['CompoundSharedRate']): void {
    this.compoundSharedRateTxt.string = `x${rate}`;
  }

  /**
   * Works from the mirror's totals rather than from the event: with a maximum of 16 and a count of
   * 5, it shows 11 left. That is why `build` can call it too.
   */
  private handleCompoundPieceCountChanged(): void {
    const board = LudoAgent.inst.impl?.board;
    if (board)
      this.compoundLeftPieceTxt.string = say('offline_pieces_left', board.compoundPieceMax - board.compoundPieceCount);
  }
}
