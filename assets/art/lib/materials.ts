/** What treasures are made of, and the ornaments that they share. */
import { TONES } from '@/ui/kit/palette';
import { darken, lighten, type Shades } from './color';
import type { Markup } from './markup';
import { sphere, vertical } from './paint';
import { circle, ellipse, group, mirrored, path, polar, polygon, times } from './shapes';

export const METALS = {
  wood: { light: '#D99A5B', base: '#A8642E', lip: '#663612' },
  bronze: { light: '#FFC596', base: '#CF7A3C', lip: '#7F3F17' },
  silver: { light: '#FFFFFF', base: '#B4BDD9', lip: '#646D96' },
  gold: { light: '#FFF0A0', base: '#F7B016', lip: '#A86400' },
  platinum: { light: '#D6FFF6', base: '#46C9BC', lip: '#17727A' },
  diamond: { light: '#D9F3FF', base: '#4BA8FF', lip: '#1F4FB5' },
  legend: { light: '#FFC2F0', base: '#C44DF0', lip: '#65199E' },
  midnight: { light: '#5B4BA8', base: '#271A63', lip: '#120A38' },
} as const satisfies Record<string, Shades>;

/** The six ranks of the ladder, from Bronze to Legend: a metal and a jewel each. */
export const RANKS: readonly (readonly [metal: Shades, jewel: Shades])[] = [
  [METALS.bronze, TONES.orange],
  [METALS.silver, TONES.blue],
  [METALS.gold, TONES.red],
  [METALS.platinum, TONES.green],
  [METALS.diamond, TONES.violet],
  [METALS.legend, TONES.yellow],
];

/** The colour of an item's quality, from the commonest. */
export const QUALITIES: readonly Shades[] = [TONES.slate, TONES.blue, TONES.violet, TONES.orange];

/** The outline of a fragment, about 120 units across. */
export const JIGSAW = 'M-54,-44H-14a17,17 0 1 1 24,0H46V-6a17,17 0 1 1 0,24V58H-54V18a13,13 0 1 0 0,-22z';

/** Polished and edged. */
export const cast = ({ light, base, lip }: Shades, width = 2) => ({ fill: vertical(light, base), stroke: lip, width });

export const pearl = (x: number, y: number, r: number, { light, base, lip }: Shades) =>
  circle(x, y, r, { fill: sphere('#fff', [0.3, light], [0.8, base]), stroke: lip, width: r / 5 });

/** A six-sided cut stone. */
export function jewel(x: number, y: number, r: number, { light, base, lip }: Shades): Markup {
  const corners = (radius: number) => times(6, (index) => polar(x, y, radius, index * 60));
  const facets = [light, base, darken(base, 0.25), darken(base, 0.12), lighten(base, 0.15), lighten(light, 0.5)];
  return [
    polygon(corners(r), { fill: lip, stroke: lip, width: r / 4 }),
    facets.map((fill, index) => polygon([[x, y], polar(x, y, r, index * 60), polar(x, y, r, index * 60 + 60)], fill)),
    polygon(corners(r * 0.56), vertical(lighten(light, 0.35), base)),
    ellipse(x - r * 0.2, y - r * 0.22, r * 0.17, r * 0.11, '#fff'),
  ];
}

/** Two fans of feathers, rooted `gap` to either side of x = 0. */
export function wings(gap: number, y: number, length: number, feathers: number, metal: Shades, lift = 0): Markup {
  const feather = path('M0,8C30,20 78,10 100,-22C66,-16 30,-22 0,-8z', cast(metal, 200 / length));
  const fan = times(feathers, (index) =>
    group(
      {
        x: gap,
        y: y + index * length * 0.1,
        angle: index * 22 - 32 - lift,
        scale: (length / 100) * (1 - index * 0.13),
      },
      feather,
    ),
  );
  return mirrored(0, fan.reverse());
}

/** A crown that stands on (0, y). */
export const crown = (y: number, width: number, metal: Shades, stone: Shades) =>
  group(
    { y, scale: width / 100 },
    path('M-38,0L-48,-46L-22,-26L0,-58L22,-26L48,-46L38,0Q0,8 -38,0z', cast(metal, 5)),
    [pearl(-48, -48, 7, metal), pearl(0, -60, 8, metal), pearl(48, -48, 7, metal)],
    jewel(0, -17, 11, stone),
  );
