/*
 * Tests the proxies behind the lobby and the creation form against a scripted server: how the
 * kinds are cached, how the room lists turn their pages, what signing out clears, and who can
 * afford to create a room.
 */
import { TOURNAMENT_KINDS } from '@standins/server/tournament/kinds';
import { beforeEach, expect, test } from 'vitest';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { RaceRoomStatus, RaceTicketType, type TournamentRoomInfo } from '@/net/api/tournament';
import { forgetAccount } from '@/net/proxies/forgetAccount';
import { pretendScreens } from '@/net/testing/spies';
import { type Scripted, startScripted } from '@/startup/testing/scriptedClient';
import { toasts } from '@/ui/testing/startUi';

const { Recruiting, Running } = RaceRoomStatus;
let http: Scripted['http'];

beforeEach(async () => {
  ({ http } = await startScripted());
});

/**
 * Answers with a room whose id is the page asked for, so a result tells which page was requested.
 */
const pageOf = ({ page }: { page: number }) => ({
  tournamentRoomList: [{ tournamentRoomId: page } as TournamentRoomInfo],
});

test('the kinds are asked for until some have come, by several callers at once too', async () => {
  const [lobby, path] = [Apps.raceRoomListProxy, '/support/bizCfg/getTournamentConfig'] as const;
  http.reply(path);
  expect(await lobby.fetchTournamentConfig()).toEqual([]);
  http.reply(path, TOURNAMENT_KINDS);
  await Promise.all([lobby.fetchTournamentConfig(), lobby.fetchTournamentConfig()]);
  await lobby.fetchTournamentConfig();
  // One request brought the empty answer, which is not kept; the next served both simultaneous
  // callers and the one after them.
  expect(http.sentTo(path)).toHaveLength(2);
  expect(lobby.getTournamentConfigById('1002')?.entranceFee).toBe('10000');
});

// Page 1 loads and page 2 is refused, so the list stays and page 2 is asked again. That comes back
// empty, which empties the list but counts as a page, so the next request is for page 3.
test('a list keeps its last page, and moves on after an empty one but not after a failure', async () => {
  const lobby = Apps.raceRoomListProxy;
  const next = () => lobby.getNewPageTournamentQueryRoom(Recruiting).catch(String);
  http.reply('/tournament/queryRoom', pageOf);
  await lobby.tournamentQueryRoom(Recruiting);
  http.refuse('/tournament/queryRoom', 1, 'Busy');
  expect([await next(), lobby.RoomListRecruiting, toasts()]).toMatchObject([
    'Busy',
    [{ tournamentRoomId: 1 }],
    ['Busy'],
  ]);
  http.reply('/tournament/queryRoom');
  await next();
  expect(lobby.RoomListRecruiting).toEqual([]);
  http.reply('/tournament/queryRoom', pageOf).reply('/tournament/queryJoined', pageOf);
  expect(await next()).toMatchObject([{ tournamentRoomId: 3 }]);
  // The joined list has no place for recruiting rooms.
  expect(await lobby.getNewPageTournamentQueryRoomJoined(Recruiting)).toMatchObject([{ tournamentRoomId: 1 }]);
});

test('signing out empties the own lists and their pages, even of an answer on its way', async () => {
  const lobby = Apps.raceRoomListProxy;
  http.reply('/tournament/queryCreated', pageOf);
  await lobby.tournamentQueryCreated(Running, 4);
  const held = http.hold('/tournament/queryJoined');
  const late = lobby.tournamentQueryJoined(Running);
  forgetAccount();
  // The answer arrives after the sign-out and must not fill the list again.
  held[0]?.(pageOf({ page: 1 }));
  await late;
  expect([lobby.RoomCreatedListRunning, lobby.RoomJoinedListRunning]).toEqual([[], []]);
  // Page 2 shows that the count is back at its start; going on from 4 would ask for 5.
  expect(await lobby.getNewPageTournamentQueryRoomCreated(Running)).toMatchObject([{ tournamentRoomId: 2 }]);
});

// With 1 ticket, 500 gold and 20 diamonds, a cost equal to the balance passes and one above it
// fails, whether given as text or number. Identity 1 also needs VIP. Ticket type 4 is refused even
// at a cost of 0.
test.each([
  [RaceTicketType.Ticket, '1', 0, 0, true],
  [RaceTicketType.Ticket, '2', 0, 0, false],
  [RaceTicketType.Gold, 500, 0, 0, true],
  [RaceTicketType.Diamond, 21, 0, 0, false],
  [RaceTicketType.Diamond, 20, 1, 0, false],
  [RaceTicketType.Diamond, 20, 1, 1, true],
  [4, 0, 0, 0, false],
])(
  'cost %i × %j, for identity %i and VIP %i, can be created: %s',
  (ticketType, ticketNum, creatorIdentity, vip, can) => {
    const form = Apps.raceRoomCreateProxy;
    const { opened } = pretendScreens();
    Object.assign(Monetary.Ins, { raceOpenTicket: 1, coin: 500, diamond: 20 });
    ModelLocator.user.extraInfo.vipType = vip;
    // Nothing can be created before a kind is chosen.
    expect(form.canCreate()).toBe(false);
    // Every kind gets the same cost, so it does not matter which ones the form keeps.
    for (const kind of TOURNAMENT_KINDS) form.setCurConfig({ ...kind, ticketType, ticketNum, creatorIdentity }, 0);
    // The empty `opened` shows that asking opens no screen, even when the answer is no.
    expect([form.canCreate(), opened]).toEqual([can, []]);
  },
);
