/** What the three lucky bags hold: a surprise, a golden and a crystal egg. */
import { EGG, egg } from '../catalog/eggs';
import { clip, fade, jewel, type Markup, METALS, path, type Shades, star, TONES, text } from '../lib';

/**
 * The drawing is laid out about the origin, because the shop page shrinks and moves it as one
 * group into the bag.
 */
export interface LuckyEgg {
  /**
   * The bag's picture is built from the drawing and the cloth alone, so this name has no effect on
   * it.
   */
  animation: string;
  drawing: Markup;
  /** The cloth of its bag. */
  cloth: Shades;
}

/**
 * Clipped to the egg's own outline, so the cut lines end exactly at its edge.
 */
const facets = clip(
  path(EGG, '#fff'),
  path('M0,-104L-34,-40L0,10L34,-40zM-80,0L-34,-40M80,0L34,-40M-60,40L0,10L60,40', {
    stroke: fade('#fff', 0.6),
    width: 3,
  }),
);

/**
 * Order counts: the shop page numbers its bag pictures by position, from one.
 */
export const LUCKY_EGGS: readonly LuckyEgg[] = [
  {
    animation: 'Advertising-Egg',
    drawing: [
      egg(METALS.silver, TONES.blue.base),
      text('?', 4, -18, 96, { fill: TONES.yellow.light, stroke: TONES.blue.lip, width: 10 }),
    ],
    cloth: TONES.green,
  },
  {
    animation: 'Gold-Egg',
    drawing: [
      egg(METALS.gold, TONES.red.base),
      star(2, -18, 34, { fill: METALS.gold.light, stroke: METALS.gold.lip, width: 4 }),
    ],
    cloth: TONES.red,
  },
  {
    animation: 'Diamond-Egg',
    drawing: [egg(METALS.legend, TONES.yellow.light), facets, jewel(0, -24, 26, METALS.diamond)],
    cloth: TONES.violet,
  },
];
