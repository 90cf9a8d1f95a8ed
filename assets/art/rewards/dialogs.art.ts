/** The pictures on an invitation's card. */
import { emoji, emojiIcon, group, shadow, svg, under } from '../lib';

export default under('ui/gui/dialogs', {
  dice: svg(
    140,
    140,
    shadow(3, emoji('trophy', 56, 62, 108), group({ x: 98, y: 98, angle: 12 }, emoji('game-die', 0, 0, 68))),
  ),
  heart: emojiIcon('heart-with-ribbon', 140),
});
