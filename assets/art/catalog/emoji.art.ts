/** The nine emoji of a match's chat: a face that acts, and something small that flies round it. */
import { alone, burst, each, emojiIcon, type Motion, skeleton, times, under } from '../lib';

interface Act {
  face: string;
  seconds: number;
  motion: Motion;
  bit: string;
  /** The way of each of the three bits. */
  flight: (index: number) => Motion;
}

/**
 * These names tie the parts to their motions in acted, so both sides must take them from here.
 */
const BITS = times(3, (index) => `bit${index}`);

/**
 * The three bits leave at -48, 0 and 48 degrees, a third of the cycle apart. Scale and shift stand
 * after the spread so that they win over whatever burst sets.
 */
const spray = (index: number): Motion => ({ ...burst(index * 48 - 48, 82), scale: [0.4, 1.1], shift: index / 3 });

/**
 * Bits 0 and 2 drift to the left and bit 1 to the right; the shift keeps the two on the left from
 * coinciding. The value of y first goes up to 10 and slows, then speeds down to -58, as a thrown
 * drop would.
 */
const drip = (index: number): Motion => ({
  x: index % 2 ? [36, 70] : [-36, -70],
  y: { 0: 0, 0.3: [10, 'quadOut'], 1: [-58, 'quadIn'] },
  alpha: [0, 1, 1, 0],
  shift: index / 3,
});

/**
 * While x goes there and back once, y and scale pass through four steps, which bends the line into
 * a flat ellipse. The bit is largest at y 46, on the near side, and smallest at y 66, on the far
 * side. Alpha must be set here, since the parts start out invisible.
 */
const orbit = (index: number): Motion => ({
  x: [-48, 48, -48],
  y: [56, 46, 56, 66, 56],
  scale: [0.8, 1, 0.8, 0.55, 0.8],
  alpha: 1,
  shift: index / 3,
});

const hop: Motion = { y: [0, 9, 0, 9, 0], scaleY: [0.94, 1.04, 0.94, 1.04, 0.94], angle: [0, 7, 0, -7, 0] };
const beat: Motion = { scale: { 0: 1, 0.15: 1.14, 0.3: 1, 0.45: 1.1, 0.65: 1 } };
const jolt: Motion = {
  y: { 0: 0, 0.15: [16, 'quadOut'], 0.6: [0, 'bounceOut'] },
  scaleY: { 0: 0.88, 0.15: 1.16, 0.5: 1 },
};
/**
 * The fist draws back to 0.7 until 0.35, shoots out to 1.28 by 0.5 and ends at the 0.9 it began
 * with, so a repeat shows no jump.
 */
const punch: Motion = {
  scale: { 0: 0.9, 0.35: 0.7, 0.5: [1.28, 'backOut'], 1: 0.9 },
  angle: { 0: 0, 0.35: 12, 0.5: -5, 1: 0 },
};

// biome-ignore format: one emoji a line
const ACTS: Record<string, Act> = {
  'emj-angry': { face: 'pouting-face', seconds: 0.9, motion: { x: [0, -4, 4, -4, 4, -4, 4, 0], scale: [1, 1.1, 1] }, bit: 'anger-symbol', flight: spray },
  'emj-halo': { face: 'face-with-spiral-eyes', seconds: 1.4, motion: { angle: [-12, 12, -12], x: [5, -5, 5] }, bit: 'star', flight: orbit },
  'emj-proud': { face: 'smiling-face-with-sunglasses', seconds: 1.2, motion: { angle: [0, 11, 6, 11, 0], y: [0, 5, 0, 5, 0] }, bit: 'sparkles', flight: spray },
  'emj-flower-addict': { face: 'smiling-face-with-heart-eyes', seconds: 1.1, motion: beat, bit: 'red-heart', flight: spray },
  'emj-surprised': { face: 'astonished-face', seconds: 1.1, motion: jolt, bit: 'red-exclamation-mark', flight: spray },
  'emj-happy': { face: 'grinning-squinting-face', seconds: 0.8, motion: hop, bit: 'sparkles', flight: spray },
  'emj-cry': { face: 'loudly-crying-face', seconds: 0.9, motion: { y: [0, -4, 2, -4, 0], angle: [-4, 4, -4] }, bit: 'droplet', flight: drip },
  'emj-like': { face: 'thumbs-up', seconds: 1, motion: { angle: [0, 18, -8, 0], scale: [1, 0.9, 1.16, 1] }, bit: 'star', flight: spray },
  'emj-fist': { face: 'oncoming-fist', seconds: 0.8, motion: punch, bit: 'collision', flight: spray },
};

/**
 * The bits share one picture and start with alpha 0, so a flight has to raise alpha for them to be
 * seen.
 */
function acted({ face, seconds, motion, bit, flight }: Act) {
  const picture = emojiIcon(bit, 32);
  return skeleton<string>({
    parts: { ...each(BITS, (name) => [name, { picture, alpha: 0 }]), face: emojiIcon(face, 120) },
    animations: { animation: [seconds, { face: motion, ...each(BITS, (name, index) => [name, flight(index)]) }] },
  });
}

/**
 * An act gives two entries: the skeleton under its name, and the still face under the same name
 * with /spriteFrame.
 */
export default under('ui/gui/emoji/texture/spine', {
  ...each(Object.entries(ACTS), ([name, act]) => [name, acted(act)]),
  ...each(Object.entries(ACTS), ([name, { face }]) => [`${name}/spriteFrame`, alone(emojiIcon(face, 120))]),
});
