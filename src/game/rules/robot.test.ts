/*
 * Checks which move chooseMove picks for camp 0 when the Classic walker has worked out what its
 * dice can do.
 */
import { expect, it } from 'vitest';
import { type ChessMap, predictMove } from './chessMap';
import { isPossible, MoveResultClassic } from './MoveResult';
import { chooseMove } from './robot';

// biome-ignore format: one row per case
it.each<[string, ChessMap, number[], [pid: number, die: number] | undefined]>([
  ['leaves the nest before it captures', { 101: '1_4', 102: '0_14', 201: '1_7' }, [6, 3], [102, 6]],
  ['captures before it advances', { 101: '0_-1', 102: '1_4', 201: '1_7' }, [3], [102, 3]],
  ['spends the lower die among equal events', { 101: '1_3', 102: '2_4', 201: '1_8', 202: '2_5' }, [5, 1], [102, 1]],
  ['prefers the deepest home cell to the track', { 101: '1_10', 102: '0_-1', 103: '0_-2' }, [2], [103, 2]],
  ['prefers the highest track cell, whatever its camp', { 101: '3_9', 102: '0_10' }, [2], [102, 2]],
  ['has no choice without a move', { 101: '0_13' }, [2], undefined],
])('a robot %s', (_, board, dice, expected) => {
  // Integer keys come out in ascending order, which gives each list the piece order that settles
  // ties.
  const own = Object.keys(board).map(Number).filter((pid) => pid < 200);
  const movesBy = (die: number) => own.map((pid) => predictMove(MoveResultClassic, board, pid, die)).filter(isPossible);
  // Integer keys also put die 1 before die 5, though the row gives 5 first; both capture once, and
  // the earlier move wins the tie.
  const choice = chooseMove(Object.fromEntries(dice.map((die) => [die, movesBy(die)])));
  expect(choice && [choice.pid, choice.diceNum]).toEqual(expected);
});
