import { each, emojiIcon } from '../lib';
import { GIFTS } from './gifts';

export default each(GIFTS, ([id, object]) => [`ui/gui/hall/texture/gift/icon-${id}`, emojiIcon(object, 96)]);
