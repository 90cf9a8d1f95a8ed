/*
 * Drives the ladder, its seasons and its chests through a test server as clients would, with
 * routes, planned matches and pushed messages. The server's controls set up ranks, balances and
 * periods that would take long to play for, and a manual clock stands in for waiting. Each test
 * builds its own world, so nothing carries over between them; one test deliberately starts two
 * servers on the same data directory. The helpers at the top play a match and read back shelves
 * and pop-ups.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join as joinPath } from 'node:path';
import { describe, expect, onTestFinished, test } from 'vitest';
import type { ManualClock } from '@/engine/testing/ManualClock';
import { PopupType } from '@/model/records/popupMessages';
import { PROPS } from '@/model/tables/shipped';
import { MsgId } from '@/model/wire/ludo';
import { ChestStatus } from '@/net/api/ranked';
import { rankOf } from '@/ui/ranks/ladder';
import { chest } from '../../core/rewards';
import { DAY, MINUTE } from '../../core/time';
import { QUICK_WIN } from '../../testing/plans';
import { playUntil, sitDown } from '../../testing/playing';
import { type TestPlayer, testServer } from '../../testing/TestPlayer';
import { AdClass } from '../claims';
import { seasons } from './seasons';
import { standings } from './standings';

const RANKED = 50001;
const BLITZ = 10001;

type World = { clock: ManualClock; controls: ReturnType<typeof testServer>['controls'] };

/** The first player wins. Gives everyone's change of rank. */
function play({ clock, controls }: World, players: TestPlayer[], entrance = RANKED) {
  // The plan must be in place before the players sit down, since it decides the match that then
  // starts.
  controls.planMatch(QUICK_WIN);
  playUntil(clock, sitDown(clock, entrance, ...players), players);
  return players[0]?.last(MsgId.GameResultNotify)?.gamePlayerResult?.map((row) => row.playerRankSettle) ?? [];
}

/**
 * The route answers with one list per grade. Flattened, the chests run from the lowest grade up,
 * and within a grade the started one comes first.
 */
const shelfOf = (player: TestPlayer) => player.call('/chest/listUserChests').flatMap((list) => list ?? []);
const popUpsOf = (player: TestPlayer) => player.received(MsgId.PopupMsgNotify).map(({ popupType }) => popupType);
const resultsOf = (player: TestPlayer) => popUpsOf(player).filter((type) => type === PopupType.SeasonSettlement);

describe('the ladder', () => {
  test('a match moves both players; a new dan brings its chest and its crest once', () => {
    const world = testServer();
    // One point short of the next dan: ana's win lifts her into dan 3 and brings two grade 3
    // chests, one for the win and one for the new dan. Bo drops from 5 points to 4 and gets none.
    const rank = rankOf(2, 1, 5);
    const [ana, bo] = [world.join('ana', { rank }), world.join('bo', { rank })];
    expect(play(world, [ana, bo])).toMatchObject([
      { preRankCode: 2, rankCode: 3, subRank: 5, currentPoints: 1, chestRewards: [3, 3] },
      { preCurrentPoints: 5, rankCode: 2, subRank: 1, currentPoints: 4 },
    ]);
    expect([shelfOf(ana).length, shelfOf(bo).length]).toEqual([2, 0]);

    // Back in dan 2, she climbs into dan 3 a second time. Her best dan is remembered, so only the
    // win's chest comes and the crest count stays at 1.
    world.controls.setAccount(ana.userId, { rank });
    expect(play(world, [ana])[0]).toMatchObject({ rankCode: 3, chestRewards: [3] });
    expect(ana.account.props[102015]).toBe(1);
  });

  // In dan 4 the win gives 1 point and the streak 2, which makes 3. Dan 5 has no streak bonus, so
  // it gives 1. In the top dan, going from 19 to 20 points completes a step of 20 and adds a
  // second chest.
  test.each([
    [rankOf(4, 5, 0), { winnerWinStreakBonus: 2, currentPoints: 3, chestRewards: [4] }],
    [rankOf(5, 5, 0), { currentPoints: 1, chestRewards: [5] }],
    [rankOf(6, 1, 19), { currentPoints: 20, chestRewards: [6, 6] }],
  ])('the fifth win in a row from %j', (rank, outcome) => {
    const world = testServer();
    const ana = world.join('ana', { rank });
    world.controls.setRankedRecord(ana.userId, { winStreakCount: 4 });
    expect(play(world, [ana])[0]).toMatchObject(outcome);
  });

  test('three matches a day are free, and a search that is cancelled or refused costs nothing', () => {
    const world = testServer();
    const ana = world.join('ana', { coin: 5000, level: 20 });
    expect(ana.call('/rank/userRank')).toMatchObject({ rankCode: 0, freeTimes: 3, entranceFee: 500 });
    // A free match is used up when a match starts, not when a search does, so the three are still
    // there after this.
    ana.call('/game/match', { entranceId: RANKED });
    ana.call('/game/cancelMatch');
    // `play` returns an array, which is truthy even when empty, so each entry is the balance after
    // that match. The fourth costs 500.
    const balances = [1, 2, 3, 4].map(() => play(world, [ana]) && ana.account.coin);
    expect(balances).toEqual([5000, 5000, 5000, 4500]);

    world.controls.setFreePeriod(true);
    play(world, [ana]);
    world.controls.setLadderOpen(false);
    ana.language = 'fr';
    expect(ana.ask('/game/match', { entranceId: RANKED }).message).toContain('fermées');
    expect(ana.account.coin).toBe(4500);

    world.controls.setLadderOpen(true);
    // One coin below the fee. Nothing here has ended the free period, so this also shows that a
    // free match still requires the fee to be in hand.
    world.controls.setAccount(ana.userId, { coin: 499 });
    expect(ana.ask('/game/match', { entranceId: RANKED }).code).not.toBe(200);
  });

  test('robots stand on every dan', () => {
    const dans = testServer().server.use(standings).table();
    // A set keeps the order of first appearance, so this checks that no dan is empty and that the
    // table runs from the highest down.
    expect([...new Set(dans.map(({ rankCode }) => rankCode))]).toEqual([6, 5, 4, 3, 2, 1]);
  });
});

