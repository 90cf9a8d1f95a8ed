/** The hosts' lounge: a dusk of plum and rose, strings of lamps, and hearts. */
import {
  CARD,
  CARD_PORTRAIT,
  GRAND_PORTRAIT,
  hostPicture,
  RIPPLES,
  RISING_HEARTS,
  WISH_PLATE,
} from '@/social/hosts/look/hostArt';
import {
  type ArtTable,
  alone,
  blur,
  COLORS,
  cast,
  centred,
  circle,
  clip,
  each,
  fade,
  gloss,
  glyph,
  group,
  halo,
  METALS,
  mirrored,
  path,
  pearl,
  polar,
  rays,
  rect,
  type Style,
  shadow,
  skeleton,
  sliced,
  soft,
  sparkle,
  svg,
  TONES,
  times,
  vertical,
} from '../lib';

const { pink } = TONES;
const { gold } = METALS;

/** A heart `size` wide. */
const heart = (x: number, y: number, size: number, style: Style, angle = 0) =>
  group(
    { x, y, angle, scale: size / 100 },
    path('M0,44C-30,22 -50,4 -50,-18C-50,-48 -12,-54 0,-26C12,-54 50,-48 50,-18C50,4 30,22 0,44z', style),
  );

/**
 * The rim's 7 units are scaled with the heart, so at size 88 it is about 6 wide. The highlight's
 * offset ignores the angle: it stays at the upper left and only turns.
 */
const glossyHeart = (x: number, y: number, size: number, angle = 0) => [
  heart(x, y, size, { fill: vertical('#FF8FB1', '#E8296B'), stroke: '#fff', width: 7 }, angle),
  heart(x - size * 0.2, y - size * 0.18, size * 0.26, fade('#fff', 0.55), angle - 24),
];

/** A string of lamps that sags from one edge to the other. */
const lamps = (top: number, sag: number) => [
  path(`M0,${top}Q360,${top + 2 * sag} 720,${top}`, { fill: 'none', stroke: fade('#FFD3E8', 0.25), width: 3 }),
  times(11, (index) => {
    // Half steps keep the lamps off the edges: the first hangs at x 32.7.
    const along = (index + 0.5) / 11;
    // The same parabola as the string's curve, whose control point lies at twice the sag, plus 8
    // to hang below it. With lamps(330, 70), lamp 5 is at x 360, y 408.
    const [x, y] = [720 * along, top + 4 * sag * along * (1 - along) + 8];
    return [halo(x, y, 34, fade('#FFD98A', 0.6)), circle(x, y, 6, '#FFF0C2')];
  }),
];

/**
 * The hearts are scattered by remainders, so they are the same at each build. Heart 3 lands at x
 * 69, y 287 with size 71 and angle 9. Only they are blurred; the lamps stay sharp.
 */
const lounge = svg(
  720,
  1440,
  rect(0, 0, 720, 1440, 0, vertical('#35105E', [0.35, '#7A1B78'], [0.75, '#C22F80'], '#F0608A')),
  blur(
    5,
    times(22, (index) =>
      heart(
        (index * 263) % 720,
        280 + ((index * 389) % 1160),
        50 + ((index * 37) % 90),
        fade('#FFB3D9', 0.1),
        ((index * 53) % 60) - 30,
      ),
    ),
  ),
  lamps(330, 70),
  lamps(1190, 60),
);

/**
 * The face is 8 shorter than the card, which leaves the pink copy beneath it showing as a lower
 * edge.
 */
const FACE = { w: CARD.w, h: CARD.h - 8, radius: 36 };
/**
 * The portrait's place on the card, in coordinates from the top left with y down. CARD_PORTRAIT.y
 * counts upward from the middle, hence the subtraction. Using the shared constants keeps the drawn
 * disc under the real portrait.
 */
const WINDOW = { x: CARD.w / 2, y: CARD.h / 2 - CARD_PORTRAIT.y, r: CARD_PORTRAIT.size / 2 };

/**
 * The inner clip gives the pink top its curved lower edge, which dips from 150 to 188 in the
 * middle, still within the 200-unit fill. The outer clip rounds everything 6 units inside the
 * face. The white disc is 7 wider than the portrait and shows as its rim.
 */
const card = svg(
  CARD.w,
  CARD.h,
  rect(0, 8, FACE.w, FACE.h, FACE.radius, '#D98BB6'),
  rect(0, 0, FACE.w, FACE.h, FACE.radius, COLORS.paper),
  clip(
    rect(6, 6, FACE.w - 12, FACE.h - 12, FACE.radius - 6, '#fff'),
    clip(
      path(`M0,0H${FACE.w}V150Q${WINDOW.x},226 0,150z`, '#fff'),
      rect(0, 0, FACE.w, 200, 0, vertical(pink.light, pink.base)),
      rays(WINDOW.x, WINDOW.y, 230, fade('#fff', 0.5), 14),
    ),
    mirrored(WINDOW.x, heart(38, 122, 34, fade('#fff', 0.5), -18), heart(56, 82, 16, fade('#fff', 0.4), 14)),
  ),
  shadow(2, circle(WINDOW.x, WINDOW.y, WINDOW.r + 7, '#fff')),
);

/**
 * The middle line of the golden band. Being 20 wide, the band covers the outer 4 units of the
 * portrait and hides its edge.
 */
