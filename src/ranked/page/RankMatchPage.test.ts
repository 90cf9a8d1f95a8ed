/*
 * Runs the ranked page in a started client against a test server and checks what a player would
 * see: texts, pictures, open screens and the requests sent. The tests change the account or the
 * season through the controls, let time run, and then look at the page again. Time moves by run
 * and by the taps' own waits, so a check made too early would still see the old state. The pure
 * helpers for hours and win rate are checked directly with small records.
 */
import { describe, expect, it, onTestFinished } from 'vitest';
import { Button, input } from '@/engine';
import { veltro } from '@/framework/veltro';
import { recommendPlay } from '@/hall/recommend/playRecommendation';
import { enterHall } from '@/hall/testing/enterHall';
import { ModelLocator } from '@/model/ModelLocator';
import { UIID } from '@/model/UIID';
import { UserRankRecord } from '@/net/api/ranked';
import { TaskItemReflex } from '@/rewards/tasks/TaskItemReflex';
import type { Session } from '@/startup/testing/launchClient';
import { MENU_HEIGHT } from '@/ui/hall/hallPages';
import { showRankPage } from '@/ui/hall/wayfinding';
import { rankOf } from '@/ui/ranks/ladder';
import {
  findNode,
  findNodes,
  isVisible,
  openScreen,
  openScreens,
  pressBack,
  run,
  startUi,
  tapOn,
  textOf,
  textsOf,
  toasts,
  viewOf,
} from '@/ui/testing/startUi';
import { RankMatchChestReflex } from '../chests/RankMatchChestReflex';
import { brokenTexts, enterRankedPage, pictureOf } from '../ranked.fixture';
import { RankMatchPageReflex } from './RankMatchPageReflex';
import { openingHoursOf, winRateOf } from './standing';

/**
 * Lets a case name only the fields it cares about, passed through the record's own reader.
 */
const recordOf = (fields: Partial<UserRankRecord>) => UserRankRecord.read(fields) as UserRankRecord;
/**
 * Looks the page up at each call, so that no test holds on to one that has been closed.
 */
const page = () => viewOf(RankMatchPageReflex);
/**
 * Counts what can be seen, not what is switched on. A legend with 120 points has all five caps
 * switched on within a hidden row, and that counts as 0.
 */
const filledCaps = () => [0, 1, 2, 3, 4].filter((index) => isVisible(`capSub${index}`)).length;

describe('the standing', () => {
  // Below legend the number is the sub rank and the points fill caps: 9 points fill five and no
  // more. For a legend the number is the points themselves. Rank code 9 lies beyond the ladder and
  // is shown as dan 6.
  it.each([
    [rankOf(), 'rm-dan-default', [], 0],
    [rankOf(2, 4, 3), 'rm-dan-2', ['4'], 3],
    [rankOf(6, 1, 120), 'rm-dan-6', ['120'], 0],
    [{ rankCode: 3, subRank: 2, currentPoints: 9 }, 'rm-dan-3', ['2'], 5],
    [{ rankCode: 9, subRank: 2, currentPoints: 9 }, 'rm-dan-6', ['9'], 0],
  ])('%j shows %s with %j and %i caps', async (rank, emblem, number, caps) => {
    await enterRankedPage({ account: { rank } });
    expect([pictureOf(page().danSpr), textsOf('danSpr'), filledCaps()]).toEqual([emblem, number, caps]);
    expect(brokenTexts()).toEqual([]);
  });

  // The server's hours are read as UTC+4: 10:00 there is 06:00 UTC, thus 09:00 at UTC+3 and 11:30
  // at UTC+5.5. Hours that can't be read give way to the tips as they stand, and if either text is
  // empty there is no line.
  it.each([
    ['10:00-22:00', 'Daily', 3, 'Opening Hours: 09:00-21:00'],
    ['10:00-22:00', 'Daily', 5.5, 'Opening Hours: 11:30-23:30'],
    ['10:00-22:00', '', 3, ''],
    ['ten to ten', 'Daily', 3, 'Daily'],
    ['', 'Daily', 3, ''],
  ])('has the hours "%s" and "%s" at UTC+%d as "%s"', async (openTime, openTimeTips, offset, line) => {
    await startUi();
    expect(openingHoursOf(recordOf({ openTime, openTimeTips }), offset)).toBe(line);
  });

  it('rounds the win rate half up', () => {
    // 1 of 8 is 12.5 percent and becomes 13. With no games played the result is 0%, not a division
    // by zero.
    expect([8, 0].map((totalCount) => winRateOf(recordOf({ winCount: 1, totalCount })))).toEqual(['13%', '0%']);
  });

  it('offers the table of streaks once its bubble has come to rest', async () => {
    await enterRankedPage({
      // Set before the page opens, so that its first record already brings the bonus and the
      // bubble pops up at once.
      before: ({ controls, userId }) => controls.setRankedRecord(userId, { totalCount: 4, winStreakCount: 4 }),
    });
    // This tap comes while the bubble is still moving, so it must leave the table closed.
    await tapOn('extraWinStreakBtn', 3);
    expect([textOf('extraWinStreakBtn'), isVisible('extraWinStreakTip')]).toEqual(['+ 2', false]);
    await tapOn('extraWinStreakBtn');
    await tapOn('extraWinStreakTip');
    expect(isVisible('extraWinStreakTip')).toBe(false);
  });
});

