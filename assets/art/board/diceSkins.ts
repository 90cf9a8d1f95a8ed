/** Every die is one cube, drawn from several sides; a skin gives its colours and the pattern under its pips. */
import {
  type Animation,
  burst,
  COLORS,
  centred,
  circle,
  clip,
  diagonal,
  each,
  emoji,
  fade,
  gloss,
  group,
  halo,
  type Markup,
  mix,
  type Picture,
  type Point,
  path,
  polygon,
  rays,
  rect,
  type Shades,
  type SkeletonArt,
  skeleton,
  soft,
  sparkle,
  spin,
  TONES,
  text,
  times,
  vertical,
} from '../lib';
import { tag } from '../lib/markup';

/** Faces are drawn on a square of this half-side about (0, 0). */
const HALF = 36;

/**
 * Each pattern takes only a colour and draws on the 72-unit face about (0, 0). Some run past the
 * rounded corners, and face clips them.
 */
const PATTERNS = {
  facets: (color: string) => [
    path('M-36,-36L8,-36L-36,8z', fade(color, 0.3)),
    path('M36,36L-4,36L36,-4z', fade(color, 0.18)),
  ],
  // Multiplying and taking the remainder scatters the sparkles without chance, so the picture is
  // the same every time. Index 2 gives x = 74 % 62 - 31 = -19, y = 46 - 30 = 16 and size 4.5.
  specks: (color: string) =>
    times(7, (index) => sparkle(((index * 37) % 62) - 31, ((index * 23) % 60) - 30, 2.5 + (index % 3), color)),
  veins: (color: string) =>
    path('M-36,-12L-14,-6L-4,-24L6,-36M-14,-6L-8,14L14,10L36,24M-8,14L-18,36M14,10L24,-14L36,-18', {
      stroke: color,
      width: 2,
      opacity: 0.7,
    }),
  // Five waves at y = -30 to 30. The t command mirrors the curve before it, so each line rises
  // over the first 36 units and dips over the next 36, just crossing the face.
  grain: (color: string) =>
    times(5, (index) => path(`M-36,${index * 15 - 30}q18,-7 36,0t36,0`, { stroke: color, width: 1.6, opacity: 0.5 })),
  stripes: (color: string) =>
    group(
      { angle: 45 },
      times(4, (index) => rect(index * 26 - 46, -60, 12, 120, 0, fade(color, 0.4))),
    ),
  rim: (color: string) => rect(-31, -31, 62, 62, 13, { stroke: color, width: 4 }),
  // The same kind of fixed scatter: index 3 lands on (23, -15) with radius 5. Holes that cross the
  // edge are cut off by the clip in face.
  holes: (color: string) =>
    times(5, (index) =>
      circle(((index * 43) % 72) - 34, ((index * 31) % 72) - 36, 5 + (index % 3) * 2, fade(color, 0.45)),
    ),
};

export interface DiceSkin extends Shades {
  pip: string;
  /**
   * The name is checked against the keys of PATTERNS, so a misspelt one does not compile. Without
   * a pattern the face is a plain gradient.
   */
  pattern?: readonly [keyof typeof PATTERNS, color: string];
  /** The emoji that a six scatters. */
  motif: string;
}

