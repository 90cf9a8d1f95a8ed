/*
 * Plays single dice with piece 101 through predictMove on small boards and checks the whole
 * outcome under the three walkers. A row gives the board, the die and the expected path; whatever
 * else it leaves out is expected to be absent, be it an event, an extra throw or a capture.
 * Captures are worked out from the row's board, while the obstacle question is answered by the row
 * itself. A separate test walks one piece of each camp all the way round.
 */
import { describe, expect, it } from 'vitest';
import { type ChessMap, gridKey, predictMove } from './chessMap';
import { CampIndex, MoveEvent } from './LudoDefine';
import { MoveResultArrow, MoveResultBlitz, MoveResultClassic, NO_GRID, type Walker } from './MoveResult';

const { EatPiece, EnterTeleport1, EnterTeleport2, EnterFinal } = MoveEvent;

interface Case {
  name: string;
  /** Piece 101 moves. */
  board: ChessMap;
  die: number;
  /**
   * The answer to the obstacle question, whichever camp is asked about. Only the Blitz walker
   * asks, so the Arrow row sets it to show that nothing changes.
   */
  barred?: boolean;
  /**
   * The cells entered, without the starting one, separated by spaces; empty when the die cannot be
   * played.
   */
  path: string;
  events?: MoveEvent[];
  throws?: number;
  /**
   * Only the last victim is kept: the Arrow walker captures 201 on 1_6, rides to 1_7 and captures
   * 302, which replaces 201.
   */
  kill?: number;
}

// biome-ignore format: one row per case
const CASES: [string, Walker, Case[]][] = [
  ['Classic', MoveResultClassic, [
    { name: 'a six leaves the nest and strikes nothing', board: { 101: '0_13', 201: '0_2' }, die: 6, path: '0_2' },
    { name: 'nothing else leaves the nest', board: { 101: '0_13' }, die: 5, path: '' },
    { name: 'turns into its own home stretch', board: { 101: '3_11' }, die: 4, path: '3_12 0_0 0_-1 0_-2' },
    { name: "passes another camp's home stretch", board: { 101: '0_12' }, die: 2, path: '1_0 1_1' },
    { name: 'arrives on the exact count', board: { 101: '0_-4' }, die: 2, path: '0_-5 0_-6', events: [EnterFinal], throws: 1 },
    { name: 'cannot overshoot', board: { 101: '0_-4' }, die: 3, path: '' },
    { name: 'captures a lone piece', board: { 101: '1_5', 203: '1_7' }, die: 2, path: '1_6 1_7', events: [EatPiece], throws: 1, kill: 203 },
    { name: 'joins a block', board: { 101: '1_6', 203: '1_7', 304: '1_7' }, die: 1, path: '1_7' },
    { name: 'spares its own camp', board: { 101: '1_6', 102: '1_7' }, die: 1, path: '1_7' },
    { name: 'spares a safe cell and what it passes', board: { 101: '1_8', 201: '1_9', 202: '1_10' }, die: 2, path: '1_9 1_10' },
    { name: 'has no arrows', board: { 101: '1_5' }, die: 1, path: '1_6' },
  ]],
  ['Blitz', MoveResultBlitz, [
    { name: 'the straight arrow strikes only at its end', board: { 101: '1_5', 201: '1_6', 202: '1_7' }, die: 1, path: '1_6 1_7', events: [EnterTeleport1, EatPiece], throws: 2, kill: 202 },
    { name: 'arrows fire only on landing', board: { 101: '1_5' }, die: 3, path: '1_6 1_7 1_8' },
    { name: 'the turn arrow strikes, then leads home', board: { 101: '3_10', 201: '3_11' }, die: 1, path: '3_11 0_-1', events: [EatPiece, EnterTeleport2], throws: 2, kill: 201 },
    { name: 'the obstacle closes the turn arrow', board: { 101: '3_10' }, die: 1, barred: true, path: '3_11' },
    { name: "another camp's turn arrow is a plain cell", board: { 101: '1_10' }, die: 1, path: '1_11' },
    { name: 'the obstacle sends the piece round again', board: { 101: '3_12' }, die: 3, barred: true, path: '0_0 0_1 0_2' },
    { name: 'arriving earns no throw', board: { 101: '0_-5' }, die: 1, path: '0_-6', events: [EnterFinal] },
  ]],
  ['Arrow', MoveResultArrow, [
    { name: 'both ends of an arrow earn a throw, the last piece falls', board: { 101: '1_5', 201: '1_6', 302: '1_7' }, die: 1, path: '1_6 1_7', events: [EatPiece, EnterTeleport1, EatPiece], throws: 3, kill: 302 },
    { name: 'ignores the obstacle', board: { 101: '3_10' }, die: 1, barred: true, path: '3_11 0_-1', events: [EnterTeleport2], throws: 1 },
    { name: 'arriving earns a throw', board: { 101: '0_-5' }, die: 1, path: '0_-6', events: [EnterFinal], throws: 1 },
  ]],
];

describe.each(CASES)('%s', (_, walker, cases) => {
  it.each(cases)('$name', ({ board, die, barred = false, path, events = [], throws = 0, kill = 0 }) => {
    const move = predictMove(walker, board, 101, die, () => barred);
    expect(move.path.map(({ camp, gid }) => gridKey(camp, gid)).join(' ')).toBe(path);
    // Arrays must match in full length here, so the default empty list fails on any unexpected
    // event.
    expect(move).toMatchObject({ events, extraThrows: throws, killPid: kill });
    // Splitting an empty path yields one empty string, which falls through to the end cell of an
    // impossible move.
    expect(gridKey(move.endCamp, move.endGrid)).toBe(path.split(' ').at(-1) || gridKey(CampIndex.Min, NO_GRID));
  });
});

// Ten steps reach cell 12, the three other camps take 13 each, the piece's own cell 0 is step 50,
// and six more reach -6.
it.each([101, 201, 301, 401])('piece %i is 56 steps from its start to its goal', (pid) => {
  const camp = Math.floor(pid / 100) - 1;
  const move = predictMove(MoveResultClassic, { [pid]: gridKey(camp, 2) }, pid, 56);
  expect(move).toMatchObject({ endCamp: camp, endGrid: -6 });
});
