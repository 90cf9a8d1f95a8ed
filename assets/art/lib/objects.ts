/**
 * The objects that the game shows most, drawn here so that they match its pieces and chests: bright, edged and
 * polished. Each fills 100 units about (0, 0), and takes the place of the emoji of its name.
 */
import { COLORS, TONES } from '@/ui/kit/palette';
import { fade, type Shades } from './color';
import { clip, gloss } from './effects';
import type { Markup } from './markup';
import { cast, crown, jewel, METALS } from './materials';
import { diagonal, horizontal, sphere, vertical } from './paint';
import { circle, ellipse, group, line, mirrored, path, rect, sparkle, star, text, times } from './shapes';

/**
 * These constants are built once, from top to bottom, when the module loads, so a drawing must
 * stand above whatever embeds it: `coin` before `moneyBag`, `CUP` before `OBJECTS`. Building them
 * also registers their gradients through `define`, and the markup keeps just the `url(#…)`
 * references.
 */
const { gold } = METALS;
const { blue, green, pink, red, violet } = TONES;
const DEEP_GOLD = '#E58E00';
/**
 * Shaped as `Shades` so that `cast` can polish and edge it like a metal or a tone.
 */
const PAPER: Shades = { light: COLORS.white, base: '#E9E2FB', lip: '#7F6FC0' };

/**
 * With a stroke and no fill, `styled` writes `fill="none"`, so an open curve stays a line and its
 * ends are not joined into a filled patch.
 */
const sheen = (d: string, width = 4) => path(d, { stroke: fade('#fff', 0.75), width });

/**
 * Later shapes cover earlier ones. The dark disc reaches down to 2.5 + 43 = 45.5 and the bright
 * one to -1.5 + 42 = 40.5, so 5 units show below as the coin's thickness. The two stars, 3 units
 * apart, give the same relief.
 */
const coin: Markup = [
  circle(0, 2.5, 43, { fill: '#D47F00', stroke: gold.lip, width: 3 }),
  circle(0, -1.5, 42, diagonal('#FFF3A8', '#FFCB2E', '#F5A50F')),
  circle(0, -1.5, 31, { fill: vertical('#F29E0C', '#FFC933'), stroke: DEEP_GOLD, width: 2.5 }),
  star(0, 2.5, 20, { fill: '#C97600', stroke: '#C97600', width: 5 }),
  star(0, -0.5, 20, { fill: vertical('#FFFBE0', COLORS.gold), stroke: '#FFF3A8', width: 4 }),
  sheen('M-34,-15A37,37 0 0 1 -14,-36'),
];

/**
 * The ruffle comes first so that the bag covers its foot, and the tie lies over the join. The coin
 * is reused at half size, strokes included, and its lower edge falls near y = 39, inside the bag's
 * bottom at 46.
 */
const moneyBag: Markup = [
  path('M-12,-22L-23,-41Q-15,-48 -8,-41Q0,-50 8,-41Q15,-48 23,-41L12,-22z', cast(violet, 2.5)),
  path('M-12,-24C-30,-13 -43,6 -42,24C-41,42 -24,46 0,46C24,46 41,42 42,24C43,6 30,-13 12,-24z', {
    fill: sphere('#C9B3FF', [0.4, '#8A5CF5'], '#4F27C2'),
    stroke: violet.lip,
    width: 2.5,
  }),
  sheen('M-33,14Q-31,0 -21,-9', 3.5),
  path('M9,-22Q22,-22 27,-12M9,-23Q22,-29 30,-24', { stroke: gold.base, width: 3.5 }),
  rect(-16, -28, 32, 9, 4.5, cast(gold, 1.5)),
  group({ y: 16, scale: 0.5 }, coin),
];

/**
 * The gradient spans the bounding box of whichever shape wears it, so the highlight sits 28%
 * across every piece: at x = -38 on the 172-wide rim, for example.
 */