describe('a season', () => {
  test('pays those who played once, lowers them, and helps their next wins', () => {
    const world = testServer();
    // A rank above the foot of the ladder counts as having played, so ana is settled. Bo has
    // neither rank nor matches.
    const [ana, bo] = [world.join('ana', { rank: rankOf(3, 2, 4), coin: 0 }), world.join('bo', { coin: 0 })];
    world.controls.endSeason();
    // Ana's result is pushed before the refresh of the pages, which both players get.
    expect([popUpsOf(ana), popUpsOf(bo)]).toEqual([[6, 7], [7]]);
    // The closing table keeps the rank from before she was lowered.
    expect(world.server.use(seasons).closing()).toContainEqual({ userId: ana.userId, ...rankOf(3, 2, 4) });
    // Ana has not played since the first end, so the second neither pays nor lowers her again. Her
    // gold stays at 2000 × 3² = 18,000.
    world.controls.endSeason();
    expect([ana.account.coin, bo.account.coin]).toEqual([18_000, 0]);
    expect(ana.call('/rank/userRank')).toMatchObject({ ...rankOf(2), inheritBonus: 3, remainingSeconds: 7 * 86_400 });
    // The win's own point and one inherited point make 2.
    expect(play(world, [ana])[0]).toMatchObject({ inheritBonus: 1, currentPoints: 2 });
  });

  test('that ended while the server was stopped is told in the hall, until it has been seen', () => {
    const dataDir = mkdtempSync(joinPath(tmpdir(), 'ludo-seasons-'));
    onTestFinished(() => rmSync(dataDir, { recursive: true }));
    const before = testServer({ dataDir });
    before.join('ana', { rank: rankOf(2), coin: 0 });
    before.close();

    const { clock, join } = testServer({ dataDir });
    // However many seasons end in these days, ana is paid for one, as she rests from then on: 2000
    // × 2² = 8000 gold.
    clock.advance(15 * DAY);
    const ana = join('ana');
    const visitHall = () => {
      ana.disconnect();
      ana.connect();
      // The second request must not push the result again. Reconnecting is what allows the next
      // push, so each visit adds exactly one.
      for (const _twice of [1, 2]) ana.call('/seat/userRoomInfo');
      return resultsOf(ana).length;
    };
    expect([resultsOf(ana).length, visitHall(), visitHall()]).toEqual([0, 1, 2]);
    // This request marks the result as seen, so the visit after it leaves the count at 2.
    ana.call('/rank/seasonRewardConfig', { reqId: 1 });
    expect([visitHall(), ana.account.coin]).toEqual([2, 8000]);
  });
});

