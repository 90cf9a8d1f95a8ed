/** Robots play every offline board: no match stalls, the client's board is the server's, and no coin is lost or made. */
import { expect } from 'vitest';
import { LudoChannel } from '@/game/offline/channel/LudoChannel';
import { LudoLogic } from '@/game/offline/client/LudoLogic';
import { LudoServer } from '@/game/offline/server/LudoServer';
import type { SBoard } from '@/game/offline/server/SBoard';
import { GameMode, PlayMode, RobotType, SEATS } from '@/game/rules/LudoDefine';
import { rounds } from './rounds';

const SEATINGS = [PlayMode.Single2, PlayMode.Single3, PlayMode.Single4, PlayMode.Team2v2];
/**
 * Three modes in four seatings make 12 tables, and Gold Rush with its one seating is the
 * thirteenth.
 */
const TABLES = [
  ...[GameMode.Classic, GameMode.Blitz, GameMode.Arrow].flatMap((gameMode) =>
    SEATINGS.map((playMode) => ({ gameMode, playMode })),
  ),
  { gameMode: GameMode.GoldRush, playMode: PlayMode.Single4 },
];
/**
 * Counted in ticks of one second each, not in real time. A match that is still going after that
 * many has stalled.
 */
const LONGEST_MATCH_SECONDS = 20_000;

const server = LudoServer.inst;
let mirror: LudoLogic;
let isOver = false;
// The listeners stay for the whole file, so each new room replaces the mirror and clears the flag.
// Otherwise the second match would stop before its first tick.
LudoChannel.s2c.on('EnterRoom', ({ data }) => {
  mirror = new LudoLogic(data.gameMode, data.board);
  isOver = false;
});
LudoChannel.s2c.on('MovePiece', ({ data }) => mirror.followMove(data));
LudoChannel.s2c.on('CompoundCoin', ({ data }) => mirror.followCoins(data));
LudoChannel.s2c.on('PlayerTurn', expectTheSameBoard);
LudoChannel.s2c.on('GameOver', () => {
  isOver = true;
});

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);
const piecesOf = ({ camps }: SBoard) => camps.flatMap((side) => side.pieces);
const coinsOf = ({ camps }: SBoard) => camps.map(({ player }) => player.compoundCoin);

/** Without `expect`, which would take longer than the turn. */
function expectTheSameBoard(): void {
  for (const piece of server.board ? piecesOf(server.board) : []) {
    // A piece that the mirror lacks gives undefined here, which fails the comparison of camps just
    // as a wrong camp does.
    const [truth, seen] = [piece.dataOf().grid, mirror.board.pieceOf(piece.pid)?.grid];
    if (seen?.camp !== truth.camp || seen.gid !== truth.gid)
      throw new Error(`Piece ${piece.pid} is on ${JSON.stringify(truth)}, and is seen on ${JSON.stringify(seen)}`);
  }
}

function playMatch(table: (typeof TABLES)[number]): void {
  LudoChannel.request('EnterRoom', { ...table, robotTypes: SEATS[table.playMode].map(() => RobotType.Robot) });
  // The request has to be dealt with inside the call above, because the board is read right after
  // it.
  const { board } = server;
  if (!board) throw new Error('The server refused the room');
  const coins = sum(coinsOf(board));
  for (let second = 0; second < LONGEST_MATCH_SECONDS && !isOver; second++) server.tick(1);

  expect(isOver, 'the match has ended').toBe(true);
  expectTheSameBoard();
  // How many pieces each cell believes it holds. The mirror must agree cell by cell, and the total
  // must still be the number of pieces.
  const crowds = board.grids.all.map((cell) => cell.pieceNum);
  expect(mirror.board.all.map((cell) => cell.pieceNum)).toEqual(crowds);
  expect(sum(crowds)).toBe(piecesOf(board).length);
  expect(sum(coinsOf(board))).toBe(coins);
  expect(Math.min(...coinsOf(board))).toBeGreaterThanOrEqual(0);
  expect(sum(board.camps.map(({ player }) => player.compoundQuantity))).toBe(0);
}

// 10,000 / 13 tables rounds up to 770 rounds, or 10,010 matches in a soak of size 1. The sample
// plays 3 × 13 = 39.
rounds({ full: Math.ceil(10_000 / TABLES.length), sample: 3 }, (round) => {
  for (const table of TABLES) {
    round.note(`entering ${JSON.stringify(table)}`);
    playMatch(table);
    round.expectNoFault();
    round.count('matches');
  }
});
