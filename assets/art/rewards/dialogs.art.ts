/** The pictures on an invitation's card. */
import { thrownDie, WHITE_DIE } from '../board/figures';
import { emoji, emojiIcon, shadow, svg, under } from '../lib';

/**
 * The die is painted after the trophy, so it overlaps the lower right of the cup.
 */
export default under('ui/gui/dialogs', {
  dice: svg(140, 140, shadow(3, emoji('trophy', 56, 62, 108), thrownDie(WHITE_DIE, 98, 98, 0.56, 12))),
  heart: emojiIcon('heart-with-ribbon', 140),
});
