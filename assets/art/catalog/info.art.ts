/** The signs of a player's record, as one atlas. */
import { atlas, emojiIcon } from '../lib';

export default {
  'ui/gui/info/texture/auto-atlas': atlas({
    'icon-games': emojiIcon('game-die', 64),
    'icon-wins': emojiIcon('trophy', 64),
    'icon-likes': emojiIcon('thumbs-up', 64),
    'icon-gifts': emojiIcon('wrapped-gift', 64),
  }),
};
