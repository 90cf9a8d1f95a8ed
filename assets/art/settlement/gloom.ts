/** What a defeat shows wherever one is told: a glum piece beneath its own small cloud. */
import { type Crowd, crowd } from '../board/sparks';
import {
  cast,
  centred,
  circle,
  each,
  ellipse,
  fade,
  mirrored,
  type Part,
  path,
  rect,
  shadow,
  sphere,
  TONES,
  vertical,
} from '../lib';

/**
 * The lower puffs and the rectangle all end at y 40, which gives the cloud a flat base; the
 * rectangle fills the gaps between the circles.
 */
const PUFFS = (style: Parameters<typeof circle>[3]) => [
  circle(-52, 8, 32, style),
  circle(-12, -12, 44, style),
  circle(36, -2, 34, style),
  circle(66, 16, 24, style),
  rect(-52, 8, 118, 32, 0, style),
];
/**
 * The puffs are painted twice. The first pass is stroked, and the second covers the strokes inside
 * the cloud, leaving an outline 3.5 units wide around the whole. Stroking a single pass would show
 * every circle's edge.
 */
const CLOUD = centred(
  210,
  shadow(
    3,
    PUFFS({ fill: '#6F7FB8', stroke: '#6F7FB8', width: 7 }),
    PUFFS('#DCE6FF'),
    ellipse(-24, -32, 18, 9, '#fff'),
  ),
);

const DROP = centred(28, path('M0,-12C8,0 9,10 0,11C-9,10 -8,0 0,-12z', vertical('#BFE6FF', TONES.blue.light)));

const FACE = { stroke: '#1B1464', width: 4 };
/**
 * The head covers the top of the body. Eye, brow and cheek are drawn for the right side and
 * mirrored about 0, while the mouth crosses the middle and is drawn once. Its ends lie lower than
 * its middle, which makes the frown.
 */
const GLUM_PAWN = centred(
  200,
  shadow(
    3,
    path('M-18,-6C-20,26 -56,40 -56,72C-56,96 56,96 56,72C56,40 20,26 18,-6z', {
      ...cast(TONES.blue),
      stroke: '#fff',
      width: 6,
    }),
    circle(0, -40, 47, { fill: sphere(TONES.blue.light, [0.75, TONES.blue.base]), stroke: '#fff', width: 6 }),
    mirrored(
      0,
      ellipse(17, -40, 10, 12, '#fff'),
      circle(16, -44, 6, FACE.stroke),
      circle(14, -46, 2, '#fff'),
      path('M9,-62Q19,-62 27,-55', FACE),
      ellipse(30, -24, 7, 4, fade(TONES.pink.light, 0.7)),
    ),
    path('M-9,-13Q0,-21 9,-13', FACE),
  ),
);

/**
 * Each drop falls from 70 to -110 and is transparent at both ends, so its jump back to the top
 * goes unseen. Shifts of a sixth spread the drops evenly through the cycle: drop 3 runs half a
 * cycle off drop 0. The list needs one x for each drop, as a missing one falls back to 0.
 */
const rain: Crowd = crowd('drop', [DROP], 6, (index) => ({
  x: [-70, 78, -46, 56, -88, 96][index] ?? 0,
  y: [70, -110],
  alpha: { 0: 0, 0.15: 1, 0.8: 1, 1: 0 },
  ease: 'linear',
  shift: index / 6,
}));

/**
 * Spread into the pawn, the drops and the cloud, so that they follow whatever is done to `gloom`.
 */
const ofGloom = { parent: 'gloom' };

/** The part `gloom` holds all others: move, scale or fade it to place them. */
export const GLOOM: { parts: Record<string, Part>; motions: Crowd['motions'] } = {
  parts: {
    gloom: {},
    pawn: { ...ofGloom, picture: GLUM_PAWN, anchor: [0.5, 0], y: -146 },
    ...each(Object.entries(rain.parts), ([name, picture]) => [name, { ...ofGloom, picture }]),
    cloud: { ...ofGloom, picture: CLOUD, y: 100 },
  },
  motions: {
    pawn: { scaleY: [1, 0.97, 1], angle: [-2, 2, -2] },
    cloud: { x: [-6, 6, -6] },
    ...rain.motions,
  },
};
