/*
 * Plays scripted matches against the real board screen and checks what it draws, sounds and sends.
 * A test builds a table with `scriptedTable`, plays the server's part through the returned match
 * (`throws`, `offer`, `move`, `check`), taps nodes and lets time run. Results are read from the
 * scene or the sent messages. `drawnBoard()` is what the screen shows, while
 * `ModelLocator.chessMap` is what the server has reported, and the tests on predicted moves turn
 * on the difference. Cells are written as camp and grid: 13 is the nest, -6 the goal.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { clock, Label, Skeleton } from '@/engine';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { findNode, findNodes, isVisible, paramsOf, run, step, tap, tapOn, textOf, textsOf } from '@/ui/testing/startUi';
import { makeGrid } from '../../rules/LudoHelper';
import { LudoRoom } from '../LudoRoom';
import { drawnBoard, theGame } from '../testing/matchScreen';
import { type Cell, type TableSetting, userAt } from '../testing/ScriptedMatch';
import { hearSounds, scriptedTable } from '../testing/scriptedTable';
import { ChessEventObject } from './ChessEventObject';
import { cellsBetween } from './moveRecords';

// The drawing spy sits on a shared object's method, so it is taken off before the next test.
afterEach(() => void vi.restoreAllMocks());

const CLASSIC = 10006;
const BLITZ = 10001;
const GOLD_RUSH = 61001;

/**
 * The hundreds of a pid give the camp plus one: 101 belongs to camp 0, 301 to camp 2.
 */
const piece = (pid: number) => findNode(`PieceItem_${pid}`);
/**
 * The spy still calls the real method, and the returned array keeps growing, so it can be taken
 * before the move and read after it.
 */
const watchDrawing = () => vi.spyOn(theGame().chessboard.motion, 'showPieceMoveAnim').mock.calls;

/** The player holds one die, and taps the one piece that it can move. */
async function playOwnMove(table: TableSetting, pid: number, die: number, to: Cell) {
  const match = await scriptedTable(table);
  await match.throws([die]);
  await match.offer([[pid, [die, ...to]]]);
  // Watching starts after the offer and before the tap, so the list holds just what the tap and
  // later reports draw.
  const drawn = watchDrawing();
  tap(piece(pid));
  return { match, drawn };
}

// Grid 12 ends a camp's track. From 3_9 the walk takes 3_10 to 3_12, crosses to 0_0 and goes on to
// 0_2; a negative goal turns into the home lane after cell 0 instead.
it.each<[Cell, Cell, string]>([
  [[3, 9], [0, 2], '3_10 3_11 3_12 0_0 0_1 0_2'],
  [[1, 12], [2, -2], '2_0 2_-1 2_-2'],
  [[0, 0], [0, -2], '0_-1 0_-2'],
  [[0, -4], [0, -6], '0_-5 0_-6'],
])('a walk from %j to %j enters %s', (from, to, cells) => {
  const path = cellsBetween(makeGrid(...from), makeGrid(...to));
  expect(path.map(({ camp, gid }) => `${camp}_${gid}`).join(' ')).toBe(cells);
});

