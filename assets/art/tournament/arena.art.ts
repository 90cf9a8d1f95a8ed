/** The tournaments' arena: wine red and gold, under spotlights and bunting. */
import { PODIUM, racePicture, WINE } from '@/tournament/look/raceArt';
import { BLUE, GREEN, posedPawn, RED, standingPawn, YELLOW } from '../board/figures';
import { sunburst } from '../board/sparks';
import { coin, gem } from '../catalog/heaps';
import {
  type ArtTable,
  blur,
  CUP,
  cast,
  centred,
  circle,
  crown,
  each,
  emojiIcon,
  fade,
  glint,
  gloss,
  glyphIcon,
  group,
  halo,
  hop,
  line,
  METALS,
  mirrored,
  type Picture,
  path,
  polygon,
  pulse,
  radial,
  rect,
  shadow,
  skeleton,
  sliced,
  soft,
  sparkle,
  spin,
  star,
  svg,
  TONES,
  text,
  times,
  twinkle,
  vertical,
} from '../lib';

const { gold } = METALS;
const GILT = vertical(gold.light, gold.base);
/**
 * Seven flags on each half use these five, so the sixth is yellow again.
 */
const FLAG_TONES = [TONES.yellow, TONES.blue, TONES.green, TONES.orange, TONES.violet];

/** A tier of pieces that watch, in silhouette. */
const spectators = (y: number, size: number, color: string, shift: number) =>
  times(Math.ceil(720 / size) + 1, (index) =>
    group(
      { x: (index + shift) * size, y: y + ((index * 7) % 3) * 7, scale: size / 60 },
      circle(0, 0, 17, color),
      path('M-9,12C-10,36 -32,44 -32,70V300H32V70C32,44 10,36 9,12z', color),
    ),
  );

/**
 * Painted from far to near: wall, glow, blurred beams, sparkles, then two crowds. The band at y
 * 1215 covers the lower bodies of the back row before the nearer, darker row is drawn. The
 * sparkles look scattered but are computed from the index, so every build gives the same picture:
 * index 1 lands at 277, 521 with size 7.
 */
const arena = svg(
  720,
  1280,
  rect(0, 0, 720, 1280, 0, vertical('#A81E56', [0.35, WINE.base], [0.8, WINE.lip], WINE.deep)),
  circle(360, 250, 430, radial(fade('#FF8A5C', 0.55), fade('#FF8A5C', 0))),
  blur(
    6,
    mirrored(
      360,
      polygon(
        [
          [10, -20],
          [50, -20],
          [520, 900],
          [230, 900],
        ],
        vertical(fade('#FFE3B0', 0.3), fade('#FFE3B0', 0)),
      ),
    ),
  ),
  times(26, (index) =>
    sparkle((index * 277) % 720, 90 + ((index * 431) % 900), 5 + (index % 4) * 2, fade(gold.light, 0.3)),
  ),
  rect(0, 1135, 720, 145, 0, '#55103B'),
  spectators(1090, 48, '#55103B', 0.4),
  rect(0, 1215, 720, 65, 0, WINE.deep),
  spectators(1150, 64, WINE.deep, 0),
);

/**
 * Half of the bunting, 360 wide; the mirrored copy completes it. The string follows the flags and
 * covers their upper edges.
 */
const swag = group(
  {},
  times(7, (index) => {
    // The middle of each flag's seventh of the string, from about 0.07 to 0.93, so no flag touches
    // the ends.
    const along = (index + 0.5) / 7;
    const { light, base } = FLAG_TONES[index % FLAG_TONES.length] ?? TONES.yellow;
    // Follows the string's curve exactly: a quadratic from y 4 through control 72 gives 4 + 136t(1
    // - t). The angle approximates its slope, about 21 degrees at the ends. The middle flag gets x
    // 180, y 38 and angle 0. Change the string and these numbers together.
    const place = { x: 360 * along, y: 4 + 136 * along * (1 - along), angle: 21 * (1 - 2 * along) };
    return group(place, path('M-19,0H19L0,40z', vertical(light, base)));
  }),
  path('M0,4Q180,72 360,4', { stroke: gold.light, width: 3 }),
);

/**
 * The tails end at x 50 and the rounded corners at 56, both inside the 70 units that slicing keeps
 * unstretched at the sides.
 */
const banner = svg(
  300,
  104,
  shadow(
    3,
    mirrored(150, path('M50,26H6L22,56L6,86H50z', { fill: vertical(gold.base, gold.lip), stroke: gold.lip, width: 2 })),
    rect(36, 8, 228, 80, 20, {
      fill: vertical(TONES.red.light, [0.5, TONES.red.base], '#C21F34'),
      stroke: GILT,
      width: 6,
    }),
    gloss(46, 15, 208, 28, 13, 0.3),
  ),
);

/**
 * The thin light line runs along the middle of the eight-unit gold stroke, which makes the border
 * look raised.
 */
const frame = svg(
  160,
  240,
  rect(2, 12, 156, 226, 44, gold.lip),
  rect(5, 5, 150, 220, 42, {
    fill: vertical(WINE.light, [0.25, '#8F1A4E'], [0.75, '#8F1A4E'], WINE.base),
    stroke: gold.base,
    width: 8,
  }),
  rect(5, 5, 150, 220, 42, { stroke: gold.light, width: 2 }),
);

/** A ticket to a room, with a red stub for the cup. */
const card = svg(
  240,
  160,
  rect(0, 8, 240, 152, 26, '#C98A3A'),
  rect(0, 0, 240, 152, 26, vertical('#FFFDF7', '#FFEFD2')),
  path('M26,0H142V152H26A26,26 0 0 1 0,126V26A26,26 0 0 1 26,0z', vertical(TONES.red.light, '#D22640')),
  halo(71, 62, 62, gold.light),
  path('M142,6V146', { stroke: '#FFFDF7', width: 5, dash: '1 11' }),
);