describe('a chest', () => {
  function withChests(...grades: number[]) {
    const world = testServer();
    const ana = world.join('ana', { level: 20 });
    world.controls.grant(ana.userId, ...grades.map(chest));
    // Each entry can be sent as a request body as it stands. First and last follow the order of
    // the shelf, by grade, not the order of the grants.
    const ids = shelfOf(ana).map(({ userChestId }) => ({ userChestId: Number(userChestId) }));
    return { world, ana, first: ids[0] ?? {}, last: ids.at(-1) ?? {} };
  }

  test('is ready after its wait and its matches, and pays once what the preview says', () => {
    const { world, ana, last } = withChests(2, 2);
    ana.call('/chest/unlockChest', last);
    const { userChest } = ana.call('/task/adNotify', { adClass: AdClass.RankedChest, ...last });
    expect(userChest).toMatchObject({ remainSecs: '2700', availableWatchAdTimes: 2 });
    // The 2700 seconds are now over, but no match has been played, so the chest is still
    // unlocking.
    world.clock.advance(45 * MINUTE);
    expect(shelfOf(ana)[0]).toMatchObject({ ...last, status: ChestStatus.Unlocking, remainSecs: '0' });
    // Two matches fill the chest's count, which stops there. The third blitz win in all earns the
    // grade 1 chest.
    for (const _match of [1, 2, 3]) play(world, [ana], BLITZ);
    expect(shelfOf(ana).map(({ chestId, status, gamesPlayed }) => [chestId, status, gamesPlayed])).toEqual([
      [1, ChestStatus.Locked, 0],
      [2, ChestStatus.Ready, 2],
      [2, ChestStatus.Locked, 0],
    ]);

    const [coins, fragments] = ana.call('/chest/openChest', last);
    // The middle one of the three sorted numbers is the reward only if it lies from 800 to 2000,
    // the gold range of grade 2.
    expect([800, coins?.reward, 2000].toSorted((a = 0, b = 0) => a - b)[1]).toBe(coins?.reward);
    expect([PROPS[fragments?.subId ?? 0]?.quality, [2, 3, 4].includes(fragments?.reward ?? 0)]).toEqual([1, true]);
    expect(ana.ask('/chest/openChest', last).code).not.toBe(200);
  });

  test('is finished for no more than the price last shown, and once', () => {
    const { world, ana, first } = withChests(4);
    const { lockDiamonds } = ana.call('/chest/unlockChest', first);
    // The wait is slightly shorter but no match is played, so the larger share is still whole and
    // the price stays at 5 × 4 = 20.
    world.clock.advance(MINUTE);
    for (const _twice of [1, 2]) ana.call('/chest/forceFinishTask', first);
    expect([50 - ana.account.diamond, shelfOf(ana)[0]?.status]).toEqual([lockDiamonds, ChestStatus.Ready]);
  });

  test('is refused to a stranger, out of turn and before its time, but not to a VIP', () => {
    const { world, ana, first, last } = withChests(1, 6);
    const bo = world.join('bo');
    // With a chest of his own, bo is refused because this one is not his, not because his shelf is
    // empty.
    world.controls.grant(bo.userId, chest(1));
    ana.call('/chest/unlockChest', first);
    const before = [shelfOf(ana), ana.account.diamond];
    // In order: someone else's chest, a second unlock while one runs, finishing a locked chest,
    // opening one too early, and the VIP method without being a VIP.
    const answers = [
      bo.ask('/chest/unlockChest', first),
      ana.ask('/chest/unlockChest', last),
      ana.ask('/chest/forceFinishTask', last),
      ana.ask('/chest/openChest', first),
      ana.ask('/chest/openChest', { ...last, openMethod: 1 }),
    ];
    expect([answers.map(({ code }) => code), shelfOf(ana), ana.account.diamond]).toEqual([
      Array(5).fill(409),
      ...before,
    ]);

    world.controls.setAccount(ana.userId, { vipUntil: 9e12 });
    // The locked grade 6 chest opens without an unlock, and the one still running shows as ready
    // at once.
    ana.call('/chest/openChest', { ...last, openMethod: 1 });
    expect(shelfOf(ana)).toMatchObject([{ ...first, status: ChestStatus.Ready }]);
  });

  test('is marked as new until that is acknowledged', () => {
    const { ana } = withChests(1, 2);
    const marked = () => ana.call('/index/redPoint').chestRedPoint?.remainTimes;
    expect(marked()).toBe(2);
    // Acknowledging clears the count of unseen chests; the chests themselves stay on the shelf.
    ana.call('/index/redPointAck', { module: 'chest' });
    expect(marked()).toBe(0);
  });
});