const POLISH = {
  fill: horizontal([0, gold.base], [0.28, gold.light], [0.6, gold.base], [1, '#D98200']),
  stroke: gold.lip,
  width: 3,
};
/**
 * Just the right-hand handle, which `mirrored` repeats on the left. It is stroked 20 wide and then
 * 14 wide, leaving a 3-unit edge on both sides. Both ends lie inside the bowl's outline, so the
 * bowl has to be drawn after it.
 */
const HANDLE = 'M62,-88C122,-104 126,-14 44,4';

/** The winner's cup at its full size, 250 units high. */
export const CUP: Markup = [
  mirrored(
    0,
    path(HANDLE, { stroke: gold.lip, width: 20 }),
    path(HANDLE, { stroke: vertical(gold.light, gold.base), width: 14 }),
  ),
  path('M-14,20C-12,52 -22,64 -42,76H42C22,64 12,52 14,20z', POLISH),
  path('M-76,-108C-78,-30 -52,26 0,30C52,26 78,-30 76,-108z', POLISH),
  rect(-86, -122, 172, 20, 10, POLISH),
  rect(-26, 30, 52, 13, 7, POLISH),
  sheen('M-58,-92C-58,-56 -50,-26 -34,-6', 8),
  star(0, -44, 40, { fill: DEEP_GOLD, stroke: DEEP_GOLD, width: 8 }),
  star(0, -47, 34, { fill: vertical('#fff', gold.light), stroke: '#FFF8D6', width: 5 }),
  rect(-62, 72, 124, 56, 12, cast(violet, 3)),
  rect(-68, 68, 136, 14, 7, POLISH),
  jewel(0, 103, 14, red),
];

/**
 * `fill` must follow the spread of `cast`, or the plain gold gradient would win; the stroke and
 * width from `cast` remain.
 */
const bolt: Markup = [
  path('M-4,-44H24L9,-12H30L-15,46L-5,6H-27z', { ...cast(gold, 3.5), fill: vertical('#FFF7B8', '#FFD21F', '#FF9F0F') }),
  sheen('M0,-37L-15,-4', 3.5),
];

/**
 * The pink wave runs from x = -40 to 42, past the ball's edge at 37, hence the clip with the same
 * circle. The stand goes first and its gold collar last, so that the ball sits between them.
 */
const crystalBall: Markup = [
  path('M-22,22H22L31,40Q32,46 25,46H-25Q-32,46 -31,40z', cast(gold, 2.5)),
  circle(0, -8, 37, { fill: sphere('#E8FDFF', [0.35, '#7FD8FF'], [0.8, '#9A5CFF'], '#D94FF0'), stroke: '#E3D4FF' }),
  clip(circle(0, -8, 37, '#fff'), path('M-40,4Q-18,-12 2,4T42,0V34H-40z', fade('#FF9FE8', 0.45))),
  [sparkle(6, -8, 17), sparkle(-15, 7, 7), sparkle(21, -24, 6)],
  sheen('M-28,-16A29,29 0 0 1 -10,-35'),
  rect(-25, 24, 50, 8, 4, cast(gold, 2)),
];

/**
 * Bow, box, shadow and lid must keep this order. The lid hides the roots of the bow, and the strip
 * from y = -4 to 4 shows below the lid's edge at -2 as its shadow.
 */
const gift: Markup = [
  mirrored(0, path('M0,-22C-8,-48 -34,-48 -31,-32C-29,-22 -12,-21 0,-22z', cast(gold, 2.5))),
  rect(-35, -6, 70, 51, 7, cast({ ...red, light: red.base, base: '#F0525A' }, 2.5)),
  rect(-8, -6, 16, 51, 0, cast(gold, 2)),
  rect(-34, -4, 68, 8, 0, fade(red.lip, 0.4)),
  rect(-41, -23, 82, 21, 6, cast(red, 2.5)),
  gloss(-37, -20, 74, 8, 4),
  rect(-10, -24, 20, 23, 3, cast(gold, 2)),
];

/**
 * One striped bar with its top at `y`, used twice by the clapper board.
 */
