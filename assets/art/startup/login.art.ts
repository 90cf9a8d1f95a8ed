/*
 * Draws the sign-in pictures: provider glyphs found by name, and emoji on which a round green
 * badge states the action.
 */
import { centred, circle, each, emoji, emojiIcon, glyph, glyphIcon, shadow, TONES, tiltedEmoji, under } from '../lib';

/**
 * Painted after the shadowed emoji, so the badge lies on top.
 */
const mark = (symbol: string, x: number, y: number) => [
  circle(x, y, 19, { fill: TONES.green.base, stroke: '#fff', width: 4 }),
  glyph(symbol, x, y, 26),
];

/**
 * A provider's name is both the key and the start of its glyph's name.
 */
export default under('ui/gui/login/texture', {
  ...each(['facebook', 'google', 'apple'], (provider) => [provider, glyphIcon(`${provider}-fill`, 56)]),
  icon_upload: centred(96, shadow(2, emoji('floppy-disk', -4, -4, 76)), mark('check-fill', 26, 24)),
  icon_devices: centred(
    96,
    shadow(2, tiltedEmoji('mobile-phone', -16, -3, 72, -10)),
    shadow(2, tiltedEmoji('mobile-phone', 16, -3, 72, 10)),
    mark('refresh-2-fill', 0, 24),
  ),
  icon_login_rank: emojiIcon('trophy'),
});
