import { type Node, Skeleton } from '@/engine';
import type { LudoSkin } from '../../board/LudoSkin';
import { raiseObstacle, toppleObstacle } from '../../board/motions';
import { componentAt, nodeAt } from '../../board/nodeAt';
import { type CampIndex, SpecialGridIndex } from '../../rules/LudoDefine';
import { GRID_IDS } from '../../rules/LudoHelper';
import type { ChessCamps } from './ChessCamps';
import { ChessEnd, ChessStep } from './ChessGrid';
import { FINAL_SLOTS, folderOfCell } from './cellPaths';

/** What bars a camp's home stretch until it has captured. */
export class ChessObstacle {
  /** False from the moment that it begins to fall. */
  standing = false;
  private readonly skeleton: Skeleton;

  constructor(readonly node: Node) {
    this.skeleton = componentAt(node, 'Skin', Skeleton);
  }

  display(visible: boolean): void {
    this.standing = visible;
    this.node.active = visible;
  }

  playIdle(): void {
    this.display(true);
    void this.skeleton.play('idle', true);
  }

  playStart(): void {
    this.display(true);
    void raiseObstacle(this.skeleton);
  }

  async playRuin(): Promise<void> {
    if (!this.standing) return;
    this.standing = false;
    if (!(await toppleObstacle(this.skeleton))) return;
    this.skeleton.clear();
    this.display(false);
  }
}

const { Final, Zero, TurnTeleportEnd } = SpecialGridIndex;

/** One colour's quarter of the board. */
export class ChessCamp {
  /** Its client seat, once the board has been turned. */
  seat = -1;
  readonly obstacle: ChessObstacle;
  /** From the final cell to the last nest. */
  readonly steps: readonly ChessStep[];
  private readonly ends: readonly ChessEnd[];

  constructor(
    readonly node: Node,
    obstacle: Node,
    readonly camp: CampIndex,
    camps: ChessCamps,
  ) {
    this.obstacle = new ChessObstacle(obstacle);
    this.steps = GRID_IDS.map(
      (gid) => new ChessStep(nodeAt(node, `${folderOfCell(gid)}step-${gid}`), camp, gid, camps),
    );
    this.ends = FINAL_SLOTS.map((slot) => new ChessEnd(nodeAt(node, `end-${slot}`), camp, slot, camps));
  }

  /** How many of its pieces are home. */
  get reaches(): number {
    return this.stepOf(Final).pieceArray.length;
  }

  get nestLight(): Node {
    return nodeAt(this.node, 'Camp/sp-nest-light');
  }

  stepOf(gid: number): ChessStep {
    const step = this.steps[gid - Final];
    if (!step) throw new RangeError(`There is no cell ${gid}`);
    return step;
  }

  endOf(slot: number): ChessEnd {
    const end = this.ends[slot - 1];
    if (!end) throw new RangeError(`There is no final slot ${slot}`);
    return end;
  }

  showArrow(visible: boolean): void {
    this.stepOf(Zero).showArrow(visible);
  }

  /** The light stays off: online, the seat's glow tells whose turn it is. */
  showNestLight(_isOnTurn: boolean): void {}

  showObstacle(visible: boolean): void {
    this.obstacle.display(visible);
  }

  setSkin(skin: LudoSkin): void {
    for (const step of this.steps) step.setSkin(skin);
  }

  mapCoord(): void {
    for (const place of [...this.steps, ...this.ends]) place.mapCoord();
    this.obstacle.node.position = this.stepOf(TurnTeleportEnd).coord;
  }

  /** By quarter turns, clockwise. Cells that point nowhere stay upright. */
  rotate(turns: number): void {
    this.node.angle = -90 * turns;
    for (const { node, index } of this.steps) if (index !== Final && index !== Zero) node.angle = 90 * turns;
    this.mapCoord();
  }
}
