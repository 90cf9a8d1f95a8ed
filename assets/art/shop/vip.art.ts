/** Membership: midnight velvet, gold and crimson. */
import { BLUE, GREEN, posedPawn, RED, RED_DIE, thrownDie } from '../board/figures';
import { coin, gem } from '../catalog/heaps';
import {
  around,
  cast,
  centred,
  circle,
  clip,
  crown,
  darken,
  each,
  emoji,
  fade,
  glint,
  gloss,
  group,
  halo,
  jewel,
  type Markup,
  METALS,
  mirrored,
  path,
  pearl,
  polygon,
  pulse,
  rays,
  rect,
  type Shades,
  type Style,
  shadow,
  skeleton,
  sliced,
  soft,
  spin,
  star,
  svg,
  TONES,
  text,
  twinkle,
  under,
  vertical,
  wings,
} from '../lib';

const { gold, midnight } = METALS;
const { red, green, violet, blue, yellow } = TONES;
/**
 * One gradient for the gilded outlines, so panel, ribbon, drawer and shield lettering match.
 */
const GOLDEN_EDGE = vertical(gold.light, gold.base);

/**
 * The gold base starts lower and ends at y 240, the face at 226, which leaves a visible lip.
 * Corner radii stay below the 56 units that the slicing keeps unstretched; a larger radius would
 * be distorted.
 */
const panel = svg(
  200,
  240,
  rect(0, 10, 200, 230, 48, gold.lip),
  rect(4, 4, 192, 222, 44, { fill: vertical('#45279E', midnight.base, '#1B1050'), stroke: GOLDEN_EDGE, width: 8 }),
  rect(15, 15, 170, 200, 34, { stroke: fade(gold.light, 0.3), width: 2 }),
);

/**
 * The band begins at x 66 and the tails reach 90, so their inner ends are tucked behind it.
 * Mirroring about 260, half the width, keeps both sides equal.
 */
const ribbon = svg(
  520,
  92,
  shadow(
    3,
    mirrored(260, path('M90,26H10L34,54L10,82H90z', { fill: darken(red.base, 0.3), stroke: gold.base, width: 3 })),
    rect(66, 5, 388, 70, 16, { fill: vertical(red.base, red.lip), stroke: GOLDEN_EDGE, width: 4 }),
    gloss(76, 11, 368, 24, 10, 0.25),
  ),
);

/** Its foot runs off the glass, also behind a phone's home indicator. */
const tray = (style: Style) => rect(4, 4, 632, 460, 44, style);
/**
 * The tray reaches y 464 but the picture stops at 415, above the point where the lower corners
 * begin to curve. Its bottom is therefore cut straight, with no outline along it.
 */
const drawer = svg(
  640,
  415,
  tray(vertical(red.base, darken(red.lip, 0.3))),
  clip(tray('#fff'), group({ opacity: 0.3 }, rays(320, 190, 400, gold.light, 18))),
  tray({ stroke: GOLDEN_EDGE, width: 8 }),
);

/**
 * Symmetrical about x 0 and drawn about the origin, so the same outline can be scaled for both rim
 * and field.
 */
const SHIELD = 'M0,-58Q30,-42 58,-46V6Q58,50 0,74Q-58,50 -58,6V-46Q-30,-42 0,-58z';

/**
 * The field is the gold outline at 0.82, leaving a rim of about ten units at the sides: 58 shrinks
 * to 47.6. Its colours move one step darker, base for light and lip for base, to set off the
 * golden letters.
 */
const shield = (field: Shades): Markup => [
  path(SHIELD, cast(gold, 4)),
  group({ scale: 0.82 }, path(SHIELD, cast({ ...field, light: field.base, base: field.lip }, 3))),
  text('VIP', 0, 4, 46, { fill: GOLDEN_EDGE, stroke: darken(field.lip), width: 6 }),
];

/**
 * Part positions grow upward, while y inside a drawing grows downward, so the crown at 52 sits
 * above the shield at -10. Animation entries are matched to parts by name. The crown's track
 * begins and ends at its resting 52, so the loop closes without a jump; move the part and the
 * track together.
 */
