/** The ranked page's arena, and the small signs that the other ranked screens borrow from it. */
import { rankedPicture } from '@/ranked/look/rankedArt';
import { plainDie, WHITE_DIE } from '../board/figures';
import {
  alone,
  cast,
  centred,
  circle,
  emojiIcon,
  fade,
  group,
  halo,
  METALS,
  mirrored,
  path,
  rect,
  shadow,
  star,
  svg,
  TONES,
  times,
  vertical,
} from '../lib';
import { beam, drum, HEIGHT, pennant, pillar, scene, stars, WIDTH } from './stonework';

const STONE = { light: '#4C63C9', base: '#2B3A8F', lip: '#141B56' };
const FLOOR = 1010;
const MIDDLE = WIDTH / 2;
const CROWD = [TONES.red, TONES.yellow, TONES.green, TONES.blue];

/** One tier of the stands, full of pieces that have come to watch. */
function tier(row: number) {
  // Rows go down the picture, from 760 for row 0 to 946 for row 3. Later rows are painted over the
  // stands of earlier ones.
  const edge = FLOOR - 250 + row * 62;
  // Follows the rim drawn below exactly: a quadratic curve whose control point is 112 lower sags
  // by 56 in the middle. Change one and the other must follow, or the watchers leave their rim.
  const sag = (x: number) => edge + 56 * (1 - ((x - MIDDLE) / MIDDLE) ** 2);
  const watchers = times(22, (seat) => {
    const x = seat * 35 + (row % 2) * 17;
    // Stepping by 3 through four colours gives neighbours different ones, and adding the row
    // shifts the sequence from tier to tier.
    const color = fade(CROWD[(seat * 3 + row) % CROWD.length]?.light ?? '#fff', 0.26);
    return [circle(x, sag(x) - 27, 8, color), path(`M${x - 11},${sag(x)}q11,-38 22,0z`, color)];
  });
  const fill = vertical('#22307F', [0.3, '#151C5C']);
  // The stand is painted after the watchers and so covers whatever hangs below the rim.
  return [
    watchers,
    path(`M0,${edge}Q${MIDDLE},${edge + 112} ${WIDTH},${edge}V${FLOOR + 60}H0z`, { fill, stroke: '#3A4DB0' }),
  ];
}

/**
 * The floor has the same sag of 112 as the tiers and is painted after them, hiding their lower
 * edges. Pillars, pennants and beams are given for the left side and mirrored about MIDDLE.
 */
const arena = scene(
  rect(0, 0, WIDTH, HEIGHT, 0, vertical('#0C0F3D', [0.3, '#1A2A86'], [0.5, '#2F55C4'], '#0C0F3D')),
  stars(70, WIDTH, 760),
  times(4, tier),
  path(`M0,${FLOOR}Q${MIDDLE},${FLOOR + 112} ${WIDTH},${FLOOR}V${HEIGHT}H0z`, {
    fill: vertical('#3249B4', [0.3, '#1A2370'], '#0C0F3D'),
    stroke: METALS.gold.lip,
    width: 4,
  }),
  mirrored(
    MIDDLE,
    pillar(22, 620, FLOOR + 40, STONE),
    pennant(34, 650, 190, TONES.red),
    beam(90, MIDDLE, 1100, 190, '#BFE0FF'),
  ),
  halo(MIDDLE, 760, 330, '#5E8FF0'),
);

const bonus = centred(
  72,
  shadow(2, star(-4, 0, 30, cast(METALS.gold, 3))),
  path('M20,0L34,17H26V31H14V17H6z', cast(TONES.green, 2.5)),
);

/**
 * The podium's drum spans y 6 to 128, counting the half-height of its ellipse, about 30, at both
 * ends, so it fits into 140 with its shadow.
 */
export default {
  [rankedPicture('arena')]: arena,
  [rankedPicture('podium')]: svg(400, 140, shadow(4, drum(200, 36, 186, 62, METALS.midnight))),
  [rankedPicture('bonus')]: bonus,
  [rankedPicture('flame')]: emojiIcon('fire', 72),
  // The chests' screen shows this one too, and needs none of the others.
  [rankedPicture('games')]: alone(centred(72, shadow(2, group({ scale: 0.54 }, plainDie(WHITE_DIE))))),
  [rankedPicture('win-rate')]: emojiIcon('bullseye', 72),
  [rankedPicture('rules')]: emojiIcon('clipboard', 80),
  [rankedPicture('swords')]: emojiIcon('crossed-swords', 72),
};
