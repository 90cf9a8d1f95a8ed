/*
 * Plays whole tournaments against a test server whose clock the tests advance by hand, so that
 * minutes pass at once. Players act through API calls and socket messages, and the checks read
 * their answers, inboxes and accounts. Small helpers create a room, join it and enter the game
 * that a player is called to. In the longer scenarios the order of steps matters, as each builds
 * on the coins, seats and messages left by the steps before.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join as joinPath } from 'node:path';
import { describe, expect, onTestFinished, test } from 'vitest';
import { ChatType, WireMsgType } from '@/model/records/chatRecords';
import { MsgId, TournamentTransferStatusEnum as Status } from '@/model/wire/ludo';
import { RaceRoomStatus, RaceRoomType, TOURNAMENT_TICKET } from '@/net/api/tournament';
import { expOfLevel } from '../core/levels';
import { experience } from '../core/rewards';
import { MINUTE, SECOND } from '../core/time';
import { QUICK_WIN } from '../testing/plans';
import { advanceUntil, playUntil } from '../testing/playing';
import { type TestPlayer, testServer } from '../testing/TestPlayer';

type Stand = ReturnType<typeof testServer>;
const { Recruiting, Running, Completed } = RaceRoomStatus;
const FORM = { tournamentId: 1001, recruitmentTime: 10, tournamentRoomName: 'Cup', type: RaceRoomType.Private };
const ROBOT = '9000001';

const rooms = (player: TestPlayer, list: 'Room' | 'Created' | 'Joined', tournamentStatus = Recruiting, page = 1) =>
  player.call(`/tournament/query${list}`, { tournamentStatus, page }).tournamentRoomList ?? [];
const statuses = (player: TestPlayer) => player.received(MsgId.TourRoomTransferStatusNotify).map((it) => it.status);
const whereIs = (player: TestPlayer) => player.call('/seat/userRoomInfo');
const joining = (player: TestPlayer, tournamentRoomId: string) => player.ask('/tournament/join', { tournamentRoomId });

function create(host: TestPlayer, form = {}) {
  host.call('/tournament/create', { ...FORM, ...form });
  // The newest room has to come first in this list. A host who creates two rooms would otherwise
  // get the code of the first one twice.
  const [room] = rooms(host, 'Created');
  return { code: String(room?.tournamentRoomId), playNo: String(room?.tournamentPlayNo) };
}

/** Waits for the call to a game, and enters it. */
function enterGame({ clock }: Stand, player: TestPlayer, entranceId: string) {
  advanceUntil(clock, () => player.last(MsgId.TourRoomGameStartNotify)?.entranceId === entranceId);
  const { battleId = '', gRoomId: roomId } = player.last(MsgId.TourRoomGameStartNotify) ?? {};
  // Results of an earlier game leave the inbox, so that a later look for GameResultNotify cannot
  // take the group's result for the final's.
  player.inbox = player.inbox.filter(({ cmd }) => cmd !== MsgId.GameResultNotify);
  player.send(MsgId.EnterRoom, { battleId });
  return { battleId, roomId };
}

