/** The backdrops and illustrations of the two ways to a room: playing with friends, and the VIP lobby. */
import { roomPicture } from '@/rooms/roomArt';
import { RED_DIE, standingPawn, thrownDie, WHITE_DIE } from '../board/figures';
import { tiltedBoard, yardOf } from '../hall/tiltedBoard';
import {
  type ArtTable,
  alone,
  blur,
  circle,
  clip,
  crown,
  fade,
  gloss,
  group,
  halo,
  horizontal,
  METALS,
  mirrored,
  polygon,
  rays,
  rect,
  shadow,
  soft,
  sparkle,
  svg,
  TONES,
  tiltedEmoji,
  times,
  vertical,
  wings,
} from '../lib';

const { gold } = METALS;

/**
 * The light is painted over the gradient in the order given. Its type is borrowed from what
 * `group` accepts after its options, so shapes and lists of shapes both fit.
 */
const backdrop = (top: string, bottom: string, ...light: Parameters<typeof group>[1][]) =>
  alone(soft(svg(720, 1280, rect(0, 0, 720, 1280, 0, vertical(top, bottom)), light), 0.4));

/**
 * Scatters the discs by arithmetic instead of chance, so the picture comes out the same each time.
 * Index 3 gives x 913 % 720 = 193, y 246 and a radius of 35. Rows are 72 apart, which spreads 18
 * discs down the page.
 */
const bokeh = (color: string) =>
  blur(
    4,
    times(18, (index) =>
      circle((index * index * 97 + 40) % 720, 30 + index * 72, 14 + ((index * 7) % 26), fade(color, 0.12)),
    ),
  );

/**
 * Each beam starts 20 units above the page to hide its top edge and slants past the middle, so the
 * mirrored pair crosses lower down.
 */
const spotlights = mirrored(
  360,
  polygon(
    [
      [40, -20],
      [110, -20],
      [520, 900],
      [170, 900],
    ],
    vertical(fade('#FFC2F0', 0.3), fade('#FFC2F0', 0)),
  ),
);

/**
 * Yard heights count upwards, so the pawn with the greatest y is furthest away and must be drawn
 * first for nearer ones to overlap it. The camp is stored before sorting, because the position in
 * the list no longer tells it afterwards.
 */
const pawnsInTheirYards = [0, 1, 2, 3]
  .map((camp) => ({ camp, ...yardOf(camp) }))
  .sort((a, b) => b.y - a.y)
  .map(({ camp, x, y }) => standingPawn(camp, x, 8 - y, 2));

/**
 * The pawns share the board's group, since their yard positions are relative to its centre.
 */
const friendsAtTheBoard = svg(
  600,
  300,
  group({ x: 300, y: 184 }, tiltedBoard(), pawnsInTheirYards),
  thrownDie(WHITE_DIE, 330, 62, 0.62, 14),
  thrownDie(RED_DIE, 540, 96, 0.46, -18),
  shadow(3, tiltedEmoji('key', 62, 84, 96, -12)),
  [sparkle(150, 40, 12), sparkle(470, 36, 9), sparkle(572, 190, 11)],
);

const PASS = { w: 672, h: 132 };
/**
 * The inset of 3 is half the 6-unit border, so the border's outer edge meets the sides of the
 * pass. It ends at y 126, which leaves 6 units of gold lip below.
 */
const passShape = (style: Parameters<typeof rect>[5]) => rect(3, 3, PASS.w - 6, PASS.h - 12, 32, style);

/**
 * The rays and the halo are clipped to the same shape as the face, otherwise they would spill over
 * its rounded corners.
 */
const pass = svg(
  PASS.w,
  PASS.h,
  rect(0, 10, PASS.w, PASS.h - 10, 34, gold.lip),
  passShape({ fill: horizontal('#E83E8C', '#7A2BD1', '#3B2194'), stroke: vertical(gold.light, gold.base), width: 6 }),
  clip(passShape('#fff'), rays(104, 66, 260, fade('#fff', 0.4), 16), halo(104, 66, 90, gold.light)),
  gloss(16, 10, PASS.w - 32, 40, 22, 0.25),
  group({ x: 104, y: 62 }, shadow(3, wings(22, 14, 62, 3, METALS.silver), crown(32, 96, gold, TONES.red))),
  [sparkle(186, 30, 10), sparkle(34, 96, 7)],
);

/**
 * Both backdrops place their rays or beams before the discs, so the discs float in front.
 */
export default {
  [roomPicture('private-bg')]: backdrop(
    '#1BA7A0',
    '#0A3358',
    rays(360, 230, 620, fade('#fff', 0.22)),
    bokeh('#D6FFF6'),
  ),
  [roomPicture('private-hero')]: alone(soft(friendsAtTheBoard, 1.25)),
  [roomPicture('lobby-bg')]: backdrop('#6A1F9E', '#1A0A47', blur(10, spotlights), bokeh('#FF8FC4')),
  [roomPicture('vip-pass')]: alone(soft(pass, 1.25)),
} satisfies ArtTable;
