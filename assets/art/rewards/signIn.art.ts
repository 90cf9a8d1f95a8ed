/*
 * Draws a calendar crest with gifts, coins and gems around it, and four gifts that differ in hue
 * alone.
 */
import { coin, gem, stack } from '../catalog/heaps';
import { centred, each, emoji, hue, shadow, sparkle, svg, tiltedEmoji, under } from '../lib';

/**
 * One emoji serves every gift, its hue turned by the listed degrees; the final 0 leaves `gift-4`
 * in the emoji's own colours.
 */
export default under('ui/gui/sign', {
  crest: svg(
    480,
    230,
    shadow(
      4,
      tiltedEmoji('wrapped-gift', 112, 160, 124, -12),
      hue(230, tiltedEmoji('wrapped-gift', 368, 162, 116, 12)),
    ),
    shadow(4, emoji('spiral-calendar', 240, 118, 210)),
    [
      stack(40, 206, 4),
      stack(442, 206, 5),
      coin(96, 58, 48),
      gem(392, 64, 52),
      sparkle(40, 110, 14),
      sparkle(446, 116, 11),
    ],
  ),
  ...each([130, 210, 270, 0], (turn, index) => [
    `gift-${index + 1}`,
    centred(104, shadow(2, hue(turn, emoji('wrapped-gift', 0, 0, 92)))),
  ]),
});