describe('the match button', () => {
  it('tells the price, and starts nothing for one who is short of gold or while the ladder is closed', async () => {
    // One gold short of the 500 that a ranked match asks for.
    const { controls, userId } = await enterRankedPage({ account: { coin: 499 } });
    // The wait gives the news time to reach the page and the new record time to load before the
    // button is read.
    const after = async (change: () => void) => {
      change();
      await run(0.3);
      return [textOf('matchBtn'), isVisible('fee'), findNode('matchBtn').grey];
    };
    expect(textOf('matchBtn')).toBe('START Free Matches: 3');
    await tapOn('matchBtn');
    const words = 'You need at least 500 gold for a ranked match, even a free one.';
    expect([openScreens(), toasts()]).toEqual([['Hall', 'ShopQuick'], [words]]);
    veltro.gui.remove(UIID.ShopQuick);
    // With no free matches left, only the free period can make the next match free.
    controls.setFreeMatches(userId, 0);
    expect(await after(() => controls.setFreePeriod(true))).toEqual(['Free Free for a limited time', false, false]);
    expect(await after(() => controls.setFreePeriod(false))).toEqual(['500', true, false]);
    await tapOn('matchBtn');
    expect(openScreens()).toEqual(['Hall', 'ShopQuick']);

    veltro.gui.remove(UIID.ShopQuick);
    // Exactly enough gold, so that only the closed ladder can stop the next tap.
    controls.setAccount(userId, { coin: 500 });
    expect(await after(() => controls.setLadderOpen(false))).toEqual(['Free', false, true]);
    await tapOn('matchBtn');
    // A closed ladder swallows the tap: no shop opens and no request goes out.
    expect([openScreens(), controls.requests('/game/match')]).toEqual([['Hall'], []]);
  });

  it('takes no tap that was meant for a free match once that costs its fee', async () => {
    const { controls, userId } = await enterRankedPage({ account: { coin: 5000 } });
    controls.setFreeMatches(userId, 0);
    controls.setFreePeriod(true);
    await run(1);
    // Makes the input drop a tap on a button whose subject has just changed. The page names its
    // price as that subject.
    input.wary = true;
    // The input is shared between tests, so the setting must be undone even when this one fails.
    onTestFinished(() => {
      input.wary = false;
    });
    controls.setFreePeriod(false);
    await run(0.2);
    // Dropped, because the price went from free to 500 a moment ago. The second of waiting
    // afterwards lets the next tap count.
    await tapOn('matchBtn', 1);
    expect([textOf('matchBtn'), controls.requests('/game/match')]).toEqual(['500', []]);
    await tapOn('matchBtn', 1);
    expect(controls.requests('/game/match')).toHaveLength(1);
  });

  it('pays no fee for a match that was free at the tap', async () => {
    const { controls, userId } = await enterRankedPage({ account: { coin: 5000 } });
    // Long enough for the search to be still running when the free period ends.
    controls.setSearchTime(5000);
    controls.setFreeMatches(userId, 0);
    controls.setFreePeriod(true);
    await run(1);
    await tapOn('matchBtn');
    await tapOn('menuHome');
    controls.setFreePeriod(false);
    await run(8);
    showRankPage();
    await run(1);
    // The button already asks for 500 while the account still holds all 5000; a fee taken by
    // mistake would leave 4500.
    expect([textOf('matchBtn'), controls.account(userId).coin]).toEqual(['500', 5000]);
  });

  // Each way makes the page load its record again. The tap is the delicate one, as the same button
  // would otherwise start a search.
  it.each<[string, (session: Session) => unknown]>([
    ['a tap on it', () => tapOn('matchBtn')],
    ['news of the season', ({ controls }) => controls.setFreePeriod(false)],
    ['a new connection', ({ controls, userId }) => controls.dropSocket(userId)],
  ])('comes to life after a failed load by %s, which starts nothing', async (_, recover) => {
    const session = await enterRankedPage({ before: ({ controls }) => controls.failPath('/rank/userRank') });
    session.controls.restore();
    await recover(session);
    await run(5);
    expect([textOf('matchBtn'), ModelLocator.isRankMatching]).toEqual(['START Free Matches: 3', false]);
    // Only now, with the price on show, does a tap start the search.
    await tapOn('matchBtn');
    expect(ModelLocator.isRankMatching).toBe(true);
  });
});

