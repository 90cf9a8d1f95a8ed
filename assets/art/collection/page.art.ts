/** The collection's tab: a gallery in deep teal under a red valance, with a lit pedestal and a frame for each item. */
import { BLUE, plainDie, posedPawn, RED, WHITE_DIE } from '../board/figures';
import {
  alone,
  COLORS,
  cast,
  centred,
  circle,
  clip,
  crown,
  each,
  ellipse,
  emoji,
  fade,
  gloss,
  glyph,
  group,
  halo,
  jewel,
  type Markup,
  METALS,
  mirrored,
  path,
  pearl,
  polygon,
  radial,
  rect,
  shadow,
  sliced,
  soft,
  sparkle,
  svg,
  TONES,
  times,
  under,
  vertical,
} from '../lib';
import { GRADES, type Grade, radiance } from './grades';

/**
 * The gold shared by trims, jewels' sparkles and the crown in the menu.
 */
const { gold } = METALS;
const TEAL = { light: '#2BB5B8', base: '#12707F', lip: '#0A3350' };
const VELVET = { light: '#E8455A', base: '#A81C40', lip: '#650F30' };

/**
 * Six faint stripes, 60 wide and 120 apart, leave 30 units free at either side, so the rhythm is
 * even from edge to edge.
 */
const wall = svg(
  720,
  1280,
  rect(0, 0, 720, 1280, 0, vertical(TEAL.base, [0.6, TEAL.lip], COLORS.night)),
  times(6, (index) => rect(index * 120 + 30, 0, 60, 1280, 0, fade('#fff', 0.035))),
);

/**
 * Four swags of 180 units fill the width of 720. The gold plate and its jewels come after them and
 * cast their own shadow on the cloth.
 */
const valance = svg(
  720,
  120,
  shadow(
    3,
    times(4, (index) => {
      // The curve sags 23 units, half of its control point's 46, so it bottoms out at depth - 3.
      // With a trim 6 wide, the edge at 104 ends exactly there. The path stays open, so the same
      // curve can be closed into cloth or stroked as a fold.
      const swag = (depth: number) => `M${index * 180},${depth - 26}q90,46 180,0`;
      return [
        path(`${swag(104)}V0h-180z`, vertical(VELVET.base, VELVET.light)),
        [44, 74].map((depth) => path(swag(depth), { stroke: fade(VELVET.lip, 0.35), width: 5 })),
        path(swag(104), { stroke: gold.base, width: 6 }),
      ];
    }),
  ),
  shadow(2, rect(186, 12, 348, 76, 38, cast(gold, 4))),
  gloss(200, 18, 320, 28, 14),
  mirrored(360, jewel(186, 50, 16, TONES.blue)),
);

/**
 * The beam, the glow, the velvet block and the pedestal all centre on x 126: the beam runs from
 * 92–160 at the top to 16–236 at the bottom. Move them together. The clip trims the block, which
 * reaches 208, at the panel's inner edge of 194.
 */
const showcase = svg(
  696,
  208,
  rect(2, 6, 692, 200, 32, gold.lip),
  rect(2, 2, 692, 198, 32, vertical(gold.light, gold.base)),
  rect(8, 8, 680, 186, 27, vertical('#0C2747', TEAL.base)),
  clip(
    rect(8, 8, 680, 186, 27, '#fff'),
    polygon(
      [
        [92, 8],
        [160, 8],
        [236, 176],
        [16, 176],
      ],
      vertical(fade(COLORS.cream, 0.6), fade(COLORS.cream, 0.06)),
    ),
    group({ opacity: 0.5 }, halo(126, 92, 120, COLORS.cream)),
    rect(36, 168, 180, 40, 0, vertical(VELVET.base, VELVET.lip)),
    ellipse(126, 168, 90, 16, { fill: vertical(VELVET.light, VELVET.base), stroke: gold.base, width: 4 }),
  ),
  sparkle(34, 50, 10),
  sparkle(222, 76, 7),
  sparkle(654, 40, 12, gold.light),
  sparkle(626, 62, 6, gold.light),
);

/**
 * The small counterpart of a dialog's card, with the same cloth, metal and light. Ornament goes by
 * exact grade: pearls for 2, jewels and sparkles for 3, none for 1, so a further grade would get
 * none until it has its own line.
 */
