/** Ranked play in three pictures: the duel, the climb and the chest. */
import { GUIDE_PAGE, rankedPicture } from '@/ranked/look/rankedArt';
import { BLUE, RED, RED_DIE, standingPawn, thrownDie, WHITE_DIE } from '../board/figures';
import { CHESTS, chestBox, closedChest, openLid } from '../catalog/chests';
import { EMBLEMS } from '../catalog/ranks';
import {
  alone,
  cast,
  clip,
  emoji,
  fade,
  group,
  halo,
  JIGSAW,
  type Markup,
  METALS,
  mirrored,
  path,
  RANKS,
  rays,
  rect,
  shadow,
  soft,
  svg,
  TONES,
  text,
  tiltedEmoji,
  vertical,
} from '../lib';
import { drum, pennant, stars } from './stonework';

const { w, h } = GUIDE_PAGE;
const MIDDLE = w / 2;

/**
 * Sky and stars come first and the shapes last, all cut to the rounded page. A shape may therefore
 * run past the edge, as the stairs do.
 */
const page = (sky: string[], ...shapes: Markup[]) =>
  alone(
    soft(
      svg(w, h, clip(rect(0, 0, w, h, 26, '#fff'), rect(0, 0, w, h, 0, vertical(...sky)), stars(36, w, h), shapes)),
      1.1,
    ),
  );

const light = (y: number) => [rays(MIDDLE, y, 400, fade('#FFE066', 0.5)), halo(MIDDLE, y, 190, '#FFE9A8')];

/**
 * The drums are mirrored but the pawns are not, because their camps differ. Their x values, 140
 * and 460, add up to 600, so they stand on the drums while the page is 600 wide.
 */
const duel = page(
  ['#141B63', '#3F6BDB'],
  light(180),
  mirrored(MIDDLE, pennant(64, 0, 170, TONES.red), drum(140, 466, 96, 36, METALS.midnight)),
  shadow(5, group({ x: MIDDLE, y: 186, scale: 1.15 }, EMBLEMS[5])),
  standingPawn(RED, 140, 468, 3),
  standingPawn(BLUE, 460, 468, 3),
  shadow(3, text('VS', MIDDLE, 392, 92, { fill: '#FFE066', stroke: '#7A3D00', width: 12 })),
  thrownDie(WHITE_DIE, 272, 492, 0.62, -14),
  thrownDie(RED_DIE, 336, 502, 0.5, 18),
);

/**
 * Each step is 92 further right and 58 higher: index 0 is at x 24 with its top at 480, index 5 at
 * x 484 with its top at 190. The blocks are as tall as the whole page, so none ends above its
 * foot. RANKS and EMBLEMS are paired by index and must keep the same order.
 */
const stairs = RANKS.map(([metal], index) => {
  const [x, top] = [24 + index * 92, 480 - index * 58];
  return [
    rect(x, top, 92, h, 10, { fill: vertical(metal.base, [0.5, metal.lip]), stroke: metal.lip, width: 3 }),
    rect(x - 2, top - 4, 96, 18, 8, cast(metal, 3)),
    shadow(3, group({ x: x + 46, y: top - 54, scale: 0.42 + index * 0.02 }, EMBLEMS[index])),
  ];
});

const climb = page(
  ['#3B1C9A', '#E86FA8', '#FFC58A'],
  halo(530, 130, 190, '#FFF0A0'),
  shadow(3, path('M70,300Q150,170 290,128L280,100L362,106L312,172L302,146Q170,190 70,300z', cast(TONES.green, 4))),
  stairs,
  CHESTS[3] && shadow(4, group({ x: 470, y: 470 }, closedChest(CHESTS[3], 0.75))),
);

const fragment = (x: number, y: number, angle: number, tone: keyof typeof TONES) =>
  shadow(3, group({ x, y, angle, scale: 0.62 }, path(JIGSAW, cast(TONES[tone], 6))));

/**
 * x, y and size of each coin.
 */
const COINS = [
  [210, 200, 62],
  [384, 190, 70],
  [150, 330, 52],
  [456, 330, 56],
  [300, 226, 58],
] as const;

/**
 * The lid is painted before the box, so the box covers the lid where they overlap, and one group
 * scales both so that they still fit. Coins and fragments come later and lie in front.
 */
const treasure = page(
  ['#0B3A4F', '#1B8F94'],
  light(320),
  drum(MIDDLE, 484, 200, 40, METALS.midnight),
  CHESTS[4] && shadow(5, group({ x: MIDDLE, y: 376, scale: 1.35 }, openLid(CHESTS[4]), chestBox(CHESTS[4]))),
  COINS.map(([x, y, size]) => emoji('coin', x, y, size)),
  fragment(120, 190, -18, 'blue'),
  fragment(486, 180, 16, 'orange'),
  tiltedEmoji('glowing-star', 300, 110, 104, 8),
);

export default {
  [rankedPicture('guide-1')]: duel,
  [rankedPicture('guide-2')]: climb,
  [rankedPicture('guide-3')]: treasure,
};
