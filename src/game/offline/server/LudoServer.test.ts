/*
 * Plays offline matches against the shared LudoServer by sending channel requests, ticking time by
 * hand and checking the notifications, the pieces' cells and the coins. A match test enters a room
 * with start, scripts and throws dice with roll, and spends them with move, while put sets up a
 * position without playing to it. The server and the list of heard messages outlive a test, so
 * start empties the list once the first turn has come.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { clock } from '@/engine/clock';
import { ManualClock } from '@/engine/testing/ManualClock';
import { CampIndex, GameMode, PlayMode, RobotType, SEATS } from '../../rules/LudoDefine';
import { type Notifications, S2C } from '../channel/EventDefine';
import type { MessageRsp } from '../channel/LudoChannel';
import { LudoChannel } from '../channel/LudoChannel';
import { dice } from './dice';
import { LudoServer } from './LudoServer';
import type { SBoard } from './SBoard';

const { Red, Green, Yellow, Blue } = CampIndex;
const server = LudoServer.inst;
const FRAME = 0.25;

let heard: MessageRsp<keyof Notifications>[] = [];
// The listeners are added once for the whole run. GameStart is left out, so it does not appear in
// the expected lists.
for (const name of Object.values(S2C)) {
  if (name !== S2C.GameStart)
    LudoChannel.s2c.on(name, (message: MessageRsp<keyof Notifications>) => heard.push(message));
}

/** The names of the notifications since the last look. */
function news(): string[] {
  // Looking also empties the list, so a test calls this to discard what its setup caused.
  const names = heard.map(({ rid }) => rid);
  heard = [];
  return names;
}

function pass(seconds: number): void {
  // Time advances in whole frames, so a span between two frames is rounded up. Sums of 0.25 are
  // exact in binary, and pass(1) is precisely four ticks.
  for (let time = 0; time < seconds; time += FRAME) server.tick(FRAME);
}

/** Enters a room and waits for Red's first turn. */
function start(
  gameMode: GameMode,
  playMode: PlayMode,
  robotTypes = SEATS[playMode].map(() => RobotType.Player),
): SBoard {
  // Unless told otherwise, each seat of the play mode gets a person, so nothing moves by itself.
  LudoChannel.request('EnterRoom', { gameMode, playMode, robotTypes });
  pass(2);
  news();
  if (!server.board) throw new Error('The server refused the room');
  return server.board;
}

function roll(camp: CampIndex, ...values: number[]): void {
  // All values are queued first, then one request is sent for each of them.
  dice.script(...values);
  for (const _ of values) LudoChannel.request('ThrowDice', { camp });
}

/**
 * Sends as Red whatever the piece, which lets a test try to move a foreign one.
 */
const move = (pid: number, diceNum: number) => LudoChannel.request('MovePiece', { camp: Red, pid, diceNum });
/**
 * Puts the piece straight on the cell, with no die spent and no turn checked. The cell is counted
 * within the given camp's part of the board, not the piece's own.
 */
const put = (board: SBoard, pid: number, camp: CampIndex, gid: number) =>
  board.findPiece(pid)?.enterGrid(board.gridOf(camp, gid));
const cellOf = (board: SBoard, pid: number) => String(board.findPiece(pid)?.gridOf());
const coinsOf = (board: SBoard) => board.camps.map(({ player }) => player.compoundCoin);

function goldRush(...coins: number[]): SBoard {
  const board = start(GameMode.GoldRush, PlayMode.Single4);
  // Amounts go by camp, and a camp left out holds 50,000.
  for (const { camp, player } of board.camps) player.compoundCoin = coins[camp] ?? 50_000;
  return board;
}

beforeEach(() => {
  for (const level of ['debug', 'info', 'warn'] as const)
    vi.spyOn(console, level)
      .mockImplementation(() => {})
      .mockClear();
  clock.source = new ManualClock();
  // An empty script drops values a previous test did not use up.
  dice.script();
});