const slate = (y: number) => {
  const bar = rect(-38, y, 76, 15, 4, '#fff');
  // Stripes start at x = -34, -12, 10 and 32 and lean 8 units to the left. The first reaches -42
  // and the last 43, beyond the bar's ends at -38 and 38, so they need clipping.
  const stripes = times(4, (index) => path(`M${index * 22 - 34},${y}h11l-8,15h-11z`, pink.base));
  // The bar serves as both the white ground and the clip shape. The outline is a separate shape on
  // top because the stripes would cover the inner half of its stroke.
  return [bar, clip(bar, stripes), rect(-38, y, 76, 15, 4, { stroke: pink.lip, width: 2.5 })];
};

/**
 * The upper bar turns about (0, 0) and then rises 24. At -14 degrees its right end climbs about 9
 * units more and its left end drops as much, so the jaw opens to the right.
 */
const clapperBoard: Markup = [
  rect(-38, -8, 76, 51, 8, cast(pink, 2.5)),
  slate(-14),
  group({ y: -24, angle: -14 }, slate(-14)),
  path('M-8,10L13,22L-8,34z', { fill: '#fff', stroke: '#fff', width: 4 }),
];

/**
 * `scale` shrinks the stroke too: 9 units at 0.48 come out about 4.3 wide, close to the 5-unit
 * lines beside the ticks.
 */
const tick = (x: number, y: number, scale: number) =>
  group({ x, y, scale }, path('M-14,0L-4,10L15,-11', { stroke: green.base, width: 9 }));

const calendar: Markup = [
  rect(-39, -35, 78, 78, 12, cast(PAPER, 2.5)),
  path('M-39,-12V-23q0,-12 12,-12H27q12,0 12,12V-12z', cast(red, 2.5)),
  mirrored(0, rect(15, -44, 9, 20, 4.5, cast(gold, 2))),
  star(0, 17, 22, cast(gold, 2.5), 5, 0.54),
];

const clipboard: Markup = [
  rect(-35, -38, 70, 84, 10, cast(blue, 2.5)),
  rect(-27, -29, 54, 67, 5, COLORS.paper),
  [-10, 7, 24].map((y) => [tick(-14, y, 0.48), line(0, y, 19, y, COLORS.mist, 5)]),
  rect(-16, -45, 32, 18, 7, cast(gold, 2)),
];

/**
 * The cabinet spans x = -45 to 37 to leave room for the lever, so its middle is -4, and the dome,
 * star and centre reel are placed on that. The lever is drawn first, which tucks its foot behind
 * the cabinet.
 */
const slotMachine: Markup = [
  path('M36,16H43V-16', { stroke: METALS.silver.base, width: 5 }),
  circle(43, -20, 6.5, cast(red, 1.5)),
  path('M-34,-20Q-34,-43 -4,-43Q26,-43 26,-20z', cast(gold, 2.5)),
  star(-4, -32, 8, red.base),
  rect(-45, -23, 82, 66, 11, cast(red, 2.5)),
  rect(-40, -15, 72, 36, 6, cast(gold, 1.5)),
  [-26, -4, 18].map((x) => [rect(x - 10, -11, 20, 28, 4, COLORS.white), text('7', x, 3, 28, red.base)]),
  rect(-22, 28, 36, 8, 4, red.lip),
];

/**
 * Beam and stems are one outline. The heads come after it to cover the stems' feet, and their
 * right edges, at -10 and 36, line up with the stems.
 */
const notes: Markup = [
  path('M-19,26V-28L36,-41V15H27V-18L-10,-9V26z', cast(pink, 3)),
  [ellipse(-25, 28, 15, 12, cast(pink, 3)), ellipse(21, 17, 15, 12, cast(pink, 3))],
  sheen('M-11,-23L28,-32', 3),
];

/**
 * Filled first and stroked last, so that the facets between cannot cover the edge. The facets
 * reuse its corners and meet at (-18, -9) and (18, -9); moving one point means moving it in each
 * facet that shares it.
 */
