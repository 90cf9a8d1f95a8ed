/*
 * Tracks where one piece stands. Movement goes through enterGrid, which updates the old cell, the
 * piece and the new cell in that order; sendHome is the same step with the waiting cell as its
 * target. The piece has no cell until its first enterGrid.
 */
import { type CampIndex, SpecialGridIndex, type TeamIndex } from '../../rules/LudoDefine';
import { makeGrid, waitingGridOf } from '../../rules/LudoHelper';
import { LudoLogger } from '../channel/LudoLogger';
import type { SCamp } from './SCamp';
import type { SGrid } from './SGrids';

/** A piece, as the referee sees it. */
export class SPiece {
  readonly team: TeamIndex;
  readonly ownerCamp: CampIndex;
  readonly nestGridId: number;
  private grid?: SGrid;

  constructor(
    readonly pid: number,
    private readonly owner: SCamp,
  ) {
    this.team = owner.team;
    this.ownerCamp = owner.camp;
    this.nestGridId = waitingGridOf(pid, owner.gameMode);
  }

  campOf(): SCamp {
    return this.owner;
  }

  gridOf(): SGrid | undefined {
    return this.grid;
  }

  /** Its waiting cell. */
  nextGridOf(): SGrid {
    return this.owner.board.gridOf(this.ownerCamp, this.nestGridId);
  }

  isOver(): boolean {
    return this.grid?.gid === SpecialGridIndex.Final;
  }

  enterGrid(grid: SGrid, killPid = 0): void {
    LudoLogger.server.debug('棋子进入格子', this.pid, this.grid?.toString(), grid.toString());
    this.grid?.exitPiece(this);
    this.grid = grid;
    grid.enterPiece(this, killPid);
  }

  sendHome(): void {
    this.enterGrid(this.nextGridOf());
  }

  dataOf() {
    // A piece that has not entered a cell yet is reported in its waiting cell, so the data has a
    // position either way.
    const { camp, gid } = this.grid ?? this.nextGridOf();
    return { pid: this.pid, grid: makeGrid(camp, gid) };
  }
}
