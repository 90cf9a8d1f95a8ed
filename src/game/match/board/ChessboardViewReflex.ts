/*
 * Draws the pieces of an online match and keeps `ModelLocator.chessMap`, which maps each piece id
 * to the key of its last confirmed cell. `renderChessBoard` brings in scenery and fades the board
 * in. Piece lists go through `checkBoard`, which either re-enters the pieces in their cells or
 * rebuilds the whole drawing. Taps go to `choice`, predicted and reported moves to `moves`, and
 * from there to `motion`. These parts are handed this view and reach one another through it, so
 * they can use the camps only after `onLoad` has built them.
 */
import { type Node, OPAQUE, type Touch, tween } from '@/engine';
import { veltro } from '@/framework/veltro';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { Exceptionals } from '@/model/tables/Exceptionals';
import { UIID } from '@/model/UIID';
import type { Chess, Color, GameRoomDataNotifyResp, ObstaclesNotifyResp } from '@/model/wire/ludo';
import { addView } from '@/ui/view/addView';
import { CompoundEffect, EffectCompound } from '../../board/CompoundEffect';
import { LudoBoardTipReflex } from '../../board/LudoBoardTipReflex';
import { nodeAt } from '../../board/nodeAt';
import { StrategyClassic, strategyOf } from '../../board/Strategy';
import { gridKey, gridOfPiece } from '../../rules/chessMap';
import { CAMPS, SpecialGridIndex } from '../../rules/LudoDefine';
import { campOfPieceId, isNestGrid, nestOfPiece } from '../../rules/LudoHelper';
import { isGoldRush } from '../entrance';
import { LudoRoom } from '../LudoRoom';
import { campOfColor, getSelfSeatNoOnServer, getServerColor, NO_SEAT, OWN_SEAT } from '../seating';
import type { PlayerViewReflex } from '../seats/PlayerViewReflex';
import { BoardEffects } from './BoardEffects';
import { BoardScenery } from './BoardScenery';
import { CardMarkers } from './CardMarkers';
import { RelatedChessboardView } from './ChessboardView.layout';
import { ChessCamps } from './ChessCamps';
import type { ChessStep } from './ChessGrid';
import type { ChessPiece } from './ChessPiece';
import { ChessViewMediator } from './ChessViewMediator';
import { pieceSkinOf } from './equipment';
import { GoldRushHud } from './GoldRushHud';
import { MoveFeed } from './MoveFeed';
import { PieceChoice } from './PieceChoice';
import { PieceMotion } from './PieceMotion';
import { RaceCountdown } from './RaceCountdown';

const FADE_SECONDS = 0.2;
/** A resumed match's obstacles come a little after its room. */
const SETTLING_SECONDS = 0.5;
const REVIVE_FADE_SECONDS = 0.1;

/**
 * The colour becomes a camp before the key is made, and a missing `gridIndex` counts as 0, so keys
 * built here can be compared directly with those in `chessMap`.
 */
const keyOfChess = ({ boardArea, gridIndex = 0 }: Chess) => gridKey(campOfColor(boardArea), gridIndex);
const arrivedOf = (pieces: readonly Chess[]) =>
  pieces.filter(({ gridIndex }) => gridIndex === SpecialGridIndex.Final).length;
/** In Gold Rush, a piece that takes the place of one that has arrived. */
const isExtraPiece = (pid: number) => !isNestGrid(nestOfPiece(pid));

/** The board of an online match. It keeps the drawn pieces in step with the server, and holds the parts that do the rest. */
export class ChessboardViewReflex extends RelatedChessboardView {
  declare camps: ChessCamps;
  /**
   * Readers must allow for its absence: without it no camp counts as eliminated, no predicted move
   * begins, and outside a tutorial a tapped piece finds no time left.
   */
  playerView?: PlayerViewReflex;
  /** Where the die of an extra throw flies to. */
  seat0TouziNode?: Node;
  /** The board has been shown for a search. */
  matchEntered = false;

  /**
   * Chosen once, when the view is built; a later change of game mode does not reach it.
   */
  readonly strategy = strategyOf(ModelLocator.gameMode);
  readonly scenery = new BoardScenery(this);
  readonly choice = new PieceChoice(this);
  readonly moves = new MoveFeed(this);
  readonly motion = new PieceMotion(this);
  readonly effects = new BoardEffects(this);
  readonly markers = new CardMarkers(this);
  readonly hud = new GoldRushHud(this);
  private readonly raceClock = new RaceCountdown(this);
  private tip?: LudoBoardTipReflex;

