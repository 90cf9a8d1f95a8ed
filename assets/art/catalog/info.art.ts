/** The signs of a player's record, as one atlas. */
import { thrownDie, WHITE_DIE } from '../board/figures';
import { atlas, centred, emojiIcon } from '../lib';

export default {
  'ui/gui/info/texture/auto-atlas': atlas({
    'icon-games': centred(64, thrownDie(WHITE_DIE, 0, 0, 0.48)),
    'icon-wins': emojiIcon('trophy', 64),
    'icon-likes': emojiIcon('thumbs-up', 64),
    'icon-gifts': emojiIcon('wrapped-gift', 64),
  }),
};
