/** What the pop-ups of the daily rewards share: a gilded frame and a ribbon, in each one's colour. */
import {
  cast,
  darken,
  each,
  fade,
  METALS,
  mirrored,
  path,
  rect,
  type Shades,
  shadow,
  sliced,
  soft,
  star,
  svg,
  TONES,
  under,
  vertical,
} from '../lib';

const { gold } = METALS;

/**
 * Stretchable frame: the slice margins of 56 exceed the corner radius of 48, so corners keep their
 * shape. The margin of 66 adds the 10 units of lip that show beneath the face.
 */
const frame = ({ light, base, lip }: Shades) =>
  sliced(
    svg(
      160,
      200,
      rect(0, 10, 160, 190, 48, gold.lip),
      rect(0, 0, 160, 190, 48, vertical(gold.light, gold.base)),
      rect(9, 9, 142, 172, 40, { fill: vertical(base, darken(base, 0.35)), stroke: lip, width: 3 }),
      rect(14, 14, 132, 162, 35, { stroke: fade(light, 0.55), width: 3 }),
    ),
    56,
    56,
    56,
    66,
  );

/**
 * Both long edges bow upwards, and the ends stand at x 60 and 500, symmetrical about 280.
 */
const BAND = 'M60,26Q280,-10 500,26V104Q280,68 60,104z';

/**
 * Tails and folds are drawn once and mirrored about 280, the middle of the 560-unit width. They
 * come before the band, which covers their inner ends.
 */
const ribbon = (tone: Shades) =>
  svg(
    560,
    136,
    mirrored(
      280,
      path('M96,48H6L30,86L6,124H96z', { fill: darken(tone.base, 0.2), stroke: tone.lip, width: 4 }),
      path('M60,104L96,124V96z', tone.lip),
    ),
    shadow(3, path(BAND, cast(tone, 4))),
    path('M72,35Q280,1 488,35', { stroke: fade('#fff', 0.5), width: 4 }),
    mirrored(280, star(86, 62, 13, cast(gold))),
  );

export default under('ui/gui/prizes', {
  ...each(['orange', 'blue', 'pink', 'violet'] as const, (tone) => [`frame-${tone}`, frame(TONES[tone])]),
  ...each(['red', 'orange', 'violet'] as const, (tone) => [`ribbon-${tone}`, soft(ribbon(TONES[tone]), 1.25)]),
});
