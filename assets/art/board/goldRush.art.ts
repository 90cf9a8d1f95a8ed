/** The twelve effects of Gold Rush. Those of a seat are drawn round a portrait 100 units across. */
import { redRosette } from '../catalog/signs';
import {
  around,
  COLORS,
  centred,
  circle,
  emoji,
  emojiIcon,
  fade,
  glow,
  group,
  type Motion,
  type Part,
  type Picture,
  path,
  pulse,
  skeleton,
  spin,
  star,
  TONES,
  under,
  vertical,
} from '../lib';
import { CONFETTI, type Crowd, crowd, flourish, GOLD, light, RING, ripple, SPARK, scatter, sunburst } from './sparks';

/**
 * Builds a table of skeletons, each made by `effect` from named parts and from motions that find
 * their part by the same name. A crowd such as `flames`, or one from `scatter`, brings its own
 * parts and motions, which are merged over the others; without one, the empty crowd here adds
 * nothing. Coins, veil and rings are drawn once and shared between effects.
 */
const NOBODY: Crowd = { parts: {}, motions: {} };

/** Each effect has one animation. */
const effect = (
  seconds: number,
  parts: Record<string, Part | Picture>,
  motions: Record<string, Motion>,
  extras = NOBODY,
) =>
  skeleton<string>({
    parts: { ...parts, ...extras.parts },
    animations: { animation: [seconds, { ...motions, ...extras.motions }] },
  });

const COIN = emojiIcon('coin', 34);
/**
 * Radius 50 covers the portrait exactly, while the ring below, at radius 55 with a stroke of 6,
 * begins 2 units outside it. The ring's larger canvas leaves room for its glow.
 */
const VEIL = centred(104, circle(0, 0, 50, fade(COLORS.well, 0.62)));
const HEAD_RING = centred(150, glow(GOLD.light, 5, circle(0, 0, 55, { stroke: GOLD.light, width: 6 })));
const TONGUE = centred(
  48,
  path('M0,-22C6,-10 15,-4 15,7a15,15 0 0 1 -30,0C-15,-2 -5,-8 0,-22z', vertical('#FF4A1F', '#FFB02E', '#FFF3A0')),
);

/** Slams down and stays. */
const stamp = (picture: Picture) =>
  effect(
    0.6,
    { veil: VEIL, mark: { picture, angle: 10 } },
    {
      veil: { alpha: [0, 1], during: [0, 0.4] },
      mark: { scale: { 0: 2.6, 0.45: [0.9, 'quadIn'], 0.7: 1 }, alpha: { 0: 0, 0.25: 1 } },
    },
  );

/** The flame hangs 50 units below its host; its tongues lick up both sides of the portrait. */
const flames = crowd('tongue', [TONGUE], 11, (index) => {
  // Eleven tongues stand 25 degrees apart, from -125 to 125, with 0 at the bottom, so the top of
  // the portrait stays open. Here y grows upwards and the portrait's centre is at 50: tongue 5
  // starts at (0, -4), tongue 0 at (-46, 81).
  const turn = ((index - 5) * 25 * Math.PI) / 180;
  const [x, y] = [Math.round(56 * Math.sin(turn)), Math.round(50 - 54 * Math.cos(turn))];
  // Each tongue fades to nothing at both ends of its rise, so its restart does not show. The
  // uneven shift keeps neighbours out of step: 0, 0.37, 0.74, 0.11.
  return { x, y: [y, y + 26], scale: [0.3, 0.9, 0.2], alpha: [0, 1, 1, 0], ease: 'linear', shift: (index * 0.37) % 1 };
});

/**
 * The remainder spreads the coins over five separate columns, -34, 0, 34, -17 and 17, so
 * neighbours in time do not fall in line. Narrowing to a fifth of the width and back looks like a
 * coin turning.
 */
const rain = crowd('coin', [COIN], 5, (index) => ({
  x: ((index * 34) % 85) - 34,
  y: [75, -20],
  alpha: [0, 1, 1, 0],
  scaleX: [1, 0.2, 1],
  ease: 'linear',
  shift: index / 5,
}));

const CRACKED_COIN = centred(
  84,
  group({ y: -2 }, emoji('money-with-wings', 0, 0, 66)),
  path('M-32,32L32,-32', { stroke: TONES.red.base, width: 7 }),
  circle(0, 0, 38, { stroke: TONES.red.base, width: 7 }),
);
const BADGE = centred(150, redRosette(0, 0, 70));

/**
 * In the magnification effect, `root` has no picture: its motion carries the rays and the badge
 * together, while each also turns by itself. `numeral` is an empty part hung from the badge, so it
 * follows the badge's swing. The scattered coins have no parent and fly independently.
 */
export default under('ui/gui/common/spine', {
  'flame/flame': effect(0.7, {}, {}, flames),
  'head-light/head-light': effect(
    1,
    { ring: HEAD_RING, sparks: centred(150, around(0, 0, 6, star(0, -62, 9, '#fff', 4, 0.35))) },
    { ring: pulse(), sparks: spin(-120) },
  ),
  'bankruptcy/bankruptcy': stamp(CRACKED_COIN),
  'escape/escape': stamp(emojiIcon('person-running', 76)),
  'supplement/Supplement-coins': effect(1.1, { veil: VEIL }, {}, rain),
  'resurrection/Gold-resurrection': effect(
    1.2,
    { rays: sunburst(260), ring: HEAD_RING },
    { rays: { ...flourish(), angle: [0, -60] }, ring: flourish() },
    scatter('coin', [COIN, SPARK], 12, 110),
  ),
  'giveup/give': effect(
    1.3,
    { veil: VEIL, flag: emojiIcon('white-flag', 76) },
    { veil: { alpha: [0, 1, 1, 0] }, flag: { ...flourish(), angle: [0, 14, -10, 14, -10, 0] } },
  ),
  'arrive/chess-end': effect(
    0.7,
    { glow: light(150, GOLD.light), ring: RING },
    { glow: flourish(), ring: ripple(1.5) },
    scatter('coin', [COIN, SPARK], 10, 95),
  ),
  'revive/chess-revive': effect(
    0.6,
    { glow: light(110, '#9FE8FF'), ring: RING },
    { glow: flourish(), ring: { scale: [1.2, 0.3], alpha: [0, 1, 0] } },
    scatter('spark', [SPARK], 6, 46),
  ),
  'magnification/Magnification-effect': effect(
    1.3,
    {
      root: {},
      rays: { ...sunburst(320), parent: 'root' },
      ZZZZZZ2: { picture: BADGE, parent: 'root' },
      numeral: { parent: 'ZZZZZZ2' },
    },
    { root: flourish(), rays: spin(-70), ZZZZZZ2: { angle: [-14, 6, 0, 0] } },
    scatter('coin', [COIN, SPARK], 10, 150),
  ),
  'finish/finish_effects': effect(
    1.7,
    { rays: sunburst(700), ring: RING, cup: emojiIcon('trophy', 190) },
    { rays: { ...flourish(), angle: [0, -50] }, ring: ripple(6, [0, 0.5]), cup: flourish() },
    scatter('bit', [...CONFETTI, SPARK], 34, 340, { scale: 1.7 }),
  ),
  'frame-blink/frame-blink': effect(0.9, { ring: HEAD_RING }, { ring: { alpha: [0, 1, 0.2, 1, 0], scale: [1, 1.12] } }),
});