function cell(look: Grade) {
  const { grade, cloth, metal } = look;
  // Leaves 6 units of metal around the cloth and doubles as the clip for the light and the dark
  // band at the top.
  const face = (fill: string) => rect(6, 6, 204, 246, 19, fill);
  return svg(
    216,
    264,
    rect(0, 6, 216, 258, 24, metal.lip),
    rect(0, 0, 216, 258, 24, vertical(metal.light, metal.base)),
    face(vertical(cloth.light, cloth.base)),
    clip(face('#fff'), radiance(look, 108, 122, 92), rect(0, 0, 216, 52, 0, fade(cloth.lip, 0.45))),
    grade === 2 && mirrored(108, pearl(14, 54, 6, metal)),
    grade === 3 && mirrored(108, jewel(14, 54, 9, TONES.red), sparkle(28, 172, 9, gold.light)),
  );
}

/**
 * The outline is 3 wide and centred on its path, so the inset of 1.5 keeps it whole: 1.5 + 156 +
 * 1.5 = 159.
 */
const niche = svg(
  159,
  164,
  rect(0, 5, 159, 159, 28, TEAL.lip),
  rect(1.5, 1.5, 156, 156, 28, { fill: radial(TEAL.light, TEAL.base), stroke: fade(TEAL.light, 0.8), width: 3 }),
);

/**
 * The border of 24 exceeds the corner radius of 20; across the width, 16 units remain to stretch.
 */
const menuRest = sliced(
  svg(
    64,
    71,
    rect(0, 5, 64, 66, 20, '#06213A'),
    rect(0, 0, 64, 66, 20, vertical(TEAL.light, TEAL.base)),
    gloss(5, 4, 54, 24, 14, 0.25),
  ),
  24,
);

/**
 * A square of 24 centred on its point. At 16 from the middle it spans 4 to 28, which leaves a gap
 * of 8 between camps and keeps them on the board's half-width of 31.
 */
const camp = (tone: keyof typeof TONES, x: number, y: number) => [
  rect(x - 12, y - 12, 24, 24, 6, TONES[tone].base),
  circle(x, y, 6, '#fff'),
];

/**
 * Each key goes into a file name as it is, capital included: Dice becomes menu-Dice. The type
 * accepts any string, so the compiler won't catch a misspelt key. Shapes are drawn about (0, 0),
 * since the export centres them on 80 units.
 */
const MENU_ICONS: Record<string, Markup> = {
  Dice: group({ scale: 0.6, angle: -8 }, plainDie(WHITE_DIE)),
  Tokens: [posedPawn(BLUE, 15, 20, 0.95), posedPawn(RED, -10, 26, 1.15)],
  Boards: group({ angle: -8 }, rect(-31, -31, 62, 62, 11, { fill: COLORS.paper, stroke: METALS.wood.base, width: 4 }), [
    camp('green', -16, -16),
    camp('yellow', 16, -16),
    camp('red', -16, 16),
    camp('blue', 16, 16),
  ]),
  Frames: [
    circle(0, 6, 24, { fill: COLORS.night, stroke: VELVET.lip, width: 12 }),
    circle(0, 6, 24, { stroke: vertical(TONES.pink.light, TONES.pink.base), width: 8 }),
    crown(-14, 34, gold, TONES.blue),
  ],
  Avatars: [
    circle(0, 0, 31, { ...cast(TONES.blue), stroke: '#fff', width: 4 }),
    emoji('smiling-face-with-sunglasses', 0, 0, 54),
  ],
};

/**
 * The flag's tip at y 28 is the middle of its height from 6 to 50, and the emoji sits on the same
 * line, left of the point.
 */
const adBanner = svg(
  60,
  60,
  shadow(2, path('M4,6H44L56,28L44,50H4z', cast(TONES.orange, 3))),
  emoji('clapper-board', 26, 28, 34),
);

/**
 * The wall gets a far lower pixel density than the rest, which its gradients and broad stripes can
 * bear. Cells are named by grade, the same number that names the dialog cards.
 */
export default under('ui/gui/collect/texture', {
  wall: alone(soft(wall, 0.25)),
  // The cloth is drawn out upward, behind a phone's notch.
  valance: sliced(soft(valance, 1.25), 0, 2, 0, 112),
  showcase: soft(showcase, 1.25),
  ...each(GRADES, (look) => [`cell-${look.grade}`, soft(cell(look), 1.25)]),
  niche: soft(niche, 1),
  'menu-rest': menuRest,
  ...each(Object.entries(MENU_ICONS), ([name, shapes]) => [`menu-${name}`, centred(80, shadow(2, shapes))]),
  'ad-banner': adBanner,
  worn: centred(
    64,
    shadow(2, circle(0, -1, 25, { ...cast(TONES.green), stroke: '#fff', width: 4 })),
    glyph('check-fill', 0, -1, 38),
  ),
  records: centred(
    64,
    emoji('wrapped-gift', -3, -3, 54),
    circle(17, 17, 13, '#fff'),
    glyph('time-fill', 17, 17, 28, TONES.blue.base),
  ),
});
