/*
 * Runs the search, confirmation and detail screens against a scripted server, and checks what the
 * player sees and what is sent over HTTP and the socket. Answers can be refused, dropped or held
 * back, which covers failures and taps made while a join is pending. Most rooms come from one
 * fixture, with the code 482913 and the play number 900 that the expectations repeat.
 */
import { beforeEach, expect, test } from 'vitest';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import { TournamentRoomInfo } from '@/net/api/tournament';
import { type Scripted, startScripted } from '@/startup/testing/scriptedClient';
import {
  isVisible,
  openScreen,
  openScreens,
  paramsOf,
  pressBack,
  run,
  tap,
  tapOn,
  textOf,
  toasts,
  typeInto,
} from '@/ui/testing/startUi';
import { roomInfo } from '../tournament.fixture';

let net: Scripted;

beforeEach(async () => {
  // Signs in as player 7, the id expected in the socket messages.
  net = await startScripted('7');
});

function openDetail(room: TournamentRoomInfo | undefined): Promise<void> {
  // The screen reads the proxy while it is constructed, so the room has to be there first.
  Apps.raceRoomListProxy.CurRoomDataDetaile = room;
  return openScreen(UIID.RaceRoomDetaile);
}

test('a search takes digits only, hides what it no longer finds, and says why it failed', async () => {
  await openScreen(UIID.RaceRoomSearch);
  // Two rooms answer, and the first one is shown.
  net.http.reply('/tournament/search', { tournamentRoomList: [roomInfo(), roomInfo({ tournamentRoomName: 'Other' })] });
  // The dash and the letter are dropped, which leaves 482913.
  typeInto('inputIpt', '48-29a13');
  await tapOn('searchBtn');
  expect([net.http.sentTo('/tournament/search'), textOf('NameTxt')]).toMatchObject([
    [{ tournamentRoomId: 482913 }],
    'Golden Dice Open',
  ]);
  // A lost answer counts as no room, so the earlier result disappears as well.
  net.http.drop('/tournament/search');
  await tapOn('searchBtn');
  expect([isVisible('searchArea'), toasts()]).toEqual([false, [expect.stringContaining('unstable')]]);
  // The toast lies over the button.
  await run(3);
  net.http.refuse('/tournament/search', 409, 'Not now');
  await tapOn('searchBtn');
  expect(toasts()).toEqual(['Not now']);
});

test('a refused join can be tried again; a double tap asks once, and nothing closes the pop-up meanwhile', async () => {
  // Currency 2 is the diamond, so its icon shows and the gold one does not.
  Apps.raceRoomListProxy.CurSearchRoomData = roomInfo({ entryAmountType: 2 });
  await openScreen(UIID.RaceJoinTip);
  net.http.refuse('/tournament/join', 81005, 'Not enough diamonds.');
  await tapOn('joinBtn');
  expect([isVisible('diaImg'), isVisible('goldImg'), toasts()]).toEqual([true, false, ['Not enough diamonds.']]);
  // From here the join stays unanswered, so the second tap, the close button, the back key and the
  // tap in the corner all meet a pending payment.
  const answers = net.http.hold('/tournament/join');
  for (const button of ['joinBtn', 'joinBtn', 'closeBtn']) await tapOn(button);
  await pressBack();
  tap({ x: 8, y: 8 });
  await run(0.3);
  expect(openScreens()).toEqual(['RaceJoinTip']);
  // The answer names other ids, 1 and 2, on purpose. The confirmation enters by the room's own
  // record, so 482913 and 900 are sent, and the single message shows that the double tap joined
  // once.
  for (const answer of answers) answer({ tournamentId: 1001, tournamentRoomId: 1, tournamentPlayNo: 2 });
  await run(0.1);
  expect(net.socket.sent(MsgId.TourEnterRoom)).toEqual([{ userId: '7', battleId: '900', gRoomId: '482913' }]);
});

