/*
 * Looks up the nodes of the offline board by name and arranges them for a match. `build` resets
 * the items, places the cells, adds the decorations that the mode needs, and then sets the pieces
 * on the cells where the mirror has them. Afterwards a piece's `grid` is the shared state:
 * `occupied` and `layOut` both work from it, so stacks have to be laid out again when pieces
 * change cells or the board turns.
 */
import type { Node } from '@/engine';
import { straightArrowPlace, turnArrowPlace } from '../../board/arrowPlaces';
import { type BoardConfig, yardPlace } from '../../board/LudoSkin';
import { STACK_STEP } from '../../board/motions';
import { componentAt } from '../../board/nodeAt';
import { positionOf, RotationOfGrid, ScaleOfNest } from '../../rules/geometry';
import { CAMPS, type CampIndex, GameMode, SpecialGridIndex } from '../../rules/LudoDefine';
import { ALL_GRIDS } from '../../rules/LudoHelper';
import { CellTable } from '../Cell';
import type { LudoBoard } from '../client/LudoBoard';
import {
  LudoInteractItemReflex,
  LudoNestItemReflex,
  LudoObstacleItemReflex,
  LudoStraightTeleportItemReflex,
  LudoTurnTeleportItemReflex,
} from './decorations';
import { PieceArray } from './LofBoardView.layout';
import { LudoGridItemReflex } from './LudoGridItemReflex';
import { LudoPieceItemReflex } from './LudoPieceItemReflex';

/** Finds the items of the board's layout, and puts each in its place. */
export class BoardItems {
  readonly cells: CellTable<LudoGridItemReflex>;
  readonly pieces: readonly LudoPieceItemReflex[];

  constructor(private readonly root: Node) {
    // These names have to match those in the layout, such as `grid-0-5` for cell 5 of camp 0.
    this.cells = new CellTable((camp, gid) => componentAt(root, `grid-${camp}-${gid}`, LudoGridItemReflex));
    this.pieces = PieceArray.map((pid) => this.pieceOf(pid));
  }

  /**
   * The finders are arrow functions because they are also passed around as plain values, in
   * `build` and to `map`, where a method would lose its `this`.
   */
  pieceOf = (pid: number) => componentAt(this.root, `pieces/piece-${pid}`, LudoPieceItemReflex);
  nestOf = (camp: CampIndex) => componentAt(this.root, `nest-${camp}`, LudoNestItemReflex);
  interactOf = (camp: CampIndex) => componentAt(this.root, `interact-${camp}`, LudoInteractItemReflex);
  obstacleOf = (camp: CampIndex) => componentAt(this.root, `obstacle-${camp}`, LudoObstacleItemReflex);
  straightTeleportOf = (camp: CampIndex) =>
    componentAt(this.root, `straight-teleport-${camp}`, LudoStraightTeleportItemReflex);
  turnTeleportOf = (camp: CampIndex) => componentAt(this.root, `turn-teleport-${camp}`, LudoTurnTeleportItemReflex);

  /** The cells that hold a piece. */
  get occupied(): Set<LudoGridItemReflex> {
    // A piece that has no cell yet adds nothing, and a stack of three adds its cell once.
    return new Set(this.pieces.flatMap((piece) => piece.grid ?? []));
  }

  build(config: BoardConfig, gameMode: GameMode, mirror: LudoBoard): void {
    const finders = [this.nestOf, this.interactOf, this.obstacleOf, this.straightTeleportOf, this.turnTeleportOf];
    const decorations = finders.flatMap((find) => CAMPS.map((camp) => find(camp)));
    // Resetting everything first means that a rebuild for another mode doesn't keep the arrows or
    // obstacles of the last one.
    for (const item of [...decorations, ...this.cells.all, ...this.pieces]) item.reset();

    // Cells go first, since an obstacle copies the position of a cell and pieces are put on cells.
    this.placeCells(config);
    for (const camp of CAMPS) {
      this.placeYard(config, camp);
      if (gameMode === GameMode.Blitz || gameMode === GameMode.Arrow) this.placeArrows(config, camp);
      if (gameMode === GameMode.Blitz) this.placeObstacle(camp);
    }
    for (const { camp, pid, team, grid } of mirror.camps.flatMap(({ pieces }) => pieces)) {
      const piece = this.pieceOf(pid);
      piece.init(camp, pid, team);
      // The mirror has cells of its own; the drawn one is found by the same camp and number.
      piece.grid = this.cells.gridOf(grid.camp, grid.gid);
    }
    this.refreshCats();
  }

  /** Keeps upright whatever has a top and a bottom, on a board that is turned by `angle`. */
  counterRotate(angle: number): void {
    const upright = CAMPS.flatMap((camp) => [this.cells.gridOf(camp, SpecialGridIndex.Safe), this.obstacleOf(camp)]);
    // On a board turned by 90 these nodes get -90, and the two cancel out. This replaces the angle
    // that `placeCells` gave the safe cells, so it has to come after `build`.
    for (const { node } of [...upright, ...this.pieces]) node.angle = -angle;
  }

  /** The pieces on a cell climb the screen in their drawing order. */
  layOut(cell: LudoGridItemReflex): void {
    // World coordinates make the stack climb the screen even when the board itself is turned.
    const { x, y } = cell.node.worldPosition;
    // Travelling pieces are left out, or they would be pulled out of their movement onto the
    // stack.
    const stack = this.pieces.filter((piece) => piece.grid === cell && !piece.travelling).map((piece) => piece.node);
    for (const [level, node] of stack.sort((a, b) => a.siblingIndex - b.siblingIndex).entries()) {
      // The first piece in drawing order, at level 0, stays on the cell's middle. At level 2 and a
      // scale of 0.5 a piece is raised by exactly one `STACK_STEP`.
      node.worldPosition = { x, y: y + STACK_STEP * level * node.scale_x };
    }
  }

  refreshCats(): void {
    for (const cell of this.occupied) this.layOut(cell);
  }

  private placeCells(config: BoardConfig): void {
    for (const { camp, gid } of ALL_GRIDS) {
      const cell = this.cells.gridOf(camp, gid);
      cell.init(camp, gid);
      cell.node.setPosition(...positionOf(config, camp, gid));
      cell.node.angle = RotationOfGrid(camp, gid);
    }
  }

  private placeYard(config: BoardConfig, camp: CampIndex): void {
    for (const item of [this.nestOf(camp), this.interactOf(camp)]) {
      item.init(camp);
      item.node.position = yardPlace(config, camp);
    }
    this.nestOf(camp).node.setScale(...ScaleOfNest(camp));
  }

  private placeArrows(config: BoardConfig, camp: CampIndex): void {
    const [straight, turn] = [this.straightTeleportOf(camp), this.turnTeleportOf(camp)];
    straight.init(camp);
    turn.init(camp);
    Object.assign(straight.node, straightArrowPlace(config, camp));
    Object.assign(turn.node, turnArrowPlace(config, camp));
  }

  private placeObstacle(camp: CampIndex): void {
    const obstacle = this.obstacleOf(camp);
    obstacle.init(camp);
    obstacle.node.position = this.cells.gridOf(camp, SpecialGridIndex.TurnTeleportEnd).node.position;
  }
}
