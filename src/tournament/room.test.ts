/*
 * Drives the tournament room from end to end on a scripted client: server messages are pushed
 * through the socket, HTTP answers are prepared in advance, and the player's wishes go out as
 * notifications. The checks then read the proxy, the open screens and the toasts. Every test
 * starts its own client as user 7, and the helpers let some time run after they act, so they have
 * to be awaited before anything is checked. The first test walks one room through its statuses,
 * each step resting on the state left by those before it.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { GameStatus, MsgId, type Replies, TournamentTransferStatusEnum as Status } from '@/model/wire/ludo';
import type { ReplyId } from '@/net/proto/messages';
import { forgetAccount } from '@/net/proxies/forgetAccount';
import { hearEvents } from '@/net/testing/spies';
import { type Scripted, startScripted } from '@/startup/testing/scriptedClient';
import { usePlainScreens } from '@/ui/testing/plainScreens';
import { isVisible, openScreen, openScreens, run, tapOn, textOf, toasts } from '@/ui/testing/startUi';
import type { RaceMainProxy } from './RaceMainProxy';

const { Race } = Notices;
let net: Scripted;
let room: RaceMainProxy;

beforeEach(async () => {
  net = await startScripted('7');
  room = Apps.raceMainProxy;
});

async function push<Id extends ReplyId>(cmd: Id, record: Replies[Id]): Promise<void> {
  net.socket.push(cmd, record);
  await run(0.4);
}

/**
 * Number-like keys come out as strings in ascending order, so { 5: 1, 6: 2 } gives user '5' with
 * rank 1 and then user '6' with rank 2.
 */
const ranks = (byUser: Record<string, number>) => Object.entries(byUser).map(([userId, rank]) => ({ userId, rank }));
/**
 * Undefined as long as the proxy holds no final, which is not the same as a final without players.
 */
const finalists = () => room.playerGameData?.tourFinalsGameData?.tourPlayerGameData?.map(({ userId }) => userId);
const becomes = (status: number) => push(MsgId.TourRoomTransferStatusNotify, { status });

/**
 * Room data as it comes on entering. Without a status the room counts as RECRUITING. The games are
 * spread last, so they can add group data or replace the player list.
 */
const enter = (tourTransferStatus?: number, games = {}) =>
  push(MsgId.TourRoomDataNotify, {
    tourTransferStatus,
    recruitEndTime: 2999,
    battleId: '900',
    tournamentRoomId: '42',
    tournamentId: '1002',
    tourRoomPlayerGameData: { tourPlayerData: ['5', '6', '7', '8'].map((userId) => ({ userId })), ...games },
  });

/**
 * Just asks to leave. A recruiting room then puts up a dialog, a running one waits for the
 * server's answer, and a read-only view closes at once.
 */
async function leave(): Promise<void> {
  Apps.facade.sendNotification(Race.APP_RACE_REQ_LEAVE_ROOM, room.raceId);
  await run(0.5);
}