const RING = GRAND_PORTRAIT / 2 + 6;

/**
 * The darker band beneath is 26 wide against 20, so 3 units show on either side. Pearls at 15
 * degree steps close the circle with 24. The added 120 leaves 60 units round the portrait; the
 * bottom heart reaches about 50 of them.
 */
const wreath = centred(
  GRAND_PORTRAIT + 120,
  shadow(4, circle(0, 0, RING, { fill: 'none', stroke: gold.lip, width: 26 })),
  circle(0, 0, RING, { fill: 'none', stroke: vertical(gold.light, gold.base), width: 20 }),
  times(24, (index) => pearl(...polar(0, 0, RING, index * 15), 5, TONES.pink)),
  mirrored(0, glossyHeart(...polar(0, 0, RING + 8, 220), 48, -24), glossyHeart(...polar(0, 0, RING + 6, 202), 62, -14)),
  glossyHeart(0, RING + 2, 88),
  sparkle(...polar(0, 0, RING + 4, 42), 26),
  sparkle(...polar(0, 0, RING + 22, -58), 16),
);

/**
 * The inset of 2 keeps the 3-unit stroke inside the picture. The pink header is clipped to the
 * plate's own outline so that its upper corners are round too.
 */
const wishPlate = svg(
  WISH_PLATE.w,
  WISH_PLATE.h,
  rect(2, 2, WISH_PLATE.w - 4, WISH_PLATE.h - 4, 26, {
    fill: vertical('#8E2079', '#4E1466'),
    stroke: pink.light,
    width: 3,
  }),
  clip(
    rect(2, 2, WISH_PLATE.w - 4, WISH_PLATE.h - 4, 26, '#fff'),
    rect(0, 0, WISH_PLATE.w, 42, 0, vertical(pink.light, pink.base)),
  ),
  gloss(16, 5, WISH_PLATE.w - 32, 16, 8, 0.3),
);

/**
 * The number becomes part of the picture's name, so it must match the value by which a gender is
 * looked up.
 */
const GENDERS = [
  [0, 'incognito-mode-fill', TONES.slate],
  [1, 'male-line', TONES.blue],
  [2, 'female-line', TONES.pink],
] as const;

/**
 * The remainder spreads the starts over the width: -340, -50, 240, -150 and so on. Shifts of a
 * seventh keep hearts rising at all times. The names tie parts to their motions.
 */
const DRIFTERS = times(7, (index) => ({ name: `heart${index}`, x: ((index * 290) % 680) - 340, shift: index / 7 }));
const drifter = centred(56, heart(0, 0, 50, '#FFC2DD'));

/**
 * Opacity is 0 at both ends of the loop, which hides the jump from y 620 back to -760. It peaks at
 * 130 of 255, so the hearts stay faint.
 */
const risingHearts = skeleton({
  parts: each(DRIFTERS, ({ name, x }, index) => [name, { picture: drifter, x, angle: (index % 3) * 16 - 16 }]),
  animations: {
    idle: [
      14,
      each(DRIFTERS, ({ name, x, shift }) => [
        name,
        {
          x: [x, x + 30, x - 20, x],
          y: [-760, 620],
          scale: [1, 0.4],
          opacity: [0, 130, 110, 0],
          ease: 'linear',
          shift,
        },
      ]),
    ],
  },
});

/**
 * A third of the loop apart, so a new wave starts every 0.8 of the 2.4.
 */
const WAVES = times(3, (index) => ({ name: `wave${index}`, shift: index / 3 }));
/**
 * Radius 192 plus half the stroke is 195, just inside the 200 available.
 */
const wave = soft(centred(400, circle(0, 0, 192, { fill: fade(pink.base, 0.25), stroke: pink.light, width: 6 })));

/**
 * A wave has faded out fully by the time it reaches scale 1.8, so its return to 1 is not seen.
 */
const ripples = skeleton({
  parts: each(WAVES, ({ name }) => [name, { picture: wave }]),
  animations: {
    idle: [
      2.4,
      each(WAVES, ({ name, shift }) => [name, { scale: [1, 1.8], opacity: [255, 0], ease: 'linear', shift }]),
    ],
  },
});

/**
 * Keys come from the same helpers and constants as the hosts' code, so names cannot drift apart.
 * The voice fill's slices of 28 cover its corner radius of 26.
 */
export default {
  [hostPicture('lounge')]: alone(soft(lounge)),
  [hostPicture('card')]: card,
  [hostPicture('wreath')]: alone(soft(wreath, 1.25)),
  [hostPicture('heart')]: centred(80, glossyHeart(0, 2, 70)),
  [hostPicture('voice-fill')]: sliced(svg(72, 64, rect(0, 0, 72, 64, 26, vertical('#B5F4FF', '#3FC6F0'))), 28),
  [hostPicture('wish-plate')]: alone(wishPlate),
  ...each(GENDERS, ([gender, symbol, tone]) => [
    hostPicture(`gender-${gender}`),
    centred(32, circle(0, 0, 14, cast(tone, 1)), glyph(symbol, 0, 0, 21)),
  ]),
  [RISING_HEARTS]: risingHearts,
  [RIPPLES]: ripples,
} satisfies ArtTable;
