/*
 * Exercises the ranked and leaderboard proxies against scripted HTTP replies, with a client
 * started afresh for each test. The cases fix what is cached and for how long, what a failure
 * leaves behind, and which refusals the player gets to see. The last two concern the change of
 * account: neither cached answers nor those still on their way may reach the next player.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { Apps } from '@/model/Apps';
import { ModelLocator } from '@/model/ModelLocator';
import type { ChestConfig, UserChest, UserRankRecord } from '@/net/api/ranked';
import { forgetAccount } from '@/net/proxies/forgetAccount';
import { type Scripted, startScripted } from '@/startup/testing/scriptedClient';
import { testClock, toasts } from '@/ui/testing/startUi';
import { ChestSummary } from './RankMatchProxy';

let http: Scripted['http'];

beforeEach(async () => {
  ({ http } = await startScripted());
});

/**
 * Each inner array is one list of chests, given by status alone. Undefined stays undefined, which
 * stands for a reply without lists.
 */
const chests = (statuses?: number[][]) => statuses?.map((list) => list.map((status) => ({ status }) as UserChest));

describe('ranked play', () => {
  // A 3 in the first list outranks the 2 in the second, so [[1, 3], [2]] is Ready. A 3 in a third
  // list does not count, and [[1], [2], [3]] stays Unlocking.
  test.each([
    [undefined, 'NoList'],
    [[[], []], 'NoChest'],
    [[[], [1]], 'Locked'],
    [[[1], [2], [3]], 'Unlocking'],
    [[[1, 3], [2]], 'Ready'],
  ])('chests %j are summed up as %s', async (statuses, summary) => {
    http.reply('/chest/listUserChests', chests(statuses));
    expect(ChestSummary[await Apps.rankMatchProxy.getChestStatusByUserChests()]).toBe(summary);
  });

  test('a summary serves for five seconds, and its failure shows nothing', async () => {
    const summary = () => Apps.rankMatchProxy.getChestStatusByUserChests();
    http.reply('/chest/listUserChests', chests([[3]]));
    await summary();
    http.refuse('/chest/listUserChests', 1, 'Busy');
    // At 4.9 seconds the kept summary answers and the scripted refusal is not met. Another 0.2
    // makes 5.1, past the limit, and the server is asked again.
    testClock.advance(4900);
    expect(await summary()).toBe(ChestSummary.Ready);
    testClock.advance(200);
    await expect(summary()).rejects.toBe('Busy');
    // The failed request leaves the last known state in place.
    expect([Apps.rankMatchProxy.chestState, toasts()]).toEqual([ChestSummary.Ready, []]);
  });

  test('a search needs the equipment first, and an empty cancel is a silent refusal', async () => {
    const ranked = Apps.rankMatchProxy;
    http.refuse('/user/backpack/userEquip', 1, 'Busy').reply('/game/match');
    await expect(ranked.reqMatching(50001)).rejects.toBeUndefined();
    http.reply('/user/backpack/userEquip');
    await ranked.reqMatching(50001);
    // A single entry proves that the first attempt stopped at the equipment and never asked for a
    // match. The numeric entrance id goes out as a string.
    expect(http.sentTo('/game/match')).toEqual([
      { userId: '7', gameId: '', entranceId: '50001', gameType: 4, matchType: 2 },
    ]);

    // A reply of false rejects without words, so there is nothing to show. A refusal with a
    // message rejects with it and also shows it, hence the one toast at the end.
    http.reply('/game/cancelMatch', false);
    await expect(ranked.reqMatchingCancel(50001)).rejects.toBeUndefined();
    http.refuse('/game/cancelMatch', 1, 'Too late');
    await expect(ranked.reqMatchingCancel(50001)).rejects.toBe('Too late');
    http.reply('/game/cancelMatch', true);
    expect([await ranked.reqMatchingCancel(50001), toasts()]).toEqual([true, ['Too late']]);
  });

  test('an empty reply neither becomes a configuration nor replaces one', async () => {
    const ranked = Apps.rankMatchProxy;
    const [kind, settleRewardMap] = [{ chestId: 2 } as ChestConfig, { 1: [{ reward: 5 }] }];
    const answers = [];
    // The rounds run empty, filled, empty: the first yields nothing, the second fills both
    // configurations, and the third must not wipe them.
    for (const filled of [false, true, false]) {
      http.reply('/chest/listChestConfig', filled ? [kind] : []);
      http.reply('/rank/seasonRewardConfig', filled ? { settleRewardMap } : {});
      answers.push([await ranked.listChestConfig(), await ranked.reqSeasonRewardConfig()]);
    }
    expect(answers).toMatchObject([[undefined, undefined], ...Array(2).fill([{ 2: kind }, settleRewardMap])]);
    // Two requests for three rounds: the empty list was not kept, so the second round asked again,
    // while the third was served from what the second had stored. The list is kept by chestId,
    // which is why the kind appears under 2.
    expect(http.sentTo('/chest/listChestConfig')).toHaveLength(2);
  });
});

