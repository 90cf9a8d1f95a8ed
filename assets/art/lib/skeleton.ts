/** The short way to write a skeleton. Parts move as nodes do: y up, degrees counter-clockwise. */
import type { Channel, Key, Pose, RigMotion, RigPart } from '@/engine/animation/rig';
import type { Easing } from '@/engine/easing';
import { each, type Picture, type SkeletonArt } from './picture';
import { rect } from './shapes';

export interface Part extends Partial<Pose> {
  picture?: Picture;
  parent?: string;
  scale?: number;
  /** The picture's pivot, from its bottom left (0, 0) to its top right (1, 1). The centre if left out. */
  anchor?: readonly [number, number];
  /** Shines on what lies beneath instead of covering it. */
  additive?: boolean;
}

/** One value throughout, values spread evenly over the animation, or values by moment (0 to 1). */
type Timeline<V> = V | readonly V[] | { readonly [moment: number]: V };

/** A value, or a value with the easing that leads to it. */
type Value = number | readonly [number, Easing];

export type Track = number | readonly Value[] | { readonly [moment: number]: Value };

export interface Motion extends Partial<Record<Channel | 'scale', Track>> {
  /** Pictures to swap in; null shows none. A list gives each an equal share of the time. */
  picture?: Timeline<Picture | null>;
  /** For keys that name no easing. "sineInOut" if left out; a steady turn wants "linear". */
  ease?: Easing;
  /** Squeezes the keys into this stretch of the animation (0 to 1); their ends hold outside it. */
  during?: readonly [number, number];
  /** Runs ahead by this share of the animation, wrapping round: staggers the parts of a loop. */
  shift?: number;
}

/** Its length in seconds, and what each part does. Whatever it leaves out is at rest. */
export type Animation<Name extends string = string> = readonly [seconds: number, motions?: { [N in Name]?: Motion }];

export interface SkeletonSource<Name extends string> {
  /** Back to front. A bare picture is a part at the origin. */
  parts: Record<Name, Part | Picture>;
  animations: Record<string, Animation<NoInfer<Name>>>;
  /** Skin name, then the parts that wear another picture in it. */
  skins?: Record<string, { [N in NoInfer<Name>]?: Picture }>;
}

const CHANNELS = ['x', 'y', 'angle', 'scaleX', 'scaleY', 'alpha'] as const;

const byMoment = <V>(table: { readonly [moment: number]: V }) =>
  Object.entries(table)
    .map(([moment, value]) => [Number(moment), value] as const)
    .sort(([a], [b]) => a - b);

function keysOf(track: Track, ease: Easing): Key[] {
  if (typeof track === 'number') return [[0, track, ease]];
  const step = Array.isArray(track) ? 1 / Math.max(track.length - 1, 1) : 1;
  return byMoment(track).map(([at, value]) =>
    typeof value === 'number' ? [at * step, value, ease] : [at * step, ...value],
  );
}

function swapsOf(timeline: Motion['picture']): (readonly [number, Picture | null])[] {
  if (timeline === undefined) return [];
  if (timeline === null || 'kind' in timeline) return [[0, timeline]];
  const step = Array.isArray(timeline) ? 1 / timeline.length : 1;
  return byMoment(timeline).map(([at, picture]) => [at * step, picture]);
}

function motionOf(part: number, motion: Motion): RigMotion<Picture> {
  const { ease = 'sineInOut', during: [from, to] = [0, 1], shift = 0 } = motion;
  const squeeze = (at: number) => Math.round((from + at * (to - from)) * 1e4) / 1e4;
  const tracks: RigMotion<Picture>['tracks'] = {};
  for (const channel of CHANNELS) {
    const track = motion[channel] ?? (channel.startsWith('scale') ? motion.scale : undefined);
    if (track !== undefined) tracks[channel] = keysOf(track, ease).map(([at, ...rest]) => [squeeze(at), ...rest]);
  }
  return { part, shift, tracks, swaps: swapsOf(motion.picture).map(([at, picture]) => [squeeze(at), picture]) };
}

