/*
 * Makes a skeleton for each gift, with a gentle sway as idle and the arrival as trigger. On
 * arrival the gift is squeezed or sent off, changes into its landed picture, and lets ten bits fly
 * out before rotating rays. GIFTS supplies the pictures, and ARRIVALS, looked up by the object's
 * name, replaces the common BLOOM for some.
 */
import { alone, burst, centred, each, emojiIcon, halo, type Motion, rays, skeleton, soft, spin, times } from '../lib';
import { GIFTS, sticker } from './gifts';

const BITS = times(10, (index) => `bit${index}`);
const light = soft(centred(260, rays(0, 0, 130, '#FFE9A0'), halo(0, 0, 100, '#FFD75E')));

/**
 * The squeeze to 0.75 at 0.12 comes just before the picture changes at 0.14, so the new one seems
 * to burst out of it.
 */
const BLOOM: Motion = {
  scale: { 0: 1, 0.12: 0.75, 0.35: [1.4, 'backOut'], 0.8: 1.3, 1: 0.9 },
  angle: { 0.35: 0, 0.5: 8, 0.65: -8, 0.8: 0 },
};

/** Those that do something else than bloom. */
const ARRIVALS: Record<string, Motion> = {
  tomato: { scaleX: { 0: 1, 0.12: [1.7, 'backOut'] }, scaleY: { 0: 1, 0.12: 0.45 }, y: { 0.3: 0, 1: [-46, 'quadIn'] } },
  rocket: {
    x: { 0: 0, 0.3: -18, 1: [190, 'quadIn'] },
    y: { 0: 0, 0.3: -18, 1: [190, 'quadIn'] },
    scale: [1, 1.3, 1.1],
  },
};

/**
 * Times are fractions of the length: 0.14 of 1.3 seconds is about 0.18. The bits leave 36 degrees
 * apart, alternately 140 and 105 far, which makes two rings.
 */
function flight([, object, landed, bits]: (typeof GIFTS)[number]) {
  const bit = emojiIcon(bits, 36);
  return skeleton<string>({
    parts: {
      light: { picture: light, alpha: 0, additive: true },
      ...each(BITS, (name) => [name, { picture: bit, alpha: 0 }]),
      gift: alone(sticker(object, 120)),
    },
    animations: {
      idle: [0.9, { gift: { scale: [1, 1.07, 1], angle: [-5, 5, -5] } }],
      trigger: [
        1.3,
        {
          light: {
            ...spin(-50),
            alpha: { 0.1: 0, 0.25: 1, 0.7: 0.8, 1: 0 },
            scale: { 0.1: 0.3, 0.4: [1.15, 'cubicOut'] },
          },
          gift: { ...(ARRIVALS[object] ?? BLOOM), picture: { 0.14: sticker(landed, 120) }, alpha: { 0.85: 1, 1: 0 } },
          ...each(BITS, (name, index) => [
            name,
            { ...burst(index * 36, index % 2 ? 105 : 140, [0.14, 0.9]), angle: [0, index % 2 ? 60 : -60] },
          ]),
        },
      ],
    },
  });
}

export default each(GIFTS, (gift) => [`ui/gui/hall/spine/gift/gift-${gift[0]}`, flight(gift)]);
