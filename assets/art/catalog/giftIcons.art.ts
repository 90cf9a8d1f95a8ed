/*
 * Draws each gift's object as a still sticker for its icon.
 */
import { each } from '../lib';
import { GIFTS, sticker } from './gifts';

export default each(GIFTS, ([id, object]) => [`ui/gui/hall/texture/gift/icon-${id}`, sticker(object, 96)]);