test('two people win their groups and meet in the final, which pays the champion and the creator', () => {
  const stand = testServer();
  const { clock, controls } = stand;
  const [ana, ben] = [stand.join('ana'), stand.join('ben')];
  const { code, playNo } = create(ben, { type: RaceRoomType.Public });
  for (const player of [ana, ben, ana]) expect(joining(player, code).data).toMatchObject({ tournamentPlayNo: playNo });
  // Both began with 5000 coins. Joining costs 1000 and creating 500, which leaves Ana 4000 and Ben
  // 3500. Ana's second join answers with the same play number and takes no second fee.
  expect([ana.account.coin, ben.account.coin]).toEqual([4000, 3500]);
  expect(ana.call('/game/listRecUserInfo').recPlayers?.map(({ nickname }) => nickname)).not.toContain('ben');
  // One plan for each game that has people in it: two groups of two, then the final between the
  // four winners. A pair takes seats 0 and 2.
  for (const seats of [2, 2, 4]) controls.planMatch({ ...QUICK_WIN, seats: seats === 2 ? [0, 2] : [0, 1, 2, 3] });

  clock.advance(45 * SECOND);
  // Keeping just the ids above TourEnterRoom leaves out the other traffic, so the list pins both
  // the number and the order of the notifications.
  const news = ana.inbox.flatMap(({ cmd }) => (cmd > MsgId.TourEnterRoom ? cmd : []));
  expect(news).toEqual([1003, 1003, 1004, 1003, 1003, 1003, 1003, 1003, 1003, 1005, 1010]);

  const games = [ana, ben].map((player) => ({ player, ...enterGame(stand, player, '70001') }));
  expect(whereIs(ana)).toMatchObject({ tournamentRoom: true, playNo: games[0]?.battleId, tournamentId: 1001 });
  // Entering with the id of a running game, and not with the tournament's play number, brings a
  // second call to that game and no room data.
  ana.send(MsgId.TourEnterRoom, { battleId: games[0]?.battleId });
  expect([ana.received(MsgId.TourRoomGameStartNotify).length, ana.last(MsgId.TourRoomDataNotify)]).toEqual([
    2,
    undefined,
  ]);
  for (const { player, battleId, roomId } of games) {
    playUntil(clock, battleId, [player]);
    player.send(MsgId.QuitGame, { battleId });
    player.call('/game/room/leave', { roomId });
  }
  // With her group game behind her, Ana belongs to the tournament's room again. Joining once more
  // is answered with the room's data even now that the tournament is running.
  expect(whereIs(ana)).toEqual({ gameStatus: 0, tournamentRoom: true, ...joining(ana, code).data });
  // She won her group and is still in the running, so she may not leave yet. The same message
  // succeeds once the tournament is over.
  ana.send(MsgId.TourRoomQuitGame, { battleId: playNo });
  expect(ana.last(MsgId.TourRoomQuitGame)?.respCode?.errCode).toBe('FAIL');

  // Ben never comes back to the room: the final waits for him, though not for ever.
  ana.send(MsgId.TourEnterRoom, { battleId: playNo });
  // Once both people's games are over, the two robot groups are decided within 5 seconds each, so
  // all four results arrive. The wait for Ben then lasts 20 seconds and the interval 4 more, up to
  // 34 in total. After 25 seconds the status is therefore still that of the groups; had Ben
  // returned, it would have moved on.
  clock.advance(25 * SECOND);
  expect([ana.received(MsgId.TourRoomBattleGameDataNotify).length, statuses(ana)]).toEqual([4, [2, 3]]);
  // Both are called to the same final, so the battle id of the first will do for the two of them.
  const [{ battleId } = { battleId: '' }] = [ana, ben].map((player) => enterGame(stand, player, '70002'));
  playUntil(clock, battleId, [ana, ben]);
  clock.advance(SECOND);
  expect(statuses(ben)).toEqual([2, 3, 4, 5, 6]);

  // Either of them may win the final, so the expected sums are chosen by who finished first.
  const [championId] = controls.tournament(ana.userId)?.final?.finishingOrder ?? [];
  const frames = [ana, ben].map(({ account }) => account.props[102007]);
  const levelGold = 250 * 2;
  // The champion gains 7000 coins, and Ben gets back the 500 that he paid to create the room. Ana
  // ends with 4000 + 7000 or 4000, Ben with 3500 + 500 + 7000 or 4000, so the two cases mirror
  // each other.
  expect([ana.account.coin - levelGold, ben.account.coin - levelGold, frames]).toEqual(
    championId === ana.userId ? [11_000, 4000, [1, undefined]] : [4000, 11_000, [undefined, 1]],
  );
  // The end of the tournament does not release her by itself: she stays bound to its room until
  // she quits.
  expect(whereIs(ana).tournamentRoom).toBe(true);
  ana.send(MsgId.TourRoomQuitGame, { battleId: playNo });
  expect([whereIs(ana), rooms(ana, 'Joined', Completed).length]).toEqual([{ gameStatus: 0 }, 1]);
  const { finalsGroup } = ana.call('/tournament/queryTourDetail', { tournamentPlayNo: playNo });
  expect(finalsGroup?.playerList).toContainEqual({ userId: championId, rank: 1 });
});

