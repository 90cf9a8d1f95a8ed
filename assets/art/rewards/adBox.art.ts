/*
 * Draws a crest with a clapper board over popcorn and a gift, then a coin, a gem and sparkles on
 * top.
 */
import { coin, gem } from '../catalog/heaps';
import { emoji, shadow, sparkle, svg, tiltedEmoji, under } from '../lib';

export default under('ui/gui/watchAd', {
  crest: svg(
    480,
    230,
    shadow(4, tiltedEmoji('popcorn', 108, 156, 128, -12), tiltedEmoji('wrapped-gift', 372, 160, 122, 12)),
    shadow(4, emoji('clapper-board', 240, 120, 200)),
    [coin(88, 54, 48), gem(396, 60, 50), sparkle(30, 120, 13), sparkle(452, 116, 11)],
  ),
});