const crest = skeleton({
  parts: {
    rays: { picture: soft(centred(320, halo(0, 0, 120, gold.light), rays(0, 0, 160, gold.light))), alpha: 0.55 },
    wings: { picture: svg(400, 170, group({ x: 200, y: 96 }, shadow(3, wings(40, -14, 140, 4, gold, -12)))), y: -10 },
    shield: { picture: centred(164, shadow(3, shield(violet))), y: -10, scale: 0.86 },
    crown: { picture: svg(110, 76, group({ x: 55 }, shadow(2, crown(64, 84, gold, red)))), y: 52, scale: 0.86 },
    left: { picture: glint(36), x: -112, y: 22 },
    right: { picture: glint(30), x: 44, y: 58 },
  },
  animations: {
    idle: [
      3,
      {
        rays: spin(-30),
        wings: pulse(1.05),
        crown: { y: [52, 56, 52] },
        left: twinkle(),
        right: twinkle(0.5),
      },
    ],
  },
});

/**
 * One corner is drawn at the upper left and turned by 90 degrees for each camp, which places red,
 * green, yellow and blue clockwise. The dot at -18.5 is the centre of a 23-unit square that starts
 * at -30.
 */
const smallBoard = (cloth: Shades): Markup => [
  rect(-36, -36, 72, 72, 10, { fill: cloth.lip, stroke: GOLDEN_EDGE, width: 4 }),
  [red, green, yellow, blue].map((camp, corner) =>
    group({ angle: corner * 90 }, rect(-30, -30, 23, 23, 5, cast(camp, 1)), circle(-18.5, -18.5, 5, '#fff')),
  ),
  star(0, 0, 9, gold.light),
];

/**
 * Each key becomes part of a picture's name, so renaming one renames its texture. Shapes are laid
 * out about the origin of a 108-unit square, and later ones cover earlier ones: among the friends
 * the larger red pawn comes last and stands in front.
 */
const PRIVILEGES: Record<string, Markup> = {
  daily: [emoji('spiral-calendar', 0, -6, 84), coin(-28, 28, 40), gem(28, 28, 42)],
  experience: [
    star(-4, 4, 46, cast(green, 4), 5, 0.6),
    text('EXP', -4, 6, 28, { fill: '#fff', stroke: green.lip, width: 5 }),
    group({ x: 34, y: -24 }, path('M0,-20L16,0H7V18H-7V0H-16z', cast(gold, 2.5))),
  ],
  boards: [
    group({ x: -10, y: -6, angle: -14 }, smallBoard(green)),
    group({ x: 8, y: 6, angle: 8 }, smallBoard(violet)),
  ],
  badge: group({ y: -4, scale: 0.68 }, shield(red)),
  voice: [
    emoji('studio-microphone', 0, 0, 92),
    mirrored(0, path('M33,-28q8,12 0,24M42,-35q13,19 0,38', { stroke: gold.light, width: 4 })),
  ],
  room: [
    path('M-34,44V-6a34,34 0 0 1 68,0V44z', cast(gold, 3)),
    path('M-25,44V-5a25,25 0 0 1 50,0V44z', cast(red, 2)),
    polygon(
      [
        [-18, 36],
        [18, 36],
        [30, 48],
        [-30, 48],
      ],
      red.lip,
    ),
    crown(8, 34, gold, violet),
    pearl(15, 20, 4, gold),
  ],
  friends: [posedPawn(BLUE, -28, 32, 1.2), posedPawn(GREEN, 28, 32, 1.2), posedPawn(RED, 0, 44, 1.6)],
  frame: [
    circle(-4, 2, 33, { fill: midnight.light, stroke: gold.lip, width: 15 }),
    circle(-4, 2, 33, { stroke: GOLDEN_EDGE, width: 10 }),
    around(-4, 2, 6, jewel(0, -33, 5, red)),
    group({ x: -4 }, crown(-26, 36, gold, red)),
    thrownDie(RED_DIE, 26, 26, 0.4, 10),
  ],
};

/**
 * The privileges get their common size and shadow here, so the drawings above carry neither.
 */
export default under('ui/gui/shop', {
  'spine/vip-crest': crest,
  'texture/vip/panel': sliced(panel, 56, 56, 56, 66),
  'texture/vip/ribbon': ribbon,
  'texture/vip/drawer': soft(drawer, 1),
  ...each(Object.entries(PRIVILEGES), ([name, shapes]) => [
    `texture/vip/privilege-${name}`,
    centred(108, shadow(2, shapes)),
  ]),
});
