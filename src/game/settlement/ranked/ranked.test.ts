/*
 * Plays ranked results through the real screens on a fresh bench: the pop-up after a win and after
 * a loss, then the way from the result's second page into another match. Results come from the
 * fixtures, the server's replies are set on the bench, and the checks read node texts, open
 * screens and sent notices. The last test walks one path with varied gold, waiting time, free
 * matches and hall page, and counts how often a search really starts.
 */
import { beforeEach, expect, it } from 'vitest';
import { veltro } from '@/framework/veltro';
import { Apps } from '@/model/Apps';
import { GameEvent } from '@/model/GameEvent';
import { ModelLocator } from '@/model/ModelLocator';
import { Monetary } from '@/model/Monetary';
import { Notices } from '@/model/Notices';
import { UIID } from '@/model/UIID';
import { hearNotices } from '@/net/testing/spies';
import { hallPage } from '@/ui/hall/rest';
import {
  findNode,
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  paramsOf,
  pressBack,
  run,
  tapOn,
  textOf,
} from '@/ui/testing/startUi';
import { finishMatch, LADDER, PROMOTION, SETBACK } from '../results.fixture';
import { type Bench, resultBench } from '../testing/resultBench';

/**
 * Gives the sub-rank's text and the number of caps, so ['1', 4] means sub-rank 1 with four points.
 */
const rank = () => [textOf('PanelNode/Dan'), findNodes('Cap').length];

let bench: Bench;

beforeEach(async () => {
  bench = await resultBench();
});

it('gives a winner the chests, walks the caps to the new rank, and leads to the dialog', async () => {
  // Two chest rewards must appear twice over: in the chest view and again in the pop-up's
  // `rewardNode`.
  await openScreen(
    UIID.SettlementRankMatch,
    finishMatch(50001, [1, 2], { playerRankSettle: { ...PROMOTION, chestRewards: [2001, 2002] } }),
  );
  await run(2);
  expect([findNode('contentSingle').children.length, findNode('rewardNode').children.length]).toEqual([2, 2]);
  await tapOn('blackBgBtn');
  // Before the walk the old standing shows: sub-rank 1 with 4 caps. The tip adds the fixed point
  // and the streak bonus, 1 + 1 = 2.
  expect([...rank(), textOf('winTitleTxt'), textOf('tips')]).toEqual(['1', 4, 'You win', 'Points +2']);
  await run(4);
  // The walk has ended at the fixture's new standing, sub-rank 5 with 1 point.
  expect(rank()).toEqual(['5', 1]);
  await tapOn('bgCloseBtn');
  await tapOn('nextBtn');
  expect([openScreens(), ...rank(), textOf('tips')]).toEqual([['SettlementDialog'], '5', 1, 'Points +2']);
});

it('takes no place for a loss, and leads on by the back key to the hall', async () => {
  // SETBACK goes from sub-rank 4 with 0 points to sub-rank 5 with 4 points, which is one point
  // lost. It carries no chests, so `tip2` stays hidden.
  await openScreen(UIID.SettlementRankMatch, finishMatch(50001, [-1, 1], { playerRankSettle: SETBACK }));
  expect([textOf('loseTitleTxt'), textOf('tips'), isVisible('tip2')]).toEqual(['You lose', 'Points -1', false]);
  await pressBack();
  expect([openScreens(), textOf('rankPointTxt')]).toEqual([['SettlementDialog'], '-1']);
  await pressBack();
  expect(openScreens()).toEqual(['Hall']);
});

// The fee in LADDER is 500, so 499 is one coin short and brings up the shop. A `loading` of 11
// outlasts the ten seconds that the wish to play again is kept.
it.each([
  { gold: 500, loading: 1, screens: ['Hall'], searches: 1 },
  { gold: 499, loading: 1, screens: ['Hall', 'ShopQuick'], searches: 0 },
  { gold: 500, loading: 11, screens: ['Hall'], searches: 0 },
  { gold: 500, loading: 1, screens: ['Hall'], searches: 1, freeTimes: 1 },
  // The free matches have ended meanwhile.
  { gold: 500, loading: 1, screens: ['Hall'], searches: 0, freeTimes: 1, leftLater: 0 },
  // The player has been on another page of the hall meanwhile.
  { gold: 500, loading: 1, screens: ['Hall'], searches: 0, pages: 3 },
])('plays again from the ranked page, once that is ready, at the price that was named: %j', async (again) => {
  // Defaults are worked out from left to right, so `freeTimes` has to stand before `leftLater`,
  // which falls back to it.
  const { gold, loading, screens, searches, freeTimes = 0, leftLater = freeTimes, pages = 1 } = again;
  hallPage.choice = pages;
  bench.http.reply('/rank/userRank', { ...LADDER, freeTimes });
  const notices = hearNotices();
  // Filters the list anew at each call, so the same helper can be asked before and after the page
  // is ready.
  const started = () => notices.filter(([name]) => name === Notices.RankMatch.APP_RankMatch_StartMatching).length;
  Monetary.Ins.coin = gold;
  await openScreen(UIID.SettlementDialog, finishMatch(50001, [2, 1]));
  await tapOn('nextBtn', 0.4);
  expect(textOf('againBtn')).toBe(freeTimes ? 'Play again Free' : 'Play again 500');
  await tapOn('againBtn', loading);
  // Nothing may have started yet: the tap only opens the hall, and the search waits for
  // RankPageReady.
  expect([openScreens(), paramsOf(UIID.Hall), started()]).toEqual([screens, { page: ModelLocator.RankPageIndex }, 0]);
  // The standing is read again before the page reports ready, so a `leftLater` of 0 turns a match
  // named as free into one that costs.
  bench.http.reply('/rank/userRank', { ...LADDER, freeTimes: leftLater });
  await Apps.rankMatchProxy.rankUserRank(true);
  veltro.message.dispatchEvent(GameEvent.RankPageReady);
  // Sent twice on purpose: the listener takes itself off at the first event, so the count must not
  // reach 2.
  veltro.message.dispatchEvent(GameEvent.RankPageReady);
  expect(started()).toBe(searches);
});