  override onLoad(): void {
    super.onLoad();
    // Elimination is passed as a function, so it is asked anew at each call and `playerView` may
    // be assigned after the camps exist.
    this.camps = new ChessCamps(
      (camp) => [nodeAt(this.chessboardMc, `camp_${camp}`), nodeAt(this.obstacles, `obstacle_${camp}`)],
      this.piecesMc,
      (camp) => this.playerView?.bankruptcy.isEliminated(camp) ?? false,
    );
    this.camps.mapCoord();
    this.___complete();
  }

  override initUI(): void {
    this.register(ChessViewMediator);
    this.tip = addView(this.boardTip, LudoBoardTipReflex);
    const isClassic = this.strategy === StrategyClassic;
    this.blitzTag.active = !isClassic;
    this.camps.showArrows(isClassic);
  }

  override initEvent(on: boolean): void {
    // Keeps a tap on the die bubble from going on to the board's own `touch-end` listener, where
    // it could pick a piece lying underneath once the bubble has closed.
    const swallow = (touch: Touch) => touch.stopPropagation();
    this.wire(on, this.node, 'touch-end', ({ location }) => this.choice.onTouchBoard(location));
    // Pieces are created as they are needed, so each gets its click listener on joining the layer.
    this.wire(on, this.piecesMc, 'child-added', (piece) => piece.on('click', () => this.choice.onPiecePressed(piece)));
    this.wire(on, this.chooseDiceList, 'touch-end', swallow);
    this.wire(on, this.chooseDiceClose, 'touch-end', swallow);
    this.wireTaps(on, {
      chooseDiceClose: () => this.choice.clickBtnCloseChoose(),
      compoundBets: () => veltro.gui.open(UIID.CompoundGuideDialog),
    });
    this.wireEvents(on, { [GameEvent.ReviveProtection]: (camp) => this.effects.protect(camp) });
    // The feed is passed along with its method, because `forwardMoveChess` works on `this`.
    if (on) LudoRoom.inst.setForwardMoveChess(this.moves.forwardMoveChess, this.moves);
    else LudoRoom.inst.unsetForwardMoveChess();
  }

  override lateUpdate(): void {
    this.hud.followTopBar();
  }

  stepOf(color: Color | undefined, gid = 0): ChessStep {
    return this.camps.ofColor(campOfColor(color)).stepOf(gid);
  }

  /** A piece's place as the server last confirmed it. */
  getChessInfo(chessId: number) {
    // The answer comes from `chessMap` and not from the drawing, so during a predicted move it
    // still names the cell that the piece has left.
    if (!ModelLocator.chessMap[chessId]) return undefined;
    const { camp, gid } = gridOfPiece(ModelLocator.chessMap, chessId);
    return { chessId, boardArea: getServerColor(camp), gridIndex: gid };
  }

  /** An empty room gives the bare board of a search. */
  renderChessBoard({ ownerId, gameStartTime = 0 }: GameRoomDataNotifyResp): void {
    this.scenery.renderBgSkins(ownerId);
    this.raceClock.showRaceCountdown(gameStartTime);
    // The board has already faded in for the search, so the room that follows needs only the entry
    // steps.
    if (this.matchEntered) {
      this.onBoardEnter();
      return;
    }
    // Set here, it leaves `onBoardEnter` to the next call of this method, which brings the room
    // that was found.
    this.matchEntered = ModelLocator.matchingMode;
    // Nobody sees it fade in there, and the screen would come in without a board.
    if (this.node.isInWings) this.node.opacity = OPAQUE;
    // Outside a search the same tween also does the entry steps: 0.2 s of fading and 0.5 s of
    // settling put them 0.7 s after the start.
    const entry = tween(this.node).to(FADE_SECONDS, { opacity: OPAQUE });
    if (!this.matchEntered) entry.delay(SETTLING_SECONDS).call(() => this.onBoardEnter());
    // Or the pieces would stand on nothing while the board still loads.
    void this.scenery.arrival.then(() => this.isValid && entry.start());
  }

  /** Compares the server's pieces with those on the board, and draws them all anew if any is wrong. */
  checkBoard(pieces: readonly Chess[] = []): void {
    // `every` is true of an empty list, so without pieces only a stray prediction can force a
    // redraw.
    const agrees = pieces.every((chess) => ModelLocator.chessMap[chess.id ?? 0] === keyOfChess(chess));
    // Matching keys are not enough. A predicted move leaves `chessMap` alone, so a piece resting
    // on a predicted cell can agree there while it is drawn elsewhere; `isAstray` catches that.
    if (agrees && !this.moves.isAstray) this.refreshChessBoardShareInfo(pieces);
    else this.renderChessPiece(pieces);
  }

