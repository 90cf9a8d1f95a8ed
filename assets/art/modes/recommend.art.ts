/** The posters of the recommended kinds of game, and the marks of the offer of a higher table. */

import { guidePlayPicture, POSTER, posterName } from '@/hall/recommend/recommendArt';
import { BLUE_DIE, GREEN_DIE, RED_DIE, standingPawn, thrownDie, WHITE_DIE } from '../board/figures';
import { redRosette } from '../catalog/signs';
import { alone, cast, centred, clip, emoji, gloss, type Markup, path, rect, shadow, sparkle, svg, TONES } from '../lib';
import { LIGHT, landscape, MEADOW, type Place } from './landscapes';

const { w, h } = POSTER;

/**
 * The white rectangle is the shape that clips the rest, which rounds the corners and cuts off the
 * landscape's overhang. The emblem goes over the landscape and the foreground over both.
 */
const poster = (place: Place, emblem: string, ...foreground: Markup[]) =>
  alone(
    svg(
      w,
      h,
      clip(rect(0, 0, w, h, 28, '#fff'), landscape(place, w, h), shadow(4, emoji(emblem, w / 2, 112, 150)), foreground),
    ),
  );

/**
 * The pieces stand 80 to each side of x 150, with the die between them and painted last. These are
 * fixed numbers that don't follow POSTER, so a new poster size needs new ones.
 */
const duel = (left: number, right: number, die: number): Markup => [
  standingPawn(left, 70, 254, 1.7),
  standingPawn(right, 230, 254, 1.7),
  thrownDie(die, 150, 218, 0.72, 10),
];

const classic = poster(MEADOW, 'crown', duel(1, 3, WHITE_DIE));
/**
 * Takes the colours of the second blitz place but other sights, so the poster is related to that
 * scene without repeating it.
 */
const blitz = poster(
  [...LIGHT.beach, 'palm-tree', 'chequered-flag', 'stopwatch'],
  'high-voltage',
  duel(0, 2, GREEN_DIE),
);
const magic = poster(
  [...LIGHT.fairground, 'mushroom', 'castle', 'crescent-moon'],
  'crystal-ball',
  duel(3, 0, BLUE_DIE),
);
const goldRush = poster([...LIGHT.desert, 'cactus', 'pick', 'coin'], 'money-bag', duel(1, 0, WHITE_DIE));
const rank = poster(
  ['#2A2C8F', '#8FC4FF', '#5546C4', 'shield', 'crossed-swords', 'glowing-star'],
  'trophy',
  duel(0, 3, RED_DIE),
);
const crush = poster(
  ['#E83E8C', '#FFE0EC', '#F58FC0', 'rose', 'love-letter', 'two-hearts'],
  'heart-with-arrow',
  duel(0, 2, RED_DIE),
);

/** By type and mode. Matches with a host come in two modes. */
const POSTERS = [
  [0, 0, classic],
  [0, 2, blitz],
  [0, 5, magic],
  [1, 2, crush],
  [1, 5, crush],
  [4, 2, rank],
  [5, 4, goldRush],
] as const;

/**
 * Each row's type and mode make the key, so a repeated pair would replace the earlier poster. Both
 * crush rows share one drawing. In the level-up mark the two chevrons are 18 apart, with their
 * tips at y -16 and 2.
 */
export default {
  ...Object.fromEntries(POSTERS.map(([type, mode, art]) => [guidePlayPicture(posterName(type, mode)), art])),
  [guidePlayPicture('arrow')]: centred(
    104,
    shadow(3, path('M-42,-16H2V-36L44,0L2,36V16H-42z', cast(TONES.green, 5))),
    gloss(-36, -11, 48, 12, 6),
  ),
  [guidePlayPicture('level-up')]: centred(
    100,
    shadow(2, redRosette(0, 0, 43)),
    [-6, 12].map((y) => path(`M-16,${y + 5}L0,${y - 10}L16,${y + 5}`, { stroke: '#fff', width: 8 })),
    sparkle(34, -34, 12),
  ),
};