// After a lost answer the client looks up which room the server has the player in. A room id there
// means that the join went through; without one nothing is entered. The toast appears in both
// cases.
test.each([
  ['enters a tournament that it has paid for', '482913', [{ userId: '7', battleId: '900', gRoomId: '482913' }]],
  ['stays with one that the server has not let it into', undefined, []],
])('a join whose answer is lost %s', async (_what, tournamentRoomId, entered) => {
  net.http.drop('/tournament/join');
  net.http.reply('/seat/userRoomInfo', { tournamentRoomId, tournamentPlayNo: '900' });
  await openDetail(roomInfo());
  await tapOn('RaceRoomDetaile/container/joinBtn');
  expect([toasts(), net.socket.sent(MsgId.TourEnterRoom)]).toEqual([[expect.stringContaining('unstable')], entered]);
});

test('a friend request to the host is told as it went', async () => {
  await openDetail(roomInfo({ creatorInfo: { userId: 8, nickname: 'abcdefghijklmnopqrst' } }));
  net.http.refuse('/friend/addFriend', 409, 'List is full');
  await tapOn('addFriendBtn');
  // Eleven letters and three dots make up the 14 allowed.
  expect([textOf('hostTxt'), toasts()]).toEqual(['abcdefghijk...', ['List is full']]);
  net.http.reply('/friend/addFriend');
  await tapOn('addFriendBtn');
  expect(toasts()).toContain('Friend request sent');
});

test('what is joined and shared is the room on show, not the own one or one that was picked later', async () => {
  // The player's own race gets ids of 7, so that any mix-up with the room on show would be seen.
  Object.assign(Apps.raceMainProxy, { raceId: '7', raceCfgId: 7, racePlayNo: '7' });
  await openDetail(roomInfo());
  // Replaces the picked room after opening; the screen must keep to the one it took.
  Apps.raceRoomListProxy.CurRoomDataDetaile = roomInfo({ tournamentRoomId: 1, tournamentPlayNo: '1' });
  for (const button of ['shareBtn', 'shareBuddyBtn']) await tapOn(button);
  const tournament = { raceId: '482913', raceCfgId: 1001, racePlayNo: '900' };
  expect(paramsOf(UIID.RoomInviteDialog)).toEqual({ isRaceGame: true, tournament });
  veltro.gui.remove(UIID.RoomInviteDialog);
  // Lets the dialog go before the join button beneath it is tapped.
  await run(0.5);
  await tapOn('RaceRoomDetaile/container/joinBtn');
  expect([net.http.sentTo('/tournament/join'), Apps.raceMainProxy.raceId]).toMatchObject([
    [{ tournamentRoomId: 482913 }],
    '7',
  ]);
});

test('the share panel speaks of the room in the public chat, and tells of a dead line', async () => {
  // The host is player 7 too, so no friend button is offered to oneself.
  await openDetail(roomInfo({ creatorInfo: { userId: 7 } }));
  await tapOn('shareBtn');
  await tapOn('sharePublicBtn');
  expect([isVisible('sharePanel'), isVisible('addFriendBtn'), toasts()]).toEqual([false, false, []]);
  expect(new TextDecoder().decode(net.socket.sent(MsgId.Chat)[0]?.content)).toBe('{"battleId":"900"}');
  ModelLocator.isConnectedServer = false;
  for (const button of ['shareBtn', 'sharePublicBtn']) await tapOn(button);
  // Still one chat message: with the line dead the second share sends nothing and opens a dialog
  // instead.
  expect([net.socket.sent(MsgId.Chat).length, openScreens()]).toEqual([1, ['RaceRoomDetaile', 'GeneralDialog']]);
});

test('the detail draws a room without host or time, and closes without a room', async () => {
  await openDetail(undefined);
  expect(openScreens()).toEqual([]);
  // Only the id is given, so time, host and the rest take what `read` fills in.
  await openDetail(TournamentRoomInfo.read({ tournamentRoomId: 5 }));
  expect([textOf('startTimeTxt'), textOf('codeTxt'), isVisible('addFriendBtn')]).toEqual(['', '5', false]);
  expect(textOf('RaceRoomDetaile')).not.toMatch(/NaN|undefined/);
});

test('whoever has been told that no answer came can close the pop-up, though it is still being looked up', async () => {
  net.http.drop('/tournament/join');
  // The join has failed and been told, but the lookup never answers; closing must not wait for it.
  net.http.hold('/seat/userRoomInfo');
  await openDetail(roomInfo());
  for (const button of ['joinBtn', 'closeBtn']) await tapOn(`RaceRoomDetaile/container/${button}`);
  expect(openScreens()).toEqual([]);
});
