/** The match screen as a player sees it. */
import { distance } from '@/engine';
import { veltro } from '@/framework/veltro';
import { UIID } from '@/model/UIID';
import { gridKey } from '../../rules/chessMap';
import { CAMPS, SpecialGridIndex } from '../../rules/LudoDefine';
import type { ChessCamps } from '../board/ChessCamps';
import type { ChessPiece } from '../board/ChessPiece';
import { FINAL_SLOTS } from '../board/cellPaths';
import type { GameViewReflex } from '../GameViewReflex';
import { LudoViewReflex } from '../LudoViewReflex';

/** How far from its cell's middle a piece may stand in a stack. A hidden one lies a step below. */
const STACK = { lowest: -7, highest: 38 };

export const shownGame = (): GameViewReflex | undefined =>
  veltro.gui.get(UIID.Ludo)?.getComponent(LudoViewReflex)?.game;

export function theGame(): GameViewReflex {
  const game = shownGame();
  if (!game) throw new Error('No match is on the screen');
  return game;
}

function cellUnder({ position, camp }: ChessPiece, camps: ChessCamps): string {
  const home = camps.ofColor(camp);
  if (FINAL_SLOTS.some((slot) => distance(home.endOf(slot).coord, position) < 1))
    return gridKey(camp, SpecialGridIndex.Final);
  const step = CAMPS.flatMap((color) => camps.ofColor(color).steps).find(
    ({ coord }) =>
      Math.abs(position.x - coord.x) < 1 &&
      position.y - coord.y > STACK.lowest &&
      position.y - coord.y <= STACK.highest,
  );
  return step ? gridKey(step.camp, step.index) : 'between cells';
}

/** Where each piece is drawn, in the form of `chessMap`. It is read from the nodes' places, not from any list. */
export function drawnBoard(): Record<string, string> {
  const { camps } = theGame().chessboard;
  return Object.fromEntries(camps.pieces.map((piece) => [piece.pid, cellUnder(piece, camps)]));
}
