/** The shop's tab: a market stall under a striped awning, and the lucky bags on its top shelf. */
import {
  alone,
  COLORS,
  cast,
  centred,
  circle,
  darken,
  each,
  ellipse,
  emojiIcon,
  fade,
  gloss,
  group,
  jewel,
  line,
  METALS,
  mirrored,
  path,
  pearl,
  radial,
  rect,
  shadow,
  sliced,
  soft,
  sparkle,
  svg,
  TONES,
  text,
  times,
  under,
  vertical,
} from '../lib';
import { LUCKY_EGGS, type LuckyEgg } from './luckyEggs';

const { gold, wood } = METALS;

const wall = svg(720, 1280, rect(0, 0, 720, 1280, 0, radial('#7A2FB0', '#43198A', COLORS.night)));

/**
 * Has to divide 720 evenly, as the quotient is the number of stripes. Nine is odd, which puts red
 * at both ends.
 */
const STRIPE = 80;
/**
 * The white entry has no lip because the stripes read only light and base.
 */
const STRIPE_COLORS = [TONES.red, { light: '#FFFFFF', base: '#FFE9D0' }];

const awning = svg(
  720,
  148,
  shadow(
    4,
    times(720 / STRIPE, (index) => {
      // The remainder is always 0 or 1, so the fallback only satisfies the type of an indexed
      // read.
      const { light, base } = STRIPE_COLORS[index % 2] ?? TONES.red;
      // The arc is as wide as the stripe and 30 deep, so the scallop hangs to y 136 and leaves 12
      // units of the picture for the shadow.
      return path(`M${index * STRIPE},0h${STRIPE}V106a${STRIPE / 2},30 0 0 1 -${STRIPE},0z`, vertical(light, base));
    }),
  ),
  rect(0, 92, 720, 12, 0, fade(COLORS.well, 0.14)),
  // Behind the balances, which stripes would make hard to read.
  shadow(
    2,
    rect(108, 10, 504, 80, 40, { fill: vertical(TONES.violet.base, TONES.violet.lip), stroke: gold.base, width: 4 }),
  ),
);

/**
 * The left ornaments are drawn once and mirrored about the middle. The wooden board itself is left
 * blank.
 */
const sign = svg(
  640,
  72,
  mirrored(
    320,
    line(30, 34, 140, 34, fade(gold.base, 0.7), 3),
    jewel(24, 34, 8, TONES.pink),
    sparkle(112, 34, 12, gold.light),
  ),
  rect(140, 8, 360, 62, 20, wood.lip),
  rect(140, 3, 360, 61, 20, cast(wood, 3)),
  gloss(148, 8, 344, 22, 11, 0.25),
  mirrored(320, pearl(158, 34, 5, gold)),
);

/**
 * Back to front: the dark mouth, the egg, then the sack, which hides the egg's lower part, and
 * last the frill, cord and pearl. The egg is scaled by 0.58 and raised by 18, so a point at -104
 * lands near -78, within the picture's half height of 84.
 */
const bag = ({ drawing, cloth }: LuckyEgg) =>
  centred(
    168,
    shadow(
      3,
      ellipse(0, 12, 56, 14, darken(cloth.lip)),
      group({ y: -18, scale: 0.58 }, drawing),
      path('M-48,26C-76,48 -68,78 -40,78H40C68,78 76,48 48,26z', cast(cloth, 3)),
      path(
        'M-60,8Q-46,26 -30,18Q-16,30 0,22Q16,30 30,18Q46,26 60,8Q62,22 48,32Q0,48 -48,32Q-62,22 -60,8z',
        cast(cloth, 3),
      ),
      path('M-49,32Q0,50 49,32M0,42l-12,22M0,42l12,22', { stroke: gold.light, width: 5 }),
      pearl(0, 42, 8, gold),
    ),
    sparkle(-58, -44, 11),
    sparkle(56, -58, 8),
  );

/** Its tail is at the left. */
const bubble = svg(
  340,
  140,
  shadow(
    2,
    path('M24,4H316q20,0 20,20V100q0,20 -20,20H56L42,135L28,120H24q-20,0 -20,-20V24q0,-20 20,-20z', {
      fill: COLORS.paper,
      stroke: gold.base,
      width: 3,
    }),
  ),
);

/**
 * The awning's margins of 2 and 140 leave only six of its 148 rows to stretch, so scallops and
 * balance plate keep their shape. The bags are numbered from one in the order of LUCKY_EGGS. The
 * advertisement icon stands outside the prefix because it belongs to another folder.
 */
export default {
  ...under('ui/gui/shop/texture', {
    'page/wall': alone(soft(wall, 0.2)),
    // The cloth is drawn out upward, behind a phone's notch.
    'page/awning': sliced(awning, 0, 2, 0, 140),
    'page/sign': sign,
    ...each(LUCKY_EGGS, (kind, index) => [`luckyBag/luckyBag-bag-${index + 1}`, bag(kind)]),
    'luckyBag/luckyBag-icon-1': emojiIcon('coin', 48),
    'luckyBag/luckyBag-icon-2': emojiIcon('gem-stone', 48),
    'luckyBag/luckyBag-icon-unknown': centred(44, circle(0, 0, 20, cast(TONES.violet)), text('?', 0, 0, 30)),
    'luckyBag/bubble': bubble,
  }),
  'ui/gui/common/texture/icon/icon-ad': emojiIcon('clapper-board', 56),
};
