/*
 * Composes the rank emblems as bare markup about a common origin, leaving canvas and shadow to the
 * modules that import them. Each emblem is a stack of layers, later ones on top, in which the
 * place in RANKS switches ornaments on or off. A layer whose condition fails leaves false in the
 * list.
 */
import {
  cast,
  clip,
  crown,
  darken,
  fade,
  group,
  jewel,
  type Markup,
  METALS,
  mirrored,
  path,
  RANKS,
  radial,
  type Shades,
  sparkle,
  star,
  TONES,
  text,
  wings,
} from '../lib';

const SHIELD = 'M0,-76Q30,-58 62,-58V6Q62,58 0,88Q-62,58 -62,6V-58Q-30,-58 0,-76z';

/**
 * The second path repeats the outline at 0.8, leaving a metal rim; the clip keeps the slanted
 * shine inside the shield.
 */
const shield = (metal: Shades) => [
  path(SHIELD, cast(metal, 5)),
  group(
    { scale: 0.8 },
    path(SHIELD, { fill: radial(metal.base, darken(metal.lip, 0.15)), stroke: metal.lip, width: 4 }),
  ),
  clip(path(SHIELD, '#fff'), path('M-70,-80H70V-40L-70,24z', fade('#fff', 0.16))),
];

/** The emblems of ranks 1 to 6, each grander than the last, about (0, 0) and within 260 units. */
export const EMBLEMS: readonly Markup[] = RANKS.map(([metal, stone], index) => [
  wings(46, -8, 62 + index * 5, Math.min(index + 2, 5), index === 5 ? METALS.gold : metal, 8),
  index > 1 && mirrored(0, path('M8,60L46,50L58,104L38,95L26,112z', cast(stone, 3))),
  shield(metal),
  index > 3 && crown(-62, 76, METALS.gold, index === 5 ? TONES.red : stone),
  index > 1 && index < 4 && star(0, -76, 22, cast(metal, 3)),
  index < 3 ? [star(0, 2, 38, cast(metal, 4)), index > 0 && jewel(0, 3, 12, stone)] : jewel(0, 0, 34, stone),
  index > 1 && sparkle(-42, -46, 14),
]);

export const UNRANKED: Markup = [shield(TONES.slate), text('?', 0, 2, 88, '#E9E5F7')];