/** Black adds no light, and costs a third of what the fading edges of a ray do. */
const onBlack = (picture: Picture): Picture => ({
  ...picture,
  body: rect(0, 0, picture.width, picture.height, 0, '#000') + picture.body,
});

function partOf(name: string, source: Part | Picture, indexOf: (name: string) => number): RigPart<Picture> {
  const part: Part = 'kind' in source ? { picture: source } : source;
  const {
    picture,
    additive = false,
    x = 0,
    y = 0,
    angle = 0,
    scale = 1,
    scaleX = scale,
    scaleY = scale,
    alpha = 1,
  } = part;
  return {
    name,
    parent: part.parent === undefined ? -1 : indexOf(part.parent),
    rest: { x, y, angle, scaleX, scaleY, alpha },
    picture: (additive ? picture && onBlack(picture) : picture) ?? null,
    anchor: part.anchor ?? [0.5, 0.5],
    additive,
  };
}

export function skeleton<Name extends string>(source: SkeletonSource<Name>): SkeletonArt;
export function skeleton({ parts, animations, skins = {} }: SkeletonSource<string>): SkeletonArt {
  const names = Object.keys(parts);
  const indexOf = (name: string) => {
    if (!names.includes(name)) throw new Error(`No part "${name}" among ${names.join(', ')}`);
    return names.indexOf(name);
  };
  const given = <V>(table: Record<string, V | undefined>) =>
    Object.entries(table).flatMap(([name, value]) => (value ? [[name, value] as const] : []));
  return {
    kind: 'skeleton',
    rig: {
      parts: Object.entries(parts).map(([name, part]) => partOf(name, part, indexOf)),
      skins: each(Object.entries(skins), ([name, skin]) => [name, Object.fromEntries(given(skin))]),
      animations: each(Object.entries(animations), ([name, [seconds, motions = {}]]) => [
        name,
        { seconds, motions: given(motions).map(([part, motion]) => motionOf(indexOf(part), motion)) },
      ]),
    },
  };
}

/** A steady turn of so many degrees. */
export const spin = (degrees = -360): Motion => ({ angle: [0, degrees], ease: 'linear' });

/** Swells and shrinks back. */
export const pulse = (to = 1.08, from = 1): Motion => ({ scale: [from, to, from] });

/** Springs up from nothing. */
export const popIn = (from = 0, to = 0.3): Motion => ({ scale: [0, 1], ease: 'backOut', during: [from, to] });

/** One hop from the height `floor`, early in a loop: a crouch, a stretch in the air, and a squash on landing. */
export const hop = (floor: number, height: number, shift = 0): Motion => ({
  y: { 0.04: floor, 0.14: [floor + height, 'quadOut'], 0.24: [floor, 'quadIn'] },
  scaleY: { 0: 1, 0.04: 0.88, 0.11: 1.07, 0.24: 1, 0.28: 0.89, 0.36: 1 },
  scaleX: { 0: 1, 0.04: 1.08, 0.11: 0.96, 0.24: 1, 0.28: 1.07, 0.36: 1 },
  shift,
});

/** Flashes up and dies away, once in each loop. */
export const twinkle = (shift = 0): Motion => ({ scale: { 0: 0, 0.2: 1, 0.4: 0 }, angle: { 0: 0, 0.4: -90 }, shift });

/** Flies outward from the origin and fades; 0 degrees is straight up. */
export function burst(degrees: number, distance: number, during?: Motion['during']): Motion {
  const radians = (degrees * Math.PI) / 180;
  return {
    x: [0, Math.round(distance * Math.sin(radians))],
    y: [0, Math.round(distance * Math.cos(radians))],
    alpha: { 0: 0, 0.05: 1, 0.6: 1, 1: 0 },
    ease: 'cubicOut',
    during,
  };
}
