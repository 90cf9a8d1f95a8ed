/** Chests, drawn about (0, 0) on the line where lid and box meet: 200 wide, from -84 to 86. */
import {
  cast,
  clip,
  crown,
  darken,
  ellipse,
  gloss,
  group,
  jewel,
  line,
  type Markup,
  METALS,
  mirrored,
  path,
  pearl,
  rect,
  type Shades,
  sparkle,
  TONES,
  vertical,
  wings,
} from '../lib';

export interface Chest {
  grade: number;
  body: Shades;
  trim: Shades;
  /**
   * Without a stone, the latch shows a keyhole instead.
   */
  stone?: Shades;
}

/**
 * Keep these in order of grade without gaps: brimming in heaps.ts takes grade 4 from index 3.
 */
export const CHESTS: readonly Chest[] = [
  { grade: 1, body: METALS.wood, trim: TONES.slate },
  { grade: 2, body: TONES.green, trim: METALS.bronze },
  { grade: 3, body: TONES.blue, trim: METALS.silver, stone: METALS.diamond },
  { grade: 4, body: TONES.red, trim: METALS.gold, stone: TONES.green },
  { grade: 5, body: TONES.violet, trim: METALS.gold, stone: TONES.pink },
  { grade: 6, body: METALS.midnight, trim: METALS.legend, stone: METALS.diamond },
];

/**
 * The lid stands on y 0 and the box hangs from it, so the two outlines meet there without being
 * moved.
 */
const DOME = 'M-84,0V-28Q-84,-72 -44,-72H44Q84,-72 84,-28V0z';
const BOX = 'M-82,0H82L77,70Q76,80 66,80H-66Q-76,80 -77,70z';

/**
 * The wings come first so that the box covers their roots. Only grades 5 and 6 have them, and
 * grade - 2 hands them 3 and 4.
 */
export const chestBox = ({ grade, body, trim }: Chest): Markup => [
  grade > 4 && wings(66, 26, 48, grade - 2, trim, 14),
  path(BOX, { fill: vertical(darken(body.base, 0.2), body.base), stroke: body.lip, width: 4 }),
  [30, 52].map((y) => line(-76, y, 76, y, darken(body.base, 0.35), 2.5)),
  mirrored(0, rect(42, 0, 22, 80, 3, cast(trim, 3)), pearl(53, 28, 4, trim), pearl(53, 52, 4, trim)),
  rect(-82, 68, 164, 15, 7, cast(trim, 3)),
  rect(-87, -2, 174, 15, 6, cast(trim, 3)),
];

/**
 * The clip keeps the planks and the gloss inside the dome, whose corners are round while they are
 * straight. The latch hangs down to y 36, well over the box. Sparkles begin at grade 4, and the
 * crown belongs to grade 6.
 */
export const chestLid = ({ grade, body, trim, stone }: Chest): Markup => [
  path(DOME, cast(body, 4)),
  clip(
    path(DOME, '#fff'),
    [-50, -30].map((y) => line(-84, y, 84, y, darken(body.base, 0.2), 2.5)),
    gloss(-76, -68, 152, 24, 12, 0.4),
  ),
  mirrored(0, path('M42,-4V-44Q42,-66 34,-75H54Q64,-66 64,-44V-4z', cast(trim, 3)), pearl(53, -36, 4, trim)),
  rect(-89, -14, 178, 15, 6, cast(trim, 3)),
  grade > 5 && crown(-66, 44, METALS.gold, TONES.red),
  path('M-22,-22H22V10Q22,28 0,36Q-22,28 -22,10z', cast(trim, 3.5)),
  stone ? jewel(0, 4, 14, stone) : path('M-3,5a7,7 0 1 1 6,0l3,14h-12z', darken(trim.lip, 0.4)),
  grade > 3 && sparkle(-66, -58, 12),
];

/** The lid thrown back, and the light inside. */
export const openLid = ({ body, trim }: Chest): Markup => [
  path('M-80,0L-88,-62Q-88,-84 -62,-84H62Q88,-84 88,-62L80,0z', cast(trim, 4)),
  path('M-68,0L-75,-58Q-75,-71 -58,-71H58Q75,-71 75,-58L68,0z', vertical(body.lip, body.base, '#FFE9A0')),
  ellipse(0, -2, 74, 15, '#FFF6C9'),
];

/**
 * The lid has to follow the box, or the box would hide the lower part of the latch.
 */
export const closedChest = (chest: Chest, scale = 1) => group({ scale }, chestBox(chest), chestLid(chest));
