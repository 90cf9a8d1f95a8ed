/*
 * Checks that an obstacle lets a piece on cell 0 step to cell 1 in three modes, while Classic, or
 * a camp without an obstacle, gives -1. The empty list covers a camp with no entry.
 */
import { expect, it } from 'vitest';
import { GameMatchingMode } from '@/model/EnumLocator';
import { ModelLocator } from '@/model/ModelLocator';
import { strategyOf } from './Strategy';

it.each([
  ['QUICK', [{ has: true }], 1],
  ['GOLD_RUSH', [{ has: true }], 1],
  ['MAGIC', [{ has: true }], 1],
  ['QUICK', [{ has: false }], -1],
  ['QUICK', [], -1],
  ['CLASSIC', [{ has: true }], -1],
] as const)('in %s, with the obstacles %j, a piece at its door steps to cell %i', (mode, obstacles, gid) => {
  ModelLocator.chessMap = { 101: '0_0' };
  ModelLocator.obstacles = [...obstacles];
  expect(strategyOf(GameMatchingMode[mode]).stepForwards(101, 1).endGrid).toBe(gid);
});
