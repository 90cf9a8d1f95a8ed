/*
 * Drives the tournament result page as a player would: opening it, letting time pass, tapping
 * buttons and reading what is on screen. The three groups cover the prize, the ways of leaving,
 * and likes with friend requests. A new bench is made before each case, so replies and messages do
 * not carry over.
 */
import { beforeEach, expect, it } from 'vitest';
import { Apps } from '@/model/Apps';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { MsgId } from '@/model/wire/ludo';
import type { TournamentConfigEntry } from '@/net/api/tournament';
import { hearNotices } from '@/net/testing/spies';
import { RaceMainProxy } from '@/tournament/RaceMainProxy';
import { RaceRoomListProxy } from '@/tournament/RaceRoomListProxy';
import {
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  run,
  tapOn,
  textOf,
  textsOf,
  toasts,
} from '@/ui/testing/startUi';
import { finishMatch } from '../results.fixture';
import { type Bench, column, resultBench } from '../testing/resultBench';

let bench: Bench;

beforeEach(async () => {
  bench = await resultBench();
  for (const proxy of [new RaceRoomListProxy(), new RaceMainProxy()]) Apps.facade.registerProxy(proxy);
  // Matches the id of the tournament entry that the prize cases reply with.
  Apps.raceMainProxy.raceCfgId = 1001;
});

// A prize needs three things at once: table 70002, first place and a list that parses and is not
// empty. The cases each break one of these; '[900' lacks its bracket and must show nothing instead
// of failing.
it.each([
  [70002, 1, '[900,300]', ['900', '300']],
  [70002, 1, '[]', []],
  [70002, 1, '[900', []],
  [70002, 2, '[900]', []],
  [70001, 1, '[900]', []],
])('at table %i, place %i is shown of the prizes %s: %j', async (entranceId, rank, reward, shown) => {
  bench.http.reply('/support/bizCfg/getTournamentConfig', [
    { id: 1001, reward, rewardType: 1 } as TournamentConfigEntry,
  ]);
  // `3 - rank` gives the other player the other place: 1 turns into 2, and 2 into 1.
  await openScreen(UIID.SettlementRace, finishMatch(entranceId, [rank, 3 - rank]));
  await run(2);
  expect(isVisible('RewardPopUp') ? textsOf('contentSingle') : []).toEqual(shown);
  // The bracket would cover a prize that has not been taken yet.
  await run(10);
  // Twelve seconds have passed by now, more than the countdown's 11. Without a prize the page has
  // closed, and with one both screens are still open.
  expect(openScreens()).toEqual(shown.length > 0 ? ['SettlementRace', 'RewardPopUp'] : []);
});

// Without a button the countdown runs out by itself. `closeBtn` closes the page but sends no
// notice of quitting.
it.each([
  ['okBtn', 1],
  ['closeBtn', 0],
  [undefined, 1],
])('goes by %s, leaving the match %i times', async (button, quits) => {
  const notices = hearNotices();
  await openScreen(UIID.SettlementRace, finishMatch(70002, [2, undefined, 1, 3]));
  await run(10);
  // Ten of the 11 seconds are gone, which leaves one.
  expect([textOf('Heading'), textOf('countdownTxt')]).toEqual(['You lose', '(1s)']);
  expect(column('nicknameTxt')).toEqual(['Anika Chowdhury', 'Mira', 'Luis', 'Omar']);
  if (button) await tapOn(button);
  await run(2);
  // Counting the notices also catches leaving twice, for instance by a tap and again by the
  // countdown.
  expect([openScreens(), notices.filter(([name]) => name === Notices.Ludo.APP_LUDO_QUIT_ROOM).length]).toEqual([
    [],
    quits,
  ]);
});

it('likes once, and tells how a friend request went', async () => {
  await openScreen(UIID.SettlementRace, finishMatch(70001, [1, 2]));
  await tapOn('likeBtn');
  await tapOn('likeBtn', 1);
  bench.socket.push(MsgId.SettleLikeNotify, { likedUserId: '8' });
  bench.http.refuse('/friend/addFriend', 409, 'List is full');
  await tapOn('addFriendBtn');
  // Two taps on like buttons are expected to send a single message.
  expect([bench.socket.sent(MsgId.SettleLikeUser).length, column('likeTxt'), findNodes('likeLight').length]).toEqual([
    1,
    ['', '1'],
    1,
  ]);
  expect(toasts()).toEqual(['List is full']);
  bench.http.reply('/friend/addFriend');
  // This tap works only if the refused request left the button in place; after the accepted one it
  // must be gone.
  await tapOn('addFriendBtn');
  expect([toasts().includes('Friend request sent'), isVisible('addFriendBtn')]).toEqual([true, false]);
});