// biome-ignore format: one row per die
export const DICE_SKINS: Record<number, DiceSkin> = {
  103000: { light: '#FFFFFF', base: '#ECE7FB', lip: '#A99CD6', pip: COLORS.ink, motif: 'star' },
  103001: { ...TONES.red, pip: '#fff', pattern: ['facets', '#fff'], motif: 'red-heart' },
  103002: { ...TONES.blue, pip: '#fff', pattern: ['facets', '#fff'], motif: 'gem-stone' },
  103003: { ...TONES.green, pip: '#fff', pattern: ['facets', '#fff'], motif: 'four-leaf-clover' },
  103004: { ...TONES.yellow, pip: '#6B3A00', pattern: ['rim', '#FFF6C4'], motif: 'coin' },
  103005: { light: '#7445E0', base: '#22106B', lip: '#120740', pip: '#FFF3A0', pattern: ['specks', '#9FE8FF'], motif: 'ringed-planet' },
  103006: { light: '#5A3138', base: '#2A151F', lip: '#7A1E08', pip: '#FFD04A', pattern: ['veins', '#FF5A1F'], motif: 'fire' },
  103007: { light: '#F0FDFF', base: '#93DBFA', lip: '#4A9AD1', pip: '#14569E', pattern: ['veins', '#fff'], motif: 'snowflake' },
  103008: { light: '#2C2359', base: '#120B30', lip: '#A01A8B', pip: '#5CFFF0', pattern: ['rim', '#FF4FD8'], motif: 'dizzy' },
  103009: { light: '#FFFFFF', base: '#DCDCE4', lip: '#8E8EA3', pip: '#24242F', pattern: ['veins', '#C2A260'], motif: 'sparkles' },
  103010: { light: '#EDBE84', base: '#C2854A', lip: '#774518', pip: '#43220A', pattern: ['grain', '#774518'], motif: 'maple-leaf' },
  103011: { light: '#FFF0F7', base: '#FFC4E0', lip: '#D1589A', pip: '#A01A5B', pattern: ['stripes', '#FF6FB1'], motif: 'candy' },
  103012: { light: '#FF8D8D', base: '#F2475A', lip: '#17743A', pip: '#2A1418', pattern: ['rim', '#62E08A'], motif: 'watermelon' },
  103013: { light: '#FFF09A', base: '#FFCF3F', lip: '#C78A0A', pip: '#8A4B00', pattern: ['holes', '#E39A12'], motif: 'cheese-wedge' },
  103014: { light: '#FFB43F', base: '#E52F2F', lip: '#8A1020', pip: '#FFFBE0', pattern: ['rim', COLORS.gold], motif: 'fire' },
  103015: { light: '#4F6BFF', base: '#1B1F7A', lip: '#0D0F45', pip: '#FFEE58', pattern: ['veins', '#8FE9FF'], motif: 'high-voltage' },
};

/**
 * The outer pips reach 18 + 7 = 25 of the 36 units to the edge, and neighbours in a column keep 4
 * units between them.
 */
const PIP_GAP = 18;
// biome-ignore format: pairs, each with its opposite
const PIP_PAIRS: readonly Point[] = [[1, -1], [1, 1], [1, 0]];

/**
 * Builds a value from 1 to 6 out of opposite pairs, plus a centre pip when it is odd. Five takes
 * two pairs, the four corners, and the centre; six takes all three pairs, which makes two columns
 * of three.
 */
function pips(value: number, color: string): Markup {
  const pairs = PIP_PAIRS.slice(0, Math.floor(value / 2)).flatMap(([x, y]): Point[] => [
    [x, y],
    [-x, -y],
  ]);
  const places: Point[] = value % 2 ? [[0, 0], ...pairs] : pairs;
  const r = value === 1 ? 10.5 : 7;
  // The pale circle one unit lower peeks out under the pip and makes it look pressed in.
  return places.map(([x, y]) => [
    circle(x * PIP_GAP, y * PIP_GAP + 1, r, fade('#fff', 0.35)),
    circle(x * PIP_GAP, y * PIP_GAP, r, color),
  ]);
}

/**
 * One outline serves as ground, clip mask, lip and shading, so these layers cover each other
 * exactly.
 */
const faceShape = (fill: string) => rect(-HALF, -HALF, HALF * 2, HALF * 2, 17, fill);

/**
 * The order is ground, pattern, gloss, pips: the pips come last so that no pattern can make the
 * value hard to read.
 */
function face({ light, base, pip, pattern }: DiceSkin, value: number): Markup {
  const texture = pattern && clip(faceShape('#fff'), PATTERNS[pattern[0]](pattern[1]));
  return [faceShape(diagonal(light, base)), texture, gloss(-30, -33, 60, 20, 11, 0.3), pips(value, pip)];
}

/** The die seen from straight above. */
export const flatDie = (skin: DiceSkin, value: number): Markup => [
  group({ y: 3 }, faceShape(skin.lip)),
  group({ y: -3 }, face(skin, value)),
];

/**
 * x points right, y down as in SVG, and z towards the viewer.
 */
type Vector = readonly [number, number, number];

