/** Item ids run in blocks of a thousand: pieces from 105000, then portraits. */
export const DEFAULT_PORTRAIT = 106000;

/** The first id after the pieces' block. */
export const PIECE_SKINS_END = DEFAULT_PORTRAIT;
