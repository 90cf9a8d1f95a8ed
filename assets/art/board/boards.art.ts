import { type ArtTable, under } from '../lib';
import { BOARD_SKINS, boardParts } from './boardSkins';

/** The basic board ships with the game; the others are in the skin bundle. */
const folderOf = (id: string) => (id === '104000' ? `ui/gui/common/texture/chessboard/sp${id}` : `chessboard/sp${id}`);

export default Object.assign(
  {},
  ...Object.entries(BOARD_SKINS).map(([id, skin]) => under(folderOf(id), boardParts(skin))),
) as ArtTable;