// biome-ignore format: each face's value, then its two edge directions and its normal
const CUBE: readonly (readonly [number, Vector, Vector, Vector])[] = [
  [6, [1, 0, 0], [0, 1, 0], [0, 0, 1]], [1, [-1, 0, 0], [0, 1, 0], [0, 0, -1]],
  [3, [0, 0, -1], [0, 1, 0], [1, 0, 0]], [4, [0, 0, 1], [0, 1, 0], [-1, 0, 0]],
  [2, [1, 0, 0], [0, 0, -1], [0, 1, 0]], [5, [1, 0, 0], [0, 0, 1], [0, -1, 0]],
];

/**
 * Yaw about the upright axis comes first, then pitch about the horizontal one, using the depth
 * that yaw left. Swapping the two would give another view for the same angles.
 */
function turned([x, y, z]: Vector, yaw: number, pitch: number): Vector {
  const [a, b] = [(yaw * Math.PI) / 180, (pitch * Math.PI) / 180];
  const depth = z * Math.cos(a) - x * Math.sin(a);
  return [
    x * Math.cos(a) + z * Math.sin(a),
    y * Math.cos(b) + depth * Math.sin(b),
    depth * Math.cos(b) - y * Math.sin(b),
  ];
}

/** The cube turned in space. Seen without perspective, each face is its flat drawing under one matrix. */
export function cube(skin: DiceSkin, yaw = -32, pitch = 26): Markup {
  // Keeps the faces whose normal points at the viewer, at most three. The small threshold also
  // drops a face seen edge-on, which would be drawn as a sliver. At the default angles 6 is on the
  // left, 3 on the right and 5 on top.
  const faces = CUBE.map(([value, ...axes]) => {
    const [u, v, n] = axes.map((axis) => turned(axis, yaw, pitch)) as [Vector, Vector, Vector];
    return { value, u, v, n };
  }).filter(({ n }) => n[2] > 0.02);

  // A smaller cube under a thick round stroke is a cube with rounded edges.
  const core = HALF - 11;
  // Half the stroke lies outside the core of 25, so a width of 30 reaches 40 and a width of 26
  // reaches 38. Drawing the lip colour first leaves a 2-unit rim round the body.
  const body = (color: string, width: number) =>
    faces.map(({ u, v, n }) => {
      // Starts at the middle of the face and goes one edge direction each way for a, b = 1 or -1.
      // Depth is simply dropped, as there is no perspective.
      const corner = (a: number, b: number): Point => [
        (n[0] + a * u[0] + b * v[0]) * core,
        (n[1] + a * u[1] + b * v[1]) * core,
      ];
      return polygon([corner(-1, -1), corner(1, -1), corner(1, 1), corner(-1, 1)], {
        fill: color,
        stroke: color,
        width,
      });
    });
  const sides = faces.map(({ value, u, v, n }) => {
    // SVG reads the six numbers as the images of the x and y axes and then the shift. The factor
    // 0.84 shrinks the half-side from 36 to about 30, which leaves room for the rounded edge, and
    // the shift moves the face out along its normal.
    const matrix = [u[0] * 0.84, u[1] * 0.84, v[0] * 0.84, v[1] * 0.84, n[0] * HALF, n[1] * HALF].map((entry) =>
      entry.toFixed(3),
    );
    // Faces turned right or down get darker, those turned up or to the viewer lighter. By default
    // the top comes out negative and is held at 0, the left face gets about 0.04 and the right one
    // about 0.46.
    const dark = Math.max(0, 0.22 + 0.3 * n[0] + 0.35 * n[1] - 0.2 * n[2]);
    return tag('g', { transform: `matrix(${matrix.join(' ')})` }, face(skin, value), faceShape(fade(skin.lip, dark)));
  });
  // The faces never overlap one another, so they need no sorting, but they must come after both
  // bodies.
  return [body(skin.lip, 30), body(mix(skin.base, skin.lip, 0.2), 26), sides];
}

const TUMBLE_FRAMES = 8;

/**
 * Angles left out arrive as undefined, so the defaults of cube apply.
 */
const cubePicture = (skin: DiceSkin, yaw?: number, pitch?: number) =>
  centred(92, group({ scale: 0.74 }, cube(skin, yaw, pitch)));

