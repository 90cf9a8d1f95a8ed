/** The places where the tables stand: a time of day for each mode, and grander sights for each tier. */
import type { ModeLook } from '@/hall/modes/modeArt';
import {
  circle,
  darken,
  ellipse,
  emoji,
  fade,
  group,
  halo,
  lighten,
  type Markup,
  path,
  rays,
  rect,
  shadow,
  sparkle,
  times,
  vertical,
} from '../lib';

/**
 * Three colours, then three emoji names. All six are plain strings, so the compiler can't catch
 * two that are swapped. The first three can be spread from LIGHT because its `as const` fixes
 * their number.
 */
export type Place = readonly [
  zenith: string,
  horizon: string,
  ground: string,
  left: string,
  right: string,
  aloft: string,
];

/** The colours of the places that a poster shows too, with other sights. */
export const LIGHT = {
  beach: ['#1A9BF0', '#C4FAFF', '#F5D284'],
  fairground: ['#4A2FB8', '#FF9FD1', '#8A4FD1'],
  desert: ['#F0703D', '#FFDF8F', '#E0A04F'],
} as const;

export const MEADOW: Place = ['#5CB8FF', '#E4F7FF', '#62C96B', 'house-with-garden', 'deciduous-tree', 'kite'];

/**
 * Order matters: scenes.art.ts numbers a mode's places from 1 by their position, so moving a row
 * moves its scene to another number. The Record type demands a list for each ModeLook.
 */
export const PLACES: Record<ModeLook, readonly Place[]> = {
  classic: [
    MEADOW,
    ['#4AA6F5', '#FFF3C9', '#A7CF4E', 'sunflower', 'tent', 'butterfly'],
    ['#F58F6B', '#FFE9B0', '#D98F45', 'maple-leaf', 'fountain', 'dove'],
    ['#5C7FE8', '#FFD9E8', '#5DBB94', 'japanese-castle', 'cherry-blossom', 'red-paper-lantern'],
    ['#2A2C8F', '#9F8BFF', '#5546C4', 'classical-building', 'castle', 'crown'],
  ],
  blitz: [
    ['#2BB5F0', '#D6FFF0', '#4FCB6B', 'evergreen-tree', 'chequered-flag', 'cloud'],
    [...LIGHT.beach, 'palm-tree', 'sailboat', 'sun'],
    ['#F5793D', '#FFE68F', '#E0964A', 'cactus', 'racing-car', 'eagle'],
    ['#3D6BE0', '#CDEBFF', '#DCEBFF', 'snow-capped-mountain', 'snowman', 'small-airplane'],
    ['#160F5C', '#4B7BF5', '#5B5FD6', 'rocket', 'flying-saucer', 'ringed-planet'],
  ],
  magic: [
    ['#6B45D6', '#FFC9F0', '#4DB58C', 'mushroom', 'four-leaf-clover', 'butterfly'],
    [...LIGHT.fairground, 'circus-tent', 'carousel-horse', 'balloon'],
    ['#23278F', '#6FE0E8', '#2F7FB8', 'coral', 'spiral-shell', 'jellyfish'],
    ['#8A4FE8', '#FFE0C2', '#F0B8F0', 'unicorn', 'rainbow', 'glowing-star'],
    ['#170B4F', '#A03FD9', '#45249E', 'castle', 'dragon', 'crescent-moon'],
  ],
  goldrush: [
    ['#F5A13D', '#FFF2B8', '#CF8F4A', 'pick', 'camping', 'sun'],
    [...LIGHT.desert, 'cactus', 'locomotive', 'eagle'],
    ['#1F9FD6', '#FFF0B8', '#F0C96B', 'desert-island', 'anchor', 'parrot'],
    ['#7A1F4A', '#FF9A3D', '#8F3F2B', 'volcano', 'amphora', 'comet'],
    ['#2B1166', '#F5A62B', '#D98F14', 'bank', 'trophy', 'gem-stone'],
  ],
};

/** Fills a box of that size, and leaves its middle to the figures. */
export function landscape([zenith, horizon, ground, left, right, aloft]: Place, w: number, h: number): Markup {
  // The level that hills, light and sights hang from: 204 in a box 300 high.
  const line = h * 0.68;
  // Each T reflects the control point before it, so changing the first Q reshapes the humps that
  // follow too. In a box of 300 by 300 the ridge starts at y 174 and ends at 160.
  const far = `M0,${line - 30}Q${w * 0.16},${line - 78} ${w * 0.36},${line - 22}T${w * 0.72},${line - 34}T${w},${line - 44}V${h}H0z`;
  // The curve rises half way to its control point, so the crest is at line - 9, not line - 26.
  const near = `M0,${line + 8}Q${w / 2},${line - 26} ${w},${line + 8}V${h}H0z`;
  // Scattered by remainders, so the same box gives the same sky in each build. With 300 by 300,
  // index 2 lands at x 376 % 300 = 76 and y 24 + 118 = 142, with size 10.
  const glint = (index: number) =>
    sparkle((index * 173 + 30) % w, 24 + ((index * 59) % (h * 0.4)), 4 + (index % 3) * 3, fade('#fff', 0.8));
  // Painted from back to front, with the dark pool under the figures laid on the ground before the
  // sights. The rays reach 0.7 of the width from the centre, past both sides, so callers have to
  // clip the result, as scenes.art.ts and the posters do.
  return [
    rect(0, 0, w, h, 0, vertical(zenith, [0.7, horizon])),
    group({ opacity: 0.45 }, rays(w / 2, line - 20, w * 0.7, '#fff', 14)),
    halo(w / 2, line - 30, w * 0.34, lighten(horizon, 0.6)),
    times(9, glint),
    path(far, fade(darken(ground, 0.15), 0.55)),
    path(near, vertical(lighten(ground, 0.2), darken(ground, 0.22))),
    times(8, (index) =>
      circle((index * 131 + 24) % w, line + 34 + ((index * 23) % 60), 3 + (index % 2) * 2, fade('#fff', 0.22)),
    ),
    ellipse(w / 2, h - 42, w * 0.34, 26, fade(darken(ground, 0.6), 0.35)),
    shadow(3, emoji(left, w * 0.14, line - 32, w * 0.26), emoji(right, w * 0.87, line - 24, w * 0.23)),
    emoji(aloft, w * 0.86, h * 0.3, w * 0.13),
  ];
}