describe('leaderboards', () => {
  test('each period keeps one board, until it is forced or fails', async () => {
    const boards = Apps.rankProxy;
    http.reply('/leaderboard/globalRanks', ({ leaderboardId }) => ({ leaderboardId }));
    // The second rich is served from the cache. Charm then takes the one place of the period, so
    // the last rich has to be asked for again, which makes three requests.
    for (const board of ['rich', 'rich', 'charm', 'rich']) await boards.getGlobalRank(board);
    expect(http.sentTo('/leaderboard/globalRanks')).toMatchObject(
      ['rich', 'charm', 'rich'].map((leaderboardId) => ({ leaderboardId })),
    );
    http.drop('/leaderboard/globalRanks');
    // The final argument forces a request although rich is held. Its failure empties the period
    // instead of leaving the old board there.
    await expect(boards.getGlobalRank('rich', 0, 100, true)).rejects.toBeDefined();
    expect(boards.globalRankListMap.get(0)?.size).toBe(0);
  });

  test('twins of a request in flight all get its answer', async () => {
    const boards = Apps.rankProxy;
    http.reply('/leaderboard/rankConfigs', {}).reply('/leaderboard/friendsRanks', { leaderboardId: 'rank' });
    http.reply('/leaderboard/multiGlobalRanks', []);
    // Both rounds are started before any reply is awaited, so the second finds the first still in
    // flight: six calls, three requests.
    const all = () => [boards.getRankConfigs(), boards.getFriendRank('rank'), boards.getMultiGlobalRank(['rank'])];
    const once = [{}, { leaderboardId: 'rank' }, []];
    expect(await Promise.all([...all(), ...all()])).toEqual([...once, ...once]);
    expect(http.requests).toHaveLength(3);
  });
});

test('the next account sees nothing of this one', async () => {
  const { rankProxy: boards, rankMatchProxy: ranked } = Apps;
  // Scripts the same score into four replies and then asks for all four, so the result tells which
  // score each proxy answered from.
  async function askAs(score: number) {
    http.reply('/rank/userRank', { rankCode: score } as UserRankRecord);
    http.reply('/chest/listUserChests', chests([[score]]));
    http.reply('/leaderboard/userRank', { userId: 7, rank: score });
    http.reply('/leaderboard/friendsRanks', { leaderboardId: 'rank', remainingSec: score });
    return [
      (await ranked.rankUserRank())?.rankCode,
      (await ranked.getChestStatusByUserChests()) - 1,
      (await boards.getUserRank('rank'))?.rank,
      (await boards.getFriendRank('rank'))?.remainingSec,
    ];
  }
  await askAs(3);
  // The server already says 1 here, and the 3s prove that all four answers are cached. Without
  // this step the last line would also pass with no cache at all.
  expect(await askAs(1)).toEqual([3, 3, 3, 3]);
  forgetAccount();
  expect(await askAs(1)).toEqual([1, 1, 1, 1]);
});

test('nor the answers that were still on their way at the sign-out', async () => {
  const { rankProxy: boards, rankMatchProxy: ranked } = Apps;
  const standings = http.hold('/rank/userRank');
  const shelves = http.hold('/chest/listUserChests');
  const rankings = http.hold('/leaderboard/friendsRanks');
  // All three requests leave before the sign-out, and their replies are held back until the next
  // account has asked.
  const late = [ranked.rankUserRank(), ranked.getChestStatusByUserChests(), boards.getFriendRank('rank')];
  forgetAccount();
  ModelLocator.userId = '8';
  http.reply('/leaderboard/friendsRanks', { leaderboardId: 'rank', remainingSec: 8 });
  // This must be a request of its own. If it joined the one in flight, it would get the former
  // account's 7 instead of 8.
  const own = boards.getFriendRank('rank');

  standings[0]?.({ rankCode: 6 } as UserRankRecord);
  shelves[0]?.(chests([[3]]));
  rankings[0]?.({ leaderboardId: 'rank', remainingSec: 7 });
  await Promise.all(late);
  expect([ranked.rankUserRankData, ranked.chestState]).toEqual([undefined, ChestSummary.Unknown]);
  expect((await own)?.remainingSec).toBe(8);
});
