/** How camps, cells and pieces are numbered. */
import {
  CAMPS,
  CampIndex,
  GameMode,
  type Grid,
  LAST_TRACK_GRID,
  type PlayMode,
  SEATS,
  SpecialGridIndex,
} from './LudoDefine';

const PIDS_PER_CAMP = 100;

/** One value for each camp, in play order. */
export type PerCamp<T> = readonly [red: T, green: T, yellow: T, blue: T];

export function ofCamp<T>(table: PerCamp<T>, camp: CampIndex): T {
  const value = camp < 0 ? undefined : table.at(camp);
  if (value === undefined) throw new RangeError(`${camp} is not a camp`);
  return value;
}

export const nextCamp = (camp: CampIndex): CampIndex => (camp + 1) % CampIndex.Max;
export const prevCamp = (camp: CampIndex): CampIndex => (camp + CampIndex.Max - 1) % CampIndex.Max;
export const isNextCamp = (a: CampIndex, b: CampIndex) => nextCamp(a) === b;
export const isPrevCamp = (a: CampIndex, b: CampIndex) => prevCamp(a) === b;

const CAMP_COLORS = ['red', 'green', 'yellow', 'blue'] as const;
export type CampColor = (typeof CAMP_COLORS)[number];

export const colorOfCamp = (camp: CampIndex) => ofCamp(['红', '绿', '黄', '蓝'], camp);
export const colorOfCamp2 = (camp: CampIndex): CampColor => ofCamp(CAMP_COLORS, camp);

export const teamsOf = (playMode: PlayMode) => new Set(SEATS[playMode].map((seat) => seat.team)).size;

/** The quarter turns that bring the player's own server seat to the bottom left. */
export const rotationOfSeat = (seat: number): number => [0, 3, 2, 1][seat] ?? 0;

export const campOfPieceId = (pid: number): CampIndex => Math.floor(pid / PIDS_PER_CAMP) - 1;
export const pieceIdsOf = (camp: CampIndex) => [1, 2, 3, 4].map((n) => PIDS_PER_CAMP * (camp + 1) + n);
export const nestOfPiece = (pid: number) => LAST_TRACK_GRID + (pid % PIDS_PER_CAMP);

/** Where a piece begins, and returns when captured. Gold Rush has no nests. */
export const waitingGridOf = (pid: number, mode: GameMode): number =>
  mode === GameMode.GoldRush ? SpecialGridIndex.Start : nestOfPiece(pid);

export const makeGrid = (camp: CampIndex, gid: number): Grid => ({ camp, gid });
export const isSameGrid = (a: Grid, b: Grid) => a.camp === b.camp && a.gid === b.gid;
export const isNestGrid = (gid: number) => gid >= SpecialGridIndex.Nest1 && gid <= SpecialGridIndex.Nest4;

/** The cells of the track on which no piece can be captured. */
export const isShelter = (gid: number) => gid === SpecialGridIndex.Start || gid === SpecialGridIndex.Safe;
export const isSafeArea = (gid: number) => isShelter(gid) || gid === SpecialGridIndex.Final;

/** The 23 cell ids of a camp, from the goal to the last nest. */
export const GRID_IDS: readonly number[] = Array.from(
  { length: SpecialGridIndex.Nest4 - SpecialGridIndex.Final + 1 },
  (_, index) => SpecialGridIndex.Final + index,
);

/** All 92 cells, camp by camp. */
export const ALL_GRIDS: readonly Grid[] = CAMPS.flatMap((camp) => GRID_IDS.map((gid) => makeGrid(camp, gid)));

/** A cell's place in `ALL_GRIDS`. */
export const indexOfGrid = (camp: CampIndex, gid: number) => camp * GRID_IDS.length + gid - SpecialGridIndex.Final;