test('a tournament runs from recruitment to its champion', async () => {
  net.http.reply('/tournament/queryRoom');
  await openScreen(UIID.RaceRoomList);
  Apps.facade.sendNotification(Race.APP_RACE_REQ_ENTER_ROOM, { battleId: '900', roomId: '42' });
  expect(net.socket.sent(MsgId.TourEnterRoom)).toEqual([{ userId: '7', battleId: '900', gRoomId: '42' }]);
  await enter();
  expect(openScreens()).toEqual(['RaceMain']);
  // The recruitEndTime of 2999 is in milliseconds and comes out as 2, so it is cut down to whole
  // seconds and not rounded to 3.
  expect(room).toMatchObject({ raceRoomStatus: Status.RECRUITING, autoStartOrDisbandTime: 2, raceCfgId: 1002 });

  // The markup in the name has to reach the toast as plain characters.
  const tourPlayerData = { userId: '9', nickName: '<b>Zara' };
  await push(MsgId.TourRoomPlayerInNotify, { tourPlayerData });
  expect(room.getPlayerInfo('9')).toEqual(tourPlayerData);
  await push(MsgId.TourRoomPlayerQuitNotify, { tourPlayerData });
  expect([room.getPlayerInfo('9'), toasts()]).toEqual([
    undefined,
    ['<b>Zara joined the Tournament', '<b>Zara has left'],
  ]);

  await becomes(Status.READY_TO_START);
  expect(room.readyStartNotifyTime).toBeGreaterThan(0);
  const updates = hearEvents(GameEvent.RaceRoomBracketInfoUpdate);
  // Comes too early, while the status is still READY_TO_START, and must be ignored. The two pushes
  // after it raise one update each, hence 2 updates and no finalists below.
  await push(MsgId.TourRoomBracketInfoNotify, { finalsBracket: { userId: ['5'] } });
  await push(MsgId.TourRoomBracketInfoNotify, { groupBracket: [{ userId: ['5', '6'] }, {}, { userId: ['7', '8'] }] });
  await push(MsgId.TourRoomBattleGameDataNotify, { battleId: '901', tourPlayerGameData: ranks({ 5: 1, 6: 2 }) });
  // The empty second group keeps its place, so the third pair stays the third group. Seats are
  // worked out from that index.
  expect(room.playerGameData?.tourGroupGameData?.map((group) => group.tourPlayerGameData?.length)).toEqual([
    2,
    undefined,
    2,
  ]);
  expect([updates.length, finalists()]).toEqual([2, undefined]);

  ModelLocator.matchingMode = true;
  await push(MsgId.TourRoomGameStartNotify, { battleId: '902', gRoomId: '80', entranceId: '70001' });
  expect(openScreens()).toEqual(['Ludo']);
  expect(ModelLocator).toMatchObject({ battleId: '902', roomId: '80', entranceId: '70001', matchingMode: false });

  veltro.gui.remove(UIID.Ludo);
  // Group 901 is undecided, with rank -1 for both players, while 902 has ended with 7 in front. So
  // 7 is the one finalist so far and 8 the one player out.
  await enter(Status.RUNNING_GROUP, {
    tourGroupGameData: [
      { battleId: '901', tourPlayerGameData: ranks({ 5: -1, 6: -1 }) },
      { battleId: '902', tourPlayerGameData: ranks({ 7: 1, 8: 2 }), status: GameStatus.END },
    ],
  });
  const out = () => ['5', '6', '7', '8'].filter((userId) => room.isPlayerEliminated(userId));
  expect([finalists(), out()]).toEqual([['7'], ['8']]);
  // Decides the first group after the second. The winner 5 is expected behind 7, so finalists line
  // up as their results come in and not by group.
  const result = { battleId: '901', tourPlayerGameData: ranks({ 5: 1, 6: 2 }), status: GameStatus.SETTLED };
  await push(MsgId.TourRoomBattleGameDataNotify, result);
  expect([finalists(), out()]).toEqual([
    ['7', '5'],
    ['6', '8'],
  ]);
  // Winning a group is not enough to count as waiting: 5 and 7 are both finalists by now, yet only
  // 7 does.
  expect(['5', '7', '8'].map((userId) => room.isPlayerInPreliminaryGroupWaitingFinal(userId))).toEqual([
    false,
    true,
    false,
  ]);

  // Has to come before the draw, which is taken for the final's by the room's status. The draw
  // then sets the order of the finalists anew, from 7, 5 to 5, 7.
  await becomes(Status.RUNNING_FINAL);
  await push(MsgId.TourRoomBracketInfoNotify, { finalsBracket: { userId: ['5', '7'] } });
  expect([finalists(), out(), room.isPlayerInFinalRace('7')]).toEqual([['5', '7'], ['6', '8'], true]);
  // Rank 2 puts 5 out at once, but a winner is not named until the status is COMPLETED.
  await push(MsgId.TourRoomBattleGameDataNotify, { battleType: 1, tourPlayerGameData: ranks({ 5: 2, 7: 1 }) });
  expect([out(), room.getWinPlayerInFinalRace()]).toEqual([['5', '6', '8'], undefined]);
  await becomes(Status.COMPLETED);
  expect(room.getWinPlayerInFinalRace()).toEqual({ userId: '7' });
});