const GEM = 'M-26,-33H26L45,-9L0,42L-45,-9z';
const gem: Markup = [
  path(GEM, vertical('#8FE6FF', '#1F8CFF')),
  path('M-26,-33L-18,-9H-45zM0,-33L18,-9H-18z', '#DDF9FF'),
  path('M26,-33L45,-9H18zM-45,-9H-18L0,42z', '#4FBEFF'),
  path('M-18,-9H18L0,42z', vertical('#A6ECFF', '#4FBEFF')),
  path('M18,-9H45L0,42z', '#1F74E8'),
  path(GEM, { stroke: METALS.diamond.lip, width: 3 }),
  sparkle(-22, -22, 12),
];

/**
 * The dots centre on -7.5, the middle of the front balloon, which spans -45 to 30.
 */
const speechBalloons: Markup = [
  path('M6,-10H30q15,0 15,15V16q0,12 -10,15L38,43L22,31H6q-15,0 -15,-15z', cast(green, 2.5)),
  path('M-27,-39H12q18,0 18,18V-3q0,18 -18,18H-14L-34,30L-31,15q-14,-3 -14,-18V-21q0,-18 18,-18z', cast(PAPER, 2.5)),
  [-25, -7.5, 10].map((x) => circle(x, -12, 5.5, violet.base)),
];

/**
 * The cradle is stroked twice along one path, 10 wide and then 6, which leaves a 2-unit edge.
 * Change both copies together.
 */
const microphone: Markup = [
  path('M-27,-6C-27,32 27,32 27,-6M0,23V40', { stroke: PAPER.lip, width: 10 }),
  path('M-27,-6C-27,32 27,32 27,-6M0,23V40', { stroke: COLORS.white, width: 6 }),
  rect(-22, 37, 44, 10, 5, cast(PAPER, 2)),
  rect(-18, -47, 36, 60, 18, cast(gold, 2.5)),
  [-31, -22, -13].map((y) => mirrored(0, line(7, y, 17, y, gold.lip, 3))),
  rect(-19, -6, 38, 7, 3, cast(pink, 1.5)),
];

/**
 * Drawn upright and then turned as a whole, which keeps the coordinates simple: the shaft's tip at
 * (0, 50) lands near (-35, 35), at the lower left.
 */
const key: Markup = group(
  { angle: 45 },
  path('M-7,-8V50q7,8 14,0V47H22V37H7V31H18V21H7V-8z', cast(gold, 2.5)),
  rect(-12, -6, 24, 9, 4.5, cast(gold, 2.5)),
  circle(0, -29, 25, cast(gold, 2.5)),
  jewel(0, -29, 13, red),
);

/**
 * The roof comes after the chimney and walls to hide their upper joins. The walls replace gold's
 * `light` and `base` but keep its `lip`, so their edge matches the other gold parts.
 */
const house: Markup = [
  rect(18, -40, 13, 26, 3, cast(gold, 2.5)),
  path('M-33,-4L0,-32L33,-4V38q0,6 -6,6H-27q-6,0 -6,-6z', cast({ ...gold, light: '#FFFDF0', base: '#FFE2A0' }, 2.5)),
  path('M-46,-3L-4,-42q4,-3 8,0L46,-3L37,7L0,-26L-37,7z', cast(red, 2.5)),
  path('M-11,44V23a11,11 0 0 1 22,0V44z', cast(blue, 2.5)),
  circle(0, -4, 7, cast(blue, 2)),
];

const dab = (x: number, y: number, tone: Shades, r = 8) => circle(x, y, r, cast(tone, 2));

/**
 * The brush is drawn upright about its own origin, then turned and moved over the paint. Its gold
 * band goes last to cover the seam between handle and bristles.
 */
