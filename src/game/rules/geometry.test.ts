/*
 * Pins cell positions on a board centred on the origin, and the rounding of flight times.
 */
import { expect, it } from 'vitest';
import { getAnimTime, PosOfGrid, positionOf } from './geometry';
import { CampIndex } from './LudoDefine';
import { ALL_GRIDS } from './LudoHelper';

const board = { center: [0, 0], gridSize: 45.5 } as const;

// Green 7 is (-2, -1) in Red's frame; one clockwise turn makes it (-1, 2), and 45.5 scales that to
// (-45.5, 91).
it.each([
  [CampIndex.Red, 2, -45.5, -273],
  [CampIndex.Red, 0, 0, -318.5],
  [CampIndex.Red, -6, 0, -34.125],
  [CampIndex.Green, 7, -45.5, 91],
  [CampIndex.Yellow, 12, 318.5, 45.5],
  [CampIndex.Blue, 6, 91, -45.5],
  [CampIndex.Blue, -1, 273, 0],
])('camp %i, cell %i lies at (%d, %d)', (camp, gid, x, y) => {
  expect(PosOfGrid(board, camp, gid)).toEqual([x, y]);
});

it('gives every cell a place of its own', () => {
  const places = ALL_GRIDS.map(({ camp, gid }) => positionOf(board, camp, gid).join());
  expect(new Set(places).size).toBe(92);
});

it('cuts a flight time down to hundredths', () => {
  // 333 / 500 is 0.666, which rounding to nearest would turn into 0.67.
  expect(getAnimTime({ x: 0, y: 0 }, { x: 333, y: 0 })).toBe(0.66);
  expect(getAnimTime({ x: 0, y: 0 }, { x: 300, y: 400 })).toBe(1);
});