test('a double tap on a finished tournament leaves no spinner over it', async () => {
  net.http.reply('/tournament/queryTourDetail', { tournamentPlayNo: 800 });
  // Neither call is awaited, so the second request goes out before the first answer has been dealt
  // with.
  for (const _tap of [1, 2]) Apps.facade.sendNotification(Race.APP_RACE_OPEN_COMPLETE_ROOM, '800');
  await run(1.5);
  expect([openScreens(), veltro.gui.notify.waitOpened]).toEqual([['RaceMain'], false]);
});

test('a finished tournament that is refused says why, and one that comes late leaves the hall, a match, a room and the next player alone', async () => {
  const view = () => Apps.facade.sendNotification(Race.APP_RACE_OPEN_COMPLETE_ROOM, '800');
  // The toast follows from the code 81010; the server's own text, 'Not shown', must not come
  // through.
  net.http.refuse('/tournament/queryTourDetail', 81010, 'Not shown');
  view();
  await run(0.1);
  expect([openScreens(), toasts()]).toEqual([[], ['Tournament has been disbanded']]);

  // Keeps the answers back, so that each round below can do something between the request and its
  // answer.
  const answers = net.http.hold('/tournament/queryTourDetail');
  usePlainScreens(UIID.RaceJoinedRoomList, UIID.RoomView, UIID.Ludo);
  // What may happen while the answer is pending: signing out, closing the hall, entering a room,
  // starting a match. After each of them the late answer must neither open RaceMain nor leave a
  // racePlayNo behind.
  for (const goOn of [
    forgetAccount,
    () => veltro.gui.remove(UIID.RaceJoinedRoomList),
    () => openScreen(UIID.RoomView, { roomId: '1', entranceId: '40001' }),
    () => openScreen(UIID.Ludo),
  ]) {
    veltro.gui.clear();
    await openScreen(UIID.RaceJoinedRoomList);
    view();
    await goOn();
    // The newest answer held back is the one to the request this round has just sent.
    answers.at(-1)?.({ tournamentPlayNo: 800 });
    await run(0.5);
    expect([veltro.gui.has(UIID.RaceMain), room.racePlayNo]).toEqual([false, '']);
  }
});

test('the final can be drawn though no group has told of a winner', async () => {
  // No group data is given, so the finalists come from the draw alone. User 8 is registered but
  // not drawn, and therefore out.
  await enter(Status.READY_FINAL);
  await push(MsgId.TourRoomBracketInfoNotify, { finalsBracket: { userId: ['5', '7'] } });
  expect([finalists(), room.isPlayerEliminated('7'), room.isPlayerEliminated('8')]).toEqual([['5', '7'], false, true]);
});

test.each([UIID.Ludo, UIID.LofRoom])('a room that comes late does not cover a match: %i', async (board) => {
  usePlainScreens(board);
  await openScreen(board);
  await enter();
  expect(openScreens()).toEqual([UIID[board]]);
});

