/** The pictures on an invitation's card. */
import { emoji, emojiIcon, shadow, svg, tiltedEmoji, under } from '../lib';

export default under('ui/gui/dialogs', {
  dice: svg(140, 140, shadow(3, emoji('trophy', 56, 62, 108), tiltedEmoji('game-die', 98, 98, 68, 12))),
  heart: emojiIcon('heart-with-ribbon', 140),
});