describe('the board’s looks', () => {
  // 104999 is a wish that `chooseBoard` accepts and then finds missing from BOARDS, hence the
  // basic 104000. On the ladder the own board is the basic one, which is skipped, so the table's
  // board gets its turn.
  it.each([
    { name: 'the own board', entranceId: BLITZ, board: 104003, angle: 0 },
    { name: 'the owner’s in a VIP room', entranceId: 30001, board: 104002, angle: 0 },
    { name: 'the basic one, turned, for an unknown id', entranceId: BLITZ, own: 104999, board: 104000, angle: -270 },
    { name: 'the dan’s on the ladder', entranceId: 50001, own: 104000, board: 104102, angle: 0 },
  ])('$name', async ({ entranceId, own = 104003, board, angle }) => {
    // Equipment is keyed by seat. The player sits at 1 and the room's owner at 3, so 104002 can
    // come only from the owner.
    const equipment = { 1: { chessboardEquip: own }, 3: { chessboardEquip: 104002 } };
    await scriptedTable({ entranceId, seat: 1, equipment, room: { ownerId: userAt(3) } }, () => {
      ModelLocator.user.extraInfo.playerRank.rankCode = 3;
    });
    const shown = findNode('boardBg').children.filter(({ active }) => active);
    expect(shown.map(({ name, angle }) => [name, angle])).toEqual([[`board-${board}`, angle]]);
    // The player's own camp, here camp 1, lies at negative x and y whichever board is shown, with
    // camp 3 on the positive side of y.
    expect([Math.sign(piece(201).x), Math.sign(piece(201).y), Math.sign(piece(401).y)]).toEqual([-1, -1, 1]);
  });

  it('stacks pieces six units apart, the movable ones on top, and shrinks those that are home', async () => {
    const match = await scriptedTable({
      entranceId: CLASSIC,
      pieces: { 101: [0, 2], 102: [0, 2], 301: [0, 2], 103: [0, -6], 104: [0, -6] },
    });
    // Being movable lifts 102 to the top of the pile: 301 is the floor, 101 lies 6 above it and
    // 102 lies 12 above.
    await match.offer([[102, [1, 0, 3]]]);
    const floor = piece(301).y;
    expect([101, 102].map((pid) => Math.round(piece(pid).y - floor))).toEqual([6, 12]);
    expect(piece(103).scale).toBe(0.5);
    expect(piece(103).position).not.toEqual(piece(104).position);
  });

  it('dresses pieces in their owner’s skin, and in the basic one where that is no skin for a piece', async () => {
    // 106000 is past the range of piece skins, so seat 0 gets the basic 105000; 105017 is inside
    // it and is kept.
    await scriptedTable({ entranceId: CLASSIC, equipment: { 0: { chessEquip: 106000 }, 2: { chessEquip: 105017 } } });
    const skins = [101, 301].map((pid) => findNode(`PieceItem_${pid}/skinMc`).getComponent(Skeleton)?.skeletonData);
    expect(skins.map((skin) => skin?.address.split('/').at(-1))).toEqual(['piece-105000', 'piece-105017']);
  });

  // `chooseBoard` checks an id against BOARDS and not against the item table, so these ids must
  // pass.
  it.each([104007, 104106, 104107])('takes board %i, which has pictures but no row in the item table', async (id) => {
    await scriptedTable({ entranceId: BLITZ, equipment: { 0: { chessboardEquip: id } } });
    expect(isVisible(`boardBg/board-${id}`)).toBe(true);
  });

  it.each([BLITZ, GOLD_RUSH])(
    'at %i has a toy that answers a poke, and not a second one meanwhile',
    async (entranceId) => {
      await scriptedTable({ entranceId, equipment: { 0: { chessboardEquip: 104001 } } });
      const sounds = hearSounds();
      // The second tap falls while the first answer is still playing, so one sound is expected,
      // not two.
      for (const _ of [1, 2]) await tapOn('Toy', 0.1);
      expect(sounds()).toEqual(['audios/sp-cat']);
      await run(5);
      expect(findNode('sp-cat').getComponent(Skeleton)?.animation).toBe('standby');
    },
  );

  it('raises obstacles, and lets only the fallen one go', async () => {
    const match = await scriptedTable({ entranceId: BLITZ });
    // Each call names all the obstacles that stand: camp 0 is absent from the second call and
    // falls, camp 2 stays, camp 1 never had one.
    await match.obstacles(0, 2);
    await match.obstacles(2);
    await run(1);
    expect([0, 1, 2].map((camp) => isVisible(`obstacle_${camp}`))).toEqual([false, false, true]);
  });

  it.each([
    [70001, 30, '09:2'],
    [70002, 30, undefined],
    [70001, 700, undefined],
  ])('tournament table %i, %i s after its start, counts down from %s', async (entranceId, seconds, shown) => {
    // For 30 the start lies 31 s back, so 600 - 31 = 569 s are left, or 09:29. The last digit is
    // cut off below because it changes while the test runs. 700 s is past the 600, and 70002 is a
    // final, so neither shows a countdown.
    await scriptedTable({ entranceId, room: { gameStartTime: clock.now() - (seconds + 1) * 1000 } });
    await run(1);
    expect(findNodes('raceCountdownTxt').map((node) => textOf(node).slice(0, 4))[0]).toBe(shown);
  });
});