describe('turns', () => {
  it('names the seats by kind and paces a robot', () => {
    const board = start(GameMode.Blitz, PlayMode.Single3, [RobotType.Robot, RobotType.Player, RobotType.Robot]);
    expect(board.camps.map(({ nickname }) => nickname)).toEqual(['Robot1', 'Player1', 'Robot2']);
    dice.script(3);
    const eachSecond = Array.from({ length: 7 }, () => {
      pass(1);
      return news().join();
    });
    // The robot throws in the second second, moves in the fourth and hands over in the fifth. Then
    // a person is to play, so the server stays quiet.
    expect(eachSecond).toEqual(['', 'ThrowDice', '', 'MovePiece', 'PlayerTurn', '', '']);
  });

  it('lets two sixes and a two be spent in any order', () => {
    const board = start(GameMode.Classic, PlayMode.Single2);
    roll(Red, 6, 6, 2);
    move(101, 6);
    move(101, 2);
    // Red still holds a six after the first two moves, so waiting must not pass the turn.
    pass(5);
    expect(board.turnCamp()).toBe(Red);
    move(102, 6);
    pass(1);
    // A six brings a piece out onto 0_2, and the two carries 101 on to 0_4. The other six brings
    // out 102, after which nothing is left to spend.
    expect([cellOf(board, 101), cellOf(board, 102), board.turnCamp()]).toEqual(['0_4', '0_2', Yellow]);
  });

  it('ignores a forfeited six, a foreign piece and a camp out of turn, and still passes the turn', () => {
    const board = start(GameMode.Blitz, PlayMode.Single2);
    roll(Yellow, 1);
    roll(Red, 6);
    // Piece 301 is Yellow's, and the next move names a five that was not thrown. Both are dropped
    // without any notification.
    move(301, 6);
    move(101, 5);
    // These make three sixes in a row, which forfeits them all, so the six tried next is no longer
    // there.
    roll(Red, 6, 6);
    move(101, 6);
    pass(1);
    // Yellow's throw out of turn leaves no trace; the three ThrowDice are all Red's.
    expect(news()).toEqual(['ThrowDice', 'ThrowDice', 'ThrowDice', 'PlayerTurn']);
    expect([cellOf(board, 101), cellOf(board, 301)]).toEqual(['0_2', '2_2']);
  });

  it("sends a captured piece home and lowers the capturer's obstacle", () => {
    const board = start(GameMode.Blitz, PlayMode.Single2);
    put(board, 302, Red, 3);
    put(board, 301, Red, 4);
    roll(Red, 2);
    // From cell 2, piece 101 passes 302 on cell 3 and lands on 301 on cell 4. Only the one it
    // lands on goes home.
    move(101, 2);
    expect([cellOf(board, 301), cellOf(board, 302)]).toEqual(['2_13', '0_3']);
    expect(board.camps.map(({ obstacle }) => obstacle)).toEqual([false, true]);
  });
});

describe('the end', () => {
  it('comes although the winner throws again', () => {
    const board = start(GameMode.Classic, PlayMode.Single2);
    // Three pieces are already on -6 and 101 stands one step short, so a one finishes the match.
    for (const pid of [101, 102, 103, 104]) put(board, pid, Red, pid === 101 ? -5 : -6);
    roll(Red, 1);
    move(101, 1);
    news();
    roll(Red, 3);
    pass(10);
    // The list must match in length too, so the extra throw is not announced and the end comes
    // exactly once.
    expect(heard).toMatchObject([{ rid: 'GameOver', data: { winner: Red } }]);
  });

  it('waits for both partners, and spares them each other', () => {
    const board = start(GameMode.Blitz, PlayMode.Team2v2);
    put(board, 301, Red, 3);
    // A one takes 101 from cell 2 to its partner on cell 3. The move is offered, but killPid stays
    // 0.
    expect(board.getMovablePieces(Red, 1)).toMatchObject([{ killPid: 0 }]);
    put(board, 101, Red, -6);
    expect(board.isGameOver().isOver).toBe(false);
    put(board, 301, Yellow, -6);
    expect(board.isGameOver()).toEqual({ isOver: true, winner: Yellow });
  });
});

