/** Heaps of gold and diamonds that grow with the size of a pack, and the ribbons of the shop's cards. */
import {
  type ArtTable,
  alone,
  cast,
  centred,
  each,
  emoji,
  gloss,
  type Markup,
  path,
  type Shades,
  shadow,
  sliced,
  soft,
  sparkle,
  svg,
  TONES,
  under,
} from '../lib';
import { brimming, coin, gem, heap, stack } from './heaps';

const SIZE = 180;

/**
 * The place in the list is the tier in the file name, from new-gold-0 up, so a new heap put in the
 * middle renames all that follow.
 */
const GOLD: Markup[] = [
  [stack(-16, 30, 2), coin(20, 20, 62)],
  [stack(-18, 36, 5), coin(22, 26, 62)],
  [stack(-34, 36, 4), stack(12, 28, 7), coin(36, 36, 58)],
  [stack(0, 20, 8), stack(-46, 38, 5), stack(46, 38, 6), stack(-8, 52, 3), coin(30, 50)],
  [emoji('money-bag', 0, -6, 140), stack(-52, 52, 3), coin(48, 50)],
  [brimming(1, 'coin'), coin(54, 56, 44)],
  [brimming(4, 'coin'), stack(-56, 62, 3), coin(56, 58, 44)],
  [brimming(5, 'coin'), emoji('crown', 0, -52, 62), stack(-56, 62, 4), stack(56, 62, 3)],
];

/**
 * Has as many entries as GOLD and follows the same rule of order.
 */
const DIAMONDS: Markup[] = [
  gem(0, 10, 84),
  [gem(-26, 20, 66), gem(20, 12, 84)],
  heap('gem-stone', 2, 28, 80),
  heap('gem-stone', 3, 40, 66),
  [emoji('purse', 0, -8, 132), gem(-48, 48), gem(48, 48), gem(0, 52, 58)],
  [brimming(2, 'gem-stone'), gem(54, 56, 44)],
  [brimming(3, 'gem-stone'), gem(-56, 58, 46), gem(56, 58, 46)],
  [brimming(5, 'gem-stone'), emoji('crown', 0, -52, 62), gem(-56, 58), gem(56, 58)],
];

/** The cards show it at 140 units, for which fewer pixels do. */
const pack = (shapes: Markup, tier = 2) =>
  soft(centred(SIZE, shadow(3, shapes), tier > 1 && [sparkle(-58, -44, 11), sparkle(62, -22, 8)]), 1.2);

/** The shop's window shows all at once but the least and the greatest. */
const packs = (currency: string, drawings: Markup[]): ArtTable =>
  each(drawings, (shapes, tier) => {
    // With eight drawings the divisor is 7, so only tiers 0 and 7 leave no remainder. A list of
    // one would give NaN and not count as an end.
    const isAtAnEnd = tier % (drawings.length - 1) === 0;
    // The tier also decides the sparkles: 0 and 1 go without.
    const picture = pack(shapes, tier);
    return [`new-${currency}-${tier}`, isAtAnEnd ? alone(picture) : { ...picture, sheet: currency }];
  });

/**
 * The border of 22 on the right takes in the whole swallow tail, which is cut from 117 back to 106
 * on a width of 120, so stretching doesn't distort it.
 */
const ribbon = (tone: Shades) =>
  sliced(
    svg(
      120,
      44,
      path('M10,3H117L106,21L117,39H10Q3,39 3,32V10Q3,3 10,3z', cast(tone, 2.5)),
      gloss(8, 6, 96, 13, 6, 0.35),
    ),
    16,
    12,
    22,
    12,
  );

/**
 * The ribbons are numbered by the order of their tones: green is vec1, orange vec2, red vec3. The
 * gold rush board passes no tier, so it gets the default of 2 and with it the sparkles.
 */
export default {
  ...under('ui/gui/common/texture/icon', {
    ...packs('gold', GOLD),
    ...packs('diamond', DIAMONDS),
    'icon-goldrush-board': alone(pack([emoji('fire', 30, -22, 112), emoji('money-bag', -10, 10, 122), coin(48, 50)])),
  }),
  ...each([TONES.green, TONES.orange, TONES.red], (tone, index) => [
    `ui/gui/hall/texture/vec${index + 1}`,
    ribbon(tone),
  ]),
};
