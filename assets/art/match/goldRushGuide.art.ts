/** The six pages of the Gold Rush guide. */

import { GUIDE_SCENE, guidePicture } from '@/game/match/help/rulesArt';
import { BLUE, GREEN, posedPawn, RED, YELLOW } from '../board/figures';
import { coin } from '../catalog/heaps';
import {
  COLORS,
  circle,
  clip,
  each,
  emoji,
  fade,
  group,
  halo,
  type Markup,
  radial,
  rays,
  rect,
  star,
  svg,
  TONES,
  times,
} from '../lib';
import { cell, die, goal, hop, lettering, rosette, track } from './props';

/**
 * Paints the guide's pages as still pictures of one size. PAGES holds the scenes, drawn about 0,0
 * with small helpers for medallions, flames and streams of coins. The export moves the scenes to
 * the middle, puts faint rays behind them and cuts everything to one rounded frame.
 */
const { w, h } = GUIDE_SCENE;
const TRAIL = TONES.yellow.light;

/**
 * The shapes are placed from the medallion's own centre, which is why callers give them 0,0.
 */
const medallion = (x: number, y: number, ...shapes: Markup[]) =>
  group({ x, y }, circle(0, 0, 48, { fill: fade(COLORS.well, 0.6), stroke: TONES.violet.light, width: 3 }), shapes);

/**
 * The words sit below the middle, in the fire's broad part, and grow with it: at a size of 240
 * they are 48 lower and 86.4 high.
 */
const flame = (words: string, x: number, y: number, size: number) => [
  emoji('fire', x, y, size),
  lettering(words, x, y + size * 0.2, size * 0.36, TONES.red.lip),
];

/** Coins that swell on their way from a payer to the receiver. */
const stream = (x1: number, y1: number, x2: number, y2: number) =>
  times(3, (step) => coin(x1 + ((x2 - x1) * step) / 2, y1 + ((y2 - y1) * step) / 2 - (step % 2) * 14, 30 + step * 7));

/**
 * The order is the page order, as the place in this list gives the picture its number. Within a
 * page, later shapes cover earlier ones, so pawns come after the cells they stand on. Cells given
 * as undefined take the default paper colour; six of side 78 lie 80 apart, from -200 to 200.
 */
const PAGES: Markup[] = [
  [
    medallion(-200, -108, die(6, 0, 0, 0.8, 10)),
    medallion(-200, 0, emoji('crossed-swords', 0, 0, 62)),
    medallion(-200, 108, emoji('shield', 0, 0, 64)),
    [-108, 0, 108].map((y) => hop(-136, y, -24, y * 0.4, 14, TRAIL, 6)),
    rosette('×8', 110, 6, 112),
    emoji('chart-increasing', 216, -106, 76),
  ],
  [
    goal(0, 66, 74),
    posedPawn(RED, 0, 84, 2.4),
    [posedPawn(GREEN, -222, -56, 1.5), posedPawn(BLUE, -222, 130, 1.5), posedPawn(YELLOW, 222, 130, 1.5)],
    [stream(-172, -86, -66, -40), stream(-176, 90, -92, 44), stream(176, 90, 92, 44)],
    rosette('×8', 176, -84, 66),
  ],
  [
    medallion(-190, -56, die(6, 0, 0, 0.8, -10)),
    medallion(-190, 62, lettering('?', 0, 0, 72)),
    flame('×1', -50, 56, 120),
    hop(-34, -20, 62, -50, 40, TRAIL, 7),
    flame('×4', 146, -4, 240),
  ],
  [
    track(
      108,
      times(6, () => undefined),
      78,
    ),
    emoji('collision', 76, 30, 130),
    posedPawn(GREEN, 150, 30, 1.9, 35),
    posedPawn(RED, -30, 124, 2.3),
    stream(140, -104, -14, -56),
    flame('×4', -186, -60, 160),
  ],
  [
    posedPawn(RED, -190, 96, 2.1, -14),
    emoji('money-with-wings', -176, -84, 96),
    hop(-116, 24, 108, 24, -110, TRAIL, 7),
    emoji('money-bag', -4, -28, 156),
    cell(190, 96, COLORS.paper, 84),
    posedPawn(RED, 190, 110, 2.5),
    [coin(140, -74, 44), coin(196, -100, 56), coin(244, -56, 38)],
  ],
  [
    posedPawn(RED, -196, 96, 2.4),
    emoji('chequered-flag', -176, -84, 104),
    emoji('trophy', 0, -18, 200),
    times(7, (index) => coin(index * 40 - 120, 112 + (index % 2) * 14, 58)),
    rosette('×32', 190, -20, 76),
    star(214, 108, 18, TRAIL),
  ],
];

/**
 * Serves twice: painted as the background, and as the mask that keeps the rays, 340 long, from
 * sticking out at the rounded corners.
 */
const frame = rect(0, 0, w, h, 28, radial(COLORS.glow, COLORS.night));

/**
 * Pages are numbered from 1, so index 0 becomes guidePicture(1).
 */
export default each(PAGES, (scene, index) => [
  guidePicture(index + 1),
  svg(
    w,
    h,
    frame,
    clip(
      frame,
      group(
        { x: w / 2, y: h / 2 },
        group({ opacity: 0.25 }, rays(0, 0, 340, TRAIL, 16), halo(0, 0, 200, TRAIL)),
        scene,
      ),
    ),
  ),
]);