describe('choosing', () => {
  it('offers both dice in a bubble, which a tap beside it closes', async () => {
    const match = await scriptedTable({ entranceId: CLASSIC, pieces: { 101: [3, 8] } });
    await match.throws([6, 3]);
    // From 3_8 a six passes 3_9 to 3_12 and 0_0 and ends on 0_-1; a three ends on 3_11. Two
    // possible ends make the tap open the bubble instead of sending a choice.
    await match.offer([[101, [6, 0, -1], [3, 3, 11]]]);
    expect(isVisible('recommendedArrow')).toBe(true);
    await tapOn(piece(101));
    expect(findNode('chooseMc').scale_x).toBe(-1);
    tap({ x: 100, y: 800 });
    expect(isVisible('chooseMc')).toBe(false);

    await tapOn(piece(101), 1.3);
    expect(isVisible('chooseMc')).toBe(false);
    await tapOn(piece(101));
    await tapOn(findNodes('chooseDiceList/DiceView')[1] ?? '');
    // The list must match in length too, so the taps that only opened or closed the bubble have
    // sent nothing.
    expect(match.net.socket.sent(MsgId.ChooseChess)).toMatchObject([
      { choosedChessId: 101, choosedNum: 3, targetArea: 3, targetGridIndex: 11 },
    ]);
    expect(isVisible('chooseMc')).toBe(false);
  });

  // The level limit belongs to the table: 10007 stops advising between 5 and 6, while the classic
  // table still advises at 6.
  it.each([
    [10007, 5, true],
    [10007, 6, false],
    [CLASSIC, 6, true],
    [70001, 1, false],
  ])('at %i, points a player of level %i at the best piece: %s', async (entranceId, level, advised) => {
    const match = await scriptedTable({ entranceId, pieces: { 101: [0, 3] } }, () => {
      ModelLocator.user.level = level;
    });
    await match.offer([[101, [1, 0, 4]]]);
    expect(isVisible('recommendedArrow')).toBe(advised);
  });

  it('goes on when the whole match is told unasked, as when another player returns', async () => {
    const match = await scriptedTable({ entranceId: CLASSIC, pieces: { 101: [0, 3] } });
    await match.throws([1]);
    await match.offer([[101, [1, 0, 4]]]);
    // The full state arrives in the middle of an open choice. The offer must outlive it, or the
    // tap that follows would send nothing.
    await match.enter();
    await tapOn(piece(101));
    expect(match.net.socket.sent(MsgId.ChooseChess)).toMatchObject([{ choosedChessId: 101 }]);
  });

  // The choices come at 0, 200 and 400 ms. The second is dropped; the third goes out, being 400 ms
  // after the last one sent, so a dropped choice does not restart the wait.
  it('drops a choice that follows another within 300 ms', async () => {
    const { net } = await scriptedTable({ entranceId: CLASSIC });
    for (const die of [1, 2, 3]) {
      LudoRoom.inst.requestChooseChess(101, die, 'RED', 2);
      await run(0.2);
    }
    expect(net.socket.sent(MsgId.ChooseChess).map(({ choosedNum }) => choosedNum)).toEqual([1, 3]);
  });

  it('takes the nearest movable piece, and none in the countdown’s last half second', async () => {
    const match = await scriptedTable({ entranceId: CLASSIC, pieces: { 101: [0, 3], 102: [0, 4], 103: [0, 5] } });
    const offer = () =>
      match.offer([
        [101, [1, 0, 4]],
        [103, [1, 0, 6]],
      ]);
    await offer();
    await run(8.1);
    // 101 may move, yet this tap comes too late in the countdown. The single message expected at
    // the end proves that it sent nothing.
    await tapOn(piece(101), 2);
    await offer();
    const { x, y } = piece(102).worldPosition;
    // The tap is on 102, which was not offered. The 5 units toward 103 make that the nearer of the
    // two movable neighbours.
    tap({ x, y: y + 5 });
    expect(match.net.socket.sent(MsgId.ChooseChess)).toMatchObject([{ choosedChessId: 103 }]);
  });
});

