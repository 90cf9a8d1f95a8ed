import { type Node, Skeleton, Sprite, type Vec2 } from '@/engine';
import { ResOfGrid } from '../../board/boardPictures';
import type { LudoSkin } from '../../board/LudoSkin';
import { STACK_STEP } from '../../board/motions';
import { componentAt, nodeAt } from '../../board/nodeAt';
import { type CampIndex, SpecialGridIndex } from '../../rules/LudoDefine';
import { campOfPieceId } from '../../rules/LudoHelper';
import { isGoldRush } from '../entrance';
import type { ChessCamps } from './ChessCamps';

/** A place where pieces stand. */
export class ChessGrid {
  /** In the piece layer's space. */
  coord: Vec2 = { x: 0, y: 0 };
  /** The bottom of the stack first. */
  pieceArray: readonly number[] = [];

  constructor(
    readonly node: Node,
    readonly camp: CampIndex,
    readonly index: number,
    protected readonly camps: ChessCamps,
  ) {}

  mapCoord(): void {
    this.coord = this.camps.layer.toLocal(this.node.worldPosition);
  }

  /** Moves the place to a world point. */
  syncPos(world: Vec2): void {
    this.node.worldPosition = world;
    this.mapCoord();
  }

  equals(other: ChessGrid): boolean {
    return this.index === other.index && this.camp === other.camp;
  }

  clearPieceArray(): void {
    this.pieceArray = [];
  }

  chessEnter(pid: number, redraw = true): void {
    const former = this.camps.getGridOfPiece(pid);
    if (former && !former.equals(this)) former.chessExit(pid, redraw);
    if (!this.pieceArray.includes(pid)) this.pieceArray = [...this.pieceArray, pid];
    if (redraw) this.renderOneGridPieceCat();
  }

  chessExit(pid: number, redraw = true): void {
    if (!this.pieceArray.includes(pid)) return;
    this.pieceArray = this.pieceArray.filter((other) => other !== pid);
    if (redraw) this.renderOneGridPieceCat();
  }

  /** Draws the pieces that stand here. Only a cell has anything to draw. */
  renderOneGridPieceCat(): void {}
}

/** One of the four slots in which a camp's arrived pieces stand. */
export class ChessEnd extends ChessGrid {}

/** A cell of the board. */
export class ChessStep extends ChessGrid {
  get isFinal(): boolean {
    return this.index === SpecialGridIndex.Final;
  }

  arrowOf(): Node | null {
    return this.node.child('sp-arrow');
  }

  showArrow(visible: boolean): void {
    const arrow = this.arrowOf();
    if (arrow) arrow.active = visible;
  }

  setSkin(skin: LudoSkin): void {
    const arrow = this.arrowOf()?.getComponent(Sprite);
    const picture = ResOfGrid(this.index, this.camp);
    if (!picture) return;
    skin.loadImage(this.node.getOrAddComponent(Sprite), arrow ? 'sp-mini-grid-4' : picture);
    if (arrow) skin.loadImage(arrow, picture);
  }

  /** Lights the floor under a passing piece. */
  flash(): void {
    const light = componentAt(this.node, 'spine-step', Skeleton);
    light.node.active = true;
    void light.play('diguang');
  }

  hideFlash(): void {
    nodeAt(this.node, 'spine-step').active = false;
  }

  /** Whether the piece shares the cell with another of its camp, which makes both safe. */
  isOverlap(pid: number): boolean {
    return !this.isFinal && this.pieceArray.filter((other) => campOfPieceId(other) === campOfPieceId(pid)).length > 1;
  }

  /** Brings the movable pieces to the top of the stack. */
  sortPiecesAndRender(movable: readonly number[]): void {
    const others = this.pieceArray.filter((pid) => !movable.includes(pid));
    this.pieceArray = [...others.reverse(), ...this.pieceArray.filter((pid) => movable.includes(pid))];
    this.renderOneGridPieceCat();
  }

  override renderOneGridPieceCat(): void {
    if (this.isFinal) this.renderArrivals();
    else this.renderStack();
  }

  /** The slot of the nth piece to arrive, from 1. */
  slotFor(arrival: number): ChessEnd {
    return this.camps.ofColor(this.camp).endOf(isGoldRush() ? 1 : arrival);
  }

  private renderArrivals(): void {
    for (const [index, pid] of this.pieceArray.entries()) {
      const piece = this.camps.pieceOf(pid);
      if (!piece || piece.travelling) continue;
      piece.reach();
      piece.translate(this.slotFor(index + 1).coord);
    }
  }

  private renderStack(): void {
    let level = -1;
    for (const [index, pid] of this.pieceArray.entries()) {
      const piece = this.camps.pieceOf(pid);
      if (!piece || piece.travelling) continue;
      if (piece.available) level++;
      piece.display(piece.available);
      piece.translate({ x: this.coord.x, y: this.coord.y + STACK_STEP * level });
      piece.render(index);
    }
  }
}
