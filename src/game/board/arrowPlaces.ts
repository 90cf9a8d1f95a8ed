/*
 * Works out where a camp's teleport arrows lie on the board and how far they are turned. Both
 * functions choose the cells that mark out a block, and `amid` turns those into its middle, with
 * the angle looked up by camp.
 */
import {
  type BoardMeasures,
  leftCornerOf,
  PosOfGrid,
  RotationOfStaightTeleport,
  RotationOfTurnTeleport,
} from '../rules/geometry';
import { type CampIndex, type Grid, LAST_TRACK_GRID, SpecialGridIndex } from '../rules/LudoDefine';
import { makeGrid, nextCamp, ofCamp } from '../rules/LudoHelper';

export interface ArrowPlace {
  x: number;
  y: number;
  angle: number;
}

/** An arrow lies in the middle of a block of two by two cells. */
function amid(board: BoardMeasures, cells: readonly Grid[], angle: number): ArrowPlace {
  // Half a cell is added both ways to get from the corner cell to the block's middle: 22.75 when
  // `gridSize` is 45.5.
  const [x, y] = leftCornerOf(cells.map(({ camp, gid }) => PosOfGrid(board, camp, gid)));
  return { x: x + board.gridSize / 2, y: y + board.gridSize / 2, angle };
}

export function straightArrowPlace(board: BoardMeasures, camp: CampIndex): ArrowPlace {
  const ends = [SpecialGridIndex.StraightTeleport, SpecialGridIndex.StraightTeleportEnd];
  return amid(
    board,
    ends.map((gid) => makeGrid(camp, gid)),
    ofCamp(RotationOfStaightTeleport, camp),
  );
}

export function turnArrowPlace(board: BoardMeasures, camp: CampIndex): ArrowPlace {
  const own = [SpecialGridIndex.TurnTeleport, LAST_TRACK_GRID].map((gid) => makeGrid(camp, gid));
  // The turn crosses a camp border, so these two cells are numbered within the next camp.
  const next = [SpecialGridIndex.Zero, SpecialGridIndex.TurnTeleportEnd].map((gid) => makeGrid(nextCamp(camp), gid));
  return amid(board, [...own, ...next], ofCamp(RotationOfTurnTeleport, camp));
}