describe('a move', () => {
  it('of the player begins at the tap; its arrow and its capture follow, and the server’s reports draw nothing', async () => {
    const table: TableSetting = { entranceId: BLITZ, pieces: { 101: [0, 4], 301: [0, 7] } };
    // A two leads from 0_4 to 0_6, where an arrow carries the piece on to 0_7 and onto 301, so one
    // tap foresees three legs.
    const { match, drawn } = await playOwnMove(table, 101, 2, [0, 7]);
    const { y } = piece(101);
    step();
    expect(piece(101).y).toBeGreaterThan(y);
    await run(3);
    // Only the drawing has run ahead; the model keeps the old cell until the server reports the
    // move.
    expect(ModelLocator.chessMap[101]).toBe('0_4');
    await match.move(101, [0, 6]);
    await match.move(101, [0, 7], 'TELEPORT');
    await match.move(301, [2, 13], 'BE_HITTED', 0);
    // Still three drawings after three reports: each report was matched to a leg already drawn.
    expect(drawn.map(([{ type }]) => type)).toEqual(['NORMAL', 'TELEPORT', 'BE_HITTED']);
    expect(drawnBoard()).toMatchObject({ 101: '0_7', 301: '2_13' });
  });

  it('is drawn once also when the server’s reports overtake the prediction', async () => {
    const { match, drawn } = await playOwnMove(
      { entranceId: BLITZ, pieces: { 101: [0, 2], 301: [0, 7] } },
      101,
      4,
      [0, 7],
    );
    // The reports come straight after the tap, while the walk of four cells is still under way.
    // Both sources together must still give three drawings.
    await match.move(101, [0, 6]);
    await match.move(101, [0, 7], 'TELEPORT');
    await match.move(301, [2, 13], 'BE_HITTED', 0);
    await run(3);
    expect(drawn).toHaveLength(3);
    expect(drawnBoard()).toEqual(ModelLocator.chessMap);
  });

  it('is drawn at the tap also when the server reported the same move shortly before', async () => {
    const match = await scriptedTable({ entranceId: CLASSIC });
    // This leg, 0_13 to 0_2, is the very one that the tap below foresees. The earlier report must
    // not count as its confirmation, or the tap would draw nothing.
    await match.move(101, [0, 2], 'EXIT_NEST');
    await run(2);
    await match.move(101, [0, 13], 'BE_HITTED');
    await run(2);
    await match.throws([6]);
    await match.offer([[101, [6, 0, 2]]]);
    const drawn = watchDrawing();
    tap(piece(101));
    expect(drawn).toHaveLength(1);
  });

  it.each<[Cell, Cell, string]>([
    [[0, 6], [0, 7], 'game-arrow-0'],
    [[3, 11], [0, -1], 'game-arrow-turn-3'],
  ])('along an arrow from %j to %j lights %s', async (from, to, arrow) => {
    const match = await scriptedTable({ entranceId: BLITZ, pieces: { 101: from } });
    await match.move(101, to, 'TELEPORT');
    // Every arrow has an `animation` child, and the lit one is told by its opacity. A turning
    // arrow is named after the camp it leaves, here 3.
    const lit = theGame().chessboard.blitzTag.children.filter((other) => findNode('animation', other).opacity > 0);
    expect(lit.map(({ name }) => name)).toEqual([arrow]);
  });

  // The third report has the same piece and cells as the first. It is a new move because the
  // capture lies between, and must not be dropped as a duplicate.
  it('that the server repeats is drawn again', async () => {
    const match = await scriptedTable({ entranceId: CLASSIC });
    for (const [cell, type] of [
      [2, 'EXIT_NEST'],
      [13, 'BE_HITTED'],
      [2, 'EXIT_NEST'],
    ] as const) {
      await match.move(301, [2, cell], type);
      await run(2);
    }
    expect(drawnBoard()[301]).toBe('2_2');
  });

  it.each<[string, Cell, number, Cell]>([
    ['out of the nest', [0, 13], 6, [0, 2]],
    ['with a capture', [0, 3], 2, [0, 5]],
    ['into the goal', [0, -4], 2, [0, -6]],
  ])('%s that the server never confirms is taken back by the next board check', async (_, from, die, to) => {
    const { match } = await playOwnMove({ entranceId: CLASSIC, pieces: { 101: from, 301: [0, 5] } }, 101, die, to);
    await run(3);
    expect(drawnBoard()[101]).toBe(to.join('_'));
    // Without arguments the check repeats the server's own position, in which the move never
    // happened. In the capture case 301 has to return to 0_5 as well.
    await match.check();
    expect(drawnBoard()).toEqual(ModelLocator.chessMap);
    // In the goal case the piece had shrunk to its home size, so taking the move back must restore
    // the scale too.
    expect(piece(101).scale).toBe(1);

    // The report comes after all. It must be drawn afresh and not be matched to the prediction
    // that was withdrawn.
    await match.move(101, to);
    await run(3);
    expect(drawnBoard()[101]).toBe(to.join('_'));
  });

  it('that was missed is made up for by the board check', async () => {
    const match = await scriptedTable({ entranceId: CLASSIC, pieces: { 301: [2, 2] } });
    await match.move(301, [2, 8]);
    // No reported move leads from 2_8 to 1_4, so only the check can bring the piece there.
    await match.check({ 301: [1, 4] });
    await run(2);
    expect(drawnBoard()[301]).toBe('1_4');
  });

  it.each([
    { victim: 101, capturer: 2, sound: 'eaten', earnsThrow: false },
    { victim: 301, capturer: 0, sound: 'game/game_pieces_kill', earnsThrow: true },
  ])('of seat $capturer that captures $victim sounds like $sound', async ({ victim, capturer, sound, earnsThrow }) => {
    const match = await scriptedTable({ entranceId: CLASSIC, pieces: { [victim]: [1, 3] } });
    const sounds = hearSounds();
    // The two seats are opposite, so `(capturer + 2) % 4` is the victim's camp: 2 gives 0 for
    // piece 101, 0 gives 2 for piece 301.
    await match.move(victim, [(capturer + 2) % 4, 13], 'BE_HITTED', capturer);
    expect([sounds(), isVisible('diceRefresh')]).toEqual([[`audios/${sound}`], earnsThrow]);
  });

  // Joining an own piece protects the cell; meeting another camp's piece does not.
  it.each([
    { joined: 102, shields: 1 },
    { joined: 301, shields: 0 },
  ])('that joins $joined gets $shields shields', async ({ joined, shields }) => {
    const match = await scriptedTable({ entranceId: CLASSIC, pieces: { 101: [0, 4], [joined]: [0, 5] } });
    await match.move(101, [0, 5]);
    await run(0.25);
    expect(findNodes('safeShield')).toHaveLength(shields);
  });

  it.each([
    { level: 5, told: ['Kill a piece', 'to remove'] },
    { level: 6, told: [] },
  ])('toward a barred home tells a player of level $level $told', async ({ level, told }) => {
    const match = await scriptedTable({ entranceId: BLITZ, pieces: { 101: [2, 11] } }, () => {
      ModelLocator.user.level = level;
    });
    await match.obstacles(0);
    await match.move(101, [3, 1]);
    expect(findNodes('LudoBoardTip/panel').flatMap((panel) => textsOf(panel).filter(Boolean))).toEqual(told);
  });

  it.each([
    { entranceId: CLASSIC, home: 2, wins: false },
    { entranceId: CLASSIC, home: 3, wins: true },
    { entranceId: BLITZ, home: 0, wins: true },
  ])('home at $entranceId after $home others wins: $wins', async ({ entranceId, home, wins }) => {
    // Puts the first `home` of the other three pieces in the goal. The classic table needs all
    // four there, the blitz table just one; an arrival that does not win earns a throw instead.
    const pieces = Object.fromEntries([102, 103, 104].slice(0, home).map((pid): [number, Cell] => [pid, [0, -6]]));
    const match = await scriptedTable({ entranceId, pieces: { ...pieces, 101: [0, -5] } });
    await match.move(101, [0, -6]);
    await run(0.4);
    expect([isVisible('ChessboardView/EffectCompound'), isVisible('diceRefresh')]).toEqual([wins, !wins]);
  });

  it('can be forbidden to harm a camp, whose pieces on the way are shielded', async () => {
    await scriptedTable({ entranceId: CLASSIC, pieces: { 101: [0, 5], 102: [0, -3], 301: [2, 5] } });
    const sounds = hearSounds();
    // The 0 is the camp. Both of its placed pieces get a shield and a sound, even 102 in its home
    // lane, and 301 gets none.
    veltro.message.dispatchEvent(GameEvent.ReviveProtection, 0);
    await run(0.1);
    expect([findNodes('safeShield').length, sounds()]).toEqual([2, Array(2).fill('audios/game/game_pieces_protect')]);
  });

  it('turns over the card that it ends on', async () => {
    const card = { eventId: 1001, areaColor: 'RED', gridIndex: 5 } as const;
    const match = await scriptedTable({ entranceId: 12001, pieces: { 301: [0, 3] } });
    Apps.facade.sendNotification(Notices.RoundEvent.APP_ROUND_EVENT_CREATE, card);
    expect(findNode('roundEvents/RED-5').position).toEqual(theGame().chessboard.stepOf('RED', 5).coord);
    // RED is camp 0 here, so 0_5 is the card's cell. No trigger message is sent: the arrival alone
    // opens the card.
    await match.move(301, [0, 5]);
    await run(0.8);
    expect(paramsOf(UIID.RoundEventCard)).toEqual(card);
    expect(isVisible('roundEvents/RED-5')).toBe(false);
  });
});

