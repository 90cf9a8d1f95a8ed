/** The player card, its editor and the report. */

import { BLUE, GREEN, posedPawn, RED, RED_DIE, standingPawn, thrownDie, WHITE_DIE, YELLOW } from '../board/figures';
import {
  alone,
  cast,
  centred,
  circle,
  clip,
  crown,
  each,
  ellipse,
  emojiIcon,
  fade,
  glyph,
  glyphIcon,
  group,
  halo,
  type Markup,
  METALS,
  path,
  polygon,
  rays,
  rect,
  type Shades,
  shadow,
  soft,
  sparkle,
  svg,
  TONES,
  text,
  times,
  under,
  vertical,
} from '../lib';

const WIDTH = 616;
/**
 * Seven pennants run through four tones, so the string starts again at red with the fifth.
 */
const PENNANTS = [TONES.red, TONES.yellow, TONES.green, TONES.pink];

/** A string of pennants from the left edge up to the portrait. */
const bunting = group(
  { y: 118, angle: -21 },
  path('M-10,0H270', { stroke: '#fff', width: 2.5 }),
  times(7, (index) => {
    // The remainder keeps the index inside the list; the fallback is there for the type.
    const { light, base } = PENNANTS[index % PENNANTS.length] ?? TONES.red;
    // Each pennant is 30 wide in a step of 37, which leaves gaps of 7. The last one ends at 252,
    // short of the string's end at 270.
    const x = index * 37;
    return polygon(
      [
        [x, 0],
        [x + 30, 0],
        [x + 15, 30],
      ],
      vertical(light, base),
    );
  }),
);

/** A sky over two hills, with rounded upper corners, lit from behind the portrait. */
function sky(height: number, ...sights: Markup[]) {
  // The clipping shape is 40 taller than the picture, more than its radius of 32, so the lower
  // corners fall outside and only the upper ones look round. The hills are centred 30 below the
  // edge and rise 32 above it.
  const scene = clip(
    rect(0, 0, WIDTH, height + 40, 32, '#fff'),
    rect(0, 0, WIDTH, height, 0, vertical('#35C2F0', '#2379E8', '#2B4FC4')),
    rays(WIDTH / 2, 10, 440, '#6FD2FF', 16),
    halo(WIDTH / 2, 10, 190, '#D9FBFF'),
    [30, WIDTH - 30].map((x) => ellipse(x, height + 30, 150, 62, vertical('#62E08A', '#11703A'))),
    rect(0, height - 5, WIDTH, 5, 0, vertical(METALS.gold.light, METALS.gold.base)),
  );
  // The sights are added after the clipped scene and are not cut by its rounded corners, so keep
  // them clear of those corners.
  return alone(soft(svg(WIDTH, height, scene, sights), 1.2));
}

/**
 * The second bunting is the first one flipped: shifted by the full width and scaled by -1, x
 * becomes 616 - x. The tilted string ends near x 252 on the left and so near 364 on the right. The
 * small yellow pawn precedes the large red one and stands behind it.
 */
const banner = sky(
  310,
  bunting,
  group({ x: WIDTH, scaleX: -1 }, bunting),
  [sparkle(44, 176, 10), sparkle(578, 168, 12), sparkle(128, 216, 7, fade('#fff', 0.7))],
  [standingPawn(YELLOW, 88, 296, 1.15), standingPawn(RED, 42, 294, 1.6)],
  [standingPawn(GREEN, 576, 294, 1.6), thrownDie(WHITE_DIE, 526, 276, 0.36, -10)],
);

/**
 * Figures carry their own coordinates for this height. The hills now rise to y 118, and the pawns'
 * feet at 136 and 142 rest on them.
 */
const lowBanner = sky(
  150,
  [sparkle(186, 44, 9), sparkle(440, 38, 11), sparkle(574, 34, 7)],
  [standingPawn(BLUE, 566, 136, 1.5), thrownDie(RED_DIE, 510, 118, 0.36, 12), standingPawn(YELLOW, 112, 142, 0.9)],
);

/**
 * The white stroke must follow the spread, or an outline from the cast could replace it. The
 * symbol stays outside the shadow.
 */
const medallion = (symbol: string, tone: Shades) =>
  centred(112, shadow(2, circle(0, 0, 48, { ...cast(tone), stroke: '#fff', width: 6 })), glyph(symbol, 0, 0, 64));

/**
 * The position is the number in the file name: 0 is the incognito mark, 1 male, 2 female. Do not
 * reorder.
 */
const GENDERS = [
  medallion('incognito-mode-fill', TONES.slate),
  medallion('male-line', TONES.blue),
  medallion('female-line', TONES.pink),
];

/**
 * Keys are the ends of the file names, values the emoji to draw. Two keys may share a picture, as
 * the trophy shows.
 */
const OBJECTS = {
  'tab-rank': 'trophy',
  'tab-stats': 'bar-chart',
  gift: 'wrapped-gift',
  gold: 'coin',
  rate: 'bullseye',
  earning: 'money-bag',
  wins: 'trophy',
  promoter: 'megaphone',
  family: 'house',
};

const SYMBOLS = {
  edit: 'pencil-fill',
  like: 'thumb-up-2-fill',
  unfriend: 'user-remove-2-fill',
  report: 'alert-fill',
};

/**
 * Objects, symbols and the single icons share the prefix info-icon-, so their names must differ; a
 * repeated key would silently replace the earlier picture.
 */
export default under('ui/gui/info/texture', {
  'info-banner': banner,
  'info-banner-low': lowBanner,
  'info-siren': alone(emojiIcon('police-car-light', 120)),
  'info-icon-vip': centred(
    64,
    shadow(1, crown(4, 50, METALS.gold, TONES.red), rect(-27, 2, 54, 24, 9, cast(TONES.red))),
    text('VIP', 0, 14, 22),
  ),
  ...each(GENDERS, (icon, gender) => [`info-icon-gender-${gender}`, icon]),
  ...each(Object.entries(OBJECTS), ([name, source]) => [`info-icon-${name}`, emojiIcon(source, 68)]),
  'info-icon-games': centred(68, thrownDie(WHITE_DIE, 0, 0, 0.5)),
  'info-icon-kills': centred(68, shadow(2, posedPawn(RED, -22, 9, 1, 68))),
  ...each(Object.entries(SYMBOLS), ([name, source]) => [`info-icon-${name}`, glyphIcon(source, 52)]),
});