const palette: Markup = [
  path(
    'M-4,-36C24,-38 45,-22 45,0C45,13 36,17 26,15C15,13 9,19 12,28C15,38 8,43 -3,43C-28,43 -45,26 -45,3C-45,-19 -28,-35 -4,-36z',
    {
      ...cast({ ...gold, light: '#FFFDF0', base: '#FFDD92' }, 3),
    },
  ),
  sheen('M-37,-4Q-33,-25 -12,-29'),
  [dab(-25, 5, red), dab(-15, -15, TONES.yellow), dab(8, -22, green), dab(28, -6, blue, 7), dab(-13, 25, violet, 9)],
  group(
    { x: 16, y: 6, angle: 42 },
    rect(-4.5, -50, 9, 46, 4.5, cast(blue, 2.5)),
    path('M-6,4C-12,18 -4,24 0,34C5,24 12,18 6,4z', cast(pink, 2.5)),
    rect(-6.5, -9, 13, 15, 3, cast(gold, 2.5)),
  ),
];

/** A carrier bag standing on (0, 0), with two loops for a handle. */
const carrier = (tone: Shades, w: number, h: number): Markup => {
  // It starts 5 units below the bag's top, so the body drawn later hides its feet. The arc is
  // exactly half an ellipse, since its span of 0.44w is twice its radius: for w = 62, 27.28 and
  // 13.64.
  const handle = `M${-w * 0.22},${5 - h}v-9a${w * 0.22},${w * 0.24} 0 0 1 ${w * 0.44},0v9`;
  // The body widens from 0.44w at the top to w / 2 at the foot, 27.28 to 31 for w = 62. Corners,
  // strokes and the pale band's height are fixed, so they look the same on bags of different
  // sizes.
  return [
    path(handle, { stroke: tone.lip, width: 9 }),
    path(handle, { stroke: gold.light, width: 4 }),
    path(`M${-w * 0.44},${-h}H${w * 0.44}L${w / 2},-4q0,4 -4,4H${4 - w / 2}q-4,0 -4,-4z`, cast(tone, 2.5)),
    path(`M${-w * 0.43},${-h + 2}H${w * 0.43}l1,9H${-w * 0.43 - 1}z`, fade('#fff', 0.35)),
  ];
};

/**
 * Both bags stand on y = 44. The star shares the front bag's group, so its (0, -26) is measured
 * from that bag's foot.
 */
const shoppingBags: Markup = [
  group({ x: 22, y: 44 }, carrier(TONES.orange, 44, 46)),
  group({ x: -11, y: 44 }, carrier(blue, 62, 62), star(0, -26, 16, cast(gold, 2.5))),
];

/**
 * The cone's outline appears three times: filled, as the clip for the stripes, and stroked again
 * because the stripes overlap its edge. The ellipse covers the mouth from (-16, -16) to (18, 18):
 * its centre is (1, 1) and its radius of 25 just exceeds the half-length of 24.
 */
const partyPopper: Markup = [
  path('M-4,-8Q-18,-24 -8,-42M10,6Q26,18 43,6', { stroke: pink.lip, width: 9 }),
  path('M-4,-8Q-18,-24 -8,-42M10,6Q26,18 43,6', { stroke: pink.light, width: 4.5 }),
  path('M4,-2Q8,-20 24,-20T40,-38', { stroke: blue.lip, width: 9 }),
  path('M4,-2Q8,-20 24,-20T40,-38', { stroke: blue.light, width: 4.5 }),
  path('M-16,-16L18,18L-37,43Q-45,46 -42,37z', cast(gold, 3)),
  clip(path('M-16,-16L18,18L-37,43Q-45,46 -42,37z', '#fff'), [
    path('M-26,4L-1,29', { stroke: red.base, width: 10 }),
    path('M-36,24L-20,40', { stroke: red.base, width: 9 }),
  ]),
  path('M-16,-16L18,18L-37,43Q-45,46 -42,37z', { stroke: gold.lip, width: 3 }),
  group({ x: 1, y: 1, angle: 45 }, ellipse(0, 0, 25, 8, cast({ ...red, light: red.lip, base: red.base }, 3))),
  [dab(10, -38, TONES.yellow, 5.5), dab(38, -10, green, 5.5), dab(-28, -30, green, 5), dab(32, 30, red, 5)],
  star(20, -2, 9, cast(gold, 2)),
];