  renderChessPiece(pieces: readonly Chess[] = []): void {
    // Kept because the next line replaces the map, and new extra pieces can be told only by
    // comparing with the old one.
    const before = ModelLocator.chessMap;
    ModelLocator.chessMap = Object.fromEntries(pieces.map((chess) => [chess.id, keyOfChess(chess)]));
    this.moves.reset();
    // The resets come before the loop, in which `placePiece` enters every piece in its cell anew.
    this.camps.resetReaches();
    this.camps.resetGrids();
    for (const chess of pieces) this.placePiece(chess);
    this.hud.updateCompoundPieces(arrivedOf(pieces));
    this.camps.reloadGridPieceCat();
    if (!isGoldRush()) return;
    // Only an extra piece whose id the former map lacked fades in. One that was already known is
    // simply placed, so a redraw does not revive it again.
    for (const { id = 0 } of pieces) if (isExtraPiece(id) && !before[id]) this.revive(id);
  }

  dealObstacleInfo({ obstacle: obstacles = [] }: ObstaclesNotifyResp): void {
    // Stored even while the seats are unknown; in that case the drawing is left alone.
    ModelLocator.obstacles = obstacles;
    if (ModelLocator.seatInfoList.length === 0) return;
    for (const camp of CAMPS) {
      const { obstacle } = this.camps.ofColor(camp);
      // A camp without an entry counts as having no obstacle. The check of `standing` keeps a
      // repeated notice from playing the start again.
      if (!obstacles[camp]?.has) void obstacle.playRuin();
      else if (!obstacle.standing) obstacle.playStart();
    }
  }

  /** Tells a beginner why their home stretch is barred, if it is. */
  showObstacleTip(): void {
    const { obstacle } = this.camps.campOf(OWN_SEAT);
    const isBeginner = ModelLocator.user.level <= Exceptionals.OBSTACLE_TIP_LEVEL;
    if (isBeginner && obstacle.standing && getSelfSeatNoOnServer() !== NO_SEAT)
      this.tip?.show(obstacle.node.worldPosition);
  }

  private onBoardEnter(): void {
    this.showObstacleTip();
    // This also sets `GoldRushHud.followTopBar` to work, which does nothing while `compound` is
    // inactive.
    this.compound.active = isGoldRush();
  }

  private refreshChessBoardShareInfo(pieces: readonly Chess[]): void {
    for (const { id = 0, boardArea, gridIndex = 0 } of pieces) {
      // Pieces in the nest are left out, and so are those that the feed's actions still hold,
      // since their animation enters them in their cells itself.
      if (!isNestGrid(gridIndex) && !this.moves.actions.hasPiece(id)) this.stepOf(boardArea, gridIndex).chessEnter(id);
    }
    this.hud.updateCompoundPieces(arrivedOf(pieces));
  }

  private getOrCreatePiece(pid: number): ChessPiece {
    // An existing piece is reused with its node and listeners. The skin is looked up only on
    // creation, by the camp that the id belongs to.
    return this.camps.pieceOf(pid) ?? this.camps.createPiece(pid, pieceSkinOf(campOfPieceId(pid)));
  }

  private placePiece({ id = 0, boardArea, gridIndex }: Chess): void {
    const piece = this.getOrCreatePiece(id);
    const cell = this.stepOf(boardArea, gridIndex);
    // The piece is halted before it is moved, or a tween still under way would carry it off its
    // new place.
    piece.halt();
    piece.playIdle();
    // A redraw can fall within the player's choice. `playIdle` has just ended the light, so pieces
    // that may still be chosen are lit again.
    if (this.choice.canChooseDiceList.has(id)) piece.playLight();
    // In Gold Rush a piece on the final cell is hidden; in other modes it stays in view there.
    piece.display(!(cell.isFinal && isGoldRush()));
    piece.translate(cell.coord);
    cell.chessEnter(id, false);
  }

  private revive(pid: number): void {
    const node = this.camps.pieceOf(pid)?.node;
    if (!node) return;
    void new CompoundEffect(EffectCompound.PieceRevive, node).inc();
    // Hidden first, so that the tween has something to fade in from while the effect plays.
    node.opacity = 0;
    tween(node).to(REVIVE_FADE_SECONDS, { opacity: OPAQUE }, { easing: 'smooth' }).start();
  }
}
