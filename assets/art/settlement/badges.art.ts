/** The small things on a result's pages: places, stars, career flags and likes. */

import { SettleSpine, STAGE_FLAGS, settlePicture } from '@/game/settlement/look/settlementArt';
import { scatter } from '../board/sparks';
import { medalFace } from '../catalog/signs';
import {
  type ArtTable,
  alone,
  COLORS,
  cast,
  centred,
  circle,
  crown,
  emoji,
  emojiIcon,
  fade,
  glyph,
  group,
  METALS,
  path,
  radial,
  rect,
  type Shades,
  shadow,
  skeleton,
  soft,
  star,
  svg,
  TONES,
  text,
  times,
} from '../lib';

/**
 * Ordered by stage: the position plus one is the stage number, so inserting a metal renumbers
 * those after it.
 */
const STAGE_METALS = [METALS.bronze, METALS.silver, METALS.gold, METALS.diamond, METALS.legend];
/**
 * The keys must cover the values of `STAGE_FLAGS`, which look up their emoji here.
 */
const MOTIFS = { earning: 'money-bag', kills: 'crossed-swords', wins: 'trophy' };

/**
 * The crown is listed before the medal, so the medal covers its base. Places without a crown pass
 * false in its stead.
 */
const place = (metal: Shades, crowned = false) =>
  centred(96, shadow(1.5, crowned && crown(-27, 32, metal, TONES.red), medalFace(0, 35, metal)));

/** A pennant with one pip for each stage reached. */
const flag = (motif: string, metal: Shades, stage: number) =>
  centred(
    84,
    shadow(1.5, path('M-29,-34H29V22L0,37L-29,22z', cast(metal, 2.5)), rect(-34, -39, 68, 8, 4, cast(metal))),
    emoji(motif, 0, -8, 40),
    times(stage, (index) =>
      circle((index - (stage - 1) / 2) * 8.5, 19, 3, { fill: '#fff', stroke: metal.lip, width: 1 }),
    ),
  );

/**
 * The star is designed on a 100-unit square and scaled to `size`, and the shadow grows in step:
 * size 48 gives a scale of 0.48 and a shadow of 0.96, size 184 gives 1.84 and 3.68.
 */
const goldStar = (size: number) =>
  centred(
    size,
    shadow(
      size / 50,
      group(
        { scale: size / 100 },
        star(0, 2, 42, cast(METALS.gold, 6), 5, 0.54),
        star(0, 0, 22, fade('#fff', 0.4), 5, 0.54),
      ),
    ),
  );

/**
 * Used both as the still picture and as the thumb of the animation, so the two look alike when one
 * replaces the other.
 */
const LIKE = centred(64, shadow(1.5, circle(0, 0, 28, cast(TONES.pink))), glyph('thumb-up-2-fill', 0, -1, 34));
/**
 * Supplies parts and motions under matching names; the skeleton below needs both.
 */
const hearts = scatter('heart', [emojiIcon('red-heart', 24)], 7, 64);

/**
 * Makes five flags for each career name. Index 2 gives the name ending in `-3`, the gold metal and
 * three pips, so number, metal and pips agree. `as const` keeps each entry a pair of key and
 * picture, as `Object.fromEntries` expects.
 */
const flags = Object.values(STAGE_FLAGS).flatMap((name) =>
  STAGE_METALS.map(
    (metal, index) =>
      [settlePicture(`settle-my-flag-${name}-${index + 1}`), flag(MOTIFS[name], metal, index + 1)] as const,
  ),
);

/**
 * The first two places are listed twice under different names, and the `settle-ranking` ones are
 * wrapped in `alone`. In the like animation the thumb swells to 1.45 and tilts, but ends at scale
 * 1 and angle 0, which matches the still picture, so nothing jumps when it stops. The hearts are
 * listed ahead of the thumb so that they emerge from behind it.
 */
export default {
  ...Object.fromEntries(flags),
  [settlePicture('settle-ranking-1')]: alone(place(METALS.gold, true)),
  [settlePicture('settle-ranking-2')]: alone(place(METALS.silver)),
  [settlePicture('place-1')]: place(METALS.gold, true),
  [settlePicture('place-2')]: place(METALS.silver),
  [settlePicture('place-3')]: place(METALS.bronze),
  [settlePicture('star')]: goldStar(48),
  [settlePicture('cap')]: soft(goldStar(184), 0.8),
  [settlePicture('cap-slot')]: centred(
    92,
    star(0, 2, 38, { fill: fade(COLORS.well, 0.6), stroke: '#7B63D8', width: 4 }, 5, 0.54),
  ),
  [settlePicture('level')]: centred(
    84,
    shadow(1.5, star(0, 0, 36, cast(TONES.blue, 3), 8, 0.82)),
    text('LV', 0, 0, 30, { fill: '#fff', stroke: TONES.blue.lip, width: 5 }),
  ),
  [settlePicture('like')]: LIKE,
  [settlePicture('sack')]: emojiIcon('money-bag', 72),
  [settlePicture('gold-rush')]: soft(
    svg(360, 640, rect(0, 0, 360, 640, 0, radial('#D9701A', [0.6, '#8A2F1C'], '#3F1030'))),
    0.25,
  ),
  [SettleSpine.like]: skeleton({
    parts: { ...hearts.parts, thumb: LIKE },
    animations: { animation: [0.6, { ...hearts.motions, thumb: { scale: [0.7, 1.45, 1, 1], angle: [0, 20, -8, 0] } }] },
  }),
} satisfies ArtTable;
