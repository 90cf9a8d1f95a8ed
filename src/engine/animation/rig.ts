/** Keyframe data: what the asset build writes and the skeletal player reads. `P` is how a picture is named. */

import type { Easing } from '../easing';

/** A moment (0 to 1 of the animation), the value then, and the easing on the way there. */
export type Key = readonly [at: number, value: number, easing: Easing];

/** Relative to the parent part: y up, degrees counter-clockwise, alpha 0 to 1. */
export interface Pose {
  x: number;
  y: number;
  angle: number;
  scaleX: number;
  scaleY: number;
  alpha: number;
}

export type Channel = keyof Pose;

export interface RigPart<P> {
  name: string;
  /** The index of the parent part, or -1. */
  parent: number;
  rest: Pose;
  picture: P | null;
  /** The point of the picture that sits on the part, from its bottom left (0, 0) to its top right (1, 1). */
  anchor: readonly [number, number];
  /** Adds its light to what lies beneath instead of covering it. */
  additive: boolean;
}

export interface RigMotion<P> {
  part: number;
  /** How far ahead of the animation this part runs, wrapping round (0 to 1). */
  shift: number;
  tracks: Partial<Record<Channel, readonly Key[]>>;
  swaps: readonly (readonly [at: number, picture: P | null])[];
}

export interface RigAnimation<P> {
  seconds: number;
  motions: readonly RigMotion<P>[];
}

export interface Rig<P> {
  /** In drawing order, back to front. */
  parts: readonly RigPart<P>[];
  /** Skin name, then part name, to the picture that the part wears. */
  skins: Record<string, Record<string, P>>;
  animations: Record<string, RigAnimation<P>>;
}

const mapValues = <A, B>(table: Record<string, A>, convert: (value: A) => B) =>
  Object.fromEntries(Object.entries(table).map(([name, value]) => [name, convert(value)]));

/** The same rig with each picture named another way. */
export function mapPictures<A, B>(rig: Rig<A>, convert: (picture: A) => B): Rig<B> {
  const maybe = (picture: A | null) => (picture === null ? null : convert(picture));
  return {
    parts: rig.parts.map((part) => ({ ...part, picture: maybe(part.picture) })),
    skins: mapValues(rig.skins, (skin) => mapValues(skin, convert)),
    animations: mapValues(rig.animations, ({ seconds, motions }) => ({
      seconds,
      motions: motions.map((motion) => ({
        ...motion,
        swaps: motion.swaps.map(([at, picture]) => [at, maybe(picture)] as const),
      })),
    })),
  };
}

export function picturesOf<P>(rig: Rig<P>): P[] {
  const found = new Set<P>();
  mapPictures(rig, (picture) => found.add(picture));
  return [...found];
}
