/** Points and rotations in three dimensions: x to the right, y up from the ground, z toward the player. */
import { DEGREE } from '@/engine/math';

export type Vec3 = readonly [x: number, y: number, z: number];
/** A rotation, as a quaternion of length 1. */
export type Quat = readonly [x: number, y: number, z: number, w: number];

export interface Pose {
  position: Vec3;
  rotation: Quat;
}

export const UP: Vec3 = [0, 1, 0];
export const AT_REST: Pose = { position: [0, 0, 0], rotation: [0, 0, 0, 1] };

export const add = (a: Vec3, b: Vec3): Vec3 => [a[0] + b[0], a[1] + b[1], a[2] + b[2]];
export const scale = ([x, y, z]: Vec3, factor: number): Vec3 => [x * factor, y * factor, z * factor];
export const dot = (a: Vec3, b: Vec3): number => a[0] * b[0] + a[1] * b[1] + a[2] * b[2];
export const unit = (vector: Vec3): Vec3 => scale(vector, 1 / Math.hypot(...vector));
export const cross = ([ax, ay, az]: Vec3, [bx, by, bz]: Vec3): Vec3 => [
  ay * bz - az * by,
  az * bx - ax * bz,
  ax * by - ay * bx,
];

/** Counter-clockwise, seen from where the axis points. */
export function turnAbout(axis: Vec3, degrees: number): Quat {
  const half = (degrees * DEGREE) / 2;
  return [...scale(unit(axis), Math.sin(half)), Math.cos(half)];
}

/** The first rotation, and then the second. */
export function combine([ax, ay, az, aw]: Quat, [bx, by, bz, bw]: Quat): Quat {
  const first: Vec3 = [ax, ay, az];
  const second: Vec3 = [bx, by, bz];
  return [...add(add(scale(first, bw), scale(second, aw)), cross(second, first)), aw * bw - dot(first, second)];
}

/** About z, then x, and last about the vertical, which therefore never changes what points up. */
export const fromEuler = ([x, y, z]: Vec3): Quat =>
  [turnAbout([0, 0, 1], z), turnAbout([1, 0, 0], x), turnAbout(UP, y)].reduce(combine);

export function rotate(vector: Vec3, [x, y, z, w]: Quat): Vec3 {
  const twist = scale(cross([x, y, z], vector), 2);
  return add(add(vector, scale(twist, w)), cross([x, y, z], twist));
}
