import { easings } from '../easing';
import { clamp, compose, lerp, type Matrix, multiply } from '../math';
import type { Key, Rig, RigAnimation, RigMotion, RigPart } from './rig';

/** Where a part is in the skeleton's own space, and how opaque. */
export interface Bone {
  matrix: Matrix;
  alpha: number;
}

/** A picture centred on the origin of its matrix. */
export interface Placed<P> extends Bone {
  picture: P;
  additive: boolean;
}

export interface Posed<P> {
  /** One for each part. */
  bones: Bone[];
  /** What can be seen, back to front. */
  placed: Placed<P>[];
}

/** The value at a moment. The first and last keys hold before and after. */
export function sample(keys: readonly Key[] | undefined, at: number, rest: number): number {
  let previous: Key | undefined;
  for (const key of keys ?? []) {
    const [moment, value, easing] = key;
    if (moment > at) {
      if (!previous) return value;
      return lerp(previous[1], value, easings[easing]((at - previous[0]) / (moment - previous[0])));
    }
    previous = key;
  }
  return previous?.[1] ?? rest;
}

const momentOf = (motion: RigMotion<unknown> | undefined, at: number) => (motion?.shift ? (at + motion.shift) % 1 : at);

function localBone({ rest }: RigPart<unknown>, motion: RigMotion<unknown> | undefined, moment: number): Bone {
  const at = momentOf(motion, moment);
  const value = (channel: keyof typeof rest) => sample(motion?.tracks[channel], at, rest[channel]);
  return {
    matrix: compose(value('x'), value('y'), value('angle'), value('scaleX'), value('scaleY')),
    alpha: clamp(value('alpha'), 0, 1),
  };
}

/** The rig at a moment (0 to 1) of an animation, or at rest. */
export function poseRig<P extends { width: number; height: number }>(
  rig: Rig<P>,
  animation: RigAnimation<P> | null,
  at: number,
  skin = '',
): Posed<P> {
  const motions: (RigMotion<P> | undefined)[] = [];
  for (const motion of animation?.motions ?? []) motions[motion.part] = motion;

  // Parts are listed in drawing order, so a child may come before its parent.
  const bones: Bone[] = [];
  const boneOf = (part: RigPart<P>, index: number): Bone => {
    if (bones[index]) return bones[index];
    const own = localBone(part, motions[index], at);
    const parent = rig.parts[part.parent];
    const outer = parent && boneOf(parent, part.parent);
    bones[index] = outer ? { matrix: multiply(outer.matrix, own.matrix), alpha: outer.alpha * own.alpha } : own;
    return bones[index];
  };

  const placed: Placed<P>[] = [];
  rig.parts.forEach((part, index) => {
    const { matrix, alpha } = boneOf(part, index);
    const swap = motions[index]?.swaps.findLast(([moment]) => moment <= momentOf(motions[index], at));
    const picture = swap ? swap[1] : (rig.skins[skin]?.[part.name] ?? part.picture);
    if (!picture || alpha === 0) return;
    const pivot = compose((0.5 - part.anchor[0]) * picture.width, (0.5 - part.anchor[1]) * picture.height, 0, 1, 1);
    placed.push({ picture, matrix: multiply(matrix, pivot), alpha, additive: part.additive });
  });
  return { bones, placed };
}