describe('Gold Rush', () => {
  it('pays a six at once and a capture at the doubled rate', () => {
    const board = goldRush();
    put(board, 201, Red, 5);
    roll(Red, 6);
    expect(news()).toEqual(['ThrowDice', 'CompoundTempRate', 'CompoundSharedRate', 'CompoundCoin']);
    roll(Red, 3);
    move(101, 3);
    // The six takes 1,000 from each of the other three, giving Red 53,000. The capture then costs
    // Green 2,000 at the doubled rate, which makes 55,000 and 47,000. The total stays 200,000.
    expect(coinsOf(board)).toEqual([55_000, 47_000, 49_000, 49_000]);
    expect([board.compoundSharedRate, cellOf(board, 201)]).toEqual([3, '1_2']);
    expect(board.campOf(Red)?.player.compoundTempRate).toBe(4);
  });

  it('forgets the doubled rate on three sixes, and keeps the shared one', () => {
    const board = goldRush();
    roll(Red, 6, 6, 6);
    // The first two sixes raise the shared rate from 1 to 3. The third adds nothing and sets Red's
    // own rate back to 1.
    expect([board.campOf(Red).player.compoundTempRate, board.compoundSharedRate]).toEqual([1, 3]);
    expect(heard.at(-1)).toMatchObject({ rid: 'CompoundTempRate', data: { camp: Red, rate: 1 } });
  });

  it('moves no money and no count in another mode', () => {
    const board = start(GameMode.Classic, PlayMode.Single2);
    const before = board.dataOf();
    board.addCompoundSharedRate();
    board.addCompoundPieceCount();
    for (const { player } of board.camps) board.settleCompoundTempRateAll(player);
    // Neither the board's data nor the notifications may show a trace of these calls.
    expect([board.dataOf(), news()]).toEqual([before, []]);
  });

  it('takes no more than either side holds, and skips the broke', () => {
    const board = goldRush(500, 200);
    put(board, 201, Blue, 4);
    roll(Red, 6, 1);
    // The 1,000 due is capped by Red's 500 and by what the payer holds. Green gives 200, the
    // others 500 each, and Red ends with 500 + 1,200 = 1,700.
    expect(coinsOf(board)).toEqual([1700, 0, 49_500, 49_500]);
    // Nobody landed on 201; its owner's going broke is what takes it off Blue's cell 4.
    expect(cellOf(board, 201)).toBe('1_2');
    board.nextTurn();
    // Green would be next after Red but has no coins left, so the turn goes to Yellow.
    expect(board.turnCamp()).toBe(Yellow);
  });

  it('ends when a six breaks the third player', () => {
    goldRush(5000, 100, 200, 300);
    roll(Red, 6);
    news();
    pass(2);
    expect(heard).toMatchObject([
      { rid: 'GameOver', data: { winner: Red, compoundQuantity: { [Red]: 600, [Green]: -100 } } },
    ]);
  });

  it.each([true, false])('does not carry money news into the next match (quit: %s)', (quit) => {
    put(goldRush(), 201, Red, 5);
    roll(Red, 3);
    // The capture leaves its money news still to come when the match is left, by quitting or by
    // entering the next room directly.
    move(101, 3);
    if (quit) LudoChannel.request('QuitGame', {});
    LudoChannel.request('EnterRoom', { gameMode: GameMode.Classic, playMode: PlayMode.Single2, robotTypes: [] });
    news();
    pass(3);
    expect(news()).toEqual(['PlayerTurn']);
  });
});

it('the die gives each face an equal share of chance', () => {
  const SAMPLES = 600;
  const random = vi.spyOn(clock, 'random');
  const counts = [0, 0, 0, 0, 0, 0];
  dice.script();
  for (let at = 0; at < SAMPLES; at++) {
    // The samples sit at the middle of 600 equal steps, so none falls on the border between two
    // faces, and each face must get 600 / 6 = 100.
    random.mockReturnValue((at + 0.5) / SAMPLES);
    const index = dice.draw() - 1;
    counts[index] = (counts[index] ?? 0) + 1;
  }
  // Puts the clock's own random back for whatever runs later.
  random.mockRestore();
  expect(counts).toEqual([100, 100, 100, 100, 100, 100]);
});
