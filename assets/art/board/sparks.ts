/** Building blocks of the board's effects. */
import {
  burst,
  centred,
  circle,
  each,
  halo,
  type Motion,
  type Part,
  type Picture,
  rays,
  rect,
  soft,
  sparkle,
  TONES,
  times,
} from '../lib';
import { CAMP_LOOKS } from './camps';

export const GOLD = TONES.yellow;

export const SPARK = centred(24, sparkle(0, 0, 11, { fill: '#FFF6B8', stroke: GOLD.base, width: 1.5 }));
export const RING = centred(100, circle(0, 0, 46, { stroke: GOLD.light, width: 6 }));
export const CONFETTI = CAMP_LOOKS.map(({ light }) => centred(18, rect(-7, -4, 14, 8, 2, light)));

// Neither adds its light: that would not show on the white cells.
export const light = (size: number, color: string): Part => ({
  picture: soft(centred(size, halo(0, 0, size / 2, color))),
});
export const sunburst = (size: number): Part => ({ picture: soft(centred(size, rays(0, 0, size / 2, GOLD.light))) });

/** Widens and dies away. */
export const ripple = (to: number, during?: Motion['during']): Motion => ({
  scale: [0.2, to],
  alpha: { 0: 0, 0.05: 1, 1: 0 },
  ease: 'quadOut',
  during,
});

/** Springs up, stays, and fades at the end. */
export const flourish = (to = 1): Motion => ({ scale: { 0: 0, 0.25: [to, 'backOut'] }, alpha: { 0.75: 1, 1: 0 } });

export interface Crowd {
  parts: Record<string, Picture>;
  motions: Record<string, Motion>;
}

/** Many parts that take turns among some pictures, each with its own motion. */
export function crowd(
  name: string,
  pictures: readonly Picture[],
  count: number,
  motion: (index: number) => Motion,
): Crowd {
  const members = times(count, (index) => pictures[index % pictures.length] ?? SPARK);
  return {
    parts: each(members, (picture, index) => [name + index, picture]),
    motions: each(members, (_, index) => [name + index, motion(index)]),
  };
}

/** A crowd that flies apart. */
export const scatter = (
  name: string,
  pictures: readonly Picture[],
  count: number,
  distance: number,
  more: Motion = {},
) =>
  crowd(name, pictures, count, (index) => ({
    ...burst((index * 360) / count + 12, distance * (index % 2 ? 0.72 : 1)),
    angle: [0, index % 2 ? 220 : -160],
    ...more,
  }));
