/** Where cells lie on the unrotated board. y grows upward, angles run counter-clockwise, Red's arm points down. */
import { type CampIndex, SpecialGridIndex } from './LudoDefine';
import { ofCamp, type PerCamp } from './LudoHelper';

export type Point = readonly [x: number, y: number];

export interface BoardMeasures {
  readonly center: Point;
  readonly gridSize: number;
}

const TRAVEL_SPEED = 500;
/** The goal lies inside the centre square, nearer than a whole cell. */
const FINAL_DISTANCE = 0.75;

export const RotationOfStaightTeleport: PerCamp<number> = [45, -45, -135, 135];
export const RotationOfTurnTeleport: PerCamp<number> = [-90, 180, 90, 0];
/** The turn of the whole board that brings a camp's arm to the bottom. */
export const RotationOfCamp: PerCamp<number> = [0, 90, 180, 270];

// biome-ignore format: one row per camp
export const NestQuadrant: PerCamp<Point> = [[-1, -1], [-1, 1], [1, 1], [1, -1]];

// biome-ignore format: one row per camp
export const NestGridQuadrantOfCamp: PerCamp<readonly Point[]> = [
  [[-240, -172], [-171, -172], [-240, -242], [-171, -242]],
  [[-240, 240], [-171, 240], [-240, 170], [-171, 170]],
  [[168, 238], [238, 238], [168, 168], [238, 168]],
  [[166, -168], [236, -168], [166, -238], [236, -238]],
];

// biome-ignore format: one row per camp
const NEST_MIRRORS: PerCamp<Point> = [[1, -1], [-1, 1], [-1, -1], [1, 1]];

/** Red's cells, counted in cells from the centre. */
function redOffset(gid: number): Point {
  if (gid === SpecialGridIndex.Final) return [0, -FINAL_DISTANCE];
  if (gid <= SpecialGridIndex.Zero) return [0, -(gid + 7)];
  return gid <= SpecialGridIndex.StraightTeleport ? [-1, gid - 8] : [5 - gid, -1];
}

/** A point of Red's frame, in that of another camp: each is the one before it, turned clockwise. */
export function turnedFor(camp: CampIndex, [x, y]: Point): Point {
  for (let turn = 0; turn < camp; turn++) [x, y] = [y, -x];
  return [x, y];
}

/** The position of a track, home-stretch or goal cell. */
export function PosOfGrid({ center, gridSize }: BoardMeasures, camp: CampIndex, gid: number): Point {
  const [x, y] = turnedFor(camp, redOffset(gid));
  return [center[0] + x * gridSize, center[1] + y * gridSize];
}

/** The position of any cell, nests included. */
export function positionOf(board: BoardMeasures, camp: CampIndex, gid: number): Point {
  return ofCamp(NestGridQuadrantOfCamp, camp)[gid - SpecialGridIndex.Nest1] ?? PosOfGrid(board, camp, gid);
}

export function RotationOfGrid(camp: CampIndex, gid: number): number {
  const pointsInward = gid === SpecialGridIndex.Final || gid === SpecialGridIndex.Zero;
  // Subtracted, since negating would give Red a minus zero.
  return pointsInward ? 0 - ofCamp(RotationOfCamp, camp) : 0;
}

export const ScaleOfNest = (camp: number): Point => NEST_MIRRORS[camp] ?? [1, 1];

export const leftCornerOf = (points: readonly Point[]): Point => [
  Math.min(...points.map(([x]) => x)),
  Math.min(...points.map(([, y]) => y)),
];

/** Seconds to fly between two positions, cut to hundredths. */
export function getAnimTime(from: { x: number; y: number }, to: { x: number; y: number }): number {
  return Math.floor((Math.hypot(to.x - from.x, to.y - from.y) * 100) / TRAVEL_SPEED) / 100;
}
