/*
 * Exports a skeleton per skin, with 105000 under the common props folder.
 */
import { each } from '../lib';
import { PIECE_SKINS, pieceSkeleton } from './pieceSkins';

export default each(Object.entries(PIECE_SKINS), ([id, skin]) => [
  `${id === '105000' ? 'ui/gui/common/spine/props' : 'piece'}/piece-${id}`,
  pieceSkeleton(skin),
]);
