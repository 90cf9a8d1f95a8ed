/**
 * The walkers: what one die does to one piece. They hold no board and ask their caller two questions,
 * so the offline referee, the online prediction and the stand-in server all play by the same rules.
 */
import { CampIndex, DiceIndex, GameMode, type Grid, LAST_TRACK_GRID, MoveEvent, SpecialGridIndex } from './LudoDefine';
import { campOfPieceId, isNestGrid, isNextCamp, makeGrid, nextCamp } from './LudoHelper';

const { Final, TurnTeleportEnd, Zero, Start, StraightTeleport, StraightTeleportEnd, TurnTeleport } = SpecialGridIndex;

/** The `endGrid` of a move that cannot be made. */
export const NO_GRID = -99;

export interface MoveInfo {
  pid: number;
  diceNum: number;
  /** Every cell entered, both ends of an arrow included. Empty when the move cannot be made. */
  path: Grid[];
  events: MoveEvent[];
  extraThrows: number;
  startCamp: CampIndex;
  startGrid: number;
  endCamp: CampIndex;
  endGrid: number;
  /** The last piece found capturable, or 0. */
  killPid: number;
}

export interface Probes {
  /** The piece that `pid` would capture by landing on the cell, or 0. */
  doesEatPiece(pid: number, camp: CampIndex, gid: number): number;
  /** Whether the camp's home stretch is still barred. Only Blitz asks. */
  hasObstacle(camp: CampIndex): boolean;
}

export const isPossible = (move: MoveInfo) => move.path.length > 0;

/** Walks one piece by one die. The boards differ only in what happens where it lands. */
export abstract class MoveResult {
  readonly info: MoveInfo;
  protected readonly owner: CampIndex;
  protected abstract readonly throwsForFinal: number;

  constructor(
    pid: number,
    private readonly steps: number,
    private readonly start: Grid,
    protected readonly probes: Probes,
  ) {
    this.owner = campOfPieceId(pid);
    this.info = {
      pid,
      diceNum: steps,
      path: [],
      events: [],
      extraThrows: 0,
      startCamp: start.camp,
      startGrid: start.gid,
      endCamp: CampIndex.Min,
      endGrid: NO_GRID,
      killPid: 0,
    };
  }

  stepForwards(): MoveInfo {
    if (!isNestGrid(this.start.gid)) this.walk(this.isHomeOpen());
    else if (this.steps === DiceIndex.Six) this.addPath(this.owner, Start);
    this.checkPath();
    return this.info;
  }

  protected isHomeOpen(): boolean {
    return true;
  }

  /** The piece has stopped on a track cell, which is already in the path. */
  protected abstract landOnTrack(grid: Grid, homeOpen: boolean): void;

  protected addPath(camp: CampIndex, gid: number): void {
    this.info.path.push(makeGrid(camp, gid));
  }

  protected clearPath(): void {
    this.info.path = [];
  }

  protected addEvent(event: MoveEvent): void {
    this.info.events.push(event);
  }

  protected addThrows(count = 1): void {
    this.info.extraThrows += count;
  }

  protected setKillPid(pid: number): void {
    this.info.killPid = pid;
  }

  protected tryEatPieace(camp: CampIndex, gid: number): void {
    const victim = this.probes.doesEatPiece(this.info.pid, camp, gid);
    if (!victim) return;
    this.addThrows();
    this.setKillPid(victim);
    this.addEvent(MoveEvent.EatPiece);
  }

  protected ride(arrow: MoveEvent, camp: CampIndex, gid: number): void {
    this.addPath(camp, gid);
    this.addEvent(arrow);
    this.addThrows();
  }

  /** A turn arrow serves only the camp whose home stretch it points into. */
  protected isOwnTurnArrow({ camp, gid }: Grid): boolean {
    return gid === TurnTeleport && isNextCamp(camp, this.owner);
  }

  private walk(homeOpen: boolean): void {
    let grid = this.start;
    for (let step = 0; step < this.steps; step++) {
      grid = this.gridAfter(grid, homeOpen);
      this.addPath(grid.camp, grid.gid);
    }
    if (grid.gid >= Zero) this.landOnTrack(grid, homeOpen);
    // The goal needs the exact count.
    else if (grid.gid < Final) this.clearPath();
    else if (grid.gid === Final) {
      this.addEvent(MoveEvent.EnterFinal);
      this.addThrows(this.throwsForFinal);
    }
  }

  private gridAfter({ camp, gid }: Grid, homeOpen: boolean): Grid {
    const homeward = gid < Zero || (gid === Zero && camp === this.owner && homeOpen);
    if (homeward) return makeGrid(camp, gid - 1);
    return gid === LAST_TRACK_GRID ? makeGrid(nextCamp(camp), Zero) : makeGrid(camp, gid + 1);
  }

  private checkPath(): void {
    const end = this.info.path.at(-1);
    if (!end) return;
    this.info.endCamp = end.camp;
    this.info.endGrid = end.gid;
  }
}

/** The plain board: no arrows, no obstacle. */
export class MoveResultClassic extends MoveResult {
  protected readonly throwsForFinal = 1;

  protected landOnTrack({ camp, gid }: Grid): void {
    this.tryEatPieace(camp, gid);
  }
}

/** Arrows, and a home stretch that stays barred until the camp has captured. */
export class MoveResultBlitz extends MoveResult {
  protected readonly throwsForFinal = 0;

  protected override isHomeOpen(): boolean {
    return !this.probes.hasObstacle(this.owner);
  }

  protected landOnTrack(grid: Grid, homeOpen: boolean): void {
    if (grid.gid === StraightTeleport) {
      this.ride(MoveEvent.EnterTeleport1, grid.camp, StraightTeleportEnd);
      this.tryEatPieace(grid.camp, StraightTeleportEnd);
      return;
    }
    this.tryEatPieace(grid.camp, grid.gid);
    if (homeOpen && this.isOwnTurnArrow(grid)) this.ride(MoveEvent.EnterTeleport2, this.owner, TurnTeleportEnd);
  }
}

/** Arrows that strike at both of their ends, and no obstacle. */
export class MoveResultArrow extends MoveResult {
  protected readonly throwsForFinal = 1;

  protected landOnTrack(grid: Grid): void {
    this.tryEatPieace(grid.camp, grid.gid);
    if (grid.gid === StraightTeleport) {
      this.ride(MoveEvent.EnterTeleport1, grid.camp, StraightTeleportEnd);
      this.tryEatPieace(grid.camp, StraightTeleportEnd);
    } else if (this.isOwnTurnArrow(grid)) {
      this.ride(MoveEvent.EnterTeleport2, this.owner, TurnTeleportEnd);
      this.tryEatPieace(this.owner, TurnTeleportEnd);
    }
  }
}

export type Walker = new (pid: number, steps: number, start: Grid, probes: Probes) => MoveResult;

/** The walker of each online mode. Offline, Gold Rush is refereed as Classic instead. */
export const ONLINE_WALKERS: Record<GameMode, Walker> = {
  [GameMode.Classic]: MoveResultClassic,
  [GameMode.Blitz]: MoveResultBlitz,
  [GameMode.GoldRush]: MoveResultBlitz,
  [GameMode.Magic]: MoveResultBlitz,
  [GameMode.Arrow]: MoveResultArrow,
};