test('a player is bound while in the running, and after giving up may sit elsewhere without being led back', () => {
  const stand = testServer();
  const ana = stand.join();
  // Creating a room does not seat its host, so Ana can own two and still be free to look for a
  // match.
  const [first, second] = [create(ana), create(ana)];
  ana.call('/game/match', { entranceId: 10001 });
  expect(joining(ana, first.code).message).toBe('You are searching for a match.');
  ana.call('/game/cancelMatch');
  joining(ana, first.code);
  const refusals = [ana.ask('/game/match', { entranceId: 10001 }), joining(ana, second.code)];
  expect(refusals.map(({ message }) => message)).toEqual(Array(2).fill('You are still in a tournament.'));

  stand.controls.fillTournament(first.code);
  // Quitting in the middle of the group game is what gives up the tournament and lifts the
  // binding.
  ana.send(MsgId.QuitGame, { battleId: enterGame(stand, ana, '70001').battleId });
  stand.clock.advance(2 * SECOND);
  ana.call('/game/match', { entranceId: 10001 });
  advanceUntil(stand.clock, () => ana.last(MsgId.MatchMsgNotify));
  expect(whereIs(ana).tournamentRoom).toBeUndefined();
  // Once her game is over, the robots need at most 56 seconds: 15 for three groups at 5 each, 20
  // waiting for her return, 4 of interval, 12 of countdown and 5 for the final. At their usual
  // pace of 2 to 6 minutes a game they would not be done.
  stand.clock.advance(MINUTE + 10 * SECOND);
  expect(statuses(ana).at(-1)).toBe(Status.COMPLETED);
});

test('the house keeps two pages recruiting and some rooms running, and forgets what robots alone played', () => {
  const { join, clock, server } = testServer();
  const ana = join();
  const [page1, page2] = [rooms(ana, 'Room'), rooms(ana, 'Room', Recruiting, 2)];
  clock.advance(MINUTE);
  const running = rooms(ana, 'Room', Running);
  // Thirteen rooms are recruiting: a full page of ten and three on the next.
  expect([page1.length, page2.length, running.length]).toEqual([10, 3, 3]);
  expect(running.filter(({ recruitEndTime }) => Number(recruitEndTime) > server.now())).toEqual([]);
  clock.advance(180 * MINUTE);
  expect(server.store.section('tournaments', {})).toEqual({});
});

test('a private room is in no public list, takes invited robots only, and refunds leavers and the disbanded', () => {
  const { join, clock } = testServer();
  const [ana, ben] = [join('ana'), join('ben')];
  const { code, playNo } = create(ana, { tournamentRoomName: 'x'.repeat(99) });
  const search = (tournamentRoomId: string | number) =>
    ben.call('/tournament/search', { tournamentRoomId }).tournamentRoomList?.map((room) => room.tournamentRoomName);
  // The name is cut to 24 characters. Numbers that can be no room's code give an empty list and
  // not an error.
  expect([search(Number(code)), search(0), search(1e30)]).toEqual([['x'.repeat(24)], [], []]);
  expect(rooms(ben, 'Room').map((room) => room.tournamentRoomId)).not.toContain(code);

  ben.send(MsgId.TourInviteGame, { invitedUserId: '9000002', tourRoomId: code });
  expect(ben.last(MsgId.TourInviteGame)?.respCode?.errCode, 'an outsider who knows the code').toBe('FAIL');
  // Ben is told of his invitation and must still join by himself, while the robot takes a seat.
  // Inviting it twice must not seat it twice.
  for (const invitedUserId of [ben.userId, ROBOT, ROBOT])
    ana.send(MsgId.TourInviteGame, { invitedUserId, tourRoomId: code });
  expect(ben.last(MsgId.InviteTourNotify)).toMatchObject({ inviterNickname: 'ana', tourRoomId: code });
  // An invitation alone does not open the room, and neither does naming Ana's id in the message.
  ben.send(MsgId.TourEnterRoom, { battleId: playNo, userId: ana.userId });
  expect([ben.last(MsgId.TourEnterRoom)?.respCode?.errCode, ben.last(MsgId.TourRoomDataNotify)]).toEqual([
    'FAIL',
    undefined,
  ]);
  for (const player of [ana, ben]) joining(player, code);
  clock.advance(MINUTE);
  const content = new TextEncoder().encode(JSON.stringify({ battleId: playNo }));
  ana.send(MsgId.Chat, { chatType: ChatType.PublicChat, messageType: WireMsgType.RaceInvite, content });
  // Ana, Ben and the one robot make three. A minute has passed since they joined, so no other
  // robots have come to this private room on their own.
  expect(ben.last(MsgId.ChatNotify)?.imMessage?.tourMessageData).toMatchObject({ tourRoomId: code, playerNum: 3 });

  // The request names Ana, but the one who leaves is the player who sends it: Ben is refunded to
  // 5000 and Ana stays at 3500. His second try finds him no longer in the room.
  const leave = () => ben.ask('/tournament/leave', { tournamentRoomId: code, userId: ana.userId }).code;
  expect([leave(), leave(), ben.account.coin, ana.account.coin]).toEqual([200, 81006, 5000, 3500]);
  ana.disconnect();
  // With the minute above this makes ten, the recruitment time in FORM. The room is disbanded, and
  // Ana gets back both the 500 for creating and the 1000 for joining, though she is offline.
  clock.advance(9 * MINUTE);
  expect([ana.account.coin, joining(ben, code).code, search(code)]).toEqual([5000, 81010, []]);
  ana.connect().send(MsgId.TourEnterRoom, { battleId: playNo });
  expect(ana.last(MsgId.TourRoomDataNotify)?.tourTransferStatus).toBe(Status.DISMISSED);
});