describe('leaving', () => {
  // The number of quit messages tells the two ways out apart: a running room is left over the
  // socket, a recruiting one over HTTP, which keeps the count at 0.
  const state = () => [room.racePlayNo, openScreens(), net.socket.sent(MsgId.TourRoomQuitGame).length];

  test('a running room waits for the server to agree', async () => {
    await enter(Status.RUNNING_GROUP);
    await leave();
    // A refusal keeps the player in the room. The next answer agrees and closes it without another
    // request, so the count stays 1.
    await push(MsgId.TourRoomQuitGame, { respCode: { errCode: 'FAIL' } });
    expect(state()).toEqual(['900', ['RaceMain'], 1]);
    await push(MsgId.TourRoomQuitGame, { respCode: { errCode: 'SUCC' } });
    expect(state()).toEqual(['', [], 1]);
  });

  test.each([false, true])(
    'a disbanded room tells of the refund (already leaving: %s), and closes at once',
    async (leaving) => {
      await enter();
      // In a recruiting room this leaves a dialog waiting for an answer. The word of the
      // disbanding has to take its place, and still just one quit may go out.
      if (leaving) await leave();
      await becomes(Status.DISMISSED);
      expect([textOf('msgTxt'), isVisible('rejectBtn')]).toEqual([expect.stringContaining('refunded'), false]);
      await tapOn('acceptBtn', 0.5);
      expect(state()).toEqual(['', [], 1]);
      expect(net.socket.sent(MsgId.TourRoomQuitGame)).toEqual([{ battleId: '900' }]);
    },
  );

  test('the word of a disbanded room does not lead out of the next one', async () => {
    await enter();
    await becomes(Status.DISMISSED);
    // Another room takes over while the dialog about 900 is still up. Accepting it must then send
    // no quit and leave 901 open.
    await push(MsgId.TourRoomDataNotify, { battleId: '901', tournamentRoomId: '43' });
    await tapOn('acceptBtn', 0.5);
    expect(state()).toEqual(['901', ['RaceMain'], 0]);
  });

  test('a read-only view just closes; a recruiting room after one still asks for the fee back', async () => {
    async function view() {
      Apps.facade.sendNotification(Race.APP_RACE_OPEN_COMPLETE_ROOM, '800');
      await run(1.5);
      expect(veltro.gui.notify.waitOpened).toBe(false);
    }
    // This answer differs from the socket's data: ids are numbers, the name is called nickname,
    // and the user list may hold a null. The proxy is expected to give back string ids and a
    // nickName.
    net.http.reply('/tournament/queryTourDetail', {
      tournamentPlayNo: 800,
      tournamentUserList: [null, { userId: 5, nickname: 'Omar' }],
      preliminaryGroupList: [{ playerList: [{ userId: 6, rank: 1 }] }],
      finalsGroup: { playerList: [{ userId: 5, rank: 1 }] },
    });
    await view();
    // User 5 comes from the final's own list; 6 is added for having won a preliminary group.
    expect([finalists(), room.getWinPlayerInFinalRace()?.nickName]).toEqual([['5', '6'], 'Omar']);
    await leave();
    expect(state()).toEqual(['', [], 0]);

    await view();
    // Enters a real room straight over the read-only view, whose easy way out must not carry over
    // to it.
    await enter();
    net.http.refuse('/tournament/leave', 81009, 'Not shown');
    await leave();
    await tapOn('acceptBtn', 0.5);
    expect([toasts(), room.racePlayNo]).toEqual([['Match is about to start, please wait'], '900']);
    net.http.reply('/tournament/leave');
    await leave();
    await tapOn('acceptBtn', 0.5);
    // The second request is the one looked at, since the first was refused and left the room held.
    expect(net.http.sentTo('/tournament/leave')[1]).toEqual({ tournamentRoomId: '42', userId: '7' });
    expect(state()).toEqual(['', [], 0]);
  });

  test('an answer that was lost does not keep the player in', async () => {
    await enter();
    // With the answer lost, the player cannot know whether the server has let go. The room stays
    // open with a toast, and the next attempt closes it although it is refused with 81006.
    net.http.drop('/tournament/leave');
    await leave();
    await tapOn('acceptBtn', 0.5);
    expect([state(), toasts()]).toEqual([['900', ['RaceMain'], 0], [expect.stringContaining('unstable')]]);
    net.http.refuse('/tournament/leave', 81006, 'Not shown');
    await leave();
    await tapOn('acceptBtn', 0.5);
    expect(state()).toEqual(['', [], 0]);

    await enter();
    // The reply names no room, so the reload is expected to drop the one still held.
    net.http.reply('/seat/userRoomInfo');
    await veltro.gui.reload();
    expect(state()).toEqual(['', [], 0]);
  });

  test('signing out drops the room, and its later statuses are ignored', async () => {
    await enter();
    forgetAccount();
    // The racePlayNo is empty by now, so the command returns before it stores the status, which
    // stays at RECRUITING.
    await becomes(Status.DISMISSED);
    expect([room.raceId, room.playerGameData, room.raceRoomStatus]).toEqual(['', undefined, Status.RECRUITING]);
  });
});
