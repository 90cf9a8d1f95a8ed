/*
 * Drives the leaderboards through the client's own routes, on a test server whose clock and scores
 * the tests set by hand. Period 0 is the running one and -1 the last that ended. Small helpers
 * read a player's own place, a board's rows and the popups pushed so far. Reading the own place
 * also counts as opening the board, which delivers a waiting result, so the order of these reads
 * matters in several tests.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join as joinPath } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { PopupType } from '@/model/records/popupMessages';
import { ENTRANCES } from '@/model/tables/shipped';
import { MsgId } from '@/model/wire/ludo';
import { rankOf } from '@/ui/ranks/ladder';
import { DAY } from '../../core/time';
import { QUICK_WIN } from '../../testing/plans';
import { playUntil, sitDown } from '../../testing/playing';
import { type TestPlayer, testServer } from '../../testing/TestPlayer';

const [AMIRA, OMAR] = ['9000001', '9000002'];
const [CAKE, HEART] = ['100005', '100006'];
const [BLITZ, RANKED] = [10001, 50001];

const own = (player: TestPlayer, leaderboardId: string, period = 0) =>
  player.call('/leaderboard/userRank', { leaderboardId, period });
const rows = (player: TestPlayer, leaderboardId: string, period = 0, size = 100) =>
  player.call('/leaderboard/globalRanks', { leaderboardId, period, size }).leaderboards ?? [];
const pushed = (player: TestPlayer, type: PopupType) =>
  player
    .received(MsgId.PopupMsgNotify)
    .flatMap(({ popupType, content = '' }) => (popupType === type ? [JSON.parse(content)] : []));

test('a fresh server has living boards and a finished period, without hosts or deleted accounts', () => {
  const { join, controls, server, clock } = testServer();
  const ana = join();
  const hub = ana.call('/leaderboard/multiGlobalRanks', { leaderboardIds: ['rank', 'rookie'], period: -1, size: 3 });
  // The hub asked for two boards and gets four, since rich and charm are added to any request. The
  // size gives three rows each, and the twenty rows of the running period show that a new server's
  // boards begin full.
  expect(
    hub.map((board) => [board.leaderboardId, board.leaderboards?.length, rows(ana, board.leaderboardId).length]),
  ).toEqual(['rank', 'rookie', 'rich', 'charm'].map((id) => [id, 3, 20]));
  const [{ score: atFirst = 0 } = {}] = rows(ana, 'rich');
  clock.advance(DAY);
  expect(rows(ana, 'rich')[0]?.score).toBeGreaterThan(atFirst);

  const [bo, host] = [join('bo'), server.accounts.create({ robot: true, host: true, rank: rankOf(6, 1, 999) })];
  for (const { userId } of [bo, host]) controls.setScore(userId, 'rich', 9_000_000);
  // Bo must still exist when the week ends, or the closing list would never hold the row that the
  // removal has to hide.
  controls.endWeek();
  server.accounts.remove(bo.account);
  const listed = [...rows(ana, 'rich', -1), ...rows(ana, 'rank')].map(({ userId }) => userId);
  expect([listed.includes(bo.userId), listed.includes(host.userId)]).toEqual([false, false]);
});

test('a list is capped, the own place lies beyond it, friends count among themselves, and nonsense is refused', () => {
  const { join, controls } = testServer();
  const ana = join();
  controls.fillBoards();
  controls.setScore(ana.userId, 'rookie', 1);
  controls.makeFriends(ana.userId, AMIRA);
  // A score of 1 just reaches the rookie board's threshold. Place 121 shows that the own place is
  // sought in the whole list, not in the 100 rows sent.
  expect([rows(ana, 'rookie', 0, 500).length, own(ana, 'rookie').rank, own(ana, 'rank').rank]).toEqual([100, 121, -1]);
  const { leaderboards } = ana.call('/leaderboard/friendsRanks', { leaderboardId: 'rookie', period: 0, size: 100 });
  expect(leaderboards?.map(({ rank, attr }) => `${rank} ${attr?.nickname}`)).toEqual(['1 Amira', '2 ana']);
  // Plain objects inherit a `constructor`, so a check that looked the id up as a key would let it
  // through.
  for (const odd of [{ leaderboardId: 'constructor' }, { period: 1 }, { size: -1 }])
    expect(ana.ask('/leaderboard/globalRanks', { leaderboardId: 'rich', period: 0, size: 3, ...odd }).code).toBe(400);
});

test('gifts count by their worth, list their giver from 1000 on, and tell of it in their language', () => {
  const ana = Object.assign(testServer().join('ana', { level: 3 }), { language: 'fr' });
  const give = (giftId: string) => {
    ana.call('/gift/sendGift', { giftId, giftNum: 1, receiverId: OMAR });
    return own(ana, 'charm');
  };
  // 500 is under the 1000 from which charm lists a player, so the score shows without a place. The
  // look inside `give` also matters: an account that is left alone gets news of its place only
  // after one.
  expect(give(CAKE)).toMatchObject({ rank: -1, score: 500 });
  const { rank, score } = give(HEART);
  expect([score, pushed(ana, PopupType.RankChange)]).toEqual([
    1000,
    [{ rankName: 'Luxe', rankNo: rank, lastRankNo: -1 }],
  ]);
});

test.each([
  [BLITZ, ['Rising Star']],
  [RANKED, ['Ranking', 'Rising Star']],
])('a first win at table %i scores, passes some robots and is told of for %j', (entranceId, boards) => {
  const { join, controls, clock } = testServer();
  const ana = join('ana', { level: 9 });
  const { exp } = ana.account;
  own(ana, 'rookie');
  controls.planMatch(QUICK_WIN);
  playUntil(clock, sitDown(clock, entranceId, ana), [ana]);
  expect(own(ana, 'rookie').score).toBe(ana.account.exp - exp);
  expect(own(ana, 'rookie').rank).toBeLessThan(20);
  // The fee is added back to the coins won, so the score is the table's full first award.
  expect(own(ana, 'rich').score).toBe(ENTRANCES[entranceId]?.winAwardList?.[0] ?? 0);
  expect(pushed(ana, PopupType.RankChange).map(({ rankName }) => rankName)).toEqual(expect.arrayContaining(boards));
});

test('a week that ended while the server was stopped pays once, and tells its result at the next look', () => {
  const dataDir = mkdtempSync(joinPath(tmpdir(), 'ludo-boards-'));
  onTestFinished(() => rmSync(dataDir, { recursive: true }));
  const before = testServer({ dataDir });
  before.controls.setScore(before.join('ana', { coin: 0 }).userId, 'rich', 1_000_000);
  before.close();

  const { clock, join } = testServer({ dataDir });
  clock.advance(8 * DAY);
  const ana = join('ana');
  // The coins and the item are there but no popup is: the reward is paid as the week ends, while
  // the result waits for the first `own` below.
  expect([ana.account.coin, ana.account.props[102010], pushed(ana, PopupType.RankResult)]).toEqual([10_000, 1, []]);
  expect([own(ana, 'rich').rank, own(ana, 'rich', -1).rank]).toEqual([-1, 1]);
  clock.advance(14 * DAY);
  expect([ana.account.coin, pushed(ana, PopupType.RankResult)]).toEqual([
    10_000,
    [{ rank: 1, rewardProps: { 102010: 1 } }],
  ]);
});

test("the ladder's board follows its season, and promises the season's rewards", () => {
  const { join, controls } = testServer();
  const ana = join('ana', { rank: rankOf(6, 1, 500) });
  const tiers = ana.call('/leaderboard/rankConfigs').rank?.rewards.map(({ rewardVOS }) => rewardVOS);
  expect(tiers).toEqual(Object.values(ana.call('/rank/seasonRewardConfig').settleRewardMap ?? {}));
  // Before any season has ended, robots alone stand for the last one, so ana has no place in it.
  expect([own(ana, 'rank').rank, own(ana, 'rank', -1).rank]).toEqual([1, -1]);
  controls.endSeason();
  // The elements are evaluated in order: `own` delivers the result that `pushed` then finds, so
  // swapping them would leave the popup list empty.
  expect([own(ana, 'rank').rank, pushed(ana, PopupType.RankResult)]).toEqual([-1, [{ rank: 1 }]]);
  expect(rows(ana, 'rank', -1)[0]).toMatchObject({ userId: ana.userId, playerRank: rankOf(6, 1, 500) });
});