describe('refusals', () => {
  // Each row gives changes to the form, the player's means and the expected code. With 499 coins
  // the player is one short of the fee.
  test.each([
    [{ tournamentId: 9 }, {}, 81003],
    [{ type: 3 }, {}, 81003],
    [{ recruitmentTime: 11 }, {}, 81003],
    [{ tournamentId: 1003 }, {}, 81003],
    [{ tournamentId: 1002 }, {}, 81000],
    [{}, { coin: 499 }, 81001],
    [{ tournamentId: 1004 }, { diamond: 4 }, 81002],
  ])('creating %j with %j answers %i and costs nothing', (form, means, code) => {
    const ana = testServer().join('ana', means);
    // A copy is needed here: an account that is changed in place would otherwise be compared with
    // itself.
    const before = structuredClone(ana.account);
    expect(ana.ask('/tournament/create', { ...FORM, ...form }).code).toBe(code);
    expect(ana.account).toMatchObject({ coin: before.coin, diamond: before.diamond });
  });

  test('of a join come with their codes, in the language of the player', () => {
    const { join, controls, clock } = testServer();
    const [ana, ben] = [join('ana'), join('ben', { coin: 999, diamond: 9 })];
    const [{ code }, inDiamonds] = [create(ana), create(ana, { tournamentId: 1004 })];
    // Ben is one coin short of the 1000 for the first room and lacks the diamonds for the second.
    // No room has the code 1.
    expect([code, inDiamonds.code, '1'].map((one) => joining(ben, one).code)).toEqual([81004, 81005, 81007]);
    controls.fillTournament(code);
    expect(joining(ana, code).code).toBe(81009);
    // No person has joined, so the draw does not wait the 2 seconds of lastArrival. One second is
    // enough for the answer to change from full to already begun.
    clock.advance(SECOND);
    ana.language = 'fr';
    expect(joining(ana, code)).toEqual({ code: 81008, message: 'Le tournoi a déjà commencé.' });
  });
});

test('a restart refunds what was unfinished, once, a ticket from a level included', () => {
  const dataDir = mkdtempSync(joinPath(tmpdir(), 'tournaments-'));
  onTestFinished(() => rmSync(dataDir, { recursive: true }));
  const first = testServer({ dataDir });
  const ana = first.join('ana', { coin: 10_000 });
  first.controls.grant(ana.userId, experience(expOfLevel(4)));
  // Read after the grant, so that whatever coins the new levels brought are part of the sum to be
  // restored.
  const { coin } = ana.account;
  const { code } = create(ana, { tournamentId: 1002 });
  joining(ana, code);
  first.controls.fillTournament(code);
  enterGame(first, ana, '70001');
  expect([ana.account.coin, ana.account.props[TOURNAMENT_TICKET]]).toEqual([coin - 10_000, 0]);
  first.close();
  // The first restart must give back the 10,000 coins and the ticket. The second opens the same
  // folder and would show a refund that was paid again.
  for (const _restart of [1, 2]) {
    const next = testServer({ dataDir });
    expect(next.controls.account(ana.userId)).toMatchObject({ coin, props: { [TOURNAMENT_TICKET]: 1 } });
    next.close();
  }
});