it.each([
  ['settingBtn', 'Setting'],
  ['giftDanBtn', 'ShopGiftDan'],
])('%s opens %s', async (button, screen) => {
  await enterRankedPage({ account: { rank: rankOf(2) } });
  await tapOn(button, 0.5);
  expect(openScreens()).toEqual(['Hall', screen]);
});

// Arabic is laid out from right to left, so the button that leads onward is the left one.
it.each([
  ['en', 'rightBtn', 'leftBtn'],
  ['ar', 'leftBtn', 'rightBtn'],
])('in %s the first visit opens the guide, whose pages turn by %s', async (language, onward, backward) => {
  await enterHall({ language });
  showRankPage();
  await run(0.6);
  const look = () => ({
    page: ['page1', 'page2', 'page3'].find((name) => Math.abs(findNode(name).worldPosition.x - 360) < 1),
    controls: [backward, onward, 'skipBtn', 'RankMatchGuide/panel/closeBtn'].map((name) => isVisible(name)),
  });
  const first = textOf('guiderTxt');
  expect(look()).toEqual({ page: 'page1', controls: [false, true, true, false] });
  for (const _twice of [1, 2]) await tapOn(onward, 0.5);
  expect(look()).toEqual({ page: 'page3', controls: [true, false, false, true] });
  expect(textOf('guiderTxt')).not.toBe(first);

  await tapOn('closeBtn');
  await pressBack();
  // The second visit must not bring the guide again; after that only the rules button opens it,
  // back at its first page.
  showRankPage();
  await run(0.6);
  expect(openScreens()).toEqual(['Hall']);
  await tapOn('ruleBtn');
  expect([openScreens(), textOf('guiderTxt')]).toEqual([['Hall', 'RankMatchGuide'], first]);
});

it("a newcomer's recommendation leads to the page and its guide", async () => {
  await enterHall();
  recommendPlay(3);
  await run(0.6);
  // Several cards may share the node name, so the right one is found by its words.
  const card = findNodes('GuidePlayItem').find((item) => textsOf(item).includes('RANK'));
  await tapOn(findNode('goBtn', card), 0.6);
  expect([openScreens(), pictureOf(page().danSpr)]).toEqual([['Hall', 'RankMatchGuide'], 'rm-dan-default']);
});

it("the ranked task's button leads to the page", async () => {
  await enterHall();
  await openScreen(UIID.TaskView);
  await run(1);
  const rows = findNode('TaskView').getComponentsInChildren(TaskItemReflex);
  const row = rows.find(({ params }) => params.data.redirectPage === 'Hall|4|0');
  // Clicks the button's component directly, so the row need not be scrolled into view.
  findNode('toCompleteBtn', row?.node).getComponent(Button)?.click();
  await run(0.6);
  expect([openScreens(), isVisible('RankMatchPage')]).toEqual([['Hall', 'RankMatchGuide'], true]);
});

it('the back key closes chests that the page holds before it leaves the page', async () => {
  await enterRankedPage();
  // Puts the chests straight into the page's host, without going through the results of a match.
  await page().chestHost.addReflex(RankMatchChestReflex);
  await run(0.1);
  expect(findNode('moreBar').worldBounds.y).toBeGreaterThan(MENU_HEIGHT);
  await pressBack();
  expect(page().haveRankMatchChest()).toBe(false);
  await pressBack();
  expect(isVisible('RankMatchPage')).toBe(false);
});