export function diceSkeleton(skin: DiceSkin): SkeletonArt {
  // Both angles grow by 45 degrees a frame. Eight frames make a full turn, so the last leads back
  // into the first without a jump.
  const tumble = times(TUMBLE_FRAMES, (frame) => cubePicture(skin, 20 + frame * 45, 30 + frame * 45));
  // Swaps in the flat face with a short squash that ends at normal size, so the die rests
  // undistorted.
  const landing = (picture: Picture): Animation<'die'> => [
    0.25,
    { die: { picture, scaleX: [1.22, 0.94, 1], scaleY: [0.84, 1.08, 1] } },
  ];
  // The throw runs rise, loop, decline and then a landing from 01 to 06. Rise ends at height 18
  // and scale 1.25, loop holds both and decline starts from them; change one and the die jumps
  // between animations. Rise also uses the last two tumble frames, which run on into the first
  // frame of loop.
  return skeleton({
    parts: { die: cubePicture(skin) },
    animations: {
      default: [0.1],
      rise: [0.1, { die: { picture: tumble.slice(-2), y: [0, 18], scale: [1, 1.25], ease: 'quadOut' } }],
      loop: [0.28, { die: { picture: tumble, y: 18, scale: 1.25, ...spin() } }],
      decline: [
        0.16,
        { die: { picture: tumble.slice(0, 4), y: [18, 0], scale: [1.25, 1], angle: [0, -90], ease: 'quadIn' } },
      ],
      ...each([1, 2, 3, 4, 5, 6], (value) => [`0${value}`, landing(centred(80, flatDie(skin, value)))]),
    },
  });
}

const SCATTERED = 7;

/** What a six sets off round the die. */
export function sixSkeleton({ motif }: DiceSkin): SkeletonArt {
  const gold = TONES.yellow;
  const bit = centred(32, emoji(motif, 0, 0, 30));
  // The same names key the parts and their motions below. Seven bits fly out 360 / 7, about 51
  // degrees, apart, starting at 20.
  const scattered = times(SCATTERED, (index) => `bit${index}`);
  const six = centred(
    72,
    text('6', 0, 0, 64, { fill: vertical('#fff', gold.light, gold.base), stroke: TONES.orange.lip, width: 9 }),
  );
  return skeleton<string>({
    parts: {
      rays: { picture: soft(centred(220, rays(0, 0, 110, gold.light))) },
      ring: centred(110, circle(0, 0, 50, { stroke: gold.light, width: 5 })),
      ...each(scattered, (name) => [name, bit]),
      six,
    },
    animations: {
      animation: [
        0.8,
        {
          rays: { scale: [0.4, 1.1], angle: [0, -50], alpha: [0, 0.8, 0.5, 0] },
          ring: { scale: [0.6, 1.8], alpha: [1, 0], ease: 'quadOut', during: [0, 0.6] },
          ...each(scattered, (name, index) => [
            name,
            { ...burst((index * 360) / SCATTERED + 20, 92), angle: [0, 160] },
          ]),
          six: {
            y: { 0: 20, 0.35: [70, 'backOut'], 1: 80 },
            scale: { 0: 0, 0.3: [1, 'backOut'] },
            alpha: { 0.75: 1, 1: 0 },
          },
        },
      ],
    },
  });
}

/** The living icon of a rare die. */
export function diceIconSkeleton(skin: DiceSkin): SkeletonArt {
  const bit = centred(44, emoji(skin.motif, 0, 0, 42));
  // The scale is 0 at both ends, which hides the jump from 50 back to -10 when the animation
  // repeats. A shift of 0.5 puts the right bit half a cycle behind the left one.
  const flicker = (shift: number) => ({ y: [-10, 50], scale: [0, 1, 0], shift });
  return skeleton({
    parts: {
      glow: { picture: soft(centred(170, halo(0, 0, 85, skin.light))), additive: true },
      die: centred(130, cube(skin)),
      left: { picture: bit, x: -48 },
      right: { picture: bit, x: 48 },
    },
    animations: {
      animation: [
        1.8,
        {
          glow: { alpha: [0.5, 1, 0.5] },
          die: { y: [-4, 5, -4], angle: [-4, 4, -4] },
          left: flicker(0),
          right: flicker(0.5),
        },
      ],
    },
  });
}
