/** The sky that the ladder climbs into, its steps, and the player's marker. */
import { rankedPicture } from '@/ranked/look/rankedArt';
import {
  cast,
  centred,
  circle,
  ellipse,
  fade,
  group,
  halo,
  METALS,
  path,
  rect,
  shadow,
  svg,
  times,
  vertical,
} from '../lib';
import { HEIGHT, scene, stars, WIDTH } from './stonework';

/**
 * The opacity is on the group, not on the shapes, so the cloud fades as a whole and the overlaps
 * don't show as brighter patches.
 */
const cloud = (x: number, y: number, scale: number) =>
  group(
    { x, y, scale, opacity: 0.2 },
    ellipse(0, 20, 120, 26, '#fff'),
    circle(-36, 0, 40, '#fff'),
    circle(22, -12, 52, '#fff'),
  );

/**
 * Five peaks of 210 each, by turns 90 and 160 high, standing on y. With y 1230 and shift 130 the
 * ridge runs from x -130 to 920 and its tips are at 1140 and 1070.
 */
const peaks = (y: number, shift: number, color: string) =>
  path(
    `M${-shift},${HEIGHT}V${y}${times(5, (peak) => `l100,${-90 - (peak % 2) * 70}l110,${90 + (peak % 2) * 70}`).join('')}V${HEIGHT}z`,
    color,
  );

/**
 * The lower, darker ridge is painted second and so stands in front. Its colour is also the sky's
 * last one.
 */
const heights = scene(
  rect(0, 0, WIDTH, HEIGHT, 0, vertical('#130B45', [0.3, '#35209A'], [0.58, '#8248CF'], [0.74, '#F08FB0'], '#3B2194')),
  stars(80, WIDTH, 950),
  halo(WIDTH / 2, 1220, 380, '#FFD9A0'),
  [cloud(90, 640, 1), cloud(660, 800, 1.2), cloud(130, 1010, 0.8)],
  peaks(1230, 130, '#6A3FBF'),
  peaks(1330, 40, '#3B2194'),
);

export default {
  [rankedPicture('heights')]: heights,
  [rankedPicture('step-reached')]: centred(
    80,
    shadow(2, circle(0, 0, 31, cast(METALS.gold, 4))),
    path('M-14,0L-4,11L15,-11', { stroke: METALS.gold.lip, width: 8 }),
  ),
  [rankedPicture('step-ahead')]: centred(
    80,
    shadow(2, circle(0, 0, 31, { ...cast(METALS.midnight, 4), stroke: '#9A7BFF' })),
  ),
  [rankedPicture('marker')]: svg(
    150,
    44,
    path('M8,22H110', { stroke: fade('#FFE066', 0.95), width: 7, dash: '1 14' }),
    path('M116,6L144,22L116,38z', cast(METALS.gold, 3)),
  ),
};