/**
 * Rim and mark vary, while the size stays that of the taken seat, so one can replace the other in
 * place.
 */
const emptySeat = (rim: string, mark: string) =>
  centred(124, circle(0, 0, 54, { fill: WINE.deep, stroke: rim, width: 6 }), mark);

/**
 * The slicing margin is this plus 2, so round corners never stretch. A step is two overlapping
 * halves, of which at least one must be square: with both rounded, small notches would show at the
 * sides where they meet.
 */
const CORNER = 22;
/** White, to be tinted: one step of a drop-down list. */
const step = (top: number, bottom: number) =>
  sliced(svg(72, 72, rect(0, 0, 72, 50, top, '#fff'), rect(0, 22, 72, 50, bottom, '#fff')), CORNER + 2);

/**
 * Scale and shadow follow the size, from a cup drawn for 280: at 200 the scale is about 0.71 and
 * the shadow about 2.9.
 */
const cup = (size: number) => centred(size, shadow(size / 70, group({ scale: size / 280 }, CUP)));
/**
 * Anchored at the bottom middle, so pawns of different scale shrink towards the same ground line
 * at -112.
 */
const pawn = (camp: number, x: number, scale: number) =>
  ({ picture: svg(110, 130, standingPawn(camp, 55, 116, 2)), anchor: [0.5, 0], x, y: -112, scale }) as const;

/**
 * Keys are short names that racePicture turns into table keys below. The veil of the lost seat has
 * radius 57, exactly the outer edge of a seat with radius 54 and a stroke of 6, so laid over one
 * it covers the rim as well.
 */
const PICTURES: Record<string, Picture> = {
  arena: soft(arena, 0.75),
  bunting: svg(720, 84, mirrored(360, swag)),
  banner: sliced(banner, 70, 0),
  frame: sliced(frame, 60, 64),
  card: sliced(card, 160, 0, 40, 0),
  cup: cup(200),
  crown: centred(110, shadow(2, crown(30, 90, gold, TONES.red))),
  versus: centred(60, star(0, 0, 27, cast(TONES.red, 3), 8, 0.78), text('VS', 0, 0, 22, gold.light)),
  'seat-group': emptySeat(WINE.light, text('?', 0, 0, 58, WINE.base)),
  'seat-final': emptySeat(GILT, star(0, 2, 26, { fill: WINE.base, stroke: WINE.base, width: 6 })),
  'seat-taken': centred(
    124,
    circle(0, 0, 54, { fill: vertical(TONES.blue.light, TONES.blue.base), stroke: GILT, width: 6 }),
    posedPawn(YELLOW, 0, 36, 1.5),
  ),
  'seat-lost': centred(
    124,
    circle(0, 0, 57, fade(WINE.deep, 0.62)),
    circle(36, 36, 21, { ...cast(TONES.red), stroke: '#fff', width: 3 }),
    mirrored(36, line(28, 28, 44, 44, '#fff', 6)),
  ),
  'step-top': step(CORNER, 0),
  'step-middle': step(0, 0),
  'step-bottom': step(0, CORNER),
  pencil: glyphIcon('pencil-fill'),
  alarm: emojiIcon('alarm-clock', 64),
  locked: emojiIcon('locked', 64),
  globe: emojiIcon('globe-showing-europe-africa', 88),
  buddies: centred(88, posedPawn(BLUE, -18, 38, 1.4), posedPawn(YELLOW, 16, 40, 1.5)),
  letter: emojiIcon('speech-balloon', 88),
  search: emojiIcon('magnifying-glass-tilted-left', 72),
  created: emojiIcon('crown', 72),
  joined: centred(72, standingPawn(RED, 0, 30, 1.25)),
};

/**
 * Made once and used by both glints of the podium.
 */
const GLINT = glint(44);

/**
 * The hops repeat -112 because they need the pawns' ground line; if it moves, change pawn, cup and
 * tracks together. Different shifts keep the four from jumping at once, and the coin rises while
 * the gem sinks. The light's alpha follows the spread, so it overrides whatever the sunburst
 * brings.
 */
export default {
  ...each(Object.entries(PICTURES), ([name, art]) => [racePicture(name), art]),
  [PODIUM]: skeleton({
    parts: {
      light: { ...sunburst(400), alpha: 0.55 },
      coin: { picture: centred(56, coin(0, 0, 44)), x: -150, y: 62, angle: 14 },
      gem: { picture: centred(56, gem(0, 0, 44)), x: 154, y: 66, angle: -14 },
      green: pawn(GREEN, -196, 0.8),
      yellow: pawn(YELLOW, 196, 0.8),
      red: pawn(RED, -122, 1),
      blue: pawn(BLUE, 122, 1),
      cup: { picture: cup(220), anchor: [0.5, 0], y: -112 },
      glintA: { picture: GLINT, x: -58, y: 84 },
      glintB: { picture: GLINT, x: 70, y: 30 },
    },
    animations: {
      idle: [
        3,
        {
          light: spin(-30),
          coin: { y: [62, 72, 62] },
          gem: { y: [70, 60, 70] },
          green: hop(-112, 18),
          red: hop(-112, 18, 0.9),
          blue: hop(-112, 18, 0.5),
          yellow: hop(-112, 18, 0.4),
          cup: pulse(1.03),
          glintA: twinkle(),
          glintB: twinkle(0.5),
        },
      ],
    },
  }),
} satisfies ArtTable;