/**
 * The antenna and ears come before the head, which covers their inner ends. Mirroring the eyes
 * puts both glints on the outer side.
 */
const robot: Markup = [
  [path('M0,-28V-39', { stroke: METALS.silver.base, width: 5 }), circle(0, -41, 6.5, cast(red, 2))],
  mirrored(0, rect(34, -8, 12, 26, 5, cast(TONES.orange, 2.5))),
  rect(-37, -29, 74, 66, 20, cast(blue, 2.5)),
  gloss(-30, -25, 60, 16, 9),
  rect(-28, -14, 56, 29, 13, cast({ ...violet, light: '#2B1A66', base: '#150B3D' }, 2.5)),
  mirrored(0, circle(13, 0, 7.5, '#7FF0FF'), circle(15, -2.5, 2.3, '#fff')),
  path('M-10,25Q0,31 10,25', { stroke: blue.lip, width: 4 }),
];

/**
 * At -45 degrees the handle points to the lower right. Its near end lies about 33.5 from the
 * lens's centre, just under the outer edge of the rim's stroke.
 */
const magnifier: Markup = [
  group({ angle: -45 }, rect(-7, 18, 14, 42, 7, cast(red, 2.5))),
  circle(-11, -11, 33, cast(gold, 2.5)),
  circle(-11, -11, 24, { fill: sphere('#F0FDFF', blue.light), stroke: gold.lip, width: 2 }),
  sheen('M-28,-13A17,17 0 0 1 -14,-28'),
];

/**
 * The index gives column and row: `index % 2` picks x = -16 or 1, and the halved index picks y =
 * -18 or -1. Index 3, blue, lands at (1, -1), with 2 units between icons.
 */
const phone: Markup = [
  rect(-27, -46, 54, 92, 11, cast(violet, 2.5)),
  rect(-21, -37, 42, 70, 5, vertical('#DDF9FF', blue.light)),
  [green, TONES.yellow, red, blue].map((tone, index) =>
    rect((index % 2) * 17 - 16, Math.floor(index / 2) * 17 - 18, 15, 15, 4, cast(tone, 1)),
  ),
  line(-7, 39.5, 7, 39.5, COLORS.mist, 3),
];

const floppyDisk: Markup = [
  path('M-31,-40H25L40,-25V31q0,9 -9,9H-31q-9,0 -9,-9V-31q0,-9 9,-9z', cast(blue, 2.5)),
  rect(-22, -40, 42, 27, 4, cast(METALS.silver, 2)),
  rect(5, -35, 8, 17, 2, blue.lip),
  rect(-27, 0, 54, 40, 5, cast(PAPER, 2)),
  [13, 25].map((y) => line(-17, y, 17, y, COLORS.mist, 4)),
];

/**
 * Keys are emoji names, and `Partial` makes a lookup possibly undefined, so callers must handle a
 * name without a drawing. The cup runs from y = -122 to 128; at 0.375 it is about 94 high, and the
 * shift of -1 centres it, from -46.75 to 47.
 */
export const OBJECTS: Partial<Record<string, Markup>> = {
  coin,
  crown: crown(32, 84, gold, red),
  trophy: group({ y: -1, scale: 0.375 }, CUP),
  clipboard,
  key,
  house,
  robot,
  'artist-palette': palette,
  'shopping-bags': shoppingBags,
  'party-popper': partyPopper,
  'floppy-disk': floppyDisk,
  'mobile-phone': phone,
  'magnifying-glass-tilted-left': magnifier,
  'gem-stone': gem,
  'speech-balloon': speechBalloons,
  'studio-microphone': microphone,
  'money-bag': moneyBag,
  'high-voltage': bolt,
  'crystal-ball': crystalBall,
  'wrapped-gift': gift,
  'clapper-board': clapperBoard,
  'spiral-calendar': calendar,
  'slot-machine': slotMachine,
  'musical-notes': notes,
};
