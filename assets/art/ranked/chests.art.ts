/** The vault in which the chests are opened. */
import { rankedPicture } from '@/ranked/look/rankedArt';
import { CHESTS, closedChest } from '../catalog/chests';
import {
  emoji,
  fade,
  group,
  halo,
  METALS,
  mirrored,
  path,
  rect,
  shadow,
  sparkle,
  svg,
  tiltedEmoji,
  times,
  vertical,
} from '../lib';
import { beam, drum, HEIGHT, pillar, scene, stars, WIDTH } from './stonework';

const STONE = { light: '#2FA3A6', base: '#17707F', lip: '#0A3447' };
const MIDDLE = WIDTH / 2;
const FLOOR = 680;

/**
 * Odd rows move left by 54, half the pitch of 108, so the joints are staggered. The last row ends
 * at 690, below FLOOR, and the floor painted later hides the excess.
 */
const masonry = times(12, (row) =>
  times(8, (block) =>
    rect(block * 108 - (row % 2) * 54, row * 58, 102, 52, 8, fade('#fff', 0.025 + ((row + block * 3) % 3) * 0.012)),
  ),
);

/** Coins piled against the wall, the lowest row the longest. */
const hoard = times(4, (row) =>
  times(row + 2, (coin) => emoji('coin', coin * 30 + (row % 2) * 12 + 6, FLOOR - 50 + row * 20 + (coin % 2) * 5, 44)),
);

/**
 * The arch is placed by fixed numbers, with its centre at 150 + 220 = 370, so it lines up with the
 * pillars and the beam while MIDDLE is 370. The stars stop at FLOOR to stay off the ground.
 */
const vault = scene(
  rect(0, 0, WIDTH, HEIGHT, 0, vertical('#06202F', [0.36, '#0F5C6E'])),
  masonry,
  path(`M150,${FLOOR}V520a220,220 0 0 1 440,0V${FLOOR}z`, {
    fill: vertical('#0A3447', '#1B8F94'),
    stroke: STONE.light,
    width: 10,
  }),
  rect(0, FLOOR, WIDTH, HEIGHT - FLOOR, 0, vertical('#14707F', [0.25, '#0B3A52'], '#06182B')),
  mirrored(MIDDLE, pillar(70, 340, FLOOR, STONE), halo(70, 296, 90, '#FFB85C'), emoji('fire', 70, 296, 64), hoard),
  beam(MIDDLE, MIDDLE, 820, 240, '#FFF0A0'),
  halo(MIDDLE, 560, 230, '#7FE6D6'),
  stars(30, WIDTH, FLOOR, '#FFE066'),
);

/**
 * The chest is drawn only if CHESTS has an entry 3; the hourglass follows it and may overlap it.
 */
const hourglass = svg(
  320,
  230,
  CHESTS[3] && shadow(4, group({ x: 124, y: 126, angle: -6 }, closedChest(CHESTS[3], 0.95))),
  shadow(4, tiltedEmoji('hourglass-not-done', 236, 134, 150, 12)),
  sparkle(40, 40, 18, METALS.gold.base),
  sparkle(286, 36, 13, METALS.gold.base),
);

/**
 * The pedestal's top has a half-height of 196 * 0.16, about 31, so the drum spans y 7 to 113 and
 * leaves room for its shadow within 130.
 */
export default {
  [rankedPicture('vault')]: vault,
  [rankedPicture('pedestal')]: svg(420, 130, shadow(4, drum(210, 38, 196, 44, METALS.midnight))),
  [rankedPicture('hourglass')]: hourglass,
};