describe('in Gold Rush', () => {
  it('a capture waits for the server', async () => {
    const { drawn } = await playOwnMove(
      { entranceId: GOLD_RUSH, pieces: { 101: [0, 3], 301: [0, 5] } },
      101,
      2,
      [0, 5],
    );
    await run(2);
    // Only the walk is drawn. Elsewhere the tap would foresee the `BE_HITTED` leg too.
    expect(drawn).toHaveLength(1);
  });

  it('an arrived piece goes, its replacement comes, and the last one left is urged on', async () => {
    const match = await scriptedTable({ entranceId: GOLD_RUSH, pieces: { 101: [0, -5], 201: [1, -6], 301: [2, -6] } });
    expect([textOf('compoundLeftPieceTxt'), isVisible('PieceItem_201')]).toEqual(['2', false]);
    await match.move(101, [0, -6]);
    await run(1.2);
    expect(isVisible('PieceItem_101')).toBe(false);
    // The replacement has a pid beyond the usual four and is first heard of in a board check, so
    // the check must also create pieces.
    await match.check({ 105: [0, 2] });
    expect(drawnBoard()[105]).toBe('0_2');
    expect(findNode('compoundLeftPieceTxt').getComponent(Label)).toMatchObject({ string: '1', color: '#FF0000' });
  });

  it('the shared rate is never below one, and floats its rise', async () => {
    const match = await scriptedTable({ entranceId: GOLD_RUSH });
    await match.say(MsgId.MultiplierNotify, { globalMultiplier: 0 });
    expect([textOf('compoundSharedRateTxt'), isVisible('compoundSharedRateChangeTxt')]).toEqual(['x1', false]);
    await match.say(MsgId.MultiplierNotify, { globalMultiplier: 3 });
    // The rise is counted from the shown 1 and not from the 0 that was received, hence +2.
    expect([textOf('compoundSharedRateTxt'), textOf('compoundSharedRateChangeTxt')]).toEqual(['x3', '+2']);
  });
});

it('an object on the board keeps what it was made with, and has no view until it is given one', () => {
  expect(new ChessEventObject({ gid: 4 })).toEqual({ params: { gid: 4 }, view: undefined });
});
