/*
 * Draws the crest of a clock and an hourglass behind a brimming heap of coins, and two jigsaw
 * pieces in the colours of two qualities.
 */
import { brimming, coin, gem } from '../catalog/heaps';
import { cast, centred, each, group, JIGSAW, path, QUALITIES, shadow, sparkle, svg, tiltedEmoji, under } from '../lib';

/**
 * The slice skips the first quality, but the index restarts at 0, so the second and third
 * qualities become `fragment-1` and `fragment-2`.
 */
export default under('ui/gui/onLineReward', {
  crest: svg(
    480,
    260,
    shadow(4, tiltedEmoji('alarm-clock', 96, 180, 132, -14), tiltedEmoji('hourglass-not-done', 388, 184, 120, 12)),
    shadow(4, group({ x: 240, y: 140, scale: 1.5 }, brimming(3, 'coin'))),
    [coin(92, 66, 46), gem(396, 74, 50), sparkle(34, 110, 13), sparkle(450, 118, 11)],
  ),
  ...each(QUALITIES.slice(1, 3), (tone, index) => [
    `fragment-${index + 1}`,
    centred(80, shadow(2, group({ x: -6, y: 2, scale: 0.42 }, path(JIGSAW, cast(tone, 7))))),
  ]),
});
