/** Marks that mean the same wherever they show. */
import {
  cast,
  centred,
  circle,
  emojiIcon,
  glyph,
  type Markup,
  type Shades,
  shadow,
  skeleton,
  soft,
  star,
  TONES,
  vertical,
} from '../lib';

const { red, yellow } = TONES;

/** What a multiplier or a bargain is written on. */
export const redRosette = (x: number, y: number, r: number): Markup =>
  star(x, y, r, { fill: vertical(red.light, red.base, red.lip), stroke: yellow.light, width: r / 14 }, 12, 0.82);

/** What a place's number is written on. */
export const medalFace = (y: number, r: number, metal: Shades): Markup => [
  star(0, y, r, cast(metal), 14, 0.88),
  circle(0, y, r * 0.72, { fill: metal.base, stroke: metal.light, width: 2 }),
];

/** Failed, or not allowed. */
export const crossMark = (x: number, y: number, r: number): Markup => [
  shadow(r / 14, circle(x, y, r, { ...cast(red, r / 6), stroke: '#fff' })),
  glyph('close-fill', x, y, r * 1.3),
];

/** Shows where to tap: its fingertip comes down on the origin. */
export const TAPPING_HAND = skeleton({
  parts: {
    ripple: soft(centred(100, circle(0, 0, 45, { stroke: '#fff', width: 7 })), 1),
    hand: { picture: emojiIcon('backhand-index-pointing-up', 108), anchor: [0.42, 0.92], angle: 26 },
  },
  animations: {
    tap: [
      1.1,
      {
        hand: { x: { 0: 18, 0.35: 2, 0.8: 18 }, y: { 0: -28, 0.35: -4, 0.8: -28 }, scale: { 0: 1, 0.35: 0.9, 0.8: 1 } },
        ripple: { scale: [0.2, 1.2], alpha: { 0: 0, 0.05: 1, 1: 0 }, during: [0.35, 1] },
      },
    ],
  },
});
