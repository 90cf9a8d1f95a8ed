/** The logo and the loading screen: the first pictures to arrive, so they are few. */
import { CAMP_LOOKS, type CampLook } from '../board/camps';
import { plainDie, posedPawn, WHITE_DIE } from '../board/figures';
import {
  type ArtTable,
  cast,
  centred,
  circle,
  crown,
  each,
  fade,
  glint,
  gloss,
  glyphIcon,
  group,
  hop,
  METALS,
  path,
  rect,
  shadow,
  skeleton,
  soft,
  svg,
  TONES,
  text,
  times,
  twinkle,
  vertical,
} from '../lib';

const TILE = 140;

/**
 * The layers give depth: a white rim seven units wider at each side, a lip ten units below the
 * face, then the letter twice. The first copy is darker, six units lower and has the wider stroke,
 * so it shows as the letter's own edge.
 */
const letterTile = (letter: string, { light, base, lip }: CampLook) =>
  centred(
    TILE + 44,
    shadow(6, rect(-TILE / 2 - 7, -TILE / 2 - 10, TILE + 14, TILE + 24, 42, '#fff')),
    rect(-TILE / 2, -TILE / 2 + 7, TILE, TILE, 35, lip),
    rect(-TILE / 2, -TILE / 2 - 3, TILE, TILE, 35, vertical(light, base)),
    gloss(-TILE / 2 + 10, -TILE / 2 + 4, TILE - 20, 52, 26),
    text(letter, 0, 2, 146, { fill: lip, stroke: lip, width: 13 }),
    text(letter, 0, -4, 146, { fill: vertical('#fff', '#FFF3D6'), stroke: lip, width: 10 }),
  );

/**
 * Canvas, position and pawn grow by the same factor, so the figure keeps its place in the picture
 * at any scale.
 */
const standing = (look: CampLook, scale: number) =>
  svg(52 * scale, 66 * scale, posedPawn(look.camp, 26 * scale, 59 * scale, scale));

/**
 * The die is taken as a drawing for 150 units, so a size of 190 scales it by about 1.27.
 */
const die = (size: number) => centred(size, shadow(4, group({ scale: size / 150 }, plainDie(WHITE_DIE))));

const ribbon = svg(
  440,
  104,
  shadow(
    4,
    path('M14,34H90V90H14L36,62z M426,34H350V90H426L404,62z', { ...cast(TONES.orange, 4), stroke: TONES.yellow.lip }),
    path('M62,14H378V78H62z', { fill: vertical('#FFEC8F', TONES.yellow.base), stroke: TONES.yellow.lip, width: 5 }),
  ),
  gloss(68, 19, 304, 24, 6),
  text('BRIMVALE', 220, 47, 52, { fill: '#fff', stroke: TONES.yellow.lip, width: 9 }),
);

/**
 * Mirrored in pairs about x 0. The logo needs one place for each camp, and the hop reads y from
 * here too.
 */
const PAWNS = [
  { x: -232, y: 6, angle: 14 },
  { x: -136, y: 34, angle: 6 },
  { x: 136, y: 34, angle: -6 },
  { x: 232, y: 6, angle: -14 },
];
const LETTERS = [...'LUDO'];
/**
 * Gives both the resting place and the base of the hop, so the two cannot drift apart. Index 0
 * yields x -222, y -52 and angle 6; index 1 yields -74, -40 and 2. The remainder by three is zero
 * at 0 and 3, which sets the outer tiles lower.
 */
const tileAt = (index: number) => ({ x: (index - 1.5) * 148, y: -48 + (index % 3 ? 8 : -4), angle: (1.5 - index) * 4 });
const SPARKS = [
  [-290, 150],
  [268, 190],
  [-84, 214],
  [304, -140],
] as const;

/**
 * The pawns take the camps in reverse through a copy, so the tiles still see the original order.
 * The crown hangs on the die, its position is relative to it, and it follows the die's swing
 * without a track of its own. Falling shifts start the hops one after another, for the tiles at
 * 0.99, 0.92, 0.85 and 0.78. Track names must match part names.
 */
const logo = skeleton({
  parts: {
    ...each(CAMP_LOOKS.toReversed(), (look, index) => [
      `pawn${index}`,
      { picture: standing(look, 2.7), anchor: [0.5, 0.1] as const, ...PAWNS[index] },
    ]),
    die: { picture: die(190), y: 104 },
    crown: {
      picture: centred(130, shadow(3, crown(36, 104, METALS.gold, TONES.red))),
      parent: 'die',
      x: 8,
      y: 92,
      angle: -8,
    },
    ribbon: { picture: ribbon, y: -168 },
    ...each(CAMP_LOOKS, (look, index) => [
      `tile${index}`,
      { picture: letterTile(LETTERS[index] ?? '', look), ...tileAt(index) },
    ]),
    ...each(SPARKS, ([x, y], index) => [`spark${index}`, { picture: glint(46, '#FFF3B0'), x, y }]),
  },
  animations: {
    idle: [
      3.2,
      {
        die: { y: [104, 116, 104], angle: [-5, 5, -5] },
        ...each(PAWNS, ({ y }, index) => [`pawn${index}`, hop(y, 20, 0.5 - index * 0.07)]),
        ...each(LETTERS, (_, index) => [`tile${index}`, hop(tileAt(index).y, 12, 0.99 - index * 0.07)]),
        ...each(SPARKS, (_, index) => [`spark${index}`, twinkle(index / SPARKS.length)]),
      },
    ],
  },
});

/** Four pieces that hop in turn above the bar. */
const runner = skeleton({
  parts: each(CAMP_LOOKS, (look, index) => [`pawn${index}`, { picture: standing(look, 1.1), x: (index - 1.5) * 62 }]),
  animations: {
    hop: [
      1.2,
      each(CAMP_LOOKS, (_, index) => [
        `pawn${index}`,
        { y: { 0: 0, 0.18: 28, 0.36: 0 }, scaleY: { 0.36: 1, 0.42: 0.86, 0.52: 1 }, shift: 0.99 - index * 0.14 },
      ]),
    ],
  },
});

/**
 * So faint that overlapping shapes would show as brighter patches; the stamp's shapes keep apart.
 */
const CHALK = fade('#fff', 0.06);

/** A nest and the lanes beside it. */
const stamp = svg(
  400,
  400,
  rect(10, 10, 240, 240, 36, { stroke: CHALK, width: 14 }),
  times(4, (index) => circle(86 + (index % 2) * 88, 86 + Math.floor(index / 2) * 88, 30, CHALK)),
  times(18, (index) => {
    // Eighteen cells in three rows of six, 42 apart. Index 7 gives along 50 and across 310.
    const [along, across] = [8 + (index % 6) * 42, 268 + Math.floor(index / 6) * 42];
    // Swapping the two coordinates yields the second lane: one lies below the nest, the other to
    // its right.
    return [rect(along, across, 36, 36, 8, CHALK), rect(across, along, 36, 36, 8, CHALK)];
  }),
);

export default {
  'loading/spine/logo': logo,
  'loading/spine/runner': runner,
  'loading/texture/stamp': soft(stamp, 0.8),
  'loading/texture/service': glyphIcon('service-fill'),
  'loading/texture/repair': glyphIcon('tool-fill'),
} satisfies ArtTable;
